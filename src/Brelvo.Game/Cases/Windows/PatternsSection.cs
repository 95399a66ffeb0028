/*
 * Holds two views of platform patterns: a section with a grid and a panel for the chosen pattern,
 * and a page that shows one pattern large with colours and light settings. Both are filled from
 * PatternView records through Show and keep no game state. Wearing, colours and the closer look
 * are passed out as callbacks, so the caller does the work and calls Show again with new records
 * to make the change visible.
 */
using Brelvo.Game.Items;
using Brelvo.Game.Items.Widgets;
using Brelvo.Game.Items.Windows;

namespace Brelvo.Game.Cases.Windows;

/// <summary>What the platforms of all levels wear.</summary>
public sealed record PatternView(string Name, SkinItemRarity Rarity, Texture? Picture, int Count, bool IsWorn, bool IsFavourite = false);

/// <summary>The player's patterns for ramps and for pads, and how the chosen one looks in each colour of a stage.</summary>
public sealed class PatternsSection : PageSection
{
    readonly Segments _kind = new("patterns.ramps", "patterns.pads") { Width = 240 };
    readonly Grid _grid = new() { CellWidth = 144, Gap = Theme.Space.X2 };
    readonly Image _picture = new() { Height = 236, AlignX = Align.Stretch, Radius = Theme.Radius.Control };
    readonly Label _name = new() { Style = Theme.Type.Title, Grow = 1, MostLines = 1 };
    readonly Chip _rarity = new("rarity.Common");
    readonly Button _wear = new("equipment.equip") { Kind = ButtonKind.Primary, Format = ButtonFormat.Large }, _look = new("patterns.look") { Icon = "eye" };

    public PatternsSection(Color[] colours) : base("equipment.patterns")
    {
        // The lambda looks up OnColour when a colour is picked. The property is still null here,
        // so handing over its value now would lose a callback set later; OnKind works the same
        // way.
        Colours = new(colours) { OnChange = i => OnColour?.Invoke(i) };
        _kind.OnChange = i => OnKind?.Invoke(i);
        FirstFocus = _wear;
        Content.Add(new Row
        {
            Gap = Theme.Page.Gutter, Across = Align.Stretch,
            Children =
            {
                new Panel
                {
                    Width = Theme.Page.Columns(8), Padding = 3,
                    Children = { new Column { Children = { new Row { Padding = new(Theme.Space.X3, Theme.Space.X2, Theme.Space.X2, 0), Children = { new Label("patterns.text") { Tone = Theme.Text.Secondary, Grow = 1, MostLines = 1 }, _kind } }, new ScrollView { Grow = 1, Children = { _grid } } } } },
                },
                new Panel { Grow = 1, Padding = Theme.Space.X4, Children = { new Column { Gap = Theme.Space.X3, Children = { _picture, new Row { Gap = Theme.Space.X2, Children = { _name, _rarity } }, Colours, new Spacer(), _wear, _look } } } },
            },
        });
        Hints.Add([new KeyHint("menu.hint_select", Key.Enter, Key.PadSouth), new KeyHint("menu.hint_section", Key.Z, Key.C, Key.PadLeftTrigger, Key.PadRightTrigger), new KeyHint("menu.hint_back", Key.Escape, Key.PadEast)]);
    }

    public ColourRow Colours { get; }
    public Action<int>? OnColour { get; set; }
    /// <summary>0 ramps, 1 pads.</summary>
    public Action<int>? OnKind { get; set; }
    public Action<PatternView>? OnWear { get; set; }
    /// <summary>
    /// Goes straight to the button, so setting it again replaces the earlier action.
    /// </summary>
    public Action? OnLook { set => _look.OnClick = value; }

    /// <summary>
    /// The list must hold the patterns of the given kind, with one of them worn. The kind counts as
    /// in OnKind: 0 for ramps, 1 for pads.
    /// </summary>
    public void Show(IReadOnlyList<PatternView> patterns, int kind)
    {
        _kind.Index = kind;
        _grid.Refill(patterns.Select(p => new ItemFrame { Width = null, Height = 148, Rarity = p.Rarity, ItemName = p.Name, Picture = p.Picture, Count = p.Count, IsEquipped = p.IsWorn, IsFavourite = p.IsFavourite, OnClick = () => Choose(p) }));
        // Each refill brings the choice back to the worn pattern; First throws if none is marked
        // as worn.
        Choose(patterns.First(p => p.IsWorn));
    }

