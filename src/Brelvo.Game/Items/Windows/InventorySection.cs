using Brelvo.Game.Items.Widgets;

namespace Brelvo.Game.Items.Windows;

/// <summary>
/// The player's knives or hands: all of them in a grid, and beside it what is worn, how much is there, and which rarities are
/// shown. A click on an item offers what can be done with it, right beside its cell.
/// </summary>
public sealed class InventorySection : PageSection, IShortcuts
{
    /// <summary>So few are seen at a glance: nobody has to choose among them.</summary>
    const int Few = 10;

    readonly string _saveId;
    readonly Panel _list;
    readonly Column _worn = new() { Gap = Theme.Space.X3 }, _side;
    readonly Figure _found = new("equipment.found"), _copies = new("equipment.copies"), _unique = new("equipment.unique"), _special = new("equipment.special");
    readonly Section _filter;
    readonly Label _none = new("equipment.none_shown") { Tone = Theme.Text.Secondary, TextAlign = Align.Center };
    Inventory _inventory = null!;
    IReadOnlyList<OwnedItem> _all = [];

    /// <param name="title">Also the name under which its filter and its side are kept.</param>
    public InventorySection(string title) : base(title)
    {
        _saveId = title;
        Filter = new(title) { OnChange = Refresh };
        Options = new(Grid);
        Grid.OnChoose = (cell, _) => Options.Open(cell, _inventory);
        _filter = new("equipment.show") { Grow = 1, Remark = { Filter.Remember }, Content = { Filter } };
        _list = new() { Width = Theme.Page.Columns(8), Padding = 3, Children = { Grid, _none } };
        _side = new()
        {
            Grow = 1, Gap = Theme.Page.Gutter,
            Children =
            {
                new Section("equipment.worn")
                {
                    Remark =
                    {
                        new Button
                        {
                            Kind = ButtonKind.Ghost, Format = ButtonFormat.Small, Icon = "eye", Hint = "equipment.view_worn",
                            OnClick = () => Options.OnView?.Invoke(null),
                        },
                    },
                    Content = { _worn },
                },
                new Panel
                {
                    Padding = Theme.Space.X4,
                    Children = { new Row { Children = { _found, new Spacer(), _copies, new Spacer(), _unique, new Spacer(), _special } } },
                },
                _filter,
            },
        };
        Content.Add(new Row { Gap = Theme.Page.Gutter, Across = Align.Stretch, Children = { _list, _side } });
        Corner = new Button
        {
            Kind = ButtonKind.Ghost, Format = ButtonFormat.Small, Icon = "filter", Hint = "equipment.side",
            OnClick = () => ShowSide(!_side.ActiveSelf),
        };
        Add(Options);
        Hints.Add(
        [
            new KeyHint("equipment.hint_options", Key.Enter, Key.PadSouth),
            new KeyHint("equipment.hint_view", Key.V, Key.PadNorth),
            new KeyHint("equipment.hint_favourite", Key.X, Key.PadWest),
        ]);
    }

    public ItemsGrid Grid { get; } = new(ItemFormat.Large, new(120, 140));
    public RarityFilter Filter { get; }

    /// <summary>What its buttons do is set here; X and V do two of them straight from the cell.</summary>
    public ItemOptions Options { get; }

    /// <summary>Of two worn things the research of one counts: the one at this place.</summary>
    public Action<int>? OnChooseBonus { get; set; }

    public bool Hear(Shortcut shortcut)
    {
        var action = shortcut switch { Shortcut.View => Options.OnView, Shortcut.Second => Options.OnFavourite, _ => null };
        if (action == null || (Options.Item ?? Grid[Grid.MeantCell]?.Item) is not { } item) return false;
        action(item);
        return true;
    }

    /// <summary>As the player left it. Until he hides it the side is there, so that a newcomer sees what he wears.</summary>
    public void Recall()
    {
        Filter.Recall();
        ShowSide(SaveSettingsValues.SETTINGS_DICTIONARY_SAVES.GetValueOrDefault(SideId, true));
    }

    string SideId => _saveId + " side";

    void ShowSide(bool isShown)
    {
        SaveSettingsValues.SETTINGS_DICTIONARY_SAVES[SideId] = isShown;
        _side.SetActive(isShown);
        _list.Width = isShown ? Theme.Page.Columns(8) : null;
        _list.Grow = isShown ? 0 : 1;
    }

