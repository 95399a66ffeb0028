/*
 * Shows one platform pattern in 3D and lets the player try its colours, set its light and equip
 * it. ViewItem stores the pattern and the starting colour, then opens the page through the
 * WindowManager that holds it. The block for the active page then calls ShowName and UpdateColor,
 * which read _pattern and the index of the colour row. These two are the page's whole state, so
 * both must be set before it opens.
 */
using Brelvo.Game.Items.Windows;
using Brelvo.Game.World;

namespace Brelvo.Game.Cases.Windows;

/// <summary>A pattern on real ramps or pads, as large as the window, in every colour, with the dials of its light.</summary>
public sealed class ViewPattern3D : Page, IWindowView, IShortcuts
{
    public const string Panel = "Pattern view 3D";

    readonly ViewPattern _view = new(() => new VirtualCamera { FieldOfView = 74 });
    readonly Label _name = new() { Style = Theme.Type.Display, HasShadow = true };
    readonly Chip _rarity = new("rarity.Common");
    readonly Button _wear = new("equipment.equip") { Kind = ButtonKind.Primary, Format = ButtonFormat.Large, MinWidth = 184 };
    readonly ColourRow _colours = ColorButtons();
    readonly LightDials _light = new() { Trigger = "patterns.moving" };
    /// <summary>
    /// Starts with an equipped pattern, so the page has something to show even when it is opened by
    /// Activate and not by ViewItem.
    /// </summary>
    PlatformSkinInformation _pattern = PlatformPatterns.EquipedSurfPlatformPattern;

    public ViewPattern3D() : base(96)
    {
        (Name, Scrim, FirstFocus) = (Panel, null, _colours);
        (_colours.Width, _colours.OnChange) = (Theme.Page.Columns(6), _ => UpdateColor());
        // Reads _pattern at the click, so it equips what ViewItem stored last. The button's text
        // follows through OnEquipItem.
        _wear.OnClick = () => { Sounds.Play("gloves 1"); PlatformPatterns.Equip(_pattern); };
        // Variant is looked up at each change, so the event carries the material of the colour
        // chosen at that moment.
        _light.OnChange = () => MenuEventsManager.ChangePatternMaterialSettings(_pattern.ID, Variant.CachedMaterial);
        Content.Add(
        [
            new Column { Place = Anchor.TopLeft, Gap = Theme.Space.X3, Across = Align.Start, Children = { _rarity, _name } },
            new Section("equipment.light") { Place = Anchor.TopRight, Width = Theme.Page.Columns(3), Content = { _light } },
            // The arrow keys find it there; no bright pattern shines through while it can't be pressed.
            new Column
            {
                Place = Anchor.Bottom, Gap = Theme.Space.X4, Across = Align.Center,
                Children = { new Engine.UI.Controls.Panel { Children = { _wear } }, _colours },
            },
        ]);
        Hints.Add(
        [
            new KeyHint("patterns.hint_colour", Key.Left, Key.Right, Key.PadLeft, Key.PadRight),
            new KeyHint("equipment.equip", Key.X, Key.PadWest),
            new KeyHint("menu.hint_back", Key.Escape, Key.PadEast),
        ]);
        Add(_view);
        Add(new WhileActive(life =>
        {
            // Equipping changes what is worn while the page stays open, so the button has to be
            // set again.
            life.Listen(PlatformPatterns.OnEquipItem, ShowName);
            life.Life.OnEnd(MenuEventsManager.ViewItemClose);
            ShowName();
            UpdateColor();
        }));
    }

    /// <summary>All colours that a stage may have, in their order.</summary>
    public static ColourRow ColorButtons() =>
        new([.. Enum.GetValues<LevelColors>().Where(c => c != LevelColors.None).Select(c => StagePalette.Of(c).Accent)])
        {
            // The enum's number serves as the place in the row, and Variant casts it back. This
            // needs colours that count up from 0 without gaps, with None not among them: number 2
            // is the third button.
            Index = (int)PlatformPatterns.EquippedLevelColor,
        };

    /// <summary>
    /// The tuple stores from left to right, so _pattern is already the new one when the index
    /// changes.
    /// </summary>
    public void ViewItem(PlatformSkinInformation pattern)
    {
        (_pattern, _colours.Index) = (pattern, (int)PlatformPatterns.EquippedLevelColor);
        Activate();
    }

    /// <summary>
    /// The page must sit directly in a WindowManager, or the cast throws.
    /// </summary>
    public void Activate() => ((WindowManager)Parent!).Open(Name);
    public void Disable() => ((WindowManager)Parent!).Back();

    /// <summary>
    /// Returns true only for the shortcut it used up. It goes through the button, so key and click
    /// share one handler.
    /// </summary>
    public bool Hear(Shortcut shortcut)
    {
        if (shortcut != Shortcut.Second) return false;
        _wear.Click();
        return true;
    }

    /// <summary>
    /// The pattern needs a variant for each colour in the row: the ! only quiets the compiler, and
    /// a null would throw in UpdateColor.
    /// </summary>
    PatternMaterialVariant Variant => _pattern.GetCachedVariant((LevelColors)_colours.Index)!;

    void ShowName()
    {
        // Compares only with what is worn on the same platform type, so patterns on other types
        // don't matter.
        bool isWorn = _pattern == PlatformPatterns.Worn(_pattern.PlatformType);
        (_name.Text, _rarity.Label.Key, _rarity.Tone) = (_pattern.ItemName, $"rarity.{_pattern.SkinItemRarity}", GameTheme.Of(_pattern.SkinItemRarity).Bright);
        (_wear.Interactable, _wear.Label!.Key) = (!isWorn, isWorn ? "equipment.worn_now" : "equipment.equip");
    }

    void UpdateColor()
    {
        _view.Show(_pattern, Variant.Color);
        _light.Show(Variant.Light);
    }

    protected override void Paint(Painter painter)
    {
        // The clear end keeps the dark colour's own red, green and blue, so the fade changes in
        // opacity and not in hue.
        Color dark = Theme.Surface.Well, none = dark with { A = 0 };
        painter.Across(new(0, 0, Size.X * .4f, Size.Y), dark.Fade(.6f), none);
        // Measured up from the lower edge: at a height of 720 the band starts at 570.
        painter.Box(new(0, Size.Y - 150, Size.X, 150), none, dark.Fade(.7f));
    }
}
