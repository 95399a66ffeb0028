/*
 * Builds moving hazards out of separate looks and box colliders tagged as obstacles, under one
 * parent whose component moves them together. Blades turn as a fixed cross, while the laser's beam
 * is measured anew by LaserInteractionEffect as it runs.
 */
using Brelvo.Game.World;

namespace Brelvo.Game.Gameplay.Hazards;

/// <summary>Hazards that move, each exactly as deadly as it looks.</summary>
public static class HazardTemplates
{
    /// <summary>Seconds in which blades turn once.</summary>
    const float BladesTurn = 4;

    /// <summary>A turning cross.</summary>
    /// <param name="arm">From the middle to the tips.</param>
    public static SceneObject Blades(float arm, Vector3 move = default, float seconds = 3) => new("Blades")
    {
        Components = { new DynamicObstacle { Move = move, Seconds = seconds, Turn = BladesTurn, Sound = "Blades" } },
        Children = { StageThings.Cross(arm), Part(new(arm * 2, arm * .16f, .5f)), Part(new(arm * .16f, arm * 2, .5f)) },
    };

    /// <summary>Two turrets with a beam between them, along x.</summary>
    public static SceneObject Laser(float length, Vector3 move = default, float seconds = 3)
    {
        // The beam spans only the gap between the muzzles, so Muzzle is taken off at both ends.
        float apart = length - 2 * StageThings.Muzzle;
        var light = new Beam { HalfWidth = .45f, Material = StageMaterials.Laser };
        var beam = Part(new(.3f, .3f, 1));
        var collider = beam.Get<BoxCollider>()!;
        collider.IsTrigger = true;
        beam.Add(light);
        var glow = StageThings.Halo(StageMaterials.DangerHalo, 1.6f);
        // The effect gets the beam's own collider and stretches its Z with the light, so the depth
        // of 1 given above is only a start.
        beam.Add(new LaserInteractionEffect { Laser = light, HitCollider = collider, MaxLength = apart, HitEffect = glow, HitOffset = .2f });
        beam.LocalPosition = new(-apart / 2, 0, 0);
        // A quarter turn about Y points the beam's Z axis along x, from the left muzzle towards
        // the right one.
        beam.LocalRotation = Quaternion.CreateFromAxisAngle(Vector3.UnitY, MathF.PI / 2);
        var (left, right) = (Part(new(1.4f)), Part(new(1.4f)));
        (left.LocalPosition, right.LocalPosition) = (new(-length / 2, 0, 0), new(length / 2, 0, 0));
        return new("Laser")
        {
            Components = { new LaserTurret { Move = move, Seconds = seconds, Sound = "Laser hum" } },
            Children = { StageThings.Turrets(length), beam, glow, left, right },
        };
    }

    /// <summary>
    /// Every call makes its own collider, solid unless the caller makes it a trigger, as the laser
    /// does for its beam.
    /// </summary>
    static SceneObject Part(Vector3 size) => new("Deadly") { Tag = Player.Player.Obstacle, Components = { new BoxCollider { Size = size } } };
}
