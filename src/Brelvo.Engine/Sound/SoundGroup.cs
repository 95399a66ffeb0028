using Brelvo.Engine.Sound.Recipes;
using Brelvo.Engine.Sound.Signal;
using Brelvo.Engine.Time;

namespace Brelvo.Engine.Sound;

/// <summary>The finished takes of one sound.</summary>
sealed class SoundGroup(string name, SoundBook book)
{
    /// <summary>After so many seconds of silence a stair is climbed from below.</summary>
    const double Pause = 3;

    readonly Take?[] _takes = new Take?[book[name].Takes];
    int _last = -1, _row;
    double _heard;

    public string Name => name;
    public SoundRecipe Recipe { get; } = book[name];

    /// <summary>Makes all takes, so that none has to be made when it is wanted.</summary>
    public void Prepare()
    {
        for (int i = 0; i < _takes.Length; i++) Made(i);
    }

    /// <summary>Any take but the last one, or the next one of a stair.</summary>
    public Take Next()
    {
        if (Recipe.Climbs > 0) return Made(NextStep());
        int others = _takes.Length - (_last < 0 ? 0 : 1);
        _last = others == 0 ? 0 : (_last + 1 + Random.Shared.Next(others)) % _takes.Length;
        return Made(_last);
    }

    int NextStep()
    {
        if (Clock.RealNow - _heard > Pause) _row = 0;
        _heard = Clock.RealNow;
        return Math.Min(_row++ / Recipe.Climbs, _takes.Length - 1);
    }

    // Two threads may make the same take at once; either result will do.
    Take Made(int index)
    {
        if (Volatile.Read(ref _takes[index]) is { } made) return made;
        var clip = book.Render(name, index);
        Volatile.Write(ref _takes[index], clip);
        return clip;
    }
}
