using Brelvo.Game.World;

namespace Brelvo.Game.Hub.Look;

/// <summary>Each island has a floor of its own. The quay and the ways between wear the pattern that the player chose.</summary>
static class IslandFloors
{
    /// <summary>Metres; no island is larger.</summary>
    const float Across = 96;

    static readonly Dictionary<string, string> Drawings = new()
    {
        ["garden"] = "raked", ["grove"] = "years", ["hall"] = "parquet", ["bells"] = "chimes", ["lookout"] = "rays", [HubPlan.Lee] = "spiral",
    };

    /// <param name="stage">Whose islands are named after the plan's.</param>
    public static void Lay(SceneObject stage)
    {
        foreach (var skin in stage.All<MeshRenderer>().ToArray())
        {
            if (!skin.Object.Name.StartsWith("Island ") || !Drawings.TryGetValue(skin.Object.Name["Island ".Length..], out var drawing)) continue;
            // The skin itself goes on wearing what the player chooses, unseen.
            skin.Enabled = false;
            skin.Object.Add(new SceneObject("Floor")
            {
                Components = { new MeshRenderer { Mesh = skin.Mesh, FarMesh = skin.FarMesh, Material = Of(drawing) } },
            });
        }
    }

    static Material Of(string drawing)
    {
        var floor = StageMaterials.Pad().Copy();
        floor.Name = $"Floor {drawing}";
        floor.Shader = new("surface", "surface", "TIDE");
        floor.Set("_AnimatedTex", PatternTexture.Of(drawing, new(Across)));
        floor.Set("tiles", new Vector2(1 / Across));
        floor.Set("drift", new Vector2(.04f, 0));
        floor.Set("lineWidth", .055f);
        floor.Set("soaked", .06f);
        return floor;
    }
}
