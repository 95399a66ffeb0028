namespace Brelvo.Engine.Animation;

/// <summary>
/// A movement as designers write it. Every list holds moments in their order; each begins with its time in seconds, and
/// what lies between two moments flows smoothly.
/// </summary>
public sealed class AnimationClip
{
    public float Seconds { get; init; } = 1;
    public bool Loops { get; init; }
    /// <summary>How long the last pose melts into this movement.</summary>
    public float Blend { get; init; } = 0.1f;

    /// <summary>By the object's name: time, then metres right, up and ahead of its place at rest, then a turn:
    /// degrees around these three directions. A turn around a slanted axis has all three, and 360 is a full spin.</summary>
    public Dictionary<string, float[][]> Moves { get; init; } = [];
    /// <summary>What is added to other values, by their names: time and value.</summary>
    public Dictionary<string, float[][]> Numbers { get; init; } = [];
    /// <summary>What is called at which second.</summary>
    public Dictionary<string, float[]> Calls { get; init; } = [];

    /// <summary>Writes the values at a time into <paramref name="into"/>, as many as a moment has beside its time.</summary>
    public static void Read(float[][] moments, float time, Span<float> into)
    {
        int next = 0;
        while (next < moments.Length && moments[next][0] <= time) next++;
        var (a, b) = (moments[Math.Max(next - 1, 0)], moments[Math.Min(next, moments.Length - 1)]);
        float span = b[0] - a[0], t = span <= 0 ? 0 : (time - a[0]) / span;
        // The curve passes each moment with the slope between its neighbours, and rests at both ends.
        var before = moments[Math.Max(next - 2, 0)];
        var after = moments[Math.Min(next + 1, moments.Length - 1)];
        for (int i = 0; i < into.Length; i++)
        {
            float from = Value(a, i), to = Value(b, i);
            float leave = a == before ? 0 : Slope(before, a, b, i) * span, arrive = b == after ? 0 : Slope(a, b, after, i) * span;
            float t2 = t * t, t3 = t2 * t;
            into[i] = from * (2 * t3 - 3 * t2 + 1) + leave * (t3 - 2 * t2 + t) + to * (3 * t2 - 2 * t3) + arrive * (t3 - t2);
        }
    }

    // A value that turns back at a moment rests there: it never swings beyond what was written.
    static float Slope(float[] before, float[] at, float[] after, int i)
    {
        float into = Value(at, i) - Value(before, i), outOf = Value(after, i) - Value(at, i);
        return into * outOf <= 0 ? 0 : (into + outOf) / (after[0] - before[0]);
    }

    // What a moment leaves out at its end is 0.
    static float Value(float[] moment, int i) => i + 1 < moment.Length ? moment[i + 1] : 0;
}
