using Brelvo.Engine.Drawing;
using Brelvo.Game.Level.Look;
using Brelvo.Game.Level.Meshes;

namespace Brelvo.Game.Level.Design;

/// <summary>What is ridden: one skin to look at, and below it the pieces that carry the player.</summary>
public sealed partial class StageAssembler
{
    void Add(Surface surface, SceneObject under)
    {
        if (surface.Ridge.Length > 0) AddRamp(surface, under); else AddSlab(surface, under);
    }

    void AddRamp(Surface ramp, SceneObject under)
    {
        var look = StageMaterials.Ramp(_design.Color);
        var skin = under.Add(Skin("Ramp", RampMesh.Build(Points(ramp.Ridge), ramp.Width, ramp.Tilt, ++_seed), look));
        foreach (var piece in ramp.Pieces) if (piece.Kind != PieceKind.SpeedLane) Place(piece, skin);
        if (ramp.FastRidge.Length == 0) return;

        var lane = under.Add(Skin("Speed lane", MeshBuilder.Build(m => RampMesh.AddLane(m, Points(ramp.FastRidge), ramp.Width, ramp.Tilt, RampShape.LaneShare)), look));
        foreach (var piece in ramp.Pieces) if (piece.Kind == PieceKind.SpeedLane) Place(piece, lane);

        static RidgePoint[] Points(Vector3[] ridge) => [.. ridge.Select(p => new RidgePoint(p))];
    }

    /// <summary>Pads, decks and walls.</summary>
    void AddSlab(Surface slab, SceneObject under)
    {
        var main = slab.Pieces[^1];
        float length = Vector3.Distance(slab.Line[0], slab.Line[1]);
        var mark = main.Kind switch { PieceKind.MegaPad => PadMark.Up, PieceKind.BoostPad => PadMark.Ahead, _ => PadMark.None };
        var skin = under.Add(Skin(main.Kind.ToString(), PadMesh.Build(slab.Width, length, ++_seed, mark), StageMaterials.Pad(_design.Color)));
        skin.Get<MeshRenderer>()!.FarMesh = PadMesh.BuildFar(slab.Width, length);
        (skin.LocalPosition, skin.LocalRotation) = ((slab.Line[0] + slab.Line[1]) / 2, main.Rotation);
        foreach (var piece in slab.Pieces) Place(piece, skin);
    }

    static SceneObject Skin(string name, Mesh mesh, Material look) => new(name) { Components = { new MeshRenderer { Mesh = mesh, Material = look } } };

    static void Place(Piece piece, SceneObject skin)
    {
        var built = StageTemplates.Of(piece.Kind)(skin);
        (built.Object.Position, built.Object.Rotation, built.Object.LocalScale) = (piece.Position, piece.Rotation, piece.Size);
        if (built is Gameplay.CustomForceValuePlatform pad) pad.SetForce(piece.Force > 0 ? piece.Force : pad.DefaultForce);
    }
}
