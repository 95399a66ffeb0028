/*
 * Wraps a gauge so that a caller can either set it at once or let one reusable tween carry it
 * there.
 */
namespace Brelvo.Game.Hud.Indicators;

/// <summary>Fills a gauge: a leap takes a moment, everything smaller shows at once.</summary>
sealed class SoftGauge
{
    readonly IGauge _gauge;
    readonly Tween _glide;
    float _from, _to;

    public SoftGauge(IGauge gauge, float seconds)
    {
        _gauge = gauge;
        _glide = Tweens.Value(0, 1, seconds, part => _gauge.Value = float.Lerp(_from, _to, part));
    }

    public float Value => _gauge.Value;

    public void Set(float value)
    {
        // A glide still playing would overwrite the new value at its next step.
        _glide.Stop();
        _gauge.Value = value;
    }

    public void Glide(float value, Component owner)
    {
        if (!owner.IsRunning) { Set(value); return; }
        // Repeating the same goal must not start the glide over, or frequent calls would keep
        // delaying its end.
        if (value == (_glide.IsPlaying ? _to : _gauge.Value)) return;
        (_from, _to) = (_gauge.Value, value);
        _glide.Play(owner);
    }
}
