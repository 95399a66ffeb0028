/*
 * Asks the player for one to five stars and turns the answer into one of two events. Picking a
 * star enables the send button; ReviewOK then raises OnReviewHandle or, below _minStarsForReview,
 * goes the way of ReviewNever. Closing clears the listeners of both events, so they have to be
 * added anew for each opening.
 */
namespace Brelvo.Game.Menu.Windows;

/// <summary>Five stars. Nothing is sent before the player says so, and "never" means never.</summary>
public sealed class ReviewWindowView : MenuWindow
{
    /// <summary>The player wants to rate the game; he doesn't.</summary>
    public readonly GameEvent OnReviewHandle = new(), OnReviewClose = new();

    /// <summary>With fewer he isn't led on.</summary>
    public int _minStarsForReview = 4;

    readonly StarRow _stars = new();
    readonly Button _reviewButton;

    public ReviewWindowView() : base("review.title")
    {
        _reviewButton = new("review.send") { Kind = ButtonKind.Primary, OnClick = ReviewOK };
        Content.Add([new Label("review.text") { Style = Theme.Type.Lead, Tone = Theme.Text.Secondary }, _stars]);
        Footer.Add(
        [
            new Button("review.never") { Kind = ButtonKind.Ghost, OnClick = ReviewNever },
            new Spacer(),
            new Button("review.later") { OnClick = Disable },
            _reviewButton,
        ]);
        _stars.OnChange = _ => _reviewButton.Interactable = true;
        FirstFocus = _stars;
    }

    public int CurrentStars { get => _stars.Index + 1; set => _stars.Index = value - 1; }

    /// <summary>
    /// The stars go back to none (0 is Index -1) before the button is disabled, as a change of
    /// stars may enable it through OnChange.
    /// </summary>
    public override void Activate()
    {
        (CurrentStars, _reviewButton.Interactable) = (0, false);
        base.Activate();
    }

    public override void Disable()
    {
        base.Disable();
        OnReviewHandle.Clear();
        OnReviewClose.Clear();
    }

    public void ReviewOK()
    {
        // With the default of 4, three stars count as a refusal and set IS_REVIEWED; four or five
        // only raise the event, and closing is left to its listener.
        if (CurrentStars < _minStarsForReview) ReviewNever();
        else OnReviewHandle.Raise();
    }

    public void ReviewNever()
    {
        SaveManager.IS_REVIEWED = true;
        // Raised before Disable, which clears the listeners.
        OnReviewClose.Raise();
        Disable();
    }

    /// <summary>Chosen like any row of options: by click, or with left and right.</summary>
    sealed class StarRow : Engine.UI.Controls.Choice
    {
        const float Star = 44, Gap = 12;

        public StarRow() { Index = -1; Height = Star + 8; }

        protected override int Count => 5;
        public override void OnPointerClick(PointerEvent pointer)
        {
            // In a row 400 wide Left is 66, so a click at 200 gives (200 - 66) / 56 = 2.39, the
            // third star. A gap belongs to the star before it, and the clamp turns clicks beside
            // the stars into the first or last one.
            if (IsUse(pointer)) Choose(Math.Clamp((int)((pointer.On(this).X - Left) / (Star + Gap)), 0, Count - 1));
        }
        float Left => (Size.X - 5 * Star - 4 * Gap) / 2;

        protected override void Paint(Painter painter)
        {
            for (int i = 0; i < 5; i++)
                painter.Icon(
                    i <= Index ? "star-full" : "star", new(Left + i * (Star + Gap), 4, Star, Star),
                    i <= Index ? Theme.Status.Warning : Theme.Text.Disabled);
        }
    }
}
