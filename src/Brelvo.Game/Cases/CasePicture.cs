using Brelvo.Game.Items.Models;
using Brelvo.Game.World;

namespace Brelvo.Game.Cases;

/// <summary>How a case looks in windows.</summary>
public static class CasePicture
{
    const int Size = 320;

    public static Texture Of(CaseInfo caseInfo) => StandPicture.Of($"case {caseInfo.Key}", Size, Size, picture => Stand(caseInfo, picture));

    /// <summary>The case before a camera of its own. It is the first child; its petals open when they turn around their z axis.</summary>
    internal static SceneObject Stand(CaseInfo caseInfo, RenderTexture picture)
    {
        var thing = ItemCaseMesh.Build(caseInfo.CaseRarity, AssetCatalogue.All.Find<Material>(caseInfo.MaterialTypeAssetReference)!());
        (thing.LocalPosition, thing.LocalScale, thing.LocalRotation) =
            (new(0, -.46f, ItemModel.Distance), new(2.55f), Quaternion.CreateFromYawPitchRoll(.3f, .25f, 0));
        var camera = ItemModel.Camera();
        (camera.Target, camera.Layers, camera.Order, camera.Values) =
            (picture, LayerMask.Only(StandPicture.Layer), -30, StageSky.Of(SkyLook.All[0], StagePalette.Of(LevelColors.White), 0));
        return new("Case picture") { LocalRotation = ItemModel.TowardLight, Components = { camera }, Children = { thing } };
    }
}
