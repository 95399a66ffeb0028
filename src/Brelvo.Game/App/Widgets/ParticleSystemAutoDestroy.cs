namespace Brelvo.Game.App.Widgets;

/// <summary>Switches its object off when the effect on it has ended, so that it can be used again.</summary>
public sealed class ParticleSystemAutoDestroy : Component
{
    Particles? _ps;

    protected override void OnStart() => _ps = Get<Particles>();
    protected override void OnFixedStep() { if (_ps is { IsPlaying: false }) Object.SetActive(false); }
}
