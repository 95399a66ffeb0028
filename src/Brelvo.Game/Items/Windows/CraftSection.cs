/*
 * Shows the crafting table, the items on offer and the chances, and passes the player's wishes on
 * through its callbacks without changing the table itself. The owner answers with Show, which
 * fills the cells, filters the offer and starts a tween from the former chances to the new ones.
 * While an item is being made the owner calls ShowProcess with the part done, and with 0 when
 * nothing runs. ChanceLine and SplitBar draw the numbers that ShowChances works out at each step
 * of the tween.
 */
using Brelvo.Game.Items.Crafting;
using Brelvo.Game.Items.Widgets;

namespace Brelvo.Game.Items.Windows;

/// <summary>
/// Makes a new item out of others: the table above, what can go onto it below, and beside both what may come out.
/// </summary>
public sealed class CraftSection : PageSection, IShortcuts
{
    const float CountSeconds = .5f;
    static readonly int Places = CraftItemsList.Asset.Cells;

    readonly ItemFrame[] _cells = [.. Enumerable.Range(0, Places).Select(_ => new ItemFrame())];
    readonly Forge _forge;
    /// <summary>
    /// The order counts: ShowOffer takes the first as everything and each later index less one as
    /// the number of a SkinItemType.
    /// </summary>
    readonly Segments _kind = new("equipment.all", "equipment.knives", "equipment.hands") { Width = 300 };
    readonly ItemsGrid _grid = new(ItemFormat.Medium, new(88)) { Grow = 1 };
    readonly ChanceLine[] _chances;
    readonly SplitBar _types = new();
    readonly Label _placed = new() { Style = Theme.Type.Label };
    readonly Rail _count = new(Places) { Height = Theme.Size.Progress };
    readonly Button _craft = new("equipment.craft_now") { Kind = ButtonKind.Primary, Format = ButtonFormat.Large, Icon = "craft" };
    readonly Panel _offer;
    readonly Label _none = new("equipment.craft_none") { Tone = Theme.Text.Secondary, TextAlign = Align.Center };
    readonly Tween _counting;
    readonly WhileActive _life = new(_ => { });

    IReadOnlyList<OwnedItem> _items = [];
    /// <summary>
    /// Both ends of the running count. Show moves the present chances to _before, so the first call
    /// counts up from empty ones.
    /// </summary>
    CraftChances _before = new([]), _now = new([]);

    public CraftSection() : base("equipment.crafting")
    {
        _forge = new(_cells);
        _counting = Tweens.Value(0, 1, CountSeconds, ShowChances);
        Add(_life);
        // Stays in the order of the enum, because Show finds the RandomUnique line by its number.
        // A type left out ahead of that one would shift it.
        _chances = [.. Enum.GetValues<CraftItemType>().Where(t => t != CraftItemType.Prime).Select(t => new ChanceLine(t))];
        // The copy is needed: the handlers would otherwise share i, and each would report Places
        // once the loop has ended.
        for (int i = 0; i < Places; i++) { int place = i; _cells[i].OnClick = () => OnTake?.Invoke(place); }
        _grid.OnChoose = (_, owned) => OnPut?.Invoke(owned.Item);
        // An item whose copies are all on the table stays in the list, marked as unavailable.
        _grid.OnFill = (cell, owned) => cell.IsUnavailable = owned.Count == 0;
        _kind.OnChange = _ => ShowOffer();
        _offer = new ListPanel("equipment.craft_from") { Grow = 1, Head = { _kind }, Content = { _grid }, Children = { _none } };
        Content.Add(new Row
        {
            Gap = Theme.Page.Gutter, Across = Align.Stretch,
            Children =
            {
                new Column
                {
                    Width = Theme.Page.Columns(8), Gap = Theme.Page.Gutter,
                    Children = { new Panel { Padding = Theme.Space.X4, Children = { _forge } }, _offer },
                },
                new Section("equipment.craft_result")
                {
                    Grow = 1,
                    Content =
                    {
                        _types,
                        new Column { Gap = Theme.Space.X2, Children = { _chances } },
                        new Spacer(),
                        new Row { Children = { new Label("equipment.craft_placed") { Tone = Theme.Text.Secondary, Grow = 1 }, _placed } },
                        _count,
                        _craft,
                        new Label("equipment.craft_kept") { IsNote = true },
                    },
                },
            },
        });
        Hints.Add([new KeyHint("equipment.hint_put", Key.Enter, Key.PadSouth), new KeyHint("equipment.hint_empty", Key.X, Key.PadWest)]);
    }

