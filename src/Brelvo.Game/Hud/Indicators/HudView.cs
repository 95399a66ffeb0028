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
        float speed = player.GetPlayerMovementValues().metersPerSecond;
        _textSpeed.Write($"{speed:0.0}");
        _textMaxSpeed.Write($"{MathF.Max(speed, player.GetFinalCurrentMaxSpeed()):0.0}"); // a fall makes faster than running can
    }
}
