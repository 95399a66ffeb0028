/*
 * Lays out one covered card for each item, with a button to turn all and a button to take all, of
 * which one is shown at a time. A card turns by a click or by Submit, which the window calls too
 * for Turn and for the button. When its animation ends, the card calls OnTurned, and Refresh then
 * chooses the button from the state of all cards. The window hands out nothing itself: taking only
 * calls OnTake.
 */
using Brelvo.Game.Items;
using Brelvo.Game.Items.Widgets;
using Brelvo.Game.Items.Windows;

namespace Brelvo.Game.Cases.Windows;

/// <summary>Five cases at once: a covered card for each, which the player turns over one by one or all together.</summary>
public sealed class CardsWindow : Layer, IFocusHolder
{
    readonly Row _cards = new() { Gap = Theme.Space.X6 };
    readonly Button _turnAll = new("cases.turn_all") { Format = ButtonFormat.Large }, _take = new("cases.take_all") { Kind = ButtonKind.Primary, Format = ButtonFormat.Large, MinWidth = 220 };

    public CardsWindow(IReadOnlyList<(SkinInfo Item, bool IsNew)> items)
    {
        (CatchesPointer, Place) = (true, Anchor.Fill);
        _cards.Children.Add(items.Select(i => new Card(i.Item, i.IsNew) { OnTurned = Refresh }));
        // Cards that are already turned ignore Submit, so this turns just the rest.
        _turnAll.OnClick = () => { foreach (var card in _cards.Children) ((Card)card).Submit(); };
        // OnTake is looked up at the click, so it may be set after the window is made.
        _take.OnClick = () => OnTake?.Invoke();
        Add(new Column
        {
            Place = Anchor.Center, Gap = Theme.Space.X8, Across = Align.Center,
            Children = { new Label("cases.five") { Style = Theme.Type.Heading }, _cards, new Row { Gap = Theme.Space.X3, Children = { _turnAll, _take } } },
        });
        Add(new Appearing { Moves = _cards });
        Refresh();
    }

    public Action? OnTake { get; set; }
    /// <summary>
    /// Needs at least one card.
    /// </summary>
    public Control? FirstFocus => (Control)_cards.Children[0];
    public Control? LastFocus { get; set; }

    public void Turn(int card) => ((Card)_cards.Children[card]).Submit();

    // One main action: first turning, then taking.
    void Refresh()
    {
        // IsTurned is set when a turn starts, but this runs when one ends. After turning all, the
        // first card to finish therefore already brings the take button.
        bool done = _cards.Children.All(c => ((Card)c).IsTurned);
        _turnAll.SetActive(!done);
        _take.SetActive(done);
    }

    protected override void Paint(Painter painter) => painter.Box(new(default, Size), Theme.Surface.Well.Fade(.9f));

    /// <summary>It shows only the light of its rarity until it is turned.</summary>
    sealed class Card : Control, IPointerClick
    {
        readonly ItemFrame _face;
        readonly Chip _new = new("equipment.new") { Tone = Theme.Accent.Base, Place = new(Anchor.Top, 0, -30) };
        readonly SkinItemRarity _rarity;

        public Card(SkinInfo item, bool isNew)
        {
            (_rarity, Width, Height) = (item.SkinItemRarity, 184, 240);
            // The face starts inactive, which keeps the item secret: Paint draws the cover for as
            // long as the face is inactive.
            _face = item.Cell();
            (_face.Width, _face.Height, _face.TakesFocus, _face.ActiveSelf) = (184, 240, false, false);
            Add(_face);
            // The layer around the chip is the direct child that starts hidden, so the turn
            // reveals it together with the face.
            if (isNew) Add(new Layer { ActiveSelf = false, Children = { _new } });
        }

        public bool IsTurned { get; private set; }
        public Action? OnTurned { get; set; }

        public override void Submit()
        {
            if (IsTurned) return;
            // Set before the animation, so that a second click during it does not start another
            // turn.
            IsTurned = true;
            // It turns about its upright axis: narrower, then wide again with its face.
            Tweens.Value(1, -1, Theme.Motion.Slow, way =>
            {
                // The sign tells the side and the amount the width: .5 is the cover at half width,
                // -.5 the face at half width. Near 0 the width is held at .02, so it never
                // vanishes or turns negative.
                LocalScale = new(MathF.Max(MathF.Abs(way), .02f), 1, 1);
                if (way < 0) foreach (var child in Children) child.SetActive(true);
            }).InRealTime().WhenDone(() => OnTurned?.Invoke()).Play(Fade);
        }

        public void OnPointerClick(PointerEvent pointer) { if (IsUse(pointer)) Submit(); }

        protected override void Paint(Painter painter)
        {
            // From the middle of the turn the face covers the card, and nothing of the cover is
            // drawn any more.
            if (_face.ActiveSelf) return;
            var (box, look) = (new Rect(default, Size), GameTheme.Of(_rarity));
            // The glow has .6 of its strength when Light is 0 and all of it when Light is 1.
            painter.Shine(box, look.Base.Fade(look.GlowAlpha * (.6f + .4f * Light)), Theme.Radius.Control, look.Glow);
            painter.Box(box, Color.Lerp(Theme.Surface.Control, Theme.Surface.ControlHover, Light), Theme.Surface.Card, Theme.Radius.Control);
            painter.Outline(box.Grow(-8), Theme.Line.Soft, Theme.Stroke.Hair, Theme.Radius.Small);
            painter.Outline(box, Theme.Line.Normal, Theme.Stroke.Hair, Theme.Radius.Control);
            // Half the icon's 56 is taken off the centre to put it in the middle: on a card of 184
            // by 240 it starts at (64, 92).
            painter.Icon("crate", new(Size / 2 - new Vector2(28), new(56)), Theme.Line.Strong);
        }
    }
}
