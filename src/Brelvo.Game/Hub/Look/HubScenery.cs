/*
 * Builds the harbour's decoration from a StagePlan and yields it as scene objects: the distant
 * gate, the compass rose, then columns, lamps, grass and needles. Build first walks the islands
 * and ways and only gathers matrices in lists; Many then turns each list into one instanced
 * renderer, so a list must be full before it is handed over. Near keeps needles, grass and columns
 * away from the ends of ways. Random numbers come from fixed seeds, so the same plan gives the
 * same scenery each time.
 */
using Brelvo.Game.Level.Design;
using Brelvo.Game.World;
using Brelvo.Game.World.Meshes;

namespace Brelvo.Game.Hub.Look;

/// <summary>
/// What makes the harbour a place: the great gate that never opened, arches where ways begin, lamps, glass
/// grass. All of it is worked out from the stage's plan, so it follows when an island moves.
/// </summary>
public static class HubScenery
{
    /// <summary>From the balcony of the menu the eclipse stands in the middle of the great gate.</summary>
    public static readonly Vector3 Balcony = new(0, 9.2f, -9);
    const float GateAway = 600, GateRadius = 98, RoseRadius = 13;

    /// <summary>
    /// Runs lazily: nothing is built until the result is enumerated, and enumerating it again
    /// builds new objects. The plan needs the islands "quay" and "hall".
    /// </summary>
    public static IEnumerable<SceneObject> Build(StagePlan plan)
    {
        // Each call of Between takes the next number of this one sequence, so a draw added,
        // dropped or moved changes all the scenery that is drawn after it.
        var random = new Random(12);
        float Between(float a, float b) => a + (b - a) * random.NextSingle();
        var quay = plan.Island("quay").Line[0];

        var gate = new SceneObject("Great gate")
        {
            Components = { new MeshRenderer { Mesh = MeshBuilder.Build(m => AddGreatGate(m)), Material = Farther(StageMaterials.Pad()) } },
        };
        // Starting from the balcony's place and going along the sky's direction puts the gate's
        // centre on the line of sight to the eclipse. Moving Balcony therefore moves the gate too.
        gate.LocalPosition = quay + Balcony + StageSky.Direction * GateAway;
        gate.LocalRotation = Compass.Look(StageSky.Direction);
        yield return gate;

        List<Matrix4x4> lamps = [], reeds = [], spires = [];
        foreach (var island in plan.Road.Where(s => s.Name is not (null or "lee")))
        {
            var middle = island.Middle;
            float length = island.Length, heading = Compass.Of(island.Line[1] - island.Line[0]);
            // Raw needles at the corners: one sees from afar where an island ends.
            for (int i = 0; i < 8; i++)
            {
                // The first four stand at 2% of the island's length, the other four at 98%, each
                // with its own offset across. Numbers 2 and 5 are left out, which breaks the
                // symmetry and leaves six at most.
                var corner = island.At(i < 4 ? .02f : .98f, new[] { -.55f, -.4f, .4f, .55f }[i % 4]).Point;
                if (i % 3 == 2 || plan.Ways.Any(w => Near(w, corner, 15))) continue;
                float high = Between(5, 13);
                // Scale, then tilt, then translation: in another order the needle would be
                // stretched askew or swung away from its corner. The lift grows with the height,
                // from -.3 at 5 to about 1.1 at 13.
                spires.Add(
                    Matrix4x4.CreateScale(Between(2, 3.4f), high, Between(1.6f, 2.4f))
                        * Matrix4x4.CreateFromYawPitchRoll(i * 2.1f, Between(-.14f, .14f), Between(-.14f, .14f))
                        * Matrix4x4.CreateTranslation(corner + Vector3.UnitY * (high * .18f - 1.2f)));
            }
            // Glass grass grows in beds along the border; the garden is full of it.
            int beds = island.Name == "garden" ? 15 : 5;
            // Beds lie evenly round the middle, 24 degrees apart in the garden and 72 elsewhere.
            // In the garden the even ones move in to .56 of half the shorter side, which makes two
            // rings; all others lie at .9.
            for (int b = 0; b < beds; b++)
            {
                float turn = b * 360f / beds + 20;
                var bed = middle + Compass.Ahead(heading + turn) * (MathF.Min(length, island.Width) / 2 * (island.Name == "garden" && b % 2 == 0 ? .56f : .9f));
                // A bed too close to the end of a way or to a thing is left out whole, before any
                // of its twelve reeds is drawn.
                if (plan.Ways.Any(w => Near(w, bed, 12))
                    || plan.Things.Any(t => (t.Position - bed).Flat() is var f && Vector3.Distance(t.Position, bed) < 8))
                    continue;
                for (int i = 0; i < 12; i++)
                    reeds.Add(
                        Matrix4x4.CreateScale(Between(.9f, 2)) * Matrix4x4.CreateRotationY(Between(0, 6))
                            * Matrix4x4.CreateTranslation(bed + new Vector3(Between(-2.6f, 2.6f), 0, Between(-2.6f, 2.6f))));
            }
        }
        foreach (var way in plan.Ways)
        {
            // Lamps line only ways that lead somewhere, are no course, and begin with an unnamed
            // surface whose first piece is a deck.
            if (way.To == null || HubPlan.IsCourse(way)) continue;
            var start = way.Surfaces[0];
            if (start.Pieces[0].Kind != PieceKind.Deck || start.Name != null) continue;
            var along = Vector3.Normalize(start.Line[1] - start.Line[0]);
            var side = Compass.Right(Compass.Of(along)) * (start.Width / 2 - .5f);
            // Pairs stand half a metre inside both edges, the first 4 along and then one every 18.
            // A deck 40 long gets them at 4 and 22, as 40 itself is no longer below the length.
            for (float at = 4; at < start.Length; at += 18)
                foreach (int s in (int[])[-1, 1]) lamps.Add(Matrix4x4.CreateScale(1.25f) * Matrix4x4.CreateTranslation(start.Line[0] + along * at + side * s));
        }
        // Three more pairs on the quay, at 34, 52 and 70 along z from its first point and 11 to
        // either side.
        for (int i = 0; i < 3; i++)
            foreach (int s in (int[])[-1, 1]) lamps.Add(Matrix4x4.CreateScale(1.5f) * Matrix4x4.CreateTranslation(quay + new Vector3(s * 11, 0, 34 + i * 18)));

        // The rose is modelled with its longest point along z; this heading turns that point
        // toward the eclipse.
        var rose = HubThings.At(
            HubThings.Thing("compass rose", () => MeshBuilder.Build(AddRose)),
            quay + new Vector3(0, .04f, 42), Compass.Of(StageSky.Direction));
        // The queue is changed on a copy, so that other users of the pad material keep their place
        // in the drawing order.
        var calm = StageMaterials.Pad().Copy();
        calm.Queue--; // before the quay's floor, which then costs nothing below it
        rose.Add(new SceneObject("Calm stone")
        {
            LocalPosition = new(0, -.02f, 0),
            Components =
            {
                new MeshRenderer
                {
                    Mesh = MeshBuilder.Build(m => m.Face(Paint.Surface(0, 0), false, Craft.Circle(RoseRadius, 0, 48))), Material = calm,
                },
            },
        });
        yield return rose;

        var hall = plan.Island("hall");
        List<Matrix4x4> columns = [];
        // A ring of radius 30 with a column every 22.5 degrees, counted from the hall's own
        // heading. Where a way begins or ends within 15 of a foot the column is missing, which
        // leaves the passage open.
        for (int i = 0; i < 16; i++)
        {
            float turn = Compass.Of(hall.Line[1] - hall.Line[0]) + i * 22.5f;
            var foot = hall.Middle + Compass.Ahead(turn) * 30;
            if (!plan.Ways.Any(w => Near(w, foot, 15))) columns.Add(Matrix4x4.CreateScale(1, Between(.55f, 1.25f), 1) * Matrix4x4.CreateTranslation(foot));
        }
        yield return Many("Columns", StandMesh.BuildColumn(), columns);

        yield return Many("Lamps", StandMesh.BuildLamp(), lamps);
        // Grass is the only one of these with a limited reach; the others keep the infinite
        // default.
        yield return Many("Glass grass", StandMesh.BuildReed(), reeds, reach: 170);
        yield return Many("Needles", MeshBuilder.Build(m => RockMesh.Add(m, 6, 2)), spires);
    }

