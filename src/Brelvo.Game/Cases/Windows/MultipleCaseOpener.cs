/*
 * Shows the rewards of several cases opened at once as a row of covered cards, with an opening
 * animation of the case played alongside. Going active starts the sound and that animation, while
 * each card stands up after a delay of its own. A card turns through its Submit, called by a click
 * or by the turn-all run, and reports back through OnOpened when its turn has ended. Refresh then
 * reads IsOpened from the cards and decides which button shows and where focus goes.
 */
using Brelvo.Game.Items.Widgets;
using Brelvo.Game.Items.Windows;

namespace Brelvo.Game.Cases.Windows;

/// <summary>
/// Several cases at once: one springs open, and a covered card stands there for each item. The player turns them over one by one or all
/// together.
/// </summary>
public sealed class MultipleCaseOpener : Layer, IFocusHolder, IClosesFirst
{
    /// <summary>Between two cards that turn together.</summary>
    const float TurnsApart = .14f;

    readonly Row _cards = new() { Gap = Theme.Space.X6 };
    readonly Button
        _turnAll = new("cases.turn_all") { Format = ButtonFormat.Large },
        _take = new("cases.take_all") { Kind = ButtonKind.Primary, Format = ButtonFormat.Large, MinWidth = 220 };
    readonly Appearing _appearing = new();

    public MultipleCaseOpener(CaseInfo caseInfo, IReadOnlyList<OwnedItem> rewards)
    {
        (CatchesPointer, Place) = (true, Anchor.Fill);
        _cards.Children.Add(rewards.Select((r, i) => new MultipleCaseOpenItem(r, i) { OnOpened = Refresh }));
        _turnAll.OnClick = () => Run(life => TurnAll(life));
        _take.OnClick = Close;
        Add(new Column
        {
            Place = Anchor.Center, Gap = Theme.Space.X8, Across = Align.Center,
            Children = { new Label("cases.five") { Style = Theme.Type.Heading }, _cards, new Row { Gap = Theme.Space.X3, Children = { _turnAll, _take } } },
        });
        var opening = new OpeningCase();
        Children.Add([opening]);
        Add(_appearing);
        Add(new WhileActive(_ =>
        {
            Sounds.Play("Reel start");
            opening.Open(caseInfo);
        }));
        Refresh();
    }

    /// <summary>
    /// The first covered card comes first, the take button once none is left. The cast gives both
    /// sides of ?? a common type.
    /// </summary>
    public Control? FirstFocus => Cards.FirstOrDefault(c => !c.IsOpened) as Control ?? _take;
    public Control? LastFocus { get; set; }

    /// <summary>
    /// Cast throws on a child of another type, so only cards may be put into _cards.
    /// </summary>
    IEnumerable<MultipleCaseOpenItem> Cards => _cards.Children.Cast<MultipleCaseOpenItem>();

    void Run(Func<CancellationToken, Task> flow) => _appearing.Run(flow);

    async Task TurnAll(CancellationToken life)
    {
        // A second click must not start another run beside this one; Refresh hides the button once
        // the cards are open.
        _turnAll.Interactable = false;
        // The list is fixed before the first wait. The player may turn a card by hand meanwhile,
        // and Submit ignores that card when the loop reaches it.
        foreach (var card in Cards.Where(c => !c.IsOpened).ToList())
        {
            card.Submit();
            await MainThread.RealSeconds(TurnsApart, life);
        }
    }

    // One main action: first turning, then taking.
    void Refresh()
    {
        // IsOpened is set when a turn starts, while Refresh runs when one ends. With five cards
        // turned together, the last starts at about .56 s and the fourth ends at about .67 s, so
        // the take button can appear while the last still turns. With no rewards, All is true at
        // once.
        bool done = Cards.All(c => c.IsOpened);
        _turnAll.SetActive(!done);
        _take.SetActive(done);
        if (done && IsActive) Focus.Set(_take, Focus.IsShown);
        // One key turns them all, one by one.
        else if (Focus.Current is MultipleCaseOpenItem { IsOpened: true }) Focus.Set(Cards.First(c => !c.IsOpened), Focus.IsShown);
    }

