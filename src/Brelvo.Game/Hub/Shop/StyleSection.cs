/*
 * Lays out a shelf of the shop: tiles on the left, the player's progress and the button to the
 * harbour on the right. It knows no rules of buying. Whoever owns the shelf passes finished
 * HubStyle records to Show and gets the clicked one back through OnChoose. Tiles don't follow
 * later changes, so Show has to be called again after each.
 */
namespace Brelvo.Game.Hub.Shop;

/// <summary>
/// Decides the line under the picture, the outline, and whether the tile can be used at all:
/// NotOpened can't.
/// </summary>
public enum StyleState { NotOpened, ForSale, Owned, Used }

/// <summary>Something that changes how the hub looks or sounds.</summary>
/// <param name="Id">Of the upgrade, the stash or the season.</param>
/// <param name="Top">The colours of its picture, from above to below.</param>
/// <param name="Icon">Nothing for a sky: it shows its sun.</param>
/// <param name="Note">What it waits for, or its place in the playlist.</param>
public sealed record HubStyle(string Id, string Name, string Icon, Tone Top, Tone Below, StyleState State, string Note = "", double Price = 0);

/// <summary>One shelf of the hub's shop: skies, music, colours, stashes or seasons. A click uses, buys or takes off.</summary>
public class StyleSection : PageSection
{
    readonly Grid _tiles = new() { Columns = 3, Gap = Theme.Page.Gutter };
    readonly Ring _ring = new() { Width = 188, Height = 188, Thickness = 10, AlignX = Align.Center };
    readonly Label _part = new() { Style = Theme.Type.NumeralLarge, Place = Anchor.Center };
    readonly Column _facts = new();
    readonly Button _walk = new("hub.walk") { Kind = ButtonKind.Primary, Format = ButtonFormat.Large, Icon = "hub" };

    /// <param name="text">Key of a sentence about what these do.</param>
    public StyleSection(string title, string text) : base(title)
    {
        _ring.Add(_part);
        // Focus starts on the walk button, not on a tile.
        FirstFocus = _walk;
        Content.Add(new Row
        {
            Gap = Theme.Page.Gutter, Across = Align.Stretch,
            Children =
            {
                new Column
                {
                    Width = Theme.Page.Columns(8), Gap = Theme.Space.X3,
                    Children =
                    {
                        new Label(text) { Tone = Theme.Text.Secondary },
                        new ScrollView { Grow = 1, Margin = new(-6, 0), Padding = new(6, 6), Children = { _tiles } },
                    },
                },
                new Section("hub.yours")
                {
                    Grow = 1,
                    Content =
                    {
                        new Spacer(),
                        _ring,
                        new Label("hub.upgrades") { Tone = Theme.Text.Secondary, TextAlign = Align.Center },
                        new Spacer(),
                        _facts,
                        _walk,
                    },
                },
            },
        });
        Hints.Add(new KeyHint("hub.hint_use", Key.Enter, Key.PadSouth));
    }

    public Action<HubStyle>? OnChoose { get; set; }
    public Action? OnWalk { set => _walk.OnClick = value; }
    public bool CanWalk { set => _walk.Interactable = value; }

    /// <summary>
    /// Replaces all tiles and facts. With 12 of 48 upgrades the ring stands at 0.25 and the label
    /// reads "12/48".
    /// </summary>
    public void Show(IEnumerable<HubStyle> styles, double balance, int upgrades, int allUpgrades, IEnumerable<FactLine> facts)
    {
        // OnChoose is looked up at the click, so it may be set after the tiles were made.
        _tiles.Refill(styles.Select(s => new Tile(s, balance) { OnClick = () => OnChoose?.Invoke(s) }));
        _ring.Value = (float)upgrades / allUpgrades;
        _part.Write($"{upgrades}/{allUpgrades}");
        _facts.Refill(facts);
    }

    /// <summary>
    /// One style as a card. The words are child widgets, but the picture above them is painted, so
    /// both have to agree on PictureHeight.
    /// </summary>
    sealed class Tile : Control, IPointerClick
    {
        const float PictureHeight = 124;

        readonly HubStyle _style;

