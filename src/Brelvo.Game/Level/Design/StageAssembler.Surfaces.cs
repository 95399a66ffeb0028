/*
 * Turns each laid surface into a visible skin and puts the colliding pieces under it. Add picks
 * the parent group and sends the surface to the builder for islands, ramps or slabs. Each builder
 * makes a mesh, poses the skin where the mesh is local, and then lets Place set its pieces in
 * world space. The builders share the seed counter, the stage's colour and the set of materials
 * that are already dimmed.
 */
using Brelvo.Game.Cases;
using Brelvo.Game.Gameplay.Platforms;
using Brelvo.Game.Level.Stages;
using Brelvo.Game.World;
using Brelvo.Game.World.Meshes;

namespace Brelvo.Game.Level.Design;

/// <summary>What is ridden: one skin to look at, and below it the pieces that carry the player.</summary>
public sealed partial class StageAssembler
{
    void Add(Surface surface, SceneObject under)
    {
        // Surfaces with the same upgrade or row share one group object, made when the first of
        // them comes. An upgrade goes before a row; with neither, the surface hangs directly under
        // the given parent. AddSwitcher looks for row groups by this name.
        if ((surface.With is { } upgrade ? $"With {upgrade}" : surface.Row) is { } group)
            under = under.Children.FirstOrDefault(c => c.Name == group) ?? under.Add(new SceneObject(group));
        // The order matters: a name marks an island, a ridge marks a ramp, and whatever has
        // neither is a slab.
        if (surface.Name != null) AddIsland(surface, under); else if (surface.Ridge.Length > 0) AddRamp(surface, under); else AddSlab(surface, under);
    }

    void AddRamp(Surface ramp, SceneObject under)
    {
        var look = Worn(PlatformType.Surf) ?? StageMaterials.Ramp(_color);
        RidgePoint[] ridge = [.. ramp.Ridge.Select(p => new RidgePoint(p))];
        var skin = under.Add(Skin("Ramp", MeshBuilder.Build(m =>
        {
            RampMesh.Add(m, ridge, ramp.Width, ramp.Tilt, ++_seed);
            // With the ridge on the right, the ridden face falls away to the left of it, hence the
            // swapped side.
            RampMesh.AddLanding(m, ridge, ramp.Width, ramp.Tilt, isLeft: ramp.High == Side.Right);
        }), look));
        Dim(skin);
        // Lane pieces wait for the lane object below, so that they belong to it and not to the
        // ramp.
        foreach (var piece in ramp.Pieces) if (piece.Kind != PieceKind.SpeedLane) Place(piece, skin);
        if (ramp.FastRidge.Length == 0) return;

        var lane = under.Add(AddLane(ramp, look));
        foreach (var piece in ramp.Pieces) if (piece.Kind == PieceKind.SpeedLane) Place(piece, lane);
    }

    /// <summary>Lights up while the player rides on it.</summary>
    SceneObject AddLane(Surface ramp, Material look)
    {
        // The lane's points are taken relative to its middle one, and LocalPosition adds that
        // back. The meshes and the trigger sheet must use the same shifted ridge to lie on each
        // other.
        var middle = ramp.FastRidge[ramp.FastRidge.Length / 2];
        RidgePoint[] ridge = [.. ramp.FastRidge.Select(p => new RidgePoint(p - middle))];
        SceneObject Shining(string name, float light) =>
            Skin(name, MeshBuilder.Build(m => RampMesh.AddLane(m, ridge, ramp.Width, ramp.Tilt, RampShape.LaneShare, light)), look);
        // Two copies of the lane differ only in light; the activator shows one and hides the
        // other.
        SceneObject dark = Shining("Dark", .07f), lit = Shining("Lit", .14f);
        return new("Speed lane")
        {
            LocalPosition = middle,
            Components =
            {
                new MeshCollider { Mesh = RampMesh.LaneSheet(ridge, ramp.Width, ramp.Tilt, RampShape.LaneShare), IsTrigger = true },
                new AccelerationPlatformActivator { ActivateStateGameObjects = [lit], DisableStateGameObjects = [dark] },
            },
            Children = { dark, lit },
        };
    }

    void AddIsland(Surface island, SceneObject under)
    {
        float length = island.Length;
        var skin = under.Add(Skin(
            $"Island {island.Name}", IslandMesh.Build(island.Width, length, ++_seed), Worn(PlatformType.Bhop) ?? StageMaterials.Pad(_color)));
        // Takes the same seed again without counting on, so that the far mesh comes from the same
        // random numbers as the near one.
        skin.Get<MeshRenderer>()!.FarMesh = IslandMesh.Build(island.Width, length, _seed, isFar: true);
        (skin.LocalPosition, skin.LocalRotation) = (island.Middle, island.Pieces[0].Rotation);
        Dim(skin);
        // The skin has its pose by now; moving it afterwards would carry the piece along.
        Place(island.Pieces[0], skin);
    }

    /// <summary>Pads, decks and walls.</summary>
    void AddSlab(Surface slab, SceneObject under)
    {
        // The last piece decides the kind, and with it the skin's name, mark and rotation.
        var main = slab.Pieces[^1];
        float length = slab.Length;
        var mark = main.Kind switch { PieceKind.MegaPad => PadMark.Up, PieceKind.BoostPad => PadMark.Ahead, _ => PadMark.None };
        var skin = under.Add(Skin(
            main.Kind.ToString(), PadMesh.Build(slab.Width, length, ++_seed, mark), Worn(PlatformType.Bhop) ?? StageMaterials.Pad(_color)));
        skin.Get<MeshRenderer>()!.FarMesh = PadMesh.BuildFar(slab.Width, length);
        (skin.LocalPosition, skin.LocalRotation) = (slab.Middle, main.Rotation);
        Dim(skin);
        foreach (var piece in slab.Pieces) Place(piece, skin);
    }

    /// <summary>The player's own pattern in the stage's colour.</summary>
    Material? Worn(PlatformType type) => PlatformPatterns.Worn(type)?.GetCachedVariant(_color)?.CachedMaterial;

    /// <summary>One skin is enough to dim all that share its material.</summary>
    void Dim(SceneObject skin)
    {
        // Add is true only the first time a material comes, so a second skin with the same
        // material gets no animation of its own.
        if (_dimmed.Add(skin.Get<MeshRenderer>()!.Material!)) skin.Add(new PlatformShaderAnimation { MinBrightness = .6f, MaxBrightness = 1.05f });
    }

    static SceneObject Skin(string name, Mesh mesh, Material look) => new(name) { Components = { new MeshRenderer { Mesh = mesh, Material = look } } };

    static void Place(Piece piece, SceneObject skin)
    {
        // Position and rotation are set in world space, whatever the pose of the skin, while the
        // size becomes the local scale.
        var built = StageTemplates.Of(piece.Kind)(skin);
        (built.Object.Position, built.Object.Rotation, built.Object.LocalScale) = (piece.Position, piece.Rotation, piece.Size);
        // A force of 0 means that the pad keeps its default.
        if (built is CustomForceValuePlatform pad) pad.SetForce(piece.Force > 0 ? piece.Force : pad.DefaultForce);
    }
}
