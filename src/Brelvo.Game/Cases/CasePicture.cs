using Brelvo.Game.Items.Models;
using Brelvo.Game.World;

namespace Brelvo.Game.Cases;

/// <summary>How a case looks in windows.</summary>
public static class CasePicture
{
    const int Size = 320;

    public static Texture Of(CaseInfo caseInfo) => StandPicture.Of($"case {caseInfo.Key}", Size, Size, picture =>
    {
        var thing = Model(caseInfo);
        (thing.LocalPosition, thing.LocalScale, thing.LocalRotation) = (new(0, -.46f, ItemModel.Distance), new(2.55f), Quaternion.CreateFromYawPitchRoll(.3f, .25f, 0));
        var camera = ItemModel.Camera();
        (camera.Target, camera.Layers, camera.Order, camera.Values) = (picture, LayerMask.Only(StandPicture.Layer), -30, StageSky.Of(SkyLook.All[0], StagePalette.Of(LevelColors.White), 0));
        return new("Case picture") { LocalRotation = ItemModel.TowardLight, Components = { camera }, Children = { thing } };
    });

    /// <summary>The case itself, to stand somewhere.</summary>
    public static SceneObject Model(CaseInfo caseInfo) => ItemCaseMesh.Build(caseInfo.CaseRarity, AssetCatalogue.All.Find<Material>(caseInfo.MaterialTypeAssetReference)!());
}
