using Brelvo.Game.Items.Widgets;

namespace Brelvo.Game.Items.Windows;

/// <summary>
/// The player's knives or hands: all of them in a grid, and beside it what is worn, how much is there, and which rarities are
/// shown. A click on an item offers what can be done with it, right beside its cell.
/// </summary>
public sealed class InventorySection : PageSection, IShortcuts
{
    static readonly Vector2 CellSize = new(120, 140);

    readonly VirtualGrid _grid;
    readonly Column _worn = new() { Gap = Theme.Space.X3 };
    readonly RarityFilter _filter = new();
    readonly ItemOptions _options = new();
    readonly Figure _found = new("equipment.found"), _copies = new("equipment.copies"), _unique = new("equipment.unique"), _special = new("equipment.special");

    IReadOnlyList<OwnedItem> _all = [], _shown = [];

    public InventorySection(string title) : base(title)
    {
        _grid = new() { CellSize = CellSize, Make = () => { var cell = new ItemFrame(); cell.OnClick = () => Offer(cell); return cell; }, OnShow = (cell, index) => ((ItemFrame)cell).Show(_shown[index]) };
        _filter.OnChange = Refresh;
        Content.Add(new Row
        {
            Gap = Theme.Page.Gutter, Across = Align.Stretch,
            Children =
            {
                new Panel { Width = Theme.Page.Columns(8), Padding = 3, Children = { _grid } },
                new Column
                {
                    Grow = 1, Gap = Theme.Page.Gutter,
                    Children =
                    {
                        new Section("equipment.worn") { Content = { _worn } },
                        new Panel { Padding = Theme.Space.X4, Children = { new Row { Children = { _found, new Spacer(), _copies, new Spacer(), _unique, new Spacer(), _special } } } },
                        new Section("equipment.show") { Grow = 1, Remark = { _filter.Remember }, Content = { _filter } },
                    },
                },
            },
        });
        Add(_options);
        Hints.Add(
        [
            new KeyHint("equipment.hint_options", Key.Enter, Key.PadSouth), new KeyHint("equipment.hint_view", Key.V, Key.PadNorth),
            new KeyHint("equipment.hint_favourite", Key.X, Key.PadWest), new KeyHint("menu.hint_section", Key.Z, Key.C, Key.PadLeftTrigger, Key.PadRightTrigger), new KeyHint("menu.hint_back", Key.Escape, Key.PadEast),
        ]);
    }

    public VirtualGrid Grid => _grid;

    /// <summary>What its buttons do is set here; X and V do two of them straight from the cell.</summary>
    public ItemOptions Options => _options;

    public bool Hear(Shortcut shortcut)
    {
        var action = shortcut switch { Shortcut.View => _options.OnView, Shortcut.Second => _options.OnFavourite, _ => null };
        if (action == null || Focus.Current is not ItemFrame cell || !_grid.Holds(cell)) return false;
        action(Owned(cell).Item);
        return true;
    }

    /// <summary>Of two worn things only one gives its bonus.</summary>
    public Action<SkinInfo>? OnChooseBonus { get; set; }

    /// <param name="items">Owned, favourites first, then the rarest.</param>
    /// <param name="catalogue">How many there are in the game.</param>
    public void Show(IReadOnlyList<OwnedItem> items, int catalogue)
    {
        _all = items;
        var worn = items.Where(i => i.IsEquipped).Select(i => i.Item).ToList();
        var group = new ToggleGroup { OnChange = i => OnChooseBonus?.Invoke(worn[i]) };
        _worn.Refill(worn.Select(item => new WornItem(item, worn.Count > 1 ? group : null)));
        if (worn.Count > 1) group.Chosen = 0;
        _found.Value.Write($"{items.Count} / {catalogue}");
        _copies.Value.Write($"{items.Sum(i => i.Count)}");
        _unique.Value.Write($"{items.Where(i => i.Item.Unique).Sum(i => i.Count)}");
        _special.Value.Write($"{items.Where(i => i.Item is { Special: true, Unique: false }).Sum(i => i.Count)}");
        _filter.Count(items);
        Refresh();
    }

    void Refresh()
    {
        _shown = [.. _all.Where(i => _filter.Shows(i.Item.SkinItemRarity))];
        _grid.Show(_shown.Count);
        FirstFocus = _grid.Cells.Values.FirstOrDefault() as Control;
    }

    OwnedItem Owned(ItemFrame cell) => _all.First(i => $"{i.Item.ID}" == cell.Name);

    /// <summary>What can be done with the item of this cell.</summary>
    public void Offer(ItemFrame cell) => _options.Open(cell, Owned(cell), _all.FirstOrDefault(i => i.IsEquipped)?.Item);
}

/// <summary>An item that is worn now, with what it does. Two of them share the room, and one gives its bonus.</summary>
public sealed class WornItem : Row
{
    public WornItem(SkinInfo item, ToggleGroup? bonus)
    {
        Gap = Theme.Space.X4;
        var facts = new Row { Gap = Theme.Space.X2, Children = { new Chip("equipment.reach", $"{item.HitDistance:0.0}"), new Chip("equipment.more_reward", $"{(item.RewardsMultiplier - 1) * 100:0}") { Tone = Theme.Status.Success } } };
        var name = new Label { Text = item.ItemName, Style = Theme.Type.Title, MostLines = 1 };
        if (bonus == null)
        {
            facts.Margin = new(0, Theme.Space.X1, 0, 0);
            Children.Add([item.Cell(ItemFormat.Medium), new Column { Grow = 1, Gap = 2, Children = { name, item.RarityName(), facts } }]);
            return;
        }
        name.Style = Theme.Type.Label;
        Children.Add(
        [
            item.Cell(ItemFormat.Small), new Column { Grow = 1, Gap = 4, Children = { name, new Row { Gap = Theme.Space.X2, Children = { facts.Children[1], item.RarityName(false) } } } },
            new Toggle("equipment.bonus") { Group = bonus, Hint = "equipment.bonus_hint" },
        ]);
    }
}
