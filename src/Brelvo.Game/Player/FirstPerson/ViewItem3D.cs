/*
 * Lends a first-person rig of its own to the menu's viewer page. ViewItem opens the page, builds
 * the rig on the first call and reuses it later, then TakeInHand loads and applies the item's
 * material. Loading takes time, so _itemInfo serves as the mark of the latest request: work that
 * finds another item there gives up. CloseViewItem clears that mark, restores the saved equipment
 * and hides the stand.
 */
using Brelvo.Game.Gameplay.Buffs;
using Brelvo.Game.Items;
using Brelvo.Game.Items.Models;
using Brelvo.Game.Items.Windows;
using Brelvo.Game.World;

namespace Brelvo.Game.Player.FirstPerson;

/// <summary>
/// Shows an item of the menu in the very hand that holds it in a run, and lets the player tune its light there. Whoever asks last
/// is shown.
/// </summary>
public sealed class ViewItem3D : Component
{
    /// <summary>Far from all that the menu shows.</summary>
    static readonly Vector3 Place = new(-2000, 20, -2000);
    /// <summary>Nearer than in a run, with the hand in the middle.</summary>
    const float FieldOfView = 54;
    static readonly Quaternion TowardHand = Compass.Turn(21, 12, 0);

    FirstPersonRig? _rig;
    SceneObject? _stand;
    SkinInfo? _itemInfo;
    /// <summary>
    /// Kept apart from _itemInfo, because a view of the worn equipment has no item and still needs
    /// closing.
    /// </summary>
    bool _isViewing;

    protected override void OnEnable()
    {
        Listen(MenuEventsManager.OnViewItem, ViewItem);
        Listen(InventoryKnives.OnDropItem, item => _new = item);
        Listen(InventoryHands.OnDropItem, item => _new = item);
    }

    /// <summary>
    /// The item dropped last. Viewing any item clears it, so the page marks it as new once at most;
    /// a view of the worn equipment leaves it.
    /// </summary>
    SkinInfo? _new;

    public void ViewItem(SkinInfo? itemInfo)
    {
        // Without this, looking at gloves after a knife would leave the viewed knife in the hand.
        if (_isViewing) PutBack();
        var page = MenuWindowsLoader.Open<ViewerPage>();
        (_isViewing, _itemInfo, page.OnClosed, page.OnShow) = (true, itemInfo, CloseViewItem, ViewItem3DUI.OnShow.Raise);
        if (itemInfo == null)
        {
            page.ShowWorn();
            Rig(page).Animations.ViewItemEnableHands(null);
            return;
        }
        var research = UpgradeCollectionsInformation.Asset.GetCollectionUpgradeInfo(itemInfo.CollectionName);
        page.Show(itemInfo, research.GetCurrentLevelString(), ResearchFacts.Of(itemInfo), itemInfo == _new);
        _new = null;
        var rig = Rig(page);
        Run(async _ =>
        {
            // TakeInHand can return materials although the item changed during its last wait, so
            // the item is compared once more before the page is touched.
            if (await TakeInHand(rig, itemInfo) is not { } materials || _itemInfo != itemInfo) return;
            page.ShowLight(materials.Light);
            page.Dials.OnChange = () => Announce(itemInfo, materials.Light!.Material);
        });
    }

    FirstPersonRig Rig(ViewerPage page)
    {
        if (_rig != null) { _stand!.SetActive(true); return _rig; }
        _rig = new();
        var camera = FirstPersonRig.Camera();
        (camera.IsOverlay, camera.ShowsSky, camera.Background, camera.FieldOfView, camera.Target) = (false, false, Color.Clear, FieldOfView, new(64, 64));
        _stand = new("Item view")
        {
            LocalPosition = Place, LocalRotation = ItemModel.TowardLight,
            Children = { _rig.Object, new SceneObject("Camera") { LocalRotation = TowardHand, Components = { camera } } },
        };
        camera.Values = StageSky.Of(SkyLook.All[0], StagePalette.Of(LevelColors.White), 0);
        Scenes.Current.Add(_stand);
        page.Picture.Add(new CameraWorldPreview { _rawImage = page.Picture, _previewCamera = camera, _finer = 2 });
        // May hide the hands when the setting is off; ViewItemEnableHands, called after Rig, shows
        // them again.
        _rig.Animations.Initialize(null);
        // The first dressing has to be asked for, as HandsEquipment.OnEnable does it only once
        // this method has run.
        _rig.Hands.SetDefaultItem();
        return _rig;
    }

    /// <summary>Nothing when another one was asked for meanwhile, or the player went.</summary>
    async Task<WornMaterials?> TakeInHand(FirstPersonRig rig, SkinInfo item)
    {
        rig.Animations.ViewItemEnableHands(item);
        // The saved pair is dressed asynchronously; if it finished later, it would cover the
        // viewed item's material.
        await rig.Hands.Dressed;
        if (_itemInfo != item) return null;
        if (item.SkinItemType == SkinItemType.Knife)
        {
            rig.Animations.SetCustomWeapon(item);
            var knife = rig.Animations.GetCurrentKnife().Materials;
            await knife.LoadMaterial(true);
            return knife;
        }
        var hands = rig.Hands.MaterialsOf(item);
        var material = await hands.LoadMaterial(true);
        // With hands 3 and gloves 5 equipped, viewing 5 changes the gloves alone, while viewing 8
        // changes both.
        if (_itemInfo == item) rig.Hands.SetCustomItem(item, material, HandsEquipment.PlaceOf(item.ID));
        return hands;
    }

    /// <summary>The hand holds and wears again what the player has chosen.</summary>
    void PutBack()
    {
        _rig?.Animations.SetDefaultWeapon();
        _rig?.Hands.SetDefaultItem();
    }

    static void Announce(SkinInfo item, Material material)
    {
        if (item.SkinItemType == SkinItemType.Knife) MenuEventsManager.ChangeKnifeMaterialSettings(item.ID, material);
        else MenuEventsManager.ChangeHandsMaterialSettings(item.ID, material, HandsEquipment.PlaceOf(item.ID));
    }

    public void CloseViewItem()
    {
        // A second close does nothing, so the events below are raised once for a view.
        if (!_isViewing) return;
        (_isViewing, var item, _itemInfo) = (false, _itemInfo, null);
        PutBack();
        _stand.OrNone()?.SetActive(false);
        MenuEventsManager.BackViewItem(item);
        MenuEventsManager.ViewItemClose();
    }
}