        /// <summary>
        /// _style must be set before State is called below. A tile that costs too much stays
        /// usable; refusing it is up to the handler of OnChoose.
        /// </summary>
        public Tile(HubStyle style, double balance)
        {
            (_style, Height, Interactable) = (style, 194, style.State != StyleState.NotOpened);
            // The upper padding pushes the words below the painted picture. Of the height of 194,
            // 70 remain under it.
            Add(new Column
            {
                Padding = new(Theme.Space.X3, PictureHeight + Theme.Space.X2, Theme.Space.X3, Theme.Space.X2), Gap = 2,
                Children = { new Label { Text = style.Name, Style = Theme.Type.Label, MostLines = 1 }, State(balance) },
            });
        }

        public Action? OnClick { get; set; }
        /// <summary>
        /// Clicks pass through here too, so one check of IsUsable covers both ways in.
        /// </summary>
        public override void Submit() { if (IsUsable) OnClick?.Invoke(); }
        public void OnPointerClick(PointerEvent pointer) { if (IsUse(pointer)) Submit(); }

        /// <summary>
        /// Runs once, from the constructor. The notes of Owned and ForSale styles aren't shown. A
        /// price equal to the balance is not too much.
        /// </summary>
        Widget State(double balance) => _style.State switch
        {
            StyleState.Used => Line("check", Theme.Accent.Bright, "hub.used", _style.Note),
            StyleState.Owned => Line(null, Theme.Text.Secondary, "hub.use"),
            StyleState.ForSale => new Amount(CurrencyType.SurfCoin, _style.Price) { IsTooMuch = _style.Price > balance },
            _ => Line("lock", Theme.Text.Disabled, "hub.needs"),
        };

        /// <param name="instead">Says more than the text, where there is more to say.</param>
        Row Line(string? icon, Tone tone, string text, string instead = "")
        {
            // Used hands its note over as the whole text, such as the days left, and falls back to
            // "hub.used" when it is empty. In the other case the note goes to the label along with
            // the key, which is how a locked tile gets what it needs.
            var words = instead == "" ? new Label(text, _style.Note) : new Label { Text = instead };
            (words.Style, words.Tone, words.MostLines) = (Theme.Type.Caption, tone, 2);
            var line = new Row { Gap = Theme.Space.X1, Children = { words } };
            if (icon != null) line.Add(new Icon(icon) { IsSmall = true, Tone = tone }).SetFirst();
            return line;
        }

        protected override void Paint(Painter painter)
        {
            // A tile that can't be used keeps 35% of its picture's strength; its icon falls from
            // .8 to .28.
            var (box, picture, strength) = (new Rect(default, Size), new Rect(1, 1, Size.X - 2, PictureHeight), IsUsable ? 1 : .35f);
            painter.Box(box, Color.Lerp(Theme.Surface.Card, Theme.Surface.Control, Light), Theme.Radius.Control);
            painter.Box(picture, _style.Top.Fade(strength), _style.Below.Fade(strength), Theme.Radius.Control);
            if (_style.Icon != "") painter.Icon(_style.Icon, picture.Grow(-42), Color.White.Fade(.8f * strength));
            else
            {
                // The sun that stands in every sky.
                var sun = picture.Corner + picture.Size * new Vector2(.68f, .42f);
                // The order matters: the glow first, then the black disc over its middle, so that
                // light is left around the rim. The strip at the foot fades in over the lowest 26.
                painter.Shadow(new Rect(sun, default).Grow(16), new Shadow(0, 34, Color.White.Fade(.9f * strength)), 16);
                painter.Disc(sun, 17, Color.Black);
                painter.Box(picture with { Y = picture.Bottom - 26, Height = 26 }, Theme.Surface.Well.Fade(0), Theme.Surface.Well.Fade(.7f * strength));
            }
            bool used = _style.State == StyleState.Used;
            // Painted last, so that the outline lies over the edge of the picture.
            painter.Outline(box, used ? Theme.Accent.Base : Theme.Line.Soft, used ? Theme.Stroke.Normal : Theme.Stroke.Hair, Theme.Radius.Control);
        }
    }
}
