/*
 * Registers the knives' parts and the particle effects under the names by which FirstPersonRig
 * asks for them. A blade's shape must therefore be named like the Model of the items that use it,
 * and an effect like the Asset in the knives' data.
 */
using Brelvo.Game.Items;

namespace Brelvo.Game.Player.FirstPerson;

/// <summary>Parts of knives, what they are made of, and the sparks they strike.</summary>
sealed class FirstPersonAssets : IAssetSource
{
    public void AddTo(AssetCatalogue catalogue)
    {
        catalogue.AddToScene<ViewItem3D>(SceneNames.Menu);
        catalogue.AddFromFiles(() => AddParts(catalogue));
    }

    static void AddParts(AssetCatalogue catalogue)
    {
        Finish.AddTo(catalogue);
        foreach (var (name, shape) in BladeShape.All)
        {
            // Built on first use, once for a shape; the parts made from its template then refer to
            // the same mesh.
            Lazy<Mesh> blade = new(() => KnifeMesh.BuildBlade(shape)), handle = new(() => KnifeMesh.BuildHandle(shape)); // many knives share them
            catalogue.AddTemplate($"Knives/{name}/Blade", () => Part("Blade", blade.Value));
            catalogue.AddTemplate($"Knives/{name}/Handle", () => Part("Handle", handle.Value));
        }
        foreach (var (name, look) in DataFile.Read<Dictionary<string, ParticleLook>>("player/effects.jsonc"))
            catalogue.AddTemplate($"Effects/{name}", () => new(name) { Components = { new Particles { Look = look } } });
    }

    static SceneObject Part(string name, Mesh mesh) => new(name) { Components = { new MeshRenderer { Mesh = mesh } } };
}
