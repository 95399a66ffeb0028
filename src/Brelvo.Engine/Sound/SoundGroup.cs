using Brelvo.Engine.Sound.Recipes;
using Brelvo.Engine.Sound.Signal;

namespace Brelvo.Engine.Sound;

/// <summary>The finished takes of one sound.</summary>
sealed class SoundGroup(string name, SoundBook book)
{
    readonly Take?[] _takes = new Take?[book[name].Takes];
    int _last = -1;

    public string Name => name;
    public SoundRecipe Recipe => book[name];

    /// <summary>Makes all takes, so that none has to be made when it is wanted.</summary>
    public void Prepare()
    {
        for (int i = 0; i < _takes.Length; i++) Made(i);
    }

    /// <summary>Any take but the last one.</summary>
    public Take Next()
    {
        int others = _takes.Length - (_last < 0 ? 0 : 1);
        _last = others == 0 ? 0 : (_last + 1 + Random.Shared.Next(others)) % _takes.Length;
        return Made(_last);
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
