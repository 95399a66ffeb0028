namespace Brelvo.Game.Player.Look;

/// <summary>A knock from below: the view dips, nods and comes to rest.</summary>
public sealed class CameraShake : Component
{
    readonly CameraFeel.OfShake _feel = CameraFeel.All.Shake;

    public required Camera Camera { get; init; }

    float _amplitude, _time = float.MaxValue, _side = 1;

    public bool IsShaking => _time < _feel.Seconds;
    /// <summary>Of the shake that runs or ran last.</summary>
    public float Amplitude => _amplitude;

    public void Start(float amplitude) => (_amplitude, _time, _side) = (amplitude, 0, -_side);

    protected override void OnLateUpdate()
    {
        if (!IsShaking) return;
        _time += Clock.Delta;
        float left = MathF.Max(1 - _time / _feel.Seconds, 0), swing = MathF.Sin(_time * _feel.Swings * MathF.Tau) * left * left * _amplitude;
        const float radians = MathF.PI / 180;
        Camera.OffsetPlace = new(0, -swing * _feel.Dip, 0);
        Camera.OffsetTurn = Quaternion.CreateFromYawPitchRoll(0, swing * _feel.Nod * radians, swing * _feel.Tilt * _side * radians);
    }
}
