/*
 * Builds a small scene of one camera and one piece of ramp or pad, and has StandPicture photograph
 * it. The texture is returned at once, while the scene is built in a later frame. Pictures are
 * kept by pattern ID, so a second request gets the same texture until StandPicture.Forget.
 */
using Brelvo.Game.World;
using Brelvo.Game.World.Meshes;

namespace Brelvo.Game.Cases;

/// <summary>How a pattern looks in its cell: a piece of the stone alone.</summary>
public static class PatternPicture
{
    const int Size = 240;

    public static Texture Of(PlatformSkinInformation pattern) => StandPicture.Of($"pattern {pattern.ID}", Size, Size, picture =>
    {
        bool isSurf = pattern.PlatformType == PlatformType.Surf;
        // A ramp is seen from its side, about 40 degrees downwards; a pad from above. The .02
        // keeps that look off the exact vertical, where a direction alone does not settle which
        // way is up.
        var (eye, look) = isSurf ? (new Vector3(-12.5f, 3.4f, 0), new Vector3(.766f, -.643f, 0)) : (new(0, 8.5f, 0), new(0, -1, .02f));
        var mesh = isSurf ? RampMesh.Build([new(new(0, 0, -40)), new(default), new(new(0, 0, 40))], 14, 50, 1) : PadMesh.Build(14, 14, 1);
        return new("Pattern picture")
        {
            Children =
            {
                new SceneObject("Eye")
                {
                    LocalPosition = eye, LocalRotation = SceneObject.Toward(Vector3.Normalize(look)),
                    Components = { new Camera { Target = picture, Layers = LayerMask.Only(StandPicture.Layer), Order = -20, FieldOfView = 50 } },
                },
                new SceneObject("Stone")
                {
                    Components =
                    {
                        new MeshRenderer { Mesh = mesh, Material = pattern.GetCachedVariant(LevelColors.LightBlue)!.CachedMaterial },
                    },
                },
            },
        };
    });
}
