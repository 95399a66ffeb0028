/*
 * Shows the owned platform patterns of one kind, with a live 3D preview of the chosen one. While
 * active it listens for collected, equipped and favourite changes, and each of them rebuilds the
 * grid through CreateSavedItemsView. That method ends in Choose, which updates the panel and the
 * preview, so these events are what brings the view up to date. The choice in _chosen outlives a
 * rebuild but is dropped when the kind changes.
 */
using Brelvo.Game.Items;
using Brelvo.Game.Items.Widgets;
using Brelvo.Game.World;

namespace Brelvo.Game.Cases.Windows;

/// <summary>The player's patterns for ramps and for pads, and how the chosen one looks in each colour of a stage.</summary>
public sealed class PlatformPatternsInventoryView : PageSection, IShortcuts
{
    const int PreviewWidth = 528, PreviewHeight = 354;

    /// <summary>
    /// In the order of the segments, since the selected index picks the type: 0 is Surf under the
    /// ramps label, 1 is Bhop under pads.
    /// </summary>
    static readonly PlatformType[] Kinds = [PlatformType.Surf, PlatformType.Bhop];

    readonly Segments _kind = new("patterns.ramps", "patterns.pads") { Width = 240 };
    readonly Grid _grid = new() { CellWidth = 144, Gap = Theme.Space.X2 };
    readonly RenderTexture _preview = new(PreviewWidth, PreviewHeight);
    readonly ViewPattern _view;
    readonly ColourRow _colours = ViewPattern3D.ColorButtons();
    readonly Label _name = new() { Style = Theme.Type.Title, Grow = 1, MostLines = 1 };
    readonly Chip _rarity = new("rarity.Common");
    readonly Button _wear = new("equipment.equip") { Kind = ButtonKind.Primary, Format = ButtonFormat.Large }, _look = new("patterns.look") { Icon = "eye" };
    readonly Button _favourite = new() { Kind = ButtonKind.Ghost, Format = ButtonFormat.Small, Icon = "star", Hint = "equipment.favourite" };
    /// <summary>
    /// In the same order as the cells of the grid; Choose pairs them by index.
    /// </summary>
    List<PlatformSkinInformation> _shown = [];
    /// <summary>
    /// Null until the first Choose, and for a moment when the kind changes. The button handlers
    /// rely on a choice having been made.
    /// </summary>
    PlatformSkinInformation? _chosen;

    public PlatformPatternsInventoryView() : base("equipment.patterns")
    {
        // The camera draws into _preview, the texture the image in the panel shows.
        _view = new(() => new Camera { Target = _preview, FieldOfView = 74, Order = -20, Effects = new() { Contrast = .35f, Saturation = 1.08f } });
        _colours.OnChange = _ => ShowChosen();
        // The old choice belongs to the other kind. Cleared, it makes the rebuild fall back to the
        // pattern worn for the new one.
        _kind.OnChange = _ => { _chosen = null; CreateSavedItemsView(); };
        _wear.OnClick = () => { Sounds.Play("gloves 1"); PlatformPatterns.Equip(_chosen!); };
        _look.OnClick = () => MenuEventsManager.ViewPatternItem(_chosen!);
        _favourite.OnClick = TurnFavourite;
        FirstFocus = _wear;
        Content.Add(new Row
        {
            Gap = Theme.Page.Gutter, Across = Align.Stretch,
            Children =
            {
                new ListPanel
                {
                    Width = Theme.Page.Columns(8),
                    Head = { new Label("patterns.text") { Tone = Theme.Text.Secondary, Grow = 1, MostLines = 1 }, _kind },
                    Content = { new ScrollView { Grow = 1, Children = { _grid } } },
                },
                new Section
                {
                    Grow = 1,
                    Content =
                    {
                        new Image { Height = 236, AlignX = Align.Stretch, Radius = Theme.Radius.Control, Picture = _preview },
                        new Row { Gap = Theme.Space.X2, Children = { _name, _favourite, _rarity } },
                        _colours,
                        new Spacer(),
                        _wear,
                        _look,
                    },
                },
            },
        });
        Hints.Add([new KeyHint("menu.hint_select", Key.Enter, Key.PadSouth), new KeyHint("equipment.hint_favourite", Key.X, Key.PadWest)]);
        Add(_view);
        // The colour is set before the grid is built, because building ends in ShowChosen, which
        // reads that index.
        Add(new WhileActive(life =>
        {
            life.Listen(PlatformPatternsInventory.OnCollectItem, _ => CreateSavedItemsView());
            life.Listen(PlatformPatterns.OnEquipItem, CreateSavedItemsView);
            life.Listen(MenuEventsManager.OnUpdateFavoritesPatterns, CreateSavedItemsView);
            _colours.Index = (int)PlatformPatterns.EquippedLevelColor;
            CreateSavedItemsView();
        }));
    }

