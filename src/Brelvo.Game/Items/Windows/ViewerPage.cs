/*
 * Shows one item large, with its facts, its buttons and the dials of its light, or only the worn
 * hand. Show stores the item and fills the texts, then ShowActions builds the buttons from what is
 * owned and worn, and does so again when equipment changes while the page is active. ShowLight
 * comes separately, since the dials wait for the material. Paint draws the room behind it all from
 * the stored item and from the part of the burst, which a tween drives from 0 to 1.
 */
namespace Brelvo.Game.Items.Windows;

/// <summary>One thing that research gives to a collection.</summary>
public sealed record ResearchFact(string Icon, string Name, string Value = "");

/// <summary>
/// One item in the player's own hand, large: he reads what it does, and tunes the light that runs over it.
/// </summary>
public sealed class ViewerPage : Page, IShortcuts, IWindowView
{
    public const string Panel = "Knife view UI";
    const float Top = 96, BurstSeconds = 1.4f;
    const int Rays = 26;
    /// <summary>
    /// The opacity to which the texts fade while the hand shows off, and how long they stay so.
    /// </summary>
    const float Aside = .12f, AsideSeconds = 1.5f;

    readonly Label _name = new() { Style = Theme.Type.Display, HasShadow = true };
    readonly Row _chips = new() { Gap = Theme.Space.X2 };
    readonly Rail _rank = new(8) { Width = Theme.Page.Columns(3) };
    readonly Column
        _facts = new() { Width = Theme.Page.Columns(3) },
        _actions = new() { Gap = Theme.Space.X3, Width = Theme.Page.Columns(3), Margin = new(0, Theme.Space.X3, 0, 0) },
        _about;
    readonly Button
        _show = new("equipment.show_off") { Format = ButtonFormat.Large, Grow = 1 },
        _sell = new("equipment.sell") { Format = ButtonFormat.Large, Grow = 1 };
    readonly Section _light;
    readonly Tween _burst;
    readonly Sequence _stepAside;
    readonly WhileActive _life;
    /// <summary>
    /// Null while only the worn hand is shown; then there are no buttons to build, and Paint takes
    /// the colour of the default rarity.
    /// </summary>
    SkinInfo? _item;
    /// <summary>
    /// At 1 the burst is over and Paint leaves it out, so a page that never played one stays quiet.
    /// </summary>
    float _burstPart = 1;

    public ViewerPage() : base(Top)
    {
        (Name, _show.OnClick) = (Panel, ShowOff);
        _burst = Tweens.Value(0, 1, BurstSeconds, part => _burstPart = part, Ease.OutQuad);
        _light = new("equipment.light") { Place = Anchor.TopRight, Width = Theme.Page.Columns(3), Content = { Dials } };
        // Fades the texts out, waits, and brings them back in twice the time.
        _stepAside = new() { Tweens.Value(1, Aside, Theme.Motion.Normal, ShowAbout), AsideSeconds, Tweens.Value(Aside, 1, Theme.Motion.Normal * 2, ShowAbout) };
        _about = new Column { Place = Anchor.TopLeft, Gap = Theme.Space.X3, Across = Align.Start, Children = { _chips, _name, _rank, _facts, _actions } };
        Content.Add([_about, _light]);
        // Put first among the children, so that the texts and dials lie above the picture.
        Add(Picture).SetFirst();
        // The buttons tell what is worn, so they are built anew when knives or hands are changed.
        _life = Add(new WhileActive(life =>
        {
            life.Listen(InventoryKnives.OnEquip, ShowActions);
            life.Listen(InventoryHands.OnEquipChanged, ShowActions);
        }));
        Hints.Add([new KeyHint("equipment.show_off", Key.V, Key.PadNorth), new KeyHint("menu.hint_back", Key.Escape, Key.PadEast)]);
    }

    /// <summary>What the hand holds is drawn here, over the whole page.</summary>
    public Image Picture { get; } = new() { Place = Anchor.Fill, AlignX = Align.Stretch, AlignY = Align.Stretch };
    public LightDials Dials { get; } = new();
    /// <summary>The hand turns what it holds; the texts make room for it.</summary>
    public Action? OnShow { get; set; }
    /// <summary>The player went elsewhere.</summary>
    public Action? OnClosed { get; set; }

