using Brelvo.Game.Items.Widgets;

namespace Brelvo.Game.Items.Windows;

/// <summary>
/// Makes a new item out of others: the table above, what can go onto it below, and beside both what may come out.
/// </summary>
public sealed class CraftSection : PageSection, IShortcuts
{
    const int Places = 5;

    readonly Row _table = new();
    readonly Segments _kind = new("equipment.all", "equipment.knives", "equipment.hands") { Width = 300 };
    readonly VirtualGrid _grid;
    readonly Column _chances = new() { Gap = Theme.Space.X2 };
    readonly SplitBar _types = new();
    readonly Label _placed = new() { Style = Theme.Type.Label };
    readonly Rail _count = new(Places) { Height = Theme.Size.Progress };
    readonly Button _craft = new("equipment.craft_now") { Kind = ButtonKind.Primary, Format = ButtonFormat.Large, Icon = "craft" };
    readonly Label _why = new("equipment.craft_kept") { Style = Theme.Type.Caption, Tone = Theme.Text.Secondary };

    IReadOnlyList<OwnedItem> _items = [];

    public CraftSection() : base("equipment.crafting")
    {
        _grid = new() { CellSize = new(88), Grow = 1, Make = () => { var cell = new ItemFrame { Format = ItemFormat.Medium }; cell.OnClick = () => OnPut?.Invoke(cell.Name); return cell; }, OnShow = (cell, index) => ((ItemFrame)cell).Show(_items[index]) };
        FirstFocus = _craft;
        Content.Add(new Row
        {
            Gap = Theme.Page.Gutter, Across = Align.Stretch,
            Children =
            {
                new Column
                {
                    Width = Theme.Page.Columns(8), Gap = Theme.Page.Gutter,
                    Children =
                    {
                        new Panel { Padding = Theme.Space.X4, Children = { _table } },
                        new Panel
                        {
                            Grow = 1, Padding = 3,
                            Children = { new Column { Children = { new Row { Padding = new(Theme.Space.X3, Theme.Space.X2, Theme.Space.X2, 0), Children = { new Label("equipment.craft_from") { Style = Theme.Type.LeadStrong, Grow = 1 }, _kind } }, _grid } } },
                        },
                    },
                },
                new Section("equipment.craft_result")
                {
                    Grow = 1,
                    Content = { _types, _chances, new Spacer(), new Row { Children = { new Label("equipment.craft_placed") { Tone = Theme.Text.Secondary, Grow = 1 }, _placed } }, _count, _craft, _why },
                },
            },
        });
        Hints.Add([new KeyHint("equipment.hint_put", Key.Enter, Key.PadSouth), new KeyHint("equipment.hint_empty", Key.X, Key.PadWest), new KeyHint("menu.hint_section", Key.Z, Key.C, Key.PadLeftTrigger, Key.PadRightTrigger), new KeyHint("menu.hint_back", Key.Escape, Key.PadEast)]);
    }

    /// <summary>An item is put onto the table, by its number.</summary>
    public Action<string>? OnPut { get; set; }
    /// <summary>An item is taken off the table, by its place.</summary>
    public Action<int>? OnTake { get; set; }
    public Action? OnEmpty { get; set; }
    public Action? OnCraft { set => _craft.OnClick = value; }

    public bool Hear(Shortcut shortcut)
    {
        if (shortcut != Shortcut.Second) return false;
        OnEmpty?.Invoke();
        return true;
    }

    /// <param name="chances">In percent, from uncommon to exceedingly rare.</param>
    public void Show(IReadOnlyList<SkinInfo> table, IReadOnlyList<OwnedItem> items, float knife, IReadOnlyList<(SkinItemRarity Rarity, float Percent)> chances)
    {
        _table.Refill(Enumerable.Range(0, Places).SelectMany(i =>
        {
            var cell = i < table.Count ? table[i].Cell() : new ItemFrame();
            cell.OnClick = () => { if (i < table.Count) OnTake?.Invoke(i); };
            return (Widget[])(i == 0 ? [cell] : [new Spacer(), new Icon("plus") { IsSmall = true, Tone = Theme.Text.Disabled }, new Spacer(), cell]);
        }));
        _items = items;
        _grid.Show(items.Count);
        _types.Show("equipment.knife_share", knife, "equipment.gloves_share", 100 - knife);
        _chances.Refill(chances.Select(c => new ChanceLine(c.Rarity, c.Percent, chances.Max(x => x.Percent))));
        _placed.Write($"{table.Count} / {Places}");
        _count.Lit = table.Count;
        _craft.Interactable = table.Count == Places;
    }
}

/// <summary>How likely a rarity is: a bar in its colour and the number.</summary>
public sealed class ChanceLine : Row
{
    public ChanceLine(SkinItemRarity rarity, float percent, float most)
    {
        (Gap, MinHeight) = (Theme.Space.X3, Theme.Space.X6);
        Children.Add(
        [
            new Label($"rarity.{rarity}") { Width = 116, MostLines = 1, Tone = percent > 0 ? null : Theme.Text.Disabled },
            new ProgressBar { Grow = 1, IsThin = true, HasTrack = false, Value = percent, Max = most, Tone = GameTheme.Of(rarity).Base },
            new Label { Text = percent > 0 ? $"{percent:0.00} %" : "-", Style = Theme.Type.Label, Width = 68, TextAlign = Align.End, Tone = percent > 0 ? null : Theme.Text.Disabled },
        ]);
    }
}

/// <summary>Two shares that are one whole together.</summary>
public sealed class SplitBar : Column
{
    readonly Label _first = new() { Grow = 1 }, _second = new();

    public SplitBar() { Gap = Theme.Space.X2; Children.Add([new Row { Children = { _first, _second } }, new Bar(this)]); }

    float _part;

    public void Show(string first, float firstPercent, string second, float secondPercent)
    {
        (_first.Key, _first.Values, _second.Key, _second.Values, _part) = (first, [$"{firstPercent:0.0}"], second, [$"{secondPercent:0.0}"], firstPercent / 100);
    }

    sealed class Bar : Widget
    {
        readonly SplitBar _of;
        public Bar(SplitBar of) { _of = of; Height = Theme.Size.Progress; }

        protected override void Paint(Painter painter)
        {
            float way = (Size.X - Theme.Size.SegmentGap) * _of._part;
            painter.Box(new(0, 0, way, Size.Y), Theme.Accent.Base, Theme.Radius.Small);
            painter.Box(new(way + Theme.Size.SegmentGap, 0, Size.X - way - Theme.Size.SegmentGap, Size.Y), Theme.Text.Secondary, Theme.Radius.Small);
        }
    }
}
