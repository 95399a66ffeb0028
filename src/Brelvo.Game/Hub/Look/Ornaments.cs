/*
 * Turns the bought upgrades into one branch of scene objects for an island. Build finds the ring
 * of each owned id, takes its parts from the data table, and lets Places work out a matrix for
 * each spot that is free. Still parts are baked into four pairs of mesh builders, near and far,
 * one pair for each quarter around the island's middle; moving parts become instanced renderers
 * that a Stir drives. Form keeps one mesh for each form and light across calls, and both Moving
 * and the test for free spots draw on it.
 */
using Brelvo.Game.Level.Design;
using Brelvo.Game.World;
using Brelvo.Game.World.Meshes;

namespace Brelvo.Game.Hub.Look;

/// <summary>
/// Puts up the ornaments that the player owns, as data/hub/ornaments.jsonc says. All that stands still on a quarter of an
/// island is one mesh, and a coarse one from afar, so a full harbour costs little more to draw than an empty one.
/// </summary>
public static class Ornaments
{
    /// <summary>Of the ring in which one is bought, beside the large ones.</summary>
    public const float RingSize = .5f;
    /// <summary>From here on small things that move are neither seen nor moved.</summary>
    const float Near = 110;

    /// <summary>
    /// A part that names no Lie gets Here, the first value: one spot at the centre, turned as the
    /// upgrade is. Round is a circle or arc, Rim follows the island's edges, Field fills a disc.
    /// </summary>
    enum Lie { Here, Round, Rim, Field }

    sealed record Part
    {
        public string Form { get; init; } = "";
        public Color? Light { get; init; }
        public Lie Lie { get; init; }
        public bool Middle { get; init; }
        public int Count { get; init; } = 1;
        /// <summary>
        /// For Round the distance of all spots from the centre, for Field the outer bound. The root
        /// in Field keeps the density even: of 50 spots at radius 5 the first lies .5 out and the
        /// last 4.97.
        /// </summary>
        public float Radius { get; init; } = 5;
        public float Every { get; init; } = 6;
        public float From { get; init; } = -180;
        public float To { get; init; } = 180;
        public float In { get; init; } = 1.2f;
        public float Up { get; init; }
        public float Size { get; init; } = 1;
        public float Turn { get; init; }
        public float? Faces { get; init; }
        public Motion Moves { get; init; }

        public Paint Paint => Light is { } color ? Craft.Light(color, .4f) : Craft.Glow;
    }

    /// <summary>
    /// Each id needs at least one part, as Build looks at the first without asking.
    /// </summary>
    static readonly Dictionary<string, Part[]> _parts = DataFile.Read<Dictionary<string, Part[]>>("hub/ornaments.jsonc");
    static Dictionary<(string, Color?), Mesh> _meshes = [];

    public static IReadOnlyCollection<string> Ids => _parts.Keys;

