using Brelvo.Game.Player;
using Brelvo.Game.World;
using Brelvo.Game.World.Meshes;

namespace Brelvo.Game.Gameplay.Turrets;

/// <summary>A gun on its piece of rock.</summary>
public static class TurretTemplate
{
    const float Size = 1.8f, Muzzle = 1.4f * Size;

    static readonly Mesh Foot = MeshBuilder.Build(Along(HazardMesh.AddTurretFoot)), Head = MeshBuilder.Build(Along(HazardMesh.AddTurretHead));

    // The mesh looks along x, everything else in the game along z.
    static Action<MeshBuilder> Along(Action<MeshBuilder> add) => m => m.Within(Matrix4x4.CreateRotationY(-MathF.PI / 2) * Matrix4x4.CreateScale(Size), add);

    public static SceneObject Build(TurretDesign design)
    {
        // The last metres of the line of sight are left out: nobody is blinded by it.
        var sight = new SceneObject("Sight")
        {
            ActiveSelf = false,
            Components =
            {
                new Beam { From = new(0, 0, Muzzle), To = new(0, 0, Muzzle + 30), HalfWidth = .35f, Material = StageMaterials.BulletTrail },
            },
        };
        var head = new SceneObject("Head") { Components = { new MeshRenderer { Mesh = Head, Material = StageMaterials.Thing } }, Children = { sight } };
        return new("Turret")
        {
            Tag = CollectTrigger.HitTriggerTag,
            Components =
            {
                new BoxCollider { Size = new(3), IsTrigger = true },
                new MeshRenderer { Mesh = Foot, Material = StageMaterials.Thing },
                new Turret
                {
                    Range = design.Range, AttackSpeed = design.Every, Preemption = design.Lead,
                    SpreadAngle = design.Spread, BulletSpeed = design.Speed, BulletLife = design.Life,
                    Head = head, Muzzle = Muzzle, Sight = sight,
                },
            },
            Children = { head },
        };
    }
}
