namespace Brelvo.Engine.Sound.Signal;

/// <summary>Lays water over a stereo signal: 0 is deep below the surface, 1 is clear air.</summary>
sealed class Veil
{
    Filter _left = new(Pass.Low);
    Filter _right = new(Pass.Low);

    public void Run(Span<float> left, Span<float> right, float open)
    {
        float hertz = 180 * MathF.Pow(100, open);
        _left.Run(left, hertz);
        _right.Run(right, hertz);
    }
}
