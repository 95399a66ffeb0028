using Brelvo.Game.World.Meshes;

namespace Brelvo.Game.World;

/// <summary>Branches that are only looked at, to hang under the objects that do something.</summary>
public static class StageThings
{
    static Dictionary<string, Mesh> _meshes = [];

    /// <summary>A gate that is crossed along z: shards around a small eclipse in the colour of the stage behind it.</summary>
    public static SceneObject Gate(float radius, LevelColors color) => new("Gate look")
    {
        Children =
        {
            Thing("Shards", Mesh($"gate {radius}", () => GateMesh.BuildFrame(radius)), StageMaterials.Pad(color), new Turning { Speed = new(0, 0, 0.1f) }),
            Thing("Disc", Mesh($"disc {radius}", () => GateMesh.BuildLight(radius * 1.02f)), StageMaterials.Gate(color)),
            new SceneObject("Rays")
            {
                LocalPosition = new(0, 0, 0.5f), LocalScale = new(1.9f, 1.9f, 1),
                Components =
                {
                    new MeshRenderer
                    {
                        Mesh = Mesh($"disc {radius}", () => GateMesh.BuildLight(radius * 1.02f)),
                        Material = StageMaterials.GateRays(color),
                    },
                },
            },
        },
    };

    /// <param name="rank">0 common, 1 rare, 2 legendary: that one sends up a column of light.</param>
    public static SceneObject Case(int rank)
    {
        var look = Thing("Case look", Mesh($"case {rank}", () => CaseMesh.Build(rank)), StageMaterials.Thing, new Turning { Speed = new(0, 0.9f, 0) });
        if (rank == 2) look.Add(new Beam { To = new(0, 34, 0), HalfWidth = 0.8f, Material = StageMaterials.Column });
        return look;
    }

    /// <summary>An open case from which a heart has risen, in the colour of who lost it.</summary>
    public static SceneObject LikesCase(Color color, int likes)
    {
        var number = new WorldCanvas
        {
            Width = 100, Height = 60, MetresPerUnit = .014f,
            Children = { new Label { Text = $"{likes}", Style = Theme.Type.NumeralHero, Place = Anchor.Center, HasShadow = true } },
        };
        return new("Likes case look")
        {
            Components = { new Beam { From = new(0, 2.7f, 0), To = new(0, 40, 0), HalfWidth = .6f, Material = StageMaterials.ColumnOf(color) } },
            Children =
            {
                Thing(
                    "Case",
                    Mesh($"likes case {color}", () => MeshBuilder.Build(m => CaseMesh.AddOpen(m, color))),
                    StageMaterials.Thing,
                    new Turning { Speed = new(0, .5f, 0) }),
                new SceneObject("Heart")
                {
                    LocalPosition = new(0, 1.3f, 0),
                    Components =
                    {
                        new MeshRenderer { Mesh = HeartOf(color, 1), Material = StageMaterials.Thing },
                        new Turning { Speed = new(0, 1.6f, 0) },
                    },
                },
                new SceneObject("Number") { LocalPosition = new(0, 2.25f, 0), Components = { new Billboard() }, Children = { number } },
            },
        };
    }

    /// <summary>A small one, to be thrown about.</summary>
    public static Mesh Heart(Color color) => HeartOf(color, .3f);

    static Mesh HeartOf(Color color, float size) =>
        Mesh(
            $"heart {color} {size}",
            () => MeshBuilder.Build(m => m.Within(Matrix4x4.CreateScale(size), a => HeartMesh.Add(a, BonusMesh.Shine(color)))));

    /// <summary>Shows from afar where a pad throws who lands on it.</summary>
    public static SceneObject PadLight(LevelColors color, Vector3 way) => new("Light")
    {
        Components = { new Beam { To = way, HalfWidth = 4, Material = StageMaterials.PadLight(color) } },
    };

    /// <summary>From the middle of a laser's turret to where its beam begins.</summary>
    public const float Muzzle = 0.9f;

    /// <summary>Two turrets on their rocks that look at each other, along x.</summary>
    public static SceneObject Turrets(float length)
    {
        var turret = Mesh("turret", HazardMesh.BuildTurret);
        var right = Thing("Right turret", turret, StageMaterials.Thing);
        right.LocalPosition = new(length / 2, 0, 0);
        right.LocalRotation = Quaternion.CreateFromAxisAngle(Vector3.UnitY, MathF.PI);
        var left = Thing("Left turret", turret, StageMaterials.Thing);
        left.LocalPosition = new(-length / 2, 0, 0);
        return new("Turrets") { Children = { left, right } };
    }

    /// <summary>A banded cross that turns in its way, with arms of this length from the middle to the tips.</summary>
    public static SceneObject Cross(float arm) => Thing("Cross look", Mesh($"cross {arm}", () => HazardMesh.BuildCross(arm * 0.8f)), StageMaterials.Thing);

    /// <summary>Light that shows something from afar.</summary>
    public static SceneObject Halo(Color color, float radius) => Halo(StageMaterials.Halo(color), radius);

    public static SceneObject Halo(Material light, float radius) =>
        new("Halo") { Components = { new Beam { From = new(0, -radius, 0), To = new(0, radius, 0), HalfWidth = radius, Material = light } } };

    /// <summary>Of this name all share one mesh.</summary>
    /// <param name="turns">Around itself, in radians a second.</param>
    public static SceneObject Thing(string name, Action<MeshBuilder> mesh, float turns)
    {
        var thing = Thing(name, Mesh($"thing {name}", () => MeshBuilder.Build(mesh)), StageMaterials.Thing);
        if (turns != 0) thing.Add(new Turning { Speed = new(0, turns, 0) });
        return thing;
    }

    static SceneObject Thing(string name, Mesh mesh, Material material, params ReadOnlySpan<Component> more)
    {
        var thing = new SceneObject(name) { Components = { new MeshRenderer { Mesh = mesh, Material = material } } };
        foreach (var component in more) thing.Add(component);
        return thing;
    }

    static Mesh Mesh(string name, Func<Mesh> build) => _meshes.TryGetValue(name, out var mesh) ? mesh : _meshes[name] = build();
}
