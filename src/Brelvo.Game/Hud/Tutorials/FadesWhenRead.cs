using Brelvo.Game.Level;

namespace Brelvo.Game.Hud.Tutorials;

/// <summary>Lets the hint that it sits on fade after some seconds of play. A new attempt or a pause shows it again.</summary>
public sealed class FadesWhenRead : Component
{
    const float Reading = 6, Fading = .6f;

    float _time;

    protected override void OnEnable() => Show(0);
    protected override void OnUpdate() { if (Play.IsOn && _time < Reading + Fading) Show(_time + Clock.Delta); }

    void Show(float time)
    {
        _time = time;
        ((Widget)Object).Fade.Alpha = Math.Clamp((Reading + Fading - time) / Fading, 0, 1);
    }
}
