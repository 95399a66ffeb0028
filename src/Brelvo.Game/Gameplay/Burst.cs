namespace Brelvo.Game.Gameplay;

/// <summary>Sparks and splinters that things on a stage give off. Their looks stand in data/look/bursts.jsonc.</summary>
public static class Burst
{
    static Dictionary<string, ParticleLook>? _looks;

    /// <param name="color">Instead of the look's own.</param>
    public static void At(Vector3 place, string look, Color? color = null)
    {
        var sparks = Build(look, color);
        sparks.LocalPosition = place;
        Scenes.Current.Add(sparks);
    }

    /// <summary>Goes with the thing that gives it off.</summary>
    public static SceneObject On(SceneObject thing, string look, Color? color = null)
    {
        var sparks = Build(look, color);
        sparks.SetLayer(thing.Layer);
        return thing.Add(sparks);
    }

    static SceneObject Build(string name, Color? color)
    {
        _looks ??= DataFile.Read<Dictionary<string, ParticleLook>>("look/bursts.jsonc");
        var look = _looks[name];
        return new(name) { Components = { new Particles { Look = color is { } other ? look with { Color = other } : look, DestroysItself = true } } };
    }
}