    /// <summary>
    /// Both casts need a WindowManager as the direct parent; under another one they throw.
    /// </summary>
    public void Activate() => ((WindowManager)Parent!).Open(Panel);
    public void Disable() => ((WindowManager)Parent!).Back();

    public bool Hear(Shortcut shortcut)
    {
        // False leaves the shortcut unhandled.
        if (shortcut != Shortcut.View) return false;
        ShowOff();
        return true;
    }

    void ShowOff()
    {
        OnShow?.Invoke();
        _stepAside.Play(_life);
    }

    /// <summary>Only the hand, as the player has it in a run.</summary>
    public void ShowWorn()
    {
        (_item, _burstPart, FirstFocus) = (null, 1, null);
        _about.SetActive(false);
        ShowLight(null);
    }

    /// <param name="level">How far its collection is researched, as it is written.</param>
    /// <param name="isNew">It has just come in: it appears in a burst of its light.</param>
    public void Show(SkinInfo item, string level, IEnumerable<ResearchFact> research, bool isNew)
    {
        // Must be set before ShowActions below, which reads it.
        _item = item;
        _about.SetActive(true);
        var look = GameTheme.Of(item.SkinItemRarity);
        int copies = InventoryHelper.GetNumberOfSkins(item);
        // New and first are different things: a second copy that has just come in gets the burst,
        // but not the chip, because its count is already 2.
        bool isFirst = isNew && SaveManager.ALL_ITEMS_GOT_DICTIONARY.GetValueOrDefault(item.ID) == 1;
        _chips.Refill(
        [
            new Chip($"rarity.{item.SkinItemRarity}") { Tone = look.Bright },
            .. isFirst ? (Chip[])[new Chip("equipment.new") { Tone = Theme.Accent.Base }] : [],
            .. copies > 1 ? (Chip[])[new Chip("equipment.copies_of", copies)] : [],
        ]);
        _name.Text = item.ItemName;
        (_rank.Lit, _rank.Tone) = ((int)item.SkinItemRarity + 1, look.Bright);
        // The reward is told as what it adds: a multiplier of 1.15 becomes "+15 %". Reach and
        // width are for knives with a reach above 0, and research appears from level 1 of the
        // collection.
        _facts.Refill(
        [
            new FactLine("equipment.collection_name", ItemCells.CollectionText(item.CollectionName)) { Icon = "album" },
            .. item is { SkinItemType: SkinItemType.Knife, HitDistance: > 0 }
                ? (FactLine[])
                [
                    new FactLine("equipment.reach_name", ItemCells.Metres(item.HitDistance)) { Icon = "impulse" },
                    new FactLine("equipment.width_name", ItemCells.Metres(item.HitRadius)) { Icon = "knife" },
                ]
                : [],
            new FactLine("equipment.reward_name", $"+{item.RewardsMultiplier * 100 - 100:0} %", item.RewardTone()) { Icon = "coin" },
            .. SaveLaboratoryValues.COLLECTIONS_LEVEL.GetValueOrDefault((int)item.CollectionName) > 0 ? Research() : [],
        ]);
        ShowActions();
        // Hides the dials of the item before, until ShowLight is called with the light of this
        // one.
        ShowLight(null);
        if (isNew) _burst.Play(_life); else _burstPart = 1;

        // A fact with an empty value is one without a number and stays; a value of zero gives
        // nothing yet and is dropped.
        IEnumerable<Widget> Research() =>
        [
            new Divider { Margin = new(0, Theme.Space.X2) }, new FactLine("equipment.research_name", level) { Icon = "flask" },
            .. research.Where(r => r.Value == "" || !Utilities.IsZero(r.Value)).Select(r => new FactLine(r.Name, r.Value) { Icon = r.Icon }),
        ];
    }