    public static SceneObject Build(StagePlan plan, Surface island, IEnumerable<string> owned)
    {
        var branch = new SceneObject($"Ornaments of {island.Name}");
        var middle = island.Middle;
        var quarters = new (MeshBuilder Near, MeshBuilder Far)[4];
        // By ref, since the new builders must land in the array itself, whose elements start out
        // as nulls.
        foreach (ref var quarter in quarters.AsSpan()) quarter = (new(), new() { SmallestFace = .25f });
        foreach (string id in owned)
        {
            // Throws if the plan has no ring for an owned id.
            var ring = plan.Things.First(t => t.What is Upgrade upgrade && upgrade.Id == id);
            // The first part alone decides: if it does not lie on the ring's own spot, a nail
            // marks that spot instead.
            if (_parts[id][0].Lie != Lie.Here) Add(new() { Form = "nail" }, [Craft.At(ring.Position)]);
            foreach (var part in _parts[id])
            {
                List<Matrix4x4> places = [.. Places(plan, island, ring, part)];
                if (part.Moves == Motion.None) Add(part, places);
                else branch.Add(Moving(part, places, part.Middle ? middle : ring.Position));
            }
        }
        foreach (var (near, far) in quarters)
            if (near.VertexCount > 0)
                branch.Add(new SceneObject("Still")
                {
                    Components =
                    {
                        new MeshRenderer
                        {
                            Mesh = near.Build(), FarMesh = far.Build(), FarFrom = 50, Reach = 300, Material = StageMaterials.Thing,
                        },
                    },
                });
        return branch;

        void Add(Part part, IEnumerable<Matrix4x4> places)
        {
            foreach (var place in places)
            {
                // M41 and M43 are the x and z of the place. Beyond the middle in both gives 1 + 2
                // = 3; a spot exactly on the middle falls to 0.
                var (near, far) = quarters[(place.M41 > middle.X ? 1 : 0) + (place.M43 > middle.Z ? 2 : 0)];
                near.Within(place, m => OrnamentMesh.Forms[part.Form](m, part.Paint));
                far.Within(place, m => OrnamentMesh.Forms[part.Form](m, part.Paint));
            }
        }
    }

    static Mesh Form(Part part) =>
        _meshes.TryGetValue((part.Form, part.Light), out var mesh)
            ? mesh
            : _meshes[(part.Form, part.Light)] = MeshBuilder.Build(m => OrnamentMesh.Forms[part.Form](m, part.Paint));

    /// <summary>
    /// Stir rewrites the places while it runs, so these parts cannot be baked into the still
    /// meshes. The places are filled in before Stir is handed over, because it copies them on
    /// waking as its positions at rest. Reach grows with size: 170 at size 1, 230 at size 2.
    /// </summary>
    static SceneObject Moving(Part part, List<Matrix4x4> places, Vector3 around)
    {
        float reach = Near + part.Size * 60;
        var many = new InstancedRenderer { Mesh = Form(part), Material = StageMaterials.Thing, Reach = reach };
        many.Places.AddRange(places);
        return new(part.Form) { Components = { many, new Stir { Many = many, How = part.Moves, Around = around, Reach = reach } } };
    }

    static IEnumerable<Matrix4x4> Places(StagePlan plan, Surface island, Placed ring, Part part)
    {
        var middle = island.Middle;
        var center = part.Middle ? middle : ring.Position;
        var spots = part.Lie switch
        {
            Lie.Here => [(center, ((Upgrade)ring.What).Heading)],
            Lie.Round => Round(center, part),
            Lie.Field => Field(center, part),
            _ => Rim(island, part),
        };
        // Here skips the test, so a part on the ring's own spot is never dropped. A fixed Faces
        // replaces the spot's heading, and Turn is added to either.
        return from spot in spots
               where part.Lie == Lie.Here || IsFree(spot.Point)
               select Craft.At(spot.Point + Vector3.UnitY * part.Up, (part.Faces ?? spot.Heading) + part.Turn, 0, part.Size);

        // Nothing stands in another ring, nor on the lines on which people come and go. Of a wide thing its ends count.
        bool IsFree(Vector3 point)
        {
            var bounds = Form(part).Bounds;
            float wide = bounds.Radius * part.Size;
            if (part.Up > 2 || bounds.Center.Y * part.Size < .1f) return true; // one runs under or over it
            // A wide thing on a circle is measured at two points, .85 of its scaled radius to
            // either side along the circle. For all others the offset is zero and both distances
            // below are the same.
            var end = part.Lie == Lie.Round && wide > 4 ? Compass.Right(Compass.Of(point - center)) * wide * .85f : default;
            // Paths run straight from each door to the island's middle. A thing of radius 3 must
            // keep 4.5 from them, one of radius 20 only 8.5.
            return plan.Things.All(IsAwayFrom) && Doors(plan, island).All(door => Away(point, door, middle) > 1.5f + MathF.Min(7, wide));

            bool IsAwayFrom(Placed thing)
            {
                if (thing.What is not Upgrade upgrade || thing == ring) return true;
                // Rings count whether owned or not. One whose upgrade has ornaments needs the
                // least room; any other needs 4 from things on the rim and 6 from the rest.
                float room = _parts.ContainsKey(upgrade.Id) ? 2.2f : part.Lie == Lie.Rim ? 4 : 6;
                return MathF.Min(Vector3.Distance(thing.Position, point + end), Vector3.Distance(thing.Position, point - end)) > room;
            }
        }
    }

