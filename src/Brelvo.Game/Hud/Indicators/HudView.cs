using Brelvo.Game.Level;

namespace Brelvo.Game.Hud.Indicators;

/// <summary>How fast the player is, and how fast he can be here.</summary>
public sealed class HudView : Component
{
    public required Label _textSpeed { get; init; }
    public required Label _textMaxSpeed { get; init; }

    protected override void OnUpdate()
    {
        if (Play.Level?.GetPlayerController() is not { } player) return;
        _textSpeed.Write($"{player.GetPlayerMovementValues().metersPerSecond:0.0}");
        _textMaxSpeed.Write($"{player.GetFinalCurrentMaxSpeed():0.0}");
    }
}
