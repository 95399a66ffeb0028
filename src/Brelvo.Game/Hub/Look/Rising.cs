using Brelvo.Game.Gameplay;
using Brelvo.Game.Hub.Managers;
using Brelvo.Game.Level;
using Brelvo.Game.World;

namespace Brelvo.Game.Hub.Look;

/// <summary>What was just bought comes up through the floor as soon as the player looks at it again.</summary>
/// <param name="from">Where it comes up.</param>
sealed class Rising(Vector3 from) : Component
{
    const float Seconds = 1.1f;

    float _time;

    protected override void OnAwake() => Show();

    protected override void OnUpdate()
    {
        if (_time >= Seconds || !Play.IsOn) return;
        if (_time == 0) Burst.At(from, "Curtain", StagePalette.Of(PolygonColorsManager.Current).Glow);
        _time += Clock.Delta;
        Show();
    }

    void Show()
    {
        float share = MathF.Max(Ease.OutBack.Evaluate(_time, Seconds), .01f);
        Object.LocalScale = new(1, share, 1);
        Object.LocalPosition = Vector3.UnitY * (from.Y - Object.Parent!.Position.Y) * (1 - share);
    }
}
