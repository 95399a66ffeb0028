using Brelvo.Game.World;
using Brelvo.Game.World.Meshes;

namespace Brelvo.Game.Gameplay.Figures;

/// <summary>A clockwork watchman: he walks in small jerks, with a brass lantern over his head that is seen from afar.</summary>
public sealed class Walker : Component
{
    const int Poses = 12;
    /// <summary>Seconds for two steps.</summary>
    const float Stride = .9f;
    /// <summary>Of a person. Who rides by at full speed has to see him early.</summary>
    const float Size = 1.9f;

    static readonly Paint Brass = Paint.Object(new(0xFF, 0xC4, 0x5A), .9f, .9f), Flame = Paint.Object(new(0xFF, 0xA0, 0x30), .5f, 0, 1);
    static readonly Mesh[] Steps = [.. Enumerable.Range(0, Poses).Select(i => FigureMesh.Build(Pose(i * MathF.Tau / Poses)))];
    static readonly Mesh Lantern = MeshBuilder.Build(m =>
    {
        m.Box(new(0, 1.2f, 0), new(.4f, .46f, .4f), .08f, Flame, Brass);
        foreach (float end in (float[])[.96f, 1.47f]) m.Box(new(0, end, 0), new(.56f, .1f, .56f), .04f, Brass);
        HoopMesh.Flat(m, .34f, .52f, Brass); // a collar
    });

    MeshRenderer _body = null!;

    /// <param name="feet">Metres from the object down to the ground.</param>
    public static Walker Build(float feet)
    {
        var walker = new Walker { _body = new() { Mesh = Steps[0], Material = StageMaterials.Thing } };
        var shine = new Beam { From = new(0, -.4f, 0), To = new(0, 2.8f, 0), HalfWidth = 1.6f, Material = StageMaterials.LanternHalo };
        _ = new SceneObject("Figure")
        {
            LocalScale = new(Size), LocalPosition = new(0, Size - feet, 0),
            Components = { walker._body, new MeshRenderer { Mesh = Lantern, Material = StageMaterials.Thing }, shine, walker },
        };
        return walker;
    }

    public void Go(float time) => _body.Mesh = Steps[(int)(time / Stride % 1 * Poses)];

    static Dictionary<string, Vector2> Pose(float at)
    {
        float swing = MathF.Sin(at), right = MathF.Max(MathF.Cos(at), 0), left = MathF.Max(-MathF.Cos(at), 0); // the leg that comes forward bends its knee
        return new()
        {
            ["Body"] = new(6, 0),
            ["Right Upper leg"] = new(-30 * swing, 0), ["Right Lower leg"] = new(8 + 45 * right, 0),
            ["Left Upper leg"] = new(30 * swing, 0), ["Left Lower leg"] = new(8 + 45 * left, 0),
            ["Right Upper arm"] = new(28 * swing, 8), ["Right Lower arm"] = new(-35, 0),
            ["Left Upper arm"] = new(-28 * swing, -8), ["Left Lower arm"] = new(-35, 0),
        };
    }
}