    /// <summary>An item is put onto the table.</summary>
    public Action<SkinInfo>? OnPut { get; set; }
    /// <summary>An item is taken off the table, by its place.</summary>
    public Action<int>? OnTake { get; set; }
    public Action? OnEmpty { get; set; }
    public Action? OnCraft { set => _craft.OnClick = value; }

    public bool Hear(Shortcut shortcut)
    {
        // True tells that the shortcut was used here; any other is left alone.
        if (shortcut != Shortcut.Second) return false;
        OnEmpty?.Invoke();
        return true;
    }

    /// <param name="items">What may go onto the table, each with the copies that are left for it.</param>
    public void Show(IReadOnlyList<SkinInfo> table, IReadOnlyList<OwnedItem> items, CraftChances chances)
    {
        for (int i = 0; i < Places; i++)
        {
            // Items fill the table from the first cell without holes. The cells after them can't
            // be clicked, so OnTake only names a place that holds something, and without a rarity
            // they are drawn as free.
            _cells[i].Interactable = i < table.Count;
            if (i < table.Count) _cells[i].Show(new OwnedItem(table[i])); else _cells[i].Rarity = null;
        }
        _items = items;
        ShowOffer();
        _placed.Write($"{table.Count} / {Places}");
        _count.Lit = table.Count;
        _craft.Interactable = table.Count == Places;
        (_before, _now) = (_now, chances);
        // Hides the line while no unique item has been used, and otherwise puts their number in
        // its name.
        _chances[(int)CraftItemType.RandomUnique].Count(SaveLaboratoryValues.USED_UNIQUE_ITEMS_IDS.Count);
        // Faded out and not switched off, so the lines below don't move when the first item is
        // placed.
        _types.Fade.Alpha = table.Count > 0 ? 1 : 0;
        // Comes after the two ends are set, since each step of the tween reads them.
        _counting.Play(_life);
    }

    // From what it was to what it is now, so that the player sees what his item changes.
    void ShowChances(float way)
    {
        // Shares of one become percent here: from .2 to .5, halfway, gives 35.
        float Between(float before, float now) => 100 * (before + (now - before) * way);
        // The likeliest result sets the full length of the bars: with 40 as the most, a line of 20
        // is half filled.
        float most = _chances.Max(c => Between(_before[c.Type], _now[c.Type]));
        foreach (var line in _chances) line.Show(Between(_before[line.Type], _now[line.Type]), most);
        float knife = Between(_before.Knife, _now.Knife);
        _types.Show("equipment.knife_share", knife, "equipment.gloves_share", 100 - knife);
    }

    void ShowOffer()
    {
        // Index 0 lets everything through; index 2 lets through the type numbered 1.
        List<OwnedItem> shown = [.. _items.Where(i => _kind.Index == 0 || _kind.Index - 1 == (int)i.Item.SkinItemType)];
        _grid.Show(shown);
        _none.SetActive(shown.Count == 0);
        // Asked after the grid has its new list, as its cells may have changed; null when there
        // are none.
        FirstFocus = _grid.Cells.Values.FirstOrDefault() as Control;
    }

    /// <param name="part">Of the making; 0 when nothing is made.</param>
    public void ShowProcess(float part)
    {
        bool runs = part > 0;
        _forge.Show(part);
        (_offer.Fade.Interactable, _offer.Fade.Alpha) = (!runs, runs ? .5f : 1);
        _craft.Interactable = !runs;
        // Puts the word back over the percentage that a running process wrote; while one runs, it
        // is overwritten again below.
        _craft.Label!.Key = "equipment.craft_now";
        if (!runs) return;
        _craft.Label.Write($"{100 * part:0.0} %");
        // The rail now tells progress, from 0 to Places, until the next Show sets it back to the
        // number of items placed.
        _count.Lit = part * Places;
    }
}

