using Brelvo.Engine.Drawing;
using Brelvo.Game.Level;
using Brelvo.Game.Level.Look;
using Brelvo.Game.Level.Meshes;

namespace Brelvo.Rooms;

public sealed class StageLookRoom : Room
{
    public override string About => "pads, ramps and sky of a stage, without any game";

    public override void Build(Scene scene)
    {
        ShaderValues.Global.Set("_GlowColor", StagePalette.Of(LevelColors.Blue).Glow);
        ShaderValues.Global.Set("_GlowCachedStartDistSqr", 150f * 150);
        ShaderValues.Global.Set("_GlowBgDistanceMultiplier", 0.0001f);
        ShaderValues.Global.Set("GeneralAmbientLight", Color.White);
        ShaderValues.Global.Set("_GlowPoints", [.. Enumerable.Repeat(new Vector4(9999, 9999, 9999, 0), 8)]);
        scene.Add(new SceneObject("Sky") { Components = { new StageSky() } });
        scene.Add(new SceneObject("Sun")
        {
            LocalRotation = Look(-StageSky.Direction),
            Components = { new Light { Color = StagePalette.Of(LevelColors.Blue).Corona, Strength = 0.9f } },
        });
        scene.Add(new SceneObject("Camera")
        {
            LocalPosition = new(-3.4f, 2.1f, -4.5f), LocalRotation = Look(new(0.2f, -0.08f, 1)),
            Components = { new Camera { FieldOfView = 66, Effects = new() { Contrast = 0.35f, Saturation = 1.08f, Vignette = 0.55f } } },
        });
        scene.Add(Piece("Deck", PadMesh.Build(13, 15, 0), StageMaterials.Pad(), Vector3.Zero));
        for (int i = 0; i < 5; i++)
            scene.Add(Piece("Ramp", RampMesh.Build([new(default), new(new(0, -5, 20)), new(new(2, -7, 40)), new(new(6, -6, 65))], 9, 50, i), StageMaterials.Ramp(), new(i % 2 * 18 - 2, 2 - i * 4, 20 + i * 75)));
    }

    static SceneObject Piece(string name, Mesh mesh, Material material, Vector3 at) =>
        new(name) { LocalPosition = at, Components = { new MeshRenderer { Mesh = mesh, Material = material } } };

    static Quaternion Look(Vector3 ahead) =>
        Quaternion.CreateFromYawPitchRoll(MathF.Atan2(ahead.X, ahead.Z), -MathF.Asin(ahead.Y / ahead.Length()), 0);
}
