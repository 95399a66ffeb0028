/*
 * Lays out a card with the picture on top, a shade that blends it into the plate, and a column of
 * texts, figures, start stages and the play button at the bottom. The constructor builds the
 * widgets once and connects the two callbacks; Show then writes new values into the same widgets.
 * Which start is open or chosen is left to whoever holds Starts.
 */
using Brelvo.Game.Items.Widgets;

namespace Brelvo.Game.Menu.Selection;

/// <summary>The card of a level without an end: how far the player came, where he begins, and what that changes.</summary>
public sealed class EndlessCard : Layer
{
    const float PictureHeight = 244, Edge = 20;

    readonly Fact _stages = new("endless.record"), _score = new("selection.score"), _lives = new("endless.lives") { Icon = new("life") { IsSmall = true, Tone = Theme.Status.Danger } };
    readonly Fact _reward = new("endless.each_stage") { Icon = new("coin") { IsSmall = true, Tone = GameTheme.Of(CurrencyType.SurfCoin).Tone } };
    readonly Label _name = new() { Style = Theme.Type.Heading }, _speed = new() { Style = Theme.Type.Caption, Tone = Theme.Text.Secondary };
    readonly Image _picture;
    readonly Row _days = new() { Gap = Theme.Space.X2 };
    readonly Button _play = new("selection.play") { Kind = ButtonKind.Primary, Format = ButtonFormat.Large, Icon = "play" };

    public EndlessCard(Texture? picture, IEnumerable<int> starts, Action<int> choose, Action play)
    {
        // The callback gets the position of the segment, not the stage written on it: with starts
        // 1, 11 and 21, choosing 11 passes 1.
        Starts = new(starts.Select(stage => new Label { Text = $"{stage}" })) { OnChange = choose };
        _play.OnClick = play;
        // Later children lie over earlier ones, so the shade has to follow the picture and the
        // column has to follow the shade.
        Children.Add(
        [
            new Panel { Padding = 0 },
            _picture = new Image { Picture = picture, Place = Anchor.Top, AlignX = Align.Stretch, Height = PictureHeight, Radius = Theme.Radius.Panel, RoundsBelow = false },
            new Shade { Place = Anchor.Top, AlignX = Align.Stretch, Height = PictureHeight },
            new Column
            {
                Place = Anchor.Bottom, AlignX = Align.Stretch, Margin = new(Edge, 0, Edge, Edge), Gap = Theme.Space.X3,
                Children =
                {
                    new Column { Children = { new Chip("endless.endless") { Tone = Theme.Accent.Base, AlignX = Align.Start }, _name } },
                    new Row { Children = { _stages, new Spacer(), _score, new Spacer(), _lives, new Spacer(), _reward } },
                    new Row { Children = { new Label("endless.start") { Style = Theme.Type.Label, Grow = 1 }, _speed } }, Starts,
                    new Label("endless.today") { Style = Theme.Type.Label }, _days, _play,
                },
            },
        ]);
    }

    public Texture? Picture { set => _picture.Picture = value; }

    /// <summary>Where a run begins; the player opens the later ones by reaching them.</summary>
    public Segments Starts { get; }

    /// <param name="speed">A sentence about how fast it begins and how fast it gets.</param>
    public void Show(string name, int stages, int score, int lives, int reward, string speed, IEnumerable<RewardCell> today)
    {
        (_name.Text, _speed.Text) = (name, speed);
        _stages.Value.Write($"{stages}");
        _score.Value.Write($"{score:N0}");
        _lives.Value.Write($"{lives}");
        _reward.Value.Write($"+{reward}");
        // The row is refilled rather than extended, so cells of an earlier call don't pile up.
        _days.Refill(today);
    }

    sealed class Shade : Widget
    {
        protected override void Paint(Painter painter)
        {
            // Full opacity at the lower end hides the picture's edge even where the panel colour
            // is translucent.
            Color plate = Theme.Surface.Panel.Color with { A = 255 };
            // At a height of 244 the fade runs from 73.2 to 245, one unit past the picture, so no
            // seam shows below it.
            painter.Box(new(1, Size.Y * .3f, Size.X - 2, Size.Y * .7f + 1), plate.Fade(0), plate);
        }
    }
}