    /// <summary>
    /// Fills the panel from the record alone. A worn pattern disables the wear button and changes
    /// its text, and since the record doesn't change, the button stays that way until a new record
    /// is chosen.
    /// </summary>
    public void Choose(PatternView pattern)
    {
        (_name.Text, _rarity.Label.Key, _rarity.Tone) = (pattern.Name, $"rarity.{pattern.Rarity}", GameTheme.Of(pattern.Rarity).Bright);
        // This overwrites whatever Preview had set, so a larger picture has to be set after the
        // choice.
        _picture.Picture = pattern.Picture;
        (_wear.Interactable, _wear.Label!.Key) = (!pattern.IsWorn, pattern.IsWorn ? "equipment.worn_now" : "equipment.equip");
        // The handler holds this record, so OnWear receives the pattern on display, not the one
        // worn.
        _wear.OnClick = () => OnWear?.Invoke(pattern);
    }

    /// <summary>A larger look at the chosen one than its cell has.</summary>
    public Texture? Preview { set => _picture.Picture = value; }
}

/// <summary>A pattern on real ramps and pads, in every colour, with the dials of its light.</summary>
public sealed class PatternPage : Page
{
    /// <summary>
    /// Also given to the page as its Name, so code that looks the page up by name can use this
    /// constant.
    /// </summary>
    public const string Panel = "Pattern view 3D";

    readonly Label _name = new() { Style = Theme.Type.Display, HasShadow = true };
    readonly Chip _rarity = new("rarity.Common");
    readonly Button _wear = new("equipment.equip") { Kind = ButtonKind.Primary, Format = ButtonFormat.Large, MinWidth = 184 };

    public PatternPage(Color[] colours) : base(96)
    {
        (Name, Scrim) = (Panel, null);
        // Made before Content.Add, which places this same row on the page; callers reach it
        // through Colours.
        Colours = new(colours) { Place = Anchor.Bottom, Width = Theme.Page.Columns(6) };
        Content.Add(
        [
            new Column { Place = Anchor.TopLeft, Gap = Theme.Space.X3, Across = Align.Start, Children = { _rarity, _name, _wear } },
            new Section("equipment.light") { Place = Anchor.TopRight, Width = Theme.Page.Columns(3), Content = { Light } }, Colours,
        ]);
        FirstFocus = _wear;
        Hints.Add([new KeyHint("patterns.hint_colour", Key.Left, Key.Right, Key.PadLeft, Key.PadRight), new KeyHint("menu.hint_back", Key.Escape, Key.PadEast)]);
    }

    public ColourRow Colours { get; }
    public LightDials Light { get; } = new();
    /// <summary>What stands behind, where the menu's own world doesn't show it.</summary>
    public Texture? Picture { get; set; }

    /// <summary>
    /// The action is bound as it is and replaces the one from the last Show, so it must belong to
    /// this very pattern.
    /// </summary>
    public void Show(PatternView pattern, Action wear)
    {
        (_name.Text, _rarity.Label.Key, _rarity.Tone) = (pattern.Name, $"rarity.{pattern.Rarity}", GameTheme.Of(pattern.Rarity).Bright);
        (_wear.Interactable, _wear.Label!.Key, _wear.OnClick) = (!pattern.IsWorn, pattern.IsWorn ? "equipment.worn_now" : "equipment.equip", wear);
    }

    protected override void Paint(Painter painter)
    {
        // The picture goes first, since the two shades below have to lie over it.
        if (Picture != null) painter.Picture(Picture, new(default, Size), Color.White);
        // The same colour with no alpha, so the gradients fade out without drifting towards
        // another hue.
        Color dark = Theme.Surface.Well, none = dark with { A = 0 };
        // Darkens the left 40 percent behind name and button: on a width of 1920 it has faded out
        // at 768. The strip below does the same for the lowest 150 units, where the colours stand.
        painter.Across(new(0, 0, Size.X * .4f, Size.Y), dark.Fade(.6f), none);
        painter.Box(new(0, Size.Y - 150, Size.X, 150), none, dark.Fade(.7f));
    }
}
