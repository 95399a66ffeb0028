namespace Brelvo.Game.Gameplay;

/// <summary>Sparks and splinters that things on a stage give off. Their looks stand in data/look/bursts.jsonc.</summary>
public static class Burst
{
    static Dictionary<string, ParticleLook>? _looks;

    public static void At(Vector3 place, string look)
    {
        _looks ??= DataFile.Read<Dictionary<string, ParticleLook>>("look/bursts.jsonc");
        Scenes.Current.Add(new SceneObject(look) { LocalPosition = place, Components = { new Particles { Look = _looks[look], DestroysItself = true } } });
    }
}