    /// <summary>The items are his already; who leaves without turning all cards finds them among his things.</summary>
    public bool TryClose()
    {
        Close();
        return true;
    }

    void Close() => _appearing.Leave(Destroy);

    protected override void Paint(Painter painter) => painter.Box(new(default, Size), Theme.Surface.Well.Fade(.96f));
}

/// <summary>One card. Covered, it shows only the light of its rarity.</summary>
public sealed class MultipleCaseOpenItem : Control, IPointerClick
{
    const float Wide = 184, High = 240, InitializeAnimationTime = .15f, InitializeAnimationDelay = .05f, RevealTime = .25f;

    readonly OwnedItem _reward;
    readonly ItemFrame _face;
    readonly RewardLight _light = new();
    readonly Layer _new = new() { ActiveSelf = false, Children = { new Chip("equipment.new") { Tone = Theme.Accent.Base, Place = new(Anchor.Top, 0, -30) } } };

    public MultipleCaseOpenItem(OwnedItem reward, int order)
    {
        (_reward, Width, Height) = (reward, Wide, High);
        // The face takes neither focus nor pointer, so both stay with the card itself, and it is
        // inactive until Show.
        _face = reward.Item.Cell();
        (_face.Width, _face.Height, _face.TakesFocus, _face.CatchesPointer, _face.ActiveSelf) = (Wide, High, false, false, false);
        Children.Add([_light, _face, _new]);
        // Nearly flat until the sequence scales it up: the card of order 4 waits 4 × .05 = .2 s
        // and stands at .35 s.
        LocalScale = new(1, .02f, 1);
        // One after the other they stand up.
        Add(new WhileActive(life => new Sequence
        {
            order * InitializeAnimationDelay,
            Tweens.Scale(this, Vector3.One, InitializeAnimationTime, Ease.OutBack),
            () => Sounds.Play("Item initialize reveal"),
        }.Play(life)));
    }

    public bool IsOpened { get; private set; }
    public Action? OnOpened { get; set; }

    public override void Submit()
    {
        // The flag is set before the animation, so a card turns once however often it is
        // submitted.
        if (IsOpened) return;
        IsOpened = true;
        // The card may still be standing up, and that tween writes LocalScale as well, so it has
        // to end before the turn begins.
        Tween.Stop(this);
        Sounds.Play("Item reveal");
        // It turns about its upright axis: narrower, then wide again with its face.
        Tweens.Value(1, -1, RevealTime, way =>
        {
            // The width is the distance of way from zero: 1 at the start, .5 halfway to the edge,
            // held at .02 around the middle, and 1 again at -1. The face comes in at the first
            // negative value, when the card is narrowest and the change shows least.
            LocalScale = new(MathF.Max(MathF.Abs(way), .02f), 1, 1);
            if (way < 0 && !_face.ActiveSelf) Show();
        }).InRealTime().WhenDone(() => OnOpened?.Invoke()).Play(Fade);
    }

    void Show()
    {
        _face.SetActive(true);
        _new.SetActive(_reward.IsNew);
        _light.Shine(_reward.Item.SkinItemRarity);
    }

    public void OnPointerClick(PointerEvent pointer) { if (IsUse(pointer)) Submit(); }

    protected override void Paint(Painter painter)
    {
        // Once the face is active it covers the whole card, so the back is no longer painted.
        if (_face.ActiveSelf) return;
        var (box, look) = (new Rect(default, Size), GameTheme.Of(_reward.Item.SkinItemRarity));
        painter.Shine(box, look.Base.Fade(look.GlowAlpha * (.6f + .4f * Light)), Theme.Radius.Control, look.Glow);
        painter.Box(box, Color.Lerp(Theme.Surface.Control, Theme.Surface.ControlHover, Light), Theme.Surface.Card, Theme.Radius.Control);
        painter.Outline(box.Grow(-8), Theme.Line.Soft, Theme.Stroke.Hair, Theme.Radius.Small);
        painter.Outline(box, Theme.Line.Normal, Theme.Stroke.Hair, Theme.Radius.Control);
        painter.Icon("crate", new(Size / 2 - new Vector2(28), new(56)), Theme.Line.Strong);
    }
}