    /// <param name="items">What is owned, in the order in which it is shown.</param>
    public void Show(Inventory inventory, IReadOnlyList<OwnedItem> items)
    {
        (_inventory, _all) = (inventory, items);
        ShowWorn();
        var catalogue = inventory.GetAllSkinsByType();
        _found.Value.Write($"{catalogue.Count(i => i.WasReceived)} / {catalogue.Count}");
        _copies.Value.Write($"{items.Sum(i => i.Count)}");
        Tell(_unique, items.Where(i => i.Item.Unique).Sum(i => i.Count));
        Tell(_special, items.Where(i => i.Item is { Special: true, Unique: false }).Sum(i => i.Count));
        _filter.SetActive(items.Count >= Few);
        Filter.Count(items);
        Refresh();
    }

    static void Tell(Figure figure, int count)
    {
        figure.SetActive(count > 0);
        figure.Value.Write($"{count}");
    }

    void ShowWorn()
    {
        var places = _inventory.Places;
        _worn.Refill([.. places.Select(place => new WornItem(place, places.Length == 1, Options.OnView)), .. HasChoice(places) ? (Row[])[Bonus(places)] : []]);
    }

    /// <summary>Of two worn things the research of one counts. That is worth a question where it makes a difference.</summary>
    static bool HasChoice(WearPlace[] places)
    {
        var collections = places.Select(place => (int)place.Item.CollectionName).Distinct().ToList();
        return collections.Count > 1 && collections.Exists(c => SaveLaboratoryValues.COLLECTIONS_LEVEL.GetValueOrDefault(c) > 0);
    }

    Row Bonus(WearPlace[] places) => new()
    {
        Gap = Theme.Space.X3,
        Children =
        {
            new Label("equipment.bonus") { Tone = Theme.Text.Secondary, Grow = 1 },
            new Segments([.. places.Select(p => p.Name)])
            {
                Width = 168, Index = SaveManager.CHOOSED_HANDS_BUFF_TOGGLE == 0 ? 0 : 1,
                OnChange = i => OnChooseBonus?.Invoke(i),
            },
        },
    };

    void Refresh()
    {
        List<OwnedItem> shown = [.. _all.Where(i => !_filter.ActiveSelf || Filter.Shows(i.Item.SkinItemRarity))];
        Grid.Show(shown);
        _none.SetActive(shown.Count == 0);
        FirstFocus = Grid.Cells.Values.FirstOrDefault() as Control;
        Options.Refresh();
    }
}

/// <summary>An item that is worn now, with what it does.</summary>
public sealed class WornItem : Row
{
    /// <param name="isAlone">Two of them share the room.</param>
    public WornItem(WearPlace place, bool isAlone, Action<SkinInfo>? onLook)
    {
        Gap = Theme.Space.X4;
        var item = place.Item;
        var cell = item.Cell(isAlone ? ItemFormat.Medium : ItemFormat.Small);
        cell.OnClick = () => onLook?.Invoke(item);
        var name = new Label { Text = item.ItemName, Style = Theme.Type.Title, MostLines = 1 };
        var reward = new Chip("equipment.more_reward", $"{(item.RewardsMultiplier - 1) * 100:0}")
        {
            Tone = item.RewardTone(), ActiveSelf = item.RewardsMultiplier > 1,
        };
        if (isAlone)
        {
            var facts = new Row
            {
                Gap = Theme.Space.X2, Margin = new(0, Theme.Space.X1, 0, 0),
                Children = { new Chip("equipment.reach", $"{item.HitDistance:0.0}"), reward },
            };
            Children.Add([cell, new Column { Grow = 1, Gap = 2, Children = { name, item.RarityName(), facts } }]);
            return;
        }
        (name.Style, name.MostLines) = (Theme.Type.Label, 2);
        var about = new Row { Gap = Theme.Space.X2, Children = { new Label(place.Name) { IsNote = true } } };
        if (place.Pays) about.Add(reward).SetFirst();
        Children.Add([cell, new Column { Grow = 1, Gap = 4, Children = { name, about } }]);
    }
}
