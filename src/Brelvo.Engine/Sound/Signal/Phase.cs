using System.Runtime.CompilerServices;

namespace Brelvo.Engine.Sound.Signal;

/// <summary>Places within a wave, in turns, several samples at once.</summary>
static class Phase
{
    static readonly Vector<float> Places = new([.. Enumerable.Range(0, Vector<float>.Count).Select(i => (float)i)]);

    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    public static Vector<float> Run(float phase, float step) => new Vector<float>(phase) + Places * step;

    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    public static Vector<float> Wrap(Vector<float> phases) => phases - Vector.Floor(phases);

    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    public static Vector<float> Sine(Vector<float> phases)
    {
        // A parabola through the sine's zeros and peaks, corrected twice: within 0.0001 of the true curve.
        var x = Wrap(phases + new Vector<float>(0.5f)) * 2 - Vector<float>.One;
        var y = 4 * x * (Vector<float>.One - Vector.Abs(x));
        return y * (new Vector<float>(0.7752f) + 0.2248f * Vector.Abs(y));
    }
}