    /// <summary>The dials of its light, as soon as its material is there.</summary>
    public void ShowLight(TunedLight? light)
    {
        _light.SetActive(light != null);
        if (light != null) Dials.Show(light);
    }

    void ShowAbout(float alpha) => _about.Fade.Alpha = alpha;

    /// <summary>
    /// Reads ownership and worn places afresh, so it can be called at any time; without an item it
    /// does nothing.
    /// </summary>
    void ShowActions()
    {
        if (_item is not { } item) return;
        bool isOwned = item.HasInInventory();
        // Goes back before the selling window opens, so that the step back is taken from this
        // page. The item is captured here, so each call has to set the handler again.
        _sell.OnClick = () => { Disable(); MenuEventsManager.OpenSellWindowWithItem(item); };
        // Owning the item isn't enough: the selling part of the menu must be there, and at least
        // one copy must be for sale.
        _sell.SetActive(isOwned && MenuGrowth.IsThere("games.sell") && Inventory.Of(item.SkinItemType).GetItemsForSale(item) > 0);
        var places = Inventory.Of(item.SkinItemType).Places;
        // The show and sell buttons are kept and move into a new row, while those for wearing are
        // made anew.
        _actions.Refill([.. isOwned ? places.Select(Wear) : [], new Row { Gap = Theme.Space.X3, Children = { _show, _sell } }]);
        // Finds the first place where the item can still be worn. The show button sits inside the
        // row, not directly in the column, so it is reached by the fallback: when the item isn't
        // owned or is worn in all its places.
        FirstFocus = _actions.Children.OfType<Button>().FirstOrDefault(b => b.Interactable) ?? _show;

        Button Wear(WearPlace place, int number)
        {
            bool isWorn = place.Now() == item.ID;
            // With one place the button can simply say that the item is worn. With several it
            // keeps the action of its place, and the check mark tells which one is taken.
            var button = new Button(isWorn && places.Length == 1 ? "equipment.worn_now" : place.Action)
            {
                Kind = number == 0 ? ButtonKind.Primary : ButtonKind.Secondary, Format = ButtonFormat.Large, Interactable = !isWorn,
                OnClick = () => place.Wear(item),
            };
            if (isWorn) button.Icon = "check";
            return button;
        }
    }

    protected override void OnActiveChanged()
    {
        base.OnActiveChanged();
        // Runs whichever way the page stops being active, not just through Disable.
        if (!IsActive) OnClosed?.Invoke();
    }

    // A quiet room in the item's colour.
    protected override void Paint(Painter painter)
    {
        var look = GameTheme.Of(_item?.SkinItemRarity ?? default);
        // Alpha is forced to 255, so that nothing beneath the page shines through.
        painter.Box(new(default, Size), Theme.Surface.Well, Theme.Surface.Panel.Color with { A = 255 });
        painter.Shadow(new Rect(Size / 2, default).Grow(170), new Shadow(0, 340, look.Base.Fade(.42f)), 170);
        if (_burstPart >= 1) return;
        // Falls from 1 to 0 as the burst runs, and fades its rays, glow and flash with it.
        float rest = 1 - _burstPart;
        for (int i = 0; i < Rays; i++)
        {
            // The rays stand about 14 degrees apart, and the whole wheel turns by .3 radians,
            // about 17 degrees, during the burst.
            var way = new Vector2(MathF.Cos(i * MathF.Tau / Rays + _burstPart * .3f), MathF.Sin(i * MathF.Tau / Rays + _burstPart * .3f));
            // Widths repeat as 4, 14 and 24, so that neighbouring rays differ; the length grows to
            // .62 of the page's width.
            painter.Line([Size / 2, Size / 2 + way * Size.X * .62f * _burstPart], 4 + 10 * (i % 3), look.Bright.Fade(.4f * rest));
        }
        painter.Shadow(new Rect(Size / 2, default).Grow(170), new Shadow(0, 340, look.Bright.Fade(rest)), 170);
        // The sixth power makes the white a short flash: with half of the burst left its opacity
        // is only about .016.
        painter.Box(new(default, Size), Color.White.Fade(MathF.Pow(rest, 6)));
    }
}
