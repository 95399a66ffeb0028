using System.Runtime.CompilerServices;

namespace Brelvo.Engine.Sound.Signal;

/// <summary>An echo that jumps from side to side and grows darker each time.</summary>
sealed class Echo(int delay)
{
    readonly float[] _left = new float[delay];
    readonly float[] _right = new float[delay];
    float _darkLeft;
    float _darkRight;
    int _now;

    /// <summary>Replaces the signal by its echoes.</summary>
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    public void Run(Span<float> left, Span<float> right)
    {
        for (int i = 0; i < left.Length; i++)
        {
            float oldLeft = _left[_now], oldRight = _right[_now];
            _darkLeft += (oldRight - _darkLeft) * 0.35f;
            _darkRight += (oldLeft - _darkRight) * 0.35f;
            _left[_now] = 0.5f * (left[i] + right[i]) + 0.45f * _darkLeft;
            _right[_now] = 0.45f * _darkRight;
            _now = _now + 1 == _left.Length ? 0 : _now + 1;
            left[i] = oldLeft;
            right[i] = oldRight;
        }
    }
}
