/*
 * Builds the fixed widget tree of the card that shows one level: a picture at the top and,
 * anchored at the bottom, a column of title, results, rewards and buttons. The widgets are made
 * once as fields and the constructor puts them into the tree. Initialize and its helpers in this
 * class later change only their texts, pictures, kinds and visibility, so a new level needs no new
 * tree. The clicks and two of the nested widgets come from the controller that is handed in.
 */
namespace Brelvo.Game.Menu.Selection;

public sealed partial class LevelInformationView
{
    const float PictureHeight = 280, Edge = 20;

    readonly FillingPicture _imageLevel = new() { Place = Anchor.Top, AlignX = Align.Stretch, Height = PictureHeight, SinksFrom = .4f };
    readonly Label _textLevelName = new() { Style = Theme.Type.Heading, MostLines = 1 };
    /// <summary>
    /// Has no text key, unlike its neighbours, because UpdateUI writes the finished percentage
    /// straight into it.
    /// </summary>
    readonly Label _textProgress = new() { Style = Theme.Type.Numeral, Hint = "selection.taken", CatchesPointer = true };
    readonly Label _textLevelNumber = new("selection.level") { Style = Theme.Type.Caption };
    readonly Label _textBlockedLevelName = new("selection.blocked") { IsNote = true };
    readonly Label _textContinueSaved = new("selection.unfinished") { Style = Theme.Type.Caption, MostLines = 1 };
    /// <summary>
    /// The keys given here are the fixed captions. UpdateUI fills the Value of each fact for the
    /// level on show.
    /// </summary>
    readonly Fact _textTimeCompleted = new("selection.best_time"), _textStagesCount = new("selection.stages"), _textScoreSaved = new("selection.score");
    readonly Fact _textRewardForPass = new("selection.for_passing")
    {
        Icon = new(GameTheme.Of(CurrencyType.SurfCoin).Icon) { Tone = GameTheme.Of(CurrencyType.SurfCoin).Tone, IsSmall = true },
    };
    readonly DifficultyIcon _difficultyIcon = new();
    readonly Icon _fullCompleteLevelState = new("star-full") { Tone = Theme.Status.Success };
    readonly Row _blockedInfo;
    readonly Button _btPlay, _btContinue;

    /// <summary>
    /// The rank view and the reward controller are read from the card right here, so both must
    /// exist before this constructor runs. The click handlers are bound once and carry no level:
    /// the controller has to know which one is meant.
    /// </summary>
    public LevelInformationView(LevelInformationController card)
    {
        _btPlay = new Button("selection.play") { Kind = ButtonKind.Primary, Format = ButtonFormat.Large, Icon = "play", Grow = 1, OnClick = card.StartLevel };
        _btContinue = new Button { Kind = ButtonKind.Primary, Format = ButtonFormat.Large, Grow = 1, OnClick = card.ContinueLevel };
        // Two lines stand inside this button, the call to continue and below it the stage and time
        // of the saved run. The play button instead has a label and an icon of its own, and
        // ShowUnfinishedRun relies on both being there.
        _btContinue.Content.Add(new Column { Children = { new Label("selection.continue") { Style = Theme.Type.Label }, _textContinueSaved } });
        _blockedInfo = new Row { Gap = Theme.Space.X2, Children = { new Icon("lock") { IsSmall = true, Tone = Theme.Text.Secondary }, _textBlockedLevelName } };
        Children.Add(
        [
            _imageLevel,
            new Column
            {
                Place = Anchor.Bottom, AlignX = Align.Stretch, Margin = new(Edge, 0, Edge, Edge), Gap = Theme.Space.X4,
                Children =
                {
                    new Row
                    {
                        Across = Align.End,
                        Children =
                        {
                            new Column
                            {
                                Grow = 1,
                                Children =
                                {
                                    new Row
                                    {
                                        // All four stay in the row for good. The star and the lock
                                        // with its text are switched on and off for each level,
                                        // the number and the difficulty are only refilled.
                                        Gap = Theme.Space.X2,
                                        Children = { _textLevelNumber, _difficultyIcon, _fullCompleteLevelState, _blockedInfo },
                                    },
                                    _textLevelName,
                                },
                            },
                            _textProgress,
                        },
                    },
                    new Row
                    {
                        Children =
                        {
                            _textTimeCompleted, new Spacer(), _textStagesCount, new Spacer(), _textScoreSaved, new Spacer(),
                            card._levelRankInformationView, new Spacer(), _textRewardForPass,
                        },
                    },
                    card._levelAchievementsRewardController,
                    new Row
                    {
                        Gap = Theme.Space.X3,
                        Children =
                        {
                            _btContinue,
                            _btPlay,
                            new Button
                            {
                                Format = ButtonFormat.Large, Icon = "trophy",
                                Hint = "selection.best_runs", OnClick = card.ShowLevelLeaderboard,
                            },
                        },
                    },
                },
            },
        ]);
    }

    /// <summary>
    /// Null from the moment another level is set until its picture has loaded, so a reader has to
    /// cope with null.
    /// </summary>
    public Texture? Picture => _imageLevel.Picture;
}
