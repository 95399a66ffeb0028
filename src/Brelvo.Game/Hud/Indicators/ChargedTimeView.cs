using Brelvo.Game.Level;

namespace Brelvo.Game.Hud.Indicators;

/// <summary>Lets the label that it sits on tell what came onto the clock at once. It stays until the player has run on for a moment.</summary>
public sealed class ChargedTimeView : Component
{
    const float Stays = 2, Fades = .5f;

    float _left;

    Label Label => (Label)Object;

    protected override void OnEnable()
    {
        Label.Fade.Alpha = _left = 0;
        Listen(GameEventsManager.OnChargeTime, seconds =>
        {
            Label.Values = [seconds];
            _left = Stays;
        });
        Listen(GameEventsManager.OnRestart, () => _left = 0);
    }

    protected override void OnUpdate()
    {
        if (Play.IsOn) _left = MathF.Max(_left - Clock.Delta, 0);
        Label.Fade.Alpha = MathF.Min(_left / Fades, 1);
    }
}
