using Brelvo.Game.World;
using Brelvo.Game.World.Meshes;

namespace Brelvo.Game.Cases;

/// <summary>How a pattern looks in windows: a piece of the stone alone, or a way that leads into the picture.</summary>
public static class PatternPicture
{
    const int Size = 240;

    public static Texture Of(PlatformSkinInformation pattern, LevelColors color = LevelColors.LightBlue) => StandPicture.Of($"pattern {pattern.ID} {color}", Size, Size, picture =>
    {
        bool isSurf = pattern.PlatformType == PlatformType.Surf;
        var stand = Stand(new Camera { Target = picture, FieldOfView = 50 }, isSurf ? new(-12.5f, 3.4f, 0) : new(0, 8.5f, 0), isSurf ? new(.766f, -.643f, 0) : new(0, -1, .02f));
        stand.Add(Piece(pattern, color, isSurf ? RampMesh.Build([new(new(0, 0, -40)), new(default), new(new(0, 0, 40))], 14, 50, 1) : PadMesh.Build(14, 14, 1)));
        return stand;
    });

    public static Texture OfWay(PlatformSkinInformation pattern, LevelColors color, int width, int height) => StandPicture.Of($"way {pattern.ID} {color} {width}", width, height, picture =>
    {
        bool isSurf = pattern.PlatformType == PlatformType.Surf;
        var stand = Stand(new Camera { Target = picture, FieldOfView = 74, Effects = new() { Contrast = .35f, Saturation = 1.08f } }, isSurf ? new(-5, 3.5f, -4) : new(-.5f, 4.6f, -8.5f), isSurf ? new(.18f, -.22f, 1) : new(.06f, -.42f, 1));
        if (isSurf)
        {
            stand.Add(Piece(pattern, color, RampMesh.Build([new(default), new(new(0, -4, 40)), new(new(4, -6, 80)), new(new(12, -6, 130))], 14, 50, 1), new(3, 5, -10)));
            stand.Add(Piece(pattern, color, RampMesh.Build([new(default), new(new(0, -4, 40)), new(new(-4, -6, 80)), new(new(-12, -6, 130))], 14, 50, 2), new(-19, 2, 6)));
        }
        else for (int i = 0; i < 8; i++) stand.Add(Piece(pattern, color, PadMesh.Build(i == 0 ? 9 : 7, i == 0 ? 9 : 7, i + 1), new(MathF.Sin(i * 1.7f) * 4, -i * .5f, i * 15)));
        return stand;
    });

    static SceneObject Stand(Camera camera, Vector3 eye, Vector3 look)
    {
        (camera.Layers, camera.Order) = (LayerMask.Only(StandPicture.Layer), -20);
        return new("Pattern picture") { Children = { new SceneObject("Eye") { LocalPosition = eye, LocalRotation = SceneObject.Toward(Vector3.Normalize(look)), Components = { camera } } } };
    }

    static SceneObject Piece(PlatformSkinInformation pattern, LevelColors color, Mesh mesh, Vector3 at = default) =>
        new("Piece") { LocalPosition = at, Components = { new MeshRenderer { Mesh = mesh, Material = pattern.GetCachedVariant(color)!.CachedMaterial } } };
}