/// <summary>How likely a result is: a bar in its colour and the number.</summary>
public sealed class ChanceLine : Row
{
    readonly Label _name, _number = new() { Style = Theme.Type.Label, Width = 68, TextAlign = Align.End };
    readonly ProgressBar _bar = new() { Grow = 1, IsThin = true, HasTrack = false };

    /// <summary>
    /// Craft types are numbered from 0 as the rarities are from Uncommon, so type 0 has Uncommon's
    /// colour. Their names also make the text key and have to match those of the rarities.
    /// RandomUnique is no rarity and has its own text and colour.
    /// </summary>
    public ChanceLine(CraftItemType type)
        : this(
            type == CraftItemType.RandomUnique ? "equipment.unique_again" : $"rarity.{type}",
            type == CraftItemType.RandomUnique ? Theme.Accent.Base : GameTheme.Of(SkinItemRarity.Uncommon + (int)type).Base) =>
        Type = type;

    /// <summary>
    /// For a single fixed chance. Type isn't set and stays at its default, so such a line can't be
    /// told apart by it.
    /// </summary>
    public ChanceLine(SkinItemRarity rarity, float percent, float most) : this($"rarity.{rarity}", GameTheme.Of(rarity).Base) => Show(percent, most);

    ChanceLine(string name, Tone tone)
    {
        (Gap, MinHeight, _bar.Tone) = (Theme.Space.X3, Theme.Space.X6, tone);
        Children.Add([_name = new Label(name) { Width = 116, MostLines = 1 }, _bar, _number]);
    }

    public CraftItemType Type { get; }

    /// <summary>So many things can come out of it; without any it isn't shown.</summary>
    public void Count(int things)
    {
        SetActive(things > 0);
        _name.Values = [things];
    }

    public void Show(float percent, float most)
    {
        // Null gives the labels their own tone back once the chance is above zero.
        _name.Tone = _number.Tone = percent > 0 ? null : Theme.Text.Disabled;
        (_bar.Value, _bar.Max) = (percent, MathF.Max(most, .01f));
        // Only a chance of zero or less is a dash: .004 is still written as a number, rounded to
        // 0.00 %.
        _number.Text = percent > 0 ? $"{percent:0.00} %" : "-";
    }
}

/// <summary>Two shares that are one whole together.</summary>
public sealed class SplitBar : Column
{
    readonly Label _first = new() { Grow = 1 }, _second = new();

    public SplitBar() { Gap = Theme.Space.X2; Children.Add([new Row { Children = { _first, _second } }, new Bar(this)]); }

    /// <summary>
    /// The first share, from 0 to 1, which the bar reads when it paints.
    /// </summary>
    float _part;

    /// <summary>
    /// The second percentage is only written; the bar gives the second part whatever the first
    /// leaves, so the two should add up to 100.
    /// </summary>
    public void Show(string first, float firstPercent, string second, float secondPercent)
    {
        (_first.Key, _first.Values, _second.Key, _second.Values, _part) =
            (first, [$"{firstPercent:0.0}"], second, [$"{secondPercent:0.0}"], firstPercent / 100);
    }

    sealed class Bar : Widget
    {
        readonly SplitBar _of;
        public Bar(SplitBar of) { _of = of; Height = Theme.Size.Progress; }

        protected override void Paint(Painter painter)
        {
            // The gap comes off before sharing, so both parts and the gap fill the width exactly.
            // With a width of 204, a gap of 4 and a share of .25, the first is 50 wide and the
            // second starts at 54 and is 150 wide.
            float way = (Size.X - Theme.Size.SegmentGap) * _of._part;
            painter.Box(new(0, 0, way, Size.Y), Theme.Accent.Base, Theme.Radius.Small);
            painter.Box(new(way + Theme.Size.SegmentGap, 0, Size.X - way - Theme.Size.SegmentGap, Size.Y), Theme.Text.Secondary, Theme.Radius.Small);
        }
    }
}
