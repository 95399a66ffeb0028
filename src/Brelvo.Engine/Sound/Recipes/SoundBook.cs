using Brelvo.Engine.Assets;
using Brelvo.Engine.Sound.Signal;

namespace Brelvo.Engine.Sound.Recipes;

/// <summary>How loud each kind of sound is, and how far sounds carry.</summary>
sealed record MixSettings
{
    /// <summary>The loudest tenth of a second in LUFS for each kind. A kind is a file beside this one.</summary>
    public Dictionary<string, float> Levels { get; init; } = [];
    /// <summary>Up to here a sound in space is as loud as it can be.</summary>
    public float Near { get; init; }
    /// <summary>From here on it can't be heard.</summary>
    public float Far { get; init; }
}

/// <summary>All recipes by name. The file a sound stands in is its kind.</summary>
sealed class SoundBook
{
    readonly Dictionary<string, (SoundRecipe Recipe, float Level)> _sounds = [];

    public MixSettings Mix { get; } = DataFile.Read<MixSettings>("sounds/mix.jsonc");
    /// <summary>All that is played by itself; instruments only play in the music.</summary>
    public List<string> Effects { get; } = [];

    public SoundRecipe this[string name] =>
        _sounds.TryGetValue(name, out var sound) ? sound.Recipe : throw new KeyNotFoundException($"There is no sound \"{name}\".");

    public SoundBook()
    {
        foreach (var (kind, level) in Mix.Levels)
            foreach (var (name, recipe) in DataFile.Read<Dictionary<string, SoundRecipe>>($"sounds/{kind}.jsonc"))
            {
                _sounds.Add(name, (recipe.Like == null ? recipe : Vary(recipe), level));
                if (kind != "instruments") Effects.Add(name);
            }
    }

    /// <summary>A finished sound effect. Takes are counted from 0.</summary>
    public Take Render(string name, int take = 0) => SoundRenderer.Render(this[name], name, take, _sounds[name].Level);

    /// <summary>One note of an instrument, held for some seconds.</summary>
    public Take RenderNote(string instrument, int note, float held) => SoundRenderer.RenderNote(this[instrument], note, held, _sounds[instrument].Level);

    /// <summary>A variation adds to its model. What it doesn't say stays as it was.</summary>
    SoundRecipe Vary(SoundRecipe change)
    {
        var model = this[change.Like!];
        return change with
        {
            Layers = [.. model.Layers, .. change.Layers],
            Transpose = model.Transpose + change.Transpose,
            Stretch = model.Stretch * change.Stretch,
            Trim = model.Trim + change.Trim,
            Hush = change.Hush > 0 ? change.Hush : model.Hush,
            Space = change.Space > 0 ? change.Space : model.Space,
            Room = change.Space > 0 ? change.Room : model.Room,
            Takes = Math.Max(model.Takes, change.Takes),
            Loose = change.Takes > 1 ? change.Loose : model.Loose,
            Climbs = change.Climbs > 0 ? change.Climbs : model.Climbs,
            Loop = change.Loop > 0 ? change.Loop : model.Loop,
            Follow = change.Follow.Count > 0 ? change.Follow : model.Follow,
        };
    }
}