    /// <summary>
    /// Divides by Count, so To itself is not reached and a full circle has no double: four from
    /// -180 to 180 stand at -180, -90, 0 and 90.
    /// </summary>
    static IEnumerable<(Vector3 Point, float Heading)> Round(Vector3 center, Part part) =>
        from i in Enumerable.Range(0, part.Count)
        let turn = part.From + i * (part.To - part.From) / part.Count
        select (center + Compass.Ahead(turn) * part.Radius, turn);

    /// <summary>As the seeds lie in a sunflower.</summary>
    static IEnumerable<(Vector3 Point, float Heading)> Field(Vector3 center, Part part) =>
        from i in Enumerable.Range(0, part.Count)
        let turn = i * 137.5f
        select (center + Compass.Ahead(turn) * (part.Radius * MathF.Sqrt((i + .5f) / part.Count)), turn);

    static IEnumerable<(Vector3 Point, float Heading)> Rim(Surface island, Part part)
    {
        Vector3[] rim = IslandMesh.Rim(island.Width, island.Length, 0);
        var turned = Compass.Look(island.Line[1] - island.Line[0]);
        for (int side = 0; side < rim.Length; side++)
        {
            Vector3 a = Vector3.Transform(rim[side], turned), b = Vector3.Transform(rim[(side + 1) % rim.Length], turned), along = Vector3.Normalize(b - a);
            // The corners are relative to the middle, so a normal that points the same way as a
            // looks outwards and is flipped.
            var inwards = new Vector3(-along.Z, 0, along.X);
            if (Vector3.Dot(inwards, a) > 0) inwards = -inwards;
            // A side of 20 with In 1.2 and Every 6 gives 19.52 / 6, cut to 3, set at -6, 0 and 6
            // from its centre. A side that is too short gets none.
            int count = (int)((Vector3.Distance(a, b) - part.In * .4f) / part.Every);
            for (int i = 0; i < count; i++)
            {
                var point = (a + b) / 2 + along * ((i - (count - 1) / 2f) * part.Every);
                // Adding 720 keeps the remainder positive, so an arc may cross zero. From -45 to
                // 45, heading -10 gives 35, within 90, and stays; 100 gives 145 and goes.
                if ((Compass.Of(point) - part.From + 720) % 360 <= part.To - part.From)
                    yield return (island.Middle + point + inwards * part.In, Compass.Of(inwards));
            }
        }
    }

    /// <summary>Where people set foot on an island, and where they leave it.</summary>
    internal static IEnumerable<Vector3> Doors(StagePlan plan, Surface island)
    {
        if (plan.Road[0] == island) yield return plan.Spawn;
        foreach (var way in plan.Ways.Where(w => w.Surfaces.Length > 0))
        {
            if (way.From == island) yield return way.Surfaces[0].Line[0];
            if (way.To == island) yield return way.Surfaces[^1].Line[^1];
        }
    }

    /// <summary>From the line between two points, seen from above.</summary>
    internal static float Away(Vector3 point, Vector3 a, Vector3 b)
    {
        // The clamp holds the nearest point between a and b, which must lie apart seen from above,
        // as their squared distance divides.
        Vector3 along = (b - a) with { Y = 0 }, to = (point - a) with { Y = 0 };
        return (to - along * Math.Clamp(Vector3.Dot(to, along) / along.LengthSquared(), 0, 1)).Length();
    }
}
