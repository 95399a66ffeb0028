using Brelvo.Game.Items;

namespace Brelvo.Game.Player.FirstPerson;

/// <summary>Parts of knives, what they are made of, and the sparks they strike.</summary>
sealed class FirstPersonAssets : IAssetSource
{
    public void AddTo(AssetCatalogue catalogue)
    {
        catalogue.Add("Items/Steel", () => new Material(new("object")) { Name = "Steel" });
        catalogue.Add("Items/Glove", () => new Material(new("object", "object", "CUT")) { Name = "Glove" });
        foreach (var (name, shape) in BladeShape.All)
        {
            catalogue.AddTemplate($"Knives/{name}/Blade", () => Part("Blade", KnifeMesh.BuildBlade(shape)));
            catalogue.AddTemplate($"Knives/{name}/Handle", () => Part("Handle", KnifeMesh.BuildHandle(shape)));
        }
        foreach (var (name, look) in DataFile.Read<Dictionary<string, ParticleLook>>("player/effects.jsonc"))
            catalogue.AddTemplate($"Effects/{name}", () => new(name) { Components = { new Particles { Look = look } } });
    }

    static SceneObject Part(string name, Mesh mesh) => new(name) { Components = { new MeshRenderer { Mesh = mesh, Material = new(new("object")) } } };
}