    /// <summary>
    /// Looks only at the first point of the first surface and the last point of the last one, not
    /// at what lies between. A way without surfaces is near nothing.
    /// </summary>
    static bool Near(Way way, Vector3 place, float distance) =>
        way.Surfaces.Length > 0
            && (Vector3.Distance(way.Surfaces[0].Line[0], place) < distance
                || Vector3.Distance(way.Surfaces[^1].Line[^1], place) < distance);

    /// <summary>Inlaid in the middle of the quay, in a round of calm stone. Its longest point shows the way to the eclipse.</summary>
    static void AddRose(MeshBuilder mesh)
    {
        for (int i = 0; i < 16; i++)
        {
            // Point 0 reaches 19, well beyond the ring of 13; 4, 8 and 12 reach 11, the other even
            // ones 8 and the odd ones 5.4. The longer kinds also lie a centimetre higher, so that
            // overlapping points do not share one plane.
            float reach = i == 0 ? 19 : i % 4 == 0 ? 11 : i % 2 == 0 ? 8 : 5.4f, wide = i % 4 == 0 ? 1.9f : 1.25f;
            mesh.Within(Matrix4x4.CreateTranslation(0, i % 4 == 0 ? .03f : i % 2 == 0 ? .02f : .01f, 0) * Matrix4x4.CreateRotationY(i * MathF.Tau / 16), m =>
            {
                // Each point is two triangles that meet along its middle line, one of metal and
                // one of stone.
                m.Face(i % 2 == 0 ? Craft.Gold : Craft.Brass, false, default, new(0, 0, reach), new(wide, 0, wide * 1.6f));
                m.Face(Craft.Stone, false, default, new(-wide, 0, wide * 1.6f), new(0, 0, reach));
            });
        }
        mesh.Hoop(48, RoseRadius, 0, .5f, .02f, Craft.Brass);
        mesh.Hoop(48, RoseRadius - .7f, 0, .12f, .02f, Craft.Glow);
    }