    /// <summary>
    /// Does the same as the star button; other shortcuts are left alone.
    /// </summary>
    public bool Hear(Shortcut shortcut)
    {
        if (shortcut != Shortcut.Second) return false;
        TurnFavourite();
        return true;
    }

    static bool IsFavourite(PlatformSkinInformation pattern) => SaveManager.FAVORITES_PATTERNS_ID_LIST.Contains(pattern.ID);

    /// <summary>
    /// Nothing is redrawn here: the favourites event rebuilds the grid, which moves the cell and
    /// changes the star.
    /// </summary>
    void TurnFavourite()
    {
        Favourites.Turn(SaveManager.FAVORITES_PATTERNS_ID_LIST, _chosen!.ID);
        MenuEventsManager.UpdateFavoritesPatterns();
    }

    void CreateSavedItemsView()
    {
        // A pattern must be worn for this kind, as it gives both the type to filter by and the
        // fallback choice.
        var worn = PlatformPatterns.Worn(Kinds[_kind.Index])!;
        // Distinct leaves one cell for a pattern owned several times, its number coming from
        // GetNumberOfItems, and OfType drops IDs without information. Favourites come first and
        // rarity sorts within each group, so a common favourite stands before a rarer pattern that
        // isn't one.
        _shown = PlatformPatternsInventory.GetPatternsInInventory().Distinct().Select(PlatformPatterns.GetInfoByID).OfType<PlatformSkinInformation>()
            .Where(p => p.PlatformType == worn.PlatformType).OrderByDescending(IsFavourite).ThenByDescending(p => p.SkinItemRarity).ToList();
        _grid.Refill<ItemFrame, PlatformSkinInformation>(_shown, (cell, p) =>
        {
            (cell.Width, cell.Height, cell.Rarity, cell.ItemName, cell.Picture) = (null, 148, p.SkinItemRarity, p.ItemName, PatternPicture.Of(p));
            (cell.Count, cell.IsEquipped, cell.IsFavourite, cell.OnClick) =
                (PlatformPatternsInventory.GetNumberOfItems(p.ID), p == worn, IsFavourite(p), () => Choose(p));
        });
        // Keeps the player's choice when an event rebuilds the grid; the worn pattern steps in
        // only when there is none.
        Choose(_chosen ?? worn);
    }

    void Choose(PlatformSkinInformation pattern)
    {
        bool isWorn = pattern == PlatformPatterns.Worn(pattern.PlatformType);
        _chosen = pattern;
        // Runs over all cells so that the mark of the previous choice goes too. The grid must
        // already be filled from _shown.
        foreach (var (i, shown) in _shown.Index()) ((ItemFrame)_grid.Children[i]).IsChosen = shown == pattern;
        (_name.Text, _rarity.Label.Key, _rarity.Tone) = (pattern.ItemName, $"rarity.{pattern.SkinItemRarity}", GameTheme.Of(pattern.SkinItemRarity).Bright);
        (_wear.Interactable, _wear.Label!.Key) = (!isWorn, isWorn ? "equipment.worn_now" : "equipment.equip");
        _favourite.Icon = IsFavourite(pattern) ? "star-full" : "star";
        ShowChosen();
    }

    /// <summary>
    /// The index is cast directly, so the buttons must stand in the order of the LevelColors
    /// values.
    /// </summary>
    void ShowChosen() => _view.Show(_chosen!, (LevelColors)_colours.Index);
}
