/*
 * Checks built meshes by computing on their vertices and indices, three indices to a triangle. One
 * theory runs over a table of finished meshes and compares the winding of each triangle with its
 * normals. The other tests build their own mesh and look at its signed volume, at the closed
 * surface left after thinning, and at the planes on which pads and ramps lie.
 */
using Brelvo.Game.Menu.Selection;
using Brelvo.Game.World.Meshes;

namespace Brelvo.Tests;

public class MeshTests
{
    /// <summary>
    /// A scale of -1 in x turns the winding of a triangle round, so the mirrored rock passes only
    /// if the builder makes up for a mirroring transform.
    /// </summary>
    public static TheoryData<string, Mesh> Meshes => new()
    {
        { "ramp", RampMesh.Build([new(new(0, 0, 0)), new(new(3, -2, 60), 0.2f), new(new(12, 1, 110))], 16, 50, 1) },
        { "pad", PadMesh.Build(10, 13, 1, PadMark.Ahead) },
        { "far pad", PadMesh.BuildFar(10, 13) },
        { "block", HazardMesh.BuildBlock(new(3, 7, 4)) },
        { "cross", HazardMesh.BuildCross(4) },
        { "case", CaseMesh.Build(0) },
        { "rock", MeshBuilder.Build(m => RockMesh.Add(m, 3)) },
        { "mirrored rock", MeshBuilder.Build(m => { m.Transform = Matrix4x4.CreateScale(-1, 1, 2); RockMesh.Add(m, 3); }) },
    };

    // The card skips faces that are seen from behind: one listed the wrong way round is a hole.
    [Theory, MemberData(nameof(Meshes))]
    public void Faces_point_where_their_normals_do(string name, Mesh mesh)
    {
        var v = mesh.Vertices;
        for (int i = 0; i < mesh.Indices.Length; i += 3)
        {
            var (a, b, c) = (v[mesh.Indices[i]], v[mesh.Indices[i + 1]], v[mesh.Indices[i + 2]]);
            var face = Vector3.Cross(b.Position - a.Position, c.Position - a.Position);
            // The cross product follows the winding and is twice the triangle's area long. Slivers
            // give no dependable direction and are skipped.
            if (face.Length() > 1e-5f) Assert.True(Vector3.Dot(face, a.Normal + b.Normal + c.Normal) > 0, $"{name}, triangle {i / 3}");
        }
    }

    [Theory, InlineData("ring"), InlineData("ribs"), InlineData("coil"), InlineData("ship")]
    public void Landmarks_are_solid_and_not_hollow(string name)
    {
        var mesh = MeshBuilder.Build(m => LandmarkMesh.Add(m, name, 1));
        Vector3 At(int i) => mesh.Vertices[mesh.Indices[i]].Position;
        // Each term is six times the signed volume between a triangle and the origin. The sum is
        // positive for a closed body wound outward, and negative if it is inside out.
        Assert.True(Enumerable.Range(0, mesh.Indices.Length / 3).Sum(i => Vector3.Dot(At(i * 3), Vector3.Cross(At(i * 3 + 1), At(i * 3 + 2)))) > 0);
    }

    [Fact]
    public void A_thinned_ball_stays_a_whole_ball()
    {
        const float tolerance = .03f;
        var skin = new MeshBuilder();
        FieldSkin.Add(skin, p => p.Length() - 1, _ => default, new(-1.5f), new(1.5f), .1f);
        var ball = skin.Build();
        var thin = Thinning.Thin(ball, tolerance);
        Assert.InRange(thin.Indices.Length, 60, ball.Indices.Length / 2);
        var sides = new HashSet<(int, int)>();
        foreach (var t in thin.Indices.Chunk(3))
        {
            // The middle of a flat triangle lies a little inside the round surface, so the range
            // reaches down to .94 but hardly above 1.
            Assert.InRange(((thin.Vertices[t[0]].Position + thin.Vertices[t[1]].Position + thin.Vertices[t[2]].Position) / 3).Length(), 1 - tolerance * 2, 1.01f);
            // Neighbours run along their shared side in opposite directions, so the same directed
            // side twice means doubled or wrongly turned triangles.
            for (int i = 0; i < 3; i++) Assert.True(sides.Add((t[i], t[(i + 1) % 3])), "Two triangles lie on each other.");
        }
        Assert.All(sides, side => Assert.Contains((side.Item2, side.Item1), sides)); // else there is a hole
    }

    [Fact]
    public void A_pad_looks_up()
    {
        var top = PadMesh.Build(10, 13, 1).Vertices.Where(v => v.Position.Y == 0).ToArray();
        Assert.NotEmpty(top);
        Assert.All(top, v => Assert.True(v.Normal.Y > 0.5f));
    }

    [Fact]
    public void The_slopes_of_a_ramp_lie_on_its_solid()
    {
        var mesh = RampMesh.Build([new(default), new(new(0, 0, 50))], 16, 50, 1);
        var (sin, cos) = MathF.SinCos(50 * MathF.PI / 180);
        // The face contains the origin, so a point lies on it exactly when its dot product with
        // this normal is 0.
        var outward = new Vector3(sin, cos, 0); // of the solid's right face, which runs through the ridge
        var slope = mesh.Vertices.Where(v => Vector3.Dot(v.Normal, outward) > 0.999f).ToArray();
        Assert.NotEmpty(slope);
        Assert.All(slope, v => Assert.Equal(0, Vector3.Dot(v.Position, outward), 0.001f));
    }
}
