using Brelvo.Game.Level.Design;

namespace Brelvo.Game.Hub.Look;

/// <summary>Over both ends of each way stands a gate. Whoever leaves reads where he is going, whoever comes where he is.</summary>
static class WayGates
{
    /// <summary>Metres: from the island's edge, from post to post, and from the floor to the middle of the name.</summary>
    const float Inside = 2.5f, Width = 17, NameHeight = 6.3f;

    public static IEnumerable<SceneObject> Build(StagePlan plan)
    {
        var mesh = MeshBuilder.Build(AddGate);
        foreach (var ways in plan.Ways.Where(w => w.To != null && w.Surfaces.Length > 0 && !HubPlan.IsCourse(w)).GroupBy(w => w.Surfaces[0].With))
        {
            List<Matrix4x4> gates = [];
            var names = new SceneObject("Names");
            foreach (var way in ways)
            {
                Add(way.From, way.Surfaces[0].Line[0], way.To!);
                Add(way.To!, way.Surfaces[^1].Line[^1], way.From);
            }
            yield return new(HubBranches.NameOf(ways.Key) ?? "Gates") { Children = { HubScenery.Many("Posts", mesh, gates), names } };

            void Add(Surface island, Vector3 door, Surface to)
            {
                var outward = (door - island.Middle).Flat();
                float edge = 0, heading = Compass.Of(outward);
                while (island.Carries(island.Middle + outward * (edge + .5f) + Vector3.UnitY)) edge += .5f;
                var place = island.Middle + outward * (edge - Inside);
                gates.Add(Craft.At(place, heading));
                names.Add(Name(to, place, heading + 180));
                names.Add(Name(island, place, heading));
            }
        }
    }

    /// <param name="heading">Whence it is read.</param>
    static SceneObject Name(Surface island, Vector3 place, float heading) => HubThings.At(
        HubSigns.Standing(new Label($"hub.island.{island.Name}") { Style = Theme.Type.Display, Place = Anchor.Center }, 300, 50),
        place + Compass.Ahead(heading) * .2f + Vector3.UnitY * NameHeight, heading).Scaled(2.2f);

    static void AddGate(MeshBuilder mesh)
    {
        const float half = Width / 2;
        foreach (int side in (int[])[-1, 1])
        {
            mesh.Within(Craft.At(new(side * half, 0, 0)), m => m.Turn(8,
                (0, 1, Craft.Stone), (.5f, .9f, Craft.Lacquer), (.6f, .46f, Craft.Lacquer),
                (4.6f, .38f, Craft.Glow), (4.75f, .38f, Craft.Lacquer), (7.4f, .34f, Craft.Lacquer)));
            // The ends of the upper beam rise, as those of a boat.
            Vector2[] beam = [new(0, 7.3f), new(half + .6f, 7.3f), new(half + 2.2f, 8.5f), new(0, 7.9f)];
            mesh.Plate(Craft.Lacquer, Craft.Brass, -.4f, .4f, side > 0 ? beam : [.. beam.Select(p => p with { X = -p.X }).Reverse()]);
        }
        mesh.Box(new(0, 5.1f, 0), new(Width + 1.4f, .34f, .4f), .06f, Craft.Lacquer, Craft.Brass);
        mesh.Box(new(0, NameHeight, 0), new(8, 1.7f, .26f), .05f, Craft.Lacquer, Craft.Brass);
    }
}
