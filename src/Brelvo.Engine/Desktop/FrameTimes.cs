using System.Diagnostics;

namespace Brelvo.Engine.Desktop;

/// <summary>How long the last frames took, from one to the next.</summary>
public static class FrameTimes
{
    static double[] _last = new double[1000], _sorted = new double[1000];
    static long _before;
    static int _count;

    public static int Count => Math.Min(_count, _last.Length);

    internal static void Add()
    {
        long now = Stopwatch.GetTimestamp();
        if (_before != 0) _last[_count++ % _last.Length] = Stopwatch.GetElapsedTime(_before, now).TotalMilliseconds;
        _before = now;
    }

    public static void Forget() => (_count, _before) = (0, 0);

    /// <summary>Milliseconds that this share of the frames stayed under: 0.5 is the median.</summary>
    public static double Under(double share)
    {
        if (Count == 0) return 0;
        Array.Copy(_last, _sorted, Count);
        Array.Sort(_sorted, 0, Count);
        return _sorted[(int)(share * (Count - 1))];
    }
}
