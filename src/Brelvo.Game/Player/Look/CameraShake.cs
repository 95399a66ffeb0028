namespace Brelvo.Game.Player.Look;

/// <summary>A knock from below: the view dips, nods and comes to rest.</summary>
public sealed class CameraShake : Component
{
    /// <summary>Metres and degrees at an amplitude of 1.</summary>
    public float Dip = 0.5f, Nod = 11, Tilt = 5;
    public float Seconds = 0.45f;
    /// <summary>How often it swings in a second.</summary>
    public float Swings = 2.6f;

    public required Camera Camera { get; init; }

    float _amplitude, _time = float.MaxValue, _side = 1;

    public bool IsShaking => _time < Seconds;
    /// <summary>Of the shake that runs or ran last.</summary>
    public float Amplitude => _amplitude;

    public void Start(float amplitude) => (_amplitude, _time, _side) = (amplitude, 0, -_side);

    protected override void OnLateUpdate()
    {
        if (!IsShaking) return;
        _time += Clock.Delta;
        float left = MathF.Max(1 - _time / Seconds, 0), swing = MathF.Sin(_time * Swings * MathF.Tau) * left * left * _amplitude;
        const float radians = MathF.PI / 180;
        Camera.OffsetPlace = new(0, -swing * Dip, 0);
        Camera.OffsetTurn = Quaternion.CreateFromYawPitchRoll(0, swing * Nod * radians, swing * Tilt * _side * radians);
    }
}
