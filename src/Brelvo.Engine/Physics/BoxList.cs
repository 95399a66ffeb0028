using System.Runtime.Intrinsics;

namespace Brelvo.Engine.Physics;

/// <summary>
/// Many upright boxes, asked which of them meet another one. Eight are compared at a time, so that a plain run over
/// thousands costs about a microsecond and nothing has to be sorted when they move.
/// </summary>
sealed class BoxList
{
    // One column for each side: least x, y, z, then greatest x, y, z. Free places hold NaN, which meets nothing.
    readonly float[][] _sides = [[], [], [], [], [], []];

    public int Count { get; private set; }

    public int Add(Vector3 min, Vector3 max)
    {
        if (Count == _sides[0].Length) Grow();
        Set(Count, min, max);
        return Count++;
    }

    public void Set(int at, Vector3 min, Vector3 max)
    {
        for (int i = 0; i < 3; i++) (_sides[i][at], _sides[i + 3][at]) = (min[i], max[i]);
    }

    /// <summary>The last box takes the freed place.</summary>
    public void RemoveAt(int at)
    {
        Count--;
        foreach (var side in _sides) (side[at], side[Count]) = (side[Count], float.NaN);
    }

    /// <summary>Adds the places of all boxes that meet this one.</summary>
    public void Find(Vector3 min, Vector3 max, List<int> found)
    {
        for (int at = 0; at < Count; at += 8)
        {
            var meets = Vector256<float>.AllBitsSet;
            for (int i = 0; i < 3; i++)
                meets &= Vector256.LessThanOrEqual(Vector256.Create(_sides[i], at), Vector256.Create(max[i]))
                       & Vector256.GreaterThanOrEqual(Vector256.Create(_sides[i + 3], at), Vector256.Create(min[i]));
            for (uint bits = meets.ExtractMostSignificantBits(); bits != 0; bits &= bits - 1)
                found.Add(at + BitOperations.TrailingZeroCount(bits));
        }
    }

    void Grow()
    {
        for (int i = 0; i < 6; i++)
        {
            int old = _sides[i].Length;
            Array.Resize(ref _sides[i], Math.Max(64, old * 2));
            Array.Fill(_sides[i], float.NaN, old, _sides[i].Length - old);
        }
    }
}
