/*
 * Goes through the active bullets once in each Show, skips those out of view and fills three
 * arrays of matrices, each then handed over in one order. Halos are counted apart from thorns and
 * trails, because a spent bullet keeps only its halo. The arrays are as long as the pool and are
 * filled anew each time, so entries beyond the counts are stale.
 */
using Brelvo.Game.World;
using Brelvo.Game.World.Meshes;

namespace Brelvo.Game.Gameplay.Turrets;

/// <summary>Shows all bullets with three orders to the graphics card: thorns, the light that they trail, and the halo that says how near is too near.</summary>
public sealed class BulletLights : Renderer
{
    const float Trail = 14, TrailWidth = .9f, Size = 1.1f;

    static readonly Mesh Thorn = HazardMesh.BuildBullet(), Strip = MeshBuilder.Card(bottom: 0);

    public required BulletPool Bullets { get; init; }

    readonly Matrix4x4[]
        _thorns = new Matrix4x4[BulletPool.MaxPoolSize], _trails = new Matrix4x4[BulletPool.MaxPoolSize],
        _halos = new Matrix4x4[BulletPool.MaxPoolSize];

    protected override void Show(in View view, DrawList list)
    {
        int flying = 0, shining = 0;
        float nearest = float.MaxValue;
        foreach (ref readonly var bullet in Bullets.Active)
        {
            if (!view.Sees(new(bullet.Place, Trail))) continue;
            nearest = MathF.Min(nearest, Vector3.Distance(bullet.Place, view.Eye));
            // Halfway through the glow, at Life -.125, light is .5 and the halo's size 5 * .5 *
            // 1.5 = 3.75; it jumps from 5 to 7.5 when the bullet is spent, then shrinks to 0.
            float light = bullet.Life > 0 ? 1 : 1 + bullet.Life / BulletPool.Glow; // a spent one flares up and fades
            _halos[shining++] = Facing(bullet.Place, view.Right, view.Up, BulletPool.PlayerRadius * (bullet.Life > 0 ? 1 : light * 1.5f));
            if (bullet.Life <= 0) continue;
            // Square to both flight and line of sight, so the strip turns its breadth to the eye.
            // Seen straight along its flight this is almost zero, and normalizing it could give
            // NaN.
            var side = Vector3.Cross(bullet.Dir, view.Eye - bullet.Place);
            if (side.LengthSquared() > 1e-6f) side = Vector3.Normalize(side) * TrailWidth;
            var back = bullet.Dir * -Trail;
            _trails[flying] = new(side.X, side.Y, side.Z, 0, back.X, back.Y, back.Z, 0, 0, 0, 0, 0, bullet.Place.X, bullet.Place.Y, bullet.Place.Z, 1);
            _thorns[flying++] = Matrix4x4.CreateScale(Size) * Matrix4x4.CreateFromQuaternion(SceneObject.Toward(bullet.Dir))
                * Matrix4x4.CreateTranslation(bullet.Place);
        }
        if (shining > 0) list.Add(Strip, StageMaterials.DangerHalo, _halos, shining, nearest);
        if (flying == 0) return;
        list.Add(Thorn, StageMaterials.Thing, _thorns, flying, nearest);
        list.Add(Strip, StageMaterials.BulletTrail, _trails, flying, nearest);
    }

    /// <summary>
    /// The strip begins at its bottom edge, so the place is lowered by one size and the height
    /// doubled to centre it. The right side of the assignment is read first, so the shift uses the
    /// unscaled up.
    /// </summary>
    static Matrix4x4 Facing(Vector3 place, Vector3 right, Vector3 up, float size)
    {
        (right, up, place) = (right * size, up * size * 2, place - up * size);
        return new(right.X, right.Y, right.Z, 0, up.X, up.Y, up.Z, 0, 0, 0, 0, 0, place.X, place.Y, place.Z, 1);
    }
}
