namespace Brelvo.Game.Items.Models;

/// <summary>An item alone, as pictures show it: turned a little to the light, and as large as a picture of one metre holds.</summary>
public static class ItemModel
{
    /// <summary>Knives are drawn this much stouter than they are, so that a small picture still tells their forms apart.</summary>
    const float Stout = 1.35f;

    /// <summary>From the camera to the item.</summary>
    public const float Distance = 4;
    const float Margin = 0.94f;

    /// <summary>How a camera stands so that the eclipse shines over its shoulder onto the item.</summary>
    public static readonly Quaternion TowardLight = Quaternion.CreateFromYawPitchRoll(2.6f, 0.15f, 0);

    public static async Task<SceneObject> Build(SkinInfo item)
    {
        var material = await SharedAssets.Load<Material>(item.MaterialTypeAssetReference);
        return item.SkinItemType == SkinItemType.Knife ? Knife(item.Model, material) : Hand(Enum.Parse<Glove>(item.Model, true), material);
    }

    public static SceneObject Knife(string blade, Material material)
    {
        var turn = Quaternion.CreateFromAxisAngle(Vector3.UnitZ, -0.72f) * Quaternion.CreateFromAxisAngle(Vector3.UnitY, 1.3f);
        var knife = new SceneObject("Knife") { LocalRotation = turn };
        Vector3 low = new(9), high = new(-9);
        foreach (string part in (string[])["Blade", "Handle"])
        {
            var piece = AssetCatalogue.All.Find<SceneObject>($"Knives/{blade}/{part}")!();
            var renderer = piece.Get<MeshRenderer>()!;
            renderer.Material = material;
            foreach (ref readonly var v in renderer.Mesh!.Vertices.AsSpan())
            {
                var p = Vector3.Transform(v.Position * new Vector3(Stout, 1, Stout), turn);
                (low, high) = (Vector3.Min(low, p), Vector3.Max(high, p));
            }
            knife.Add(piece);
        }
        float scale = Margin / MathF.Max(high.X - low.X, high.Y - low.Y);
        knife.LocalScale = new Vector3(Stout, 1, Stout) * scale;
        knife.LocalPosition = -(low + high) / 2 * scale;
        return new("Item") { Children = { knife } };
    }

    public static SceneObject Hand(Glove glove, Material material, float curl = 0.72f)
    {
        var rig = new HandRig();
        rig.Wear(glove);
        rig.Hands.Material = rig.Gloves.Material = material;
        for (int f = 0; f < HandSkeleton.Fingers; f++) rig.Curl(f, curl - 0.09f * f);
        var turn = Quaternion.CreateFromAxisAngle(Vector3.UnitZ, -0.3f) * Quaternion.CreateFromYawPitchRoll(2.0f, -1.25f, 0);
        return new("Item")
        {
            Children =
            {
                new SceneObject("Hand")
                {
                    LocalPosition = new(0.04f, 0.02f, 0), LocalRotation = turn, LocalScale = new(5f),
                    Children = { rig.Arm },
                    Components = { rig.Hands, rig.Gloves },
                },
            },
        };
    }

    /// <summary>Hands grow aside, the first time that one is shown.</summary>
    public static bool IsReady(SceneObject model) => model.All<SkinnedRenderer>().All(r => r.MeshSource() != null);

    /// <summary>Sees one metre around what stands at <see cref="Distance"/>.</summary>
    public static Camera Camera() => new() { FieldOfView = 18.9f, Near = 1, Far = 9, ShowsSky = false, Background = Color.Clear };
}
