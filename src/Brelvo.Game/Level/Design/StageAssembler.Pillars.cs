using Brelvo.Game.World;
using Brelvo.Game.World.Meshes;

namespace Brelvo.Game.Level.Design;

/// <summary>
/// Raw pillars beside the way, out of reach: what stands still shows the player how fast he is. They follow from the way alone
/// and are one mesh.
/// </summary>
public sealed partial class StageAssembler
{
    /// <summary>Metres from one to the next along the way, and beside what is ridden.</summary>
    const float Every = 48, Near = 20, Far = 60;
    /// <summary>Metres below what is ridden, and half the breadth.</summary>
    static readonly FromTo Below = new(1, 16), Radius = new(3, 9);
    /// <summary>So much stays free beside every look ahead.</summary>
    const float FreeSight = 10;

    /// <param name="hard">The stage's other way, to be left free as well.</param>
    void AddPillars(StagePlan plan, StagePlan hard)
    {
        List<(Vector2 From, Vector2 To, float Free)> taken = [];
        Reserve(plan, taken);
        Reserve(hard, taken);
        var random = new Random(++_seed);
        float Any(FromTo range) => range.From + (range.To - range.From) * random.NextSingle();
        var mesh = MeshBuilder.Build(m =>
        {
            float along = Every / 2;
            for (int i = 0; i < plan.Road.Count; i++)
            {
                var to = i + 1 < plan.Road.Count ? plan.Road[i + 1].Line[0] : plan.Gate.Position;
                Vector3[] way = [.. plan.Road[i].Line, to];
                for (int k = 1; k < way.Length; along -= Vector3.Distance(way[k - 1], way[k]), k++)
                    for (float length = Vector3.Distance(way[k - 1], way[k]); along < length; along += Every * (.7f + .6f * random.NextSingle()))
                    {
                        var right = Compass.Right(Compass.Of(way[k] - way[k - 1])) * (random.Next(2) * 2 - 1);
                        float radius = Any(Radius);
                        var top = Vector3.Lerp(way[k - 1], way[k], along / length)
                            + right * (plan.Road[i].Width + radius + Any(new(Near, Far))) - Vector3.UnitY * Any(Below);
                        if (taken.TrueForAll(t => Distance(new(top.X, top.Z), t.From, t.To) > t.Free + radius)) PillarMesh.Add(m, top, radius, random);
                    }
            }
        });
        if (mesh.Indices.Length > 0) _root.Add(Skin("Pillars", mesh, StageMaterials.Rock));
    }

    /// <summary>What is ridden, with room around it, and every look from there to what comes next and to the gate.</summary>
    static void Reserve(StagePlan plan, List<(Vector2 From, Vector2 To, float Free)> taken)
    {
        void Keep(Vector3 from, Vector3 to, float free) => taken.Add((new(from.X, from.Z), new(to.X, to.Z), free));

        foreach (var surface in plan.Surfaces) for (int i = 1; i < surface.Line.Length; i++) Keep(surface.Line[i - 1], surface.Line[i], surface.Width + Near);
        foreach (var thing in plan.Things) Keep(thing.Position, thing.Position, Near);
        Keep(plan.Spawn, plan.Gate.Position, FreeSight);
        for (int i = 0; i < plan.Road.Count; i++)
            foreach (var eye in (Vector3[])[plan.Road[i].Line[0], plan.Road[i].Line[plan.Road[i].Line.Length / 2], plan.Road[i].Line[^1]])
            {
                Keep(eye, plan.Gate.Position, FreeSight);
                for (int next = i + 1; next <= i + 2 && next < plan.Road.Count; next++) Keep(eye, plan.Road[next].Line[0], FreeSight);
            }
    }

    static float Distance(Vector2 point, Vector2 from, Vector2 to)
    {
        var way = to - from;
        float share = way == default ? 0 : Math.Clamp(Vector2.Dot(point - from, way) / way.LengthSquared(), 0, 1);
        return Vector2.Distance(point, from + way * share);
    }
}