    /// <summary>A broken ring of black shards. What is missing drifts beside it.</summary>
    static void AddGreatGate(MeshBuilder mesh)
    {
        // The gate has its own sequence, so changes to the draws in Build leave its shape alone.
        var random = new Random(21);
        float Between(float a, float b) => a + (b - a) * random.NextSingle();
        const int shards = 28;
        Paint black = Paint.Surface(.9f, .5f), inner = Paint.Surface(0, .4f, .55f);
        for (int i = 0; i < shards; i++)
        {
            // Half of a shard's slot on the ring is 98 * pi / 28, about 11; taking .72 to .95 of
            // it leaves gaps between neighbours. Every fifth shard is about 41 tall, the rest 12
            // to 24.
            float
                half = GateRadius * MathF.PI / shards * Between(.72f, .95f), foot = GateRadius,
                tall = GateRadius * (i % 5 == 0 ? .42f : Between(.12f, .24f)), thick = Between(2, 3.4f);
            if (i is 4 or 5 or 15) foot += Between(9, 16); // torn out
            Vector3[] front =
            [
                new(foot, -half, thick),
                new(foot + tall * .5f, -half * .9f, thick * .7f),
                new(foot + tall, half * Between(-.5f, .5f), .4f),
                new(foot + tall * .45f, half * .85f, thick * .7f),
                new(foot, half, thick),
            ];
            // Shards are modelled pointing along x and then turned about z into their slot, with
            // up to a tenth of a slot of irregularity.
            mesh.Within(Matrix4x4.CreateRotationZ((i + Between(-.1f, .1f)) * MathF.Tau / shards), m =>
            {
                // The back mirrors the front in z. Its points are reversed for the face, because
                // mirroring turns their winding round.
                Vector3[] back = [.. front.Select(p => p with { Z = -p.Z })];
                m.Face(black, true, front);
                m.Face(black, true, [.. back.Reverse()]);
                // Five sides close the gap between front and back. Number 4 joins the last point
                // to the first, both at the foot, so it is the side toward the ring's middle and
                // takes the inner paint.
                for (int k = 0; k < 5; k++) m.Face(k == 4 ? inner : RockMesh.Raw, true, back[k], back[(k + 1) % 5], front[(k + 1) % 5], front[k]);
            });
        }
    }

    /// <summary>In thinner air: it has to be seen across the whole harbour.</summary>
    static Material Farther(Material stone)
    {
        // Set on a copy, so that only the gate gets the thinner haze.
        var clear = stone.Copy();
        clear.Set("hazePerMetre", .0016f);
        return clear;
    }

    /// <summary>
    /// Draws one mesh at all the places with a single renderer. The list is copied into it, so
    /// later additions to places have no effect.
    /// </summary>
    internal static SceneObject Many(string name, Mesh mesh, List<Matrix4x4> places, float reach = float.PositiveInfinity)
    {
        var many = new InstancedRenderer { Mesh = mesh, Material = StageMaterials.Thing, Reach = reach };
        many.Places.AddRange(places);
        return new(name) { Components = { many } };
    }
}
