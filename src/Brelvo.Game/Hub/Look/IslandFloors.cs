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
        foreach (var floor in stage.All<MeshRenderer>())
            if (floor.Object.Name is ['I', 's', 'l', 'a', 'n', 'd', ' ', .. var name] && Drawings.TryGetValue(name, out var drawing)) floor.Material = Of(drawing);
    }

    static Material Of(string drawing)
    {
        var floor = StageMaterials.Pad().Copy();
        floor.Name = $"Floor {drawing}";
        floor.Set("_AnimatedTex", PatternTexture.Of(drawing, new(Across)));
        floor.Set("tiles", new Vector2(1 / Across));
        floor.Set("drift", new Vector2(.01f, .004f));
        floor.Set("lineWidth", .055f);
        floor.Set("soaked", .06f);
        return floor;
    }
}
