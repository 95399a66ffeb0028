using Brelvo.Game.Level.Design;
using Brelvo.Game.World;

namespace Brelvo.Game.Hub.Look;

/// <summary>Over both ends of each way stands a gate. Whoever leaves reads where he is going, whoever comes where he is.</summary>
static class WayGates
{
    /// <summary>Metres: from the island's edge, from post to post, and from the floor to the middle of the name.</summary>
    const float Inside = 2.5f, Width = 17, NameHeight = 6.3f;

    public static IEnumerable<SceneObject> Build(StagePlan plan)
    {
        foreach (var ways in plan.Ways.Where(w => w.To != null && w.Surfaces.Length > 0 && !HubPlan.IsCourse(w)).GroupBy(w => w.Surfaces[0].With))
        {
            var gates = new SceneObject(HubBranches.NameOf(ways.Key) ?? "Gates");
            foreach (var way in ways)
            {
                gates.Add(Gate(way.From, way.Surfaces[0].Line[0], way.To!));
                gates.Add(Gate(way.To!, way.Surfaces[^1].Line[^1], way.From));
            }
            yield return gates;
        }
    }

    static SceneObject Gate(Surface island, Vector3 door, Surface to)
    {
        var outward = (door - island.Middle).Flat();
        float edge = 0;
        while (island.Carries(island.Middle + outward * (edge + .5f) + Vector3.UnitY)) edge += .5f;
        var gate = HubThings.At(HubThings.Thing("way gate", () => MeshBuilder.Build(AddGate)), island.Middle + outward * (edge - Inside), Compass.Of(-outward));
        foreach (var (name, turn) in new[] { (to.Name, 0), (island.Name, 180) })
            gate.Add(HubThings.At(HubSigns.Standing(new Label($"hub.island.{name}") { Style = Theme.Type.Display, Place = Anchor.Center }, 300, 50), Compass.Ahead(turn) * .2f + Vector3.UnitY * NameHeight, turn).Scaled(2.2f));
        return gate;
    }

    static void AddGate(MeshBuilder mesh)
    {
        const float half = Width / 2;
        foreach (int side in (int[])[-1, 1])
        {
            mesh.Within(Craft.At(new(side * half, 0, 0)), m => m.Turn(8,
                (0, 1, Craft.Stone), (.5f, .9f, Craft.Lacquer), (.6f, .46f, Craft.Lacquer), (4.6f, .38f, Craft.Glow), (4.75f, .38f, Craft.Lacquer), (7.4f, .34f, Craft.Lacquer)));
            // The ends of the upper beam rise, as those of a boat.
            Vector2[] beam = [new(0, 7.3f), new(half + .6f, 7.3f), new(half + 2.2f, 8.5f), new(0, 7.9f)];
            mesh.Plate(Craft.Lacquer, Craft.Brass, -.4f, .4f, side > 0 ? beam : [.. beam.Select(p => p with { X = -p.X }).Reverse()]);
        }
        mesh.Box(new(0, 5.1f, 0), new(Width + 1.4f, .34f, .4f), .06f, Craft.Lacquer, Craft.Brass);
        mesh.Box(new(0, NameHeight, 0), new(8, 1.7f, .26f), .05f, Craft.Lacquer, Craft.Brass);
    }
}
