/*
 * Shows which laboratory powers this attempt has used and which researched items are worn. The
 * constructor makes one icon for each entry of Icons, and Follow ties game events to their tones:
 * bright once used, dim again after a restart. The worn items stand beside them and are rebuilt
 * when level data is initialized.
 */
using Brelvo.Game.Gameplay.Buffs;
using Brelvo.Game.Items;
using Brelvo.Game.Items.Widgets;
using Brelvo.Game.Items.Windows;

namespace Brelvo.Game.Hud.Indicators;

/// <summary>What the laboratory gives in this run: the two items that count, with their level, and the powers that were used in this attempt.</summary>
public sealed class GameplayMegaBuffsView : Row
{
    /// <summary>
    /// The keys decide which icons exist. Light looks its icon up without a check, so a buff passed
    /// to it needs an entry here, or it throws.
    /// </summary>
    static readonly Dictionary<MegaBuffType, string> Icons = new()
    {
        [MegaBuffType.StagesTeleport] = "portal", [MegaBuffType.BestResult] = "clock", [MegaBuffType.Checkpoints] = "checkpoint",
        [MegaBuffType.StopDynamicObstacles] = "halt", [MegaBuffType.ShowSimpleSecrets] = "secret",
    };

    readonly Dictionary<MegaBuffType, Icon> _indicators = [];
    readonly Row _equipment = new() { Gap = Theme.Space.X1 };

    public GameplayMegaBuffsView()
    {
        (Gap, Across) = (Theme.Space.X2, Align.Center);
        foreach (var (buff, icon) in Icons) Add(_indicators[buff] = new Icon(icon) { IsSmall = true, Components = { new HudElement { _megaBuffs = [buff] } } });
        Add(_equipment);
        Add(new WholeLife(Follow));
    }

    void Follow(Component life)
    {
        // The tones are set before the first event, as the icons are made without one.
        SetUnused();
        life.Listen(GameEventsManager.OnTransitionToStageByIndex, _ => Light(MegaBuffType.StagesTeleport, true));
        life.Listen(GameEventsManager.OnLose, () => Light(MegaBuffType.BestResult, true));
        life.Listen(GameEventsManager.OnTeleportToCheckpoint, () => Light(MegaBuffType.Checkpoints, true));
        life.Listen(GameEventsManager.OnStopObstacles, () => Light(MegaBuffType.StopDynamicObstacles, true));
        life.Listen(GameEventsManager.OnRestart, SetUnused);
        life.Listen(GameEventsManager.OnLevelDataInitialized, _ => ShowEquipment());
    }

    /// <summary>
    /// No event here lights ShowSimpleSecrets, so it is bright from the start and stays so after a
    /// restart.
    /// </summary>
    void SetUnused() { foreach (var buff in Icons.Keys) Light(buff, buff == MegaBuffType.ShowSimpleSecrets); }
    void Light(MegaBuffType buff, bool used) => _indicators[buff].Tone = used ? Theme.Accent.Bright : Theme.Text.Disabled;

    // An item without any research has nothing to tell.
    void ShowEquipment()
    {
        // Both items are needed. If the controller or either item is missing, the row stays as it
        // was.
        if (GameplayBuffsController.InstanceOrNone is not { SkinWeaponBuff: { } knife, SkinHandsBuff: { } hands } buffs) return;
        var both = new[] { (Item: knife, Research: buffs.GetCurrentWeaponBuff()), (Item: hands, Research: buffs.GetCurrentHandsBuff()) };
        // A missing research compares as null > 0, which is false, so Worn is not given null.
        // Levels 2 and 0 leave one entry.
        _equipment.Refill(from worn in both where worn.Research?.GetCurrentLevel() > 0 select Worn(worn.Item, worn.Research));
    }

    static Row Worn(SkinInfo item, CollectionUpgradeInfo research)
    {
        var cell = item.Cell(ItemFormat.Small);
        (cell.TakesFocus, cell.CatchesPointer, cell.Zoom) = (false, false, .75f);
        return new Row
        {
            Gap = Theme.Space.X1, Across = Align.Center,
            Children = { cell, new Label { Text = research.GetCurrentLevelString(), Style = Theme.Type.CaptionStrong, HasShadow = true } },
        };
    }
}
