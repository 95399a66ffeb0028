using Brelvo.Game.Level;

namespace Brelvo.Game.Hud.Indicators;

/// <summary>How fast the player is, and how fast he can be here.</summary>
public sealed class HudView : Component
{
    public required Label _textSpeed { get; init; }
    public required Label _textMaxSpeed { get; init; }

    protected override void OnEnable()
    {
        Listen(GameEventsManager.OnPlayerMoved, UpdateTextSpeedValue);
        Listen(GameEventsManager.OnTryAgain, () => UpdateTextSpeedValue(0)); // nobody moves while a lesson is read
    }

    public void UpdateTextSpeedValue(float speed) => _textSpeed.Write($"{speed:0.0}");

    protected override void OnUpdate()
    {
        if (Play.Level is { } level) _textMaxSpeed.Write($"{level.GetPlayerController().GetFinalCurrentMaxSpeed():0.0}");
    }
}
