/*
 * Shows which knife and hands give their buffs, what these add up to, and lets the player choose
 * another pair. UpdateUI rebuilds the whole content from GameplayBuffsController and the saved
 * values. The switch and the choice of an item both work the same way: they write to SaveManager,
 * save, and call UpdateUI, so the window keeps no copy of the state.
 */
using Brelvo.Game.Gameplay.Buffs;
using Brelvo.Game.Items;
using Brelvo.Game.Items.Widgets;
using Brelvo.Game.Items.Windows;

namespace Brelvo.Game.MiniGames.Windows;

/// <summary>
/// What the two buff items do to a run: seven figures and up to two switches. Who has made the Phantom may let another pair work than the one he wears.
/// </summary>
public sealed class PlayerBuffsWindow : MenuWindow
{
    readonly Row _pair = new() { Gap = Theme.Page.Gutter };
    readonly Grid _figures = new() { Columns = 2, Gap = Theme.Space.X2 };
    readonly Column _switches = new() { Gap = Theme.Space.X2 };
    readonly Switch _own = new("buffs.own_pair");
    readonly Row _phantom;

    public PlayerBuffsWindow() : base("buffs.title")
    {
        Extent = Theme.Size.WindowMedium;
        var text = new Label("buffs.own_pair_text") { IsNote = true, Grow = 1 };
        _phantom = new() { Gap = Theme.Space.X3, Children = { new Icon("ghost") { Tone = GameTheme.Of(CurrencyType.Ascent).Tone }, _own, text } };
        Content.Add([_pair, _figures, _switches, _phantom]);
        FirstFocus = _own;
        // The value is stored before UpdateUI, which reads it back to set the switch and the
        // buttons.
        _own.OnChange = isOn => { SaveManager.CUSTOM_EQUIPMENT_BUFF = isOn; SaveManager.SaveAllDatas(); UpdateUI(); };
    }

    /// <summary>
    /// The content is filled before the base class activates the window, so it opens with the
    /// present buffs.
    /// </summary>
    public override void Activate()
    {
        UpdateUI();
        base.Activate();
    }

    void UpdateUI()
    {
        var buffs = GameplayBuffsController.Instance!;
        // Runs on every refresh and before anything is read from the controller, so that the pair
        // and the sums follow the saved choice just made.
        buffs.Initialize();
        var (knife, hands) = (buffs.SkinWeaponBuff!, buffs.SkinHandsBuff!);
        // The comparison with true makes a missing ArtifactsController count as no Phantom.
        bool hasPhantom = ArtifactsController.InstanceOrNone?.IsActiveArtifact(ArtifactType.Phantom) == true, isOwnPair = SaveManager.CUSTOM_EQUIPMENT_BUFF;
        // The button for another item needs both the Phantom and the switch. With the Phantom made
        // but the switch off, the pair is shown without it.
        _pair.Refill(Worn(knife, hasPhantom && isOwnPair), Worn(hands, hasPhantom && isOwnPair));
        _figures.Refill(Figures(buffs).Select(f => new FactLine(f.Name, f.Value) { Icon = f.Icon, Margin = new(0, 0, Theme.Space.X4, 0) }));
        // Knife and hands may give the same switch, which is then listed once. If only None is
        // left, the list is empty and the note appears instead.
        var switches = buffs.GetActiveMegaBuffs().Where(m => m != MegaBuffType.None).Distinct().Select(ResearchFacts.Of).ToList();
        _switches.Refill(switches.Count == 0
            ? [new Label("buffs.no_switch") { Tone = Theme.Text.Disabled }]
            : switches.Select(s => new Row
            {
                Gap = Theme.Space.X3,
                Children = { new Icon(s.Icon) { Tone = Theme.Accent.Base }, new Label(s.Name) { Grow = 1 } },
            }));
        _phantom.SetActive(hasPhantom);
        _own.IsOn = isOwnPair;
    }

    // Rewards and reach begin with what he wears, whosever buffs work.
    static List<ResearchFact> Figures(GameplayBuffsController buffs)
    {
        var sum = buffs.GetActiveBuffs();
        // Read from the equipped IDs and not from the controller's buff pair, which may be another
        // one.
        var (knife, hands) = (
            InventoryHelper.GetSkinInfoByID(SaveManager.EQUIPED_SKIN_ID, SkinItemType.Knife),
            InventoryHelper.GetSkinInfoByID(SaveManager.EQUIPED_HANDS_SKIN_ID, SkinItemType.Hands));
        // Buffs are fractions and shown as percentages, so .15 becomes 15. The shot distance is a
        // length instead: a HitDistance of 10 with a buff of .2 gives 12, which Metres then
        // converts.
        return
        [
            ResearchFacts.Of(BuffType.EarnSurfcoins, 100 * (buffs.GetRewardBonus(knife) + buffs.GetRewardBonus(hands))),
            ResearchFacts.Of(BuffType.EarnLikes, 100 * sum.likesBuff), ResearchFacts.Of(BuffType.Speed, 100 * sum.speedBuff),
            ResearchFacts.Of(BuffType.Acceleration, 100 * sum.accelerationBuff), ResearchFacts.Of(BuffType.JumpHeight, 100 * sum.jumpHeightBuff),
            ResearchFacts.Of(BuffType.Gravitation, 100 * sum.gravitationBuff),
            ResearchFacts.Of(BuffType.ShotDistance, ItemCells.Metres(knife.HitDistance * (1 + sum.shotDistanceBuff))),
        ];
    }

    /// <summary>
    /// The chosen ID goes to the slot of its type only, so the other half of the pair stays as it
    /// was.
    /// </summary>
    void Choose(SkinItemType type) => MenuWindowsLoader.Open<ChooseBuffItemWindow>().Show(type, item =>
    {
        if (type == SkinItemType.Knife) SaveManager.EQUIPED_CUSTOM_WEAPON_BUFF_SKIN = item.ID; else SaveManager.EQUIPED_CUSTOM_HANDS_BUFF_SKIN = item.ID;
        SaveManager.SaveAllDatas();
        UpdateUI();
    });

    /// <summary>
    /// Built anew on each refresh. The level belongs to the item's collection, and the item's own
    /// type decides whether its button lists knives or hands.
    /// </summary>
    Row Worn(SkinInfo item, bool canChoose) => new()
    {
        Grow = 1, Gap = Theme.Space.X3,
        Children =
        {
            item.Cell(ItemFormat.Medium),
            new Column
            {
                Grow = 1, Gap = Theme.Space.X1, Across = Align.Start,
                Children =
                {
                    new Label { Text = item.ItemName, Style = Theme.Type.Label, MostLines = 1 },
                    new Label(
                        "buffs.level_of", ItemCells.CollectionText(item.CollectionName),
                        GameplayBuffsController.Instance!.GetUpgradeInfoByCollection(item.CollectionName).GetCurrentLevelString())
                    {
                        IsNote = true, MostLines = 1,
                    },
                    new Button("buffs.other") { Format = ButtonFormat.Small, ActiveSelf = canChoose, OnClick = () => Choose(item.SkinItemType) },
                },
            },
        },
    };
}
