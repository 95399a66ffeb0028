using Brelvo.Game.Hud.Pause;
using Brelvo.Game.Level;
using Brelvo.Game.Rewards;

namespace Brelvo.Game.Hud.Results;

/// <summary>The result of a won level: the time above all, what it pays, the best runs, the goals, and the way on.</summary>
sealed class WinPage : Page, IShortcuts
{
    const float ContentTop = 176, HeadTop = 36, NextWidth = 284;

    readonly Label _textLevelName = new() { Style = Theme.Type.Title, Tone = Theme.Text.Secondary }, _textTimePass = new() { Style = Theme.Type.NumeralResult };
    readonly Fact _record = new(), _score = new();
    readonly WinRating _winRating = new();
    readonly LevelAchievementsRewardController _levelAchievementRewardController = new();
    readonly Button _next, _menu = new("win.menu") { Format = ButtonFormat.Large, Icon = "home", OnClick = GameEventsManager.BackToMenu };
    readonly GamePause _pause;

    public WinPage(GamePause pause) : base(ContentTop)
    {
        _pause = pause;
        Scrim = null;
        _next = new Button("win.next") { Kind = ButtonKind.Primary, Format = ButtonFormat.Large, Icon = "arrow-right", MinWidth = NextWidth, OnClick = NextLevel };
        Add(new Layer
        {
            Place = Anchor.Top, Width = Theme.Page.Columns(12), Margin = new(0, HeadTop, 0, 0),
            Children =
            {
                new Column
                {
                    Place = Anchor.TopLeft, Gap = Theme.Space.X1,
                    Children =
                    {
                        new Row { Gap = Theme.Space.X3, Children = { _textLevelName, new Chip("win.title") { Tone = Theme.Accent.Base } } },
                        new Row { Gap = Theme.Space.X6, Across = Align.End, Children = { _textTimePass, _record, _score } },
                    },
                },
            },
        });
        Content.Add(new Column
        {
            Gap = Theme.Space.X6,
            Children =
            {
                new Row
                {
                    Grow = 1, Gap = Theme.Page.Gutter, Across = Align.Stretch,
                    Children = { Reward, new Column { Gap = Theme.Space.X6, Width = Theme.Page.Columns(7), Children = { BestRuns(), _levelAchievementRewardController } } },
                },
                new Row
                {
                    Gap = Theme.Space.X2,
                    Children =
                    {
                        _menu,
                        new Button("win.restart") { Format = ButtonFormat.Large, Icon = "restart", OnClick = pause.RestartGame },
                        new Spacer(), _next,
                    },
                },
            },
        });
        Hints.Add([new KeyHint("pause.hint_select", Key.Enter, Key.PadSouth), new KeyHint("win.restart", Key.R, Key.PadWest), new KeyHint("win.menu", Key.Escape, Key.PadEast)]);
        Add(new Appearing());
    }

    public RewardPanel Reward { get; } = new();

    Panel BestRuns() => new()
    {
        Grow = 1, Padding = Theme.Stroke.Hair,
        Children =
        {
            new Column
            {
                Children =
                {
                    new Row { Height = Theme.Size.RowLarge, Padding = new(Theme.Space.X4, 0), Children = { new Label("rating.title") { Style = Theme.Type.Label, Grow = 1 }, _winRating.RunsCount } },
                    new Divider(), new ScrollView { Grow = 1, Padding = Theme.Space.X2, Children = { _winRating } },
                },
            },
        },
    };

    /// <param name="record">Seconds of the best run before this one; 0 without any.</param>
    public void Show(LevelGameData run, float record)
    {
        var level = run.GetLevelInformation();
        float time = run.GetLevelTimePassed();
        _textLevelName.Text = level.TranslatedName;
        _textTimePass.Text = AbbrevationUtility.Time(time);
        if (record > 0 && time < record) _record.Show("win.new_record", $"−{record - time:0.000}", Theme.Status.Success);
        else _record.Show("win.record", AbbrevationUtility.Time(record > 0 ? record : time), null);
        _score.Show("win.score", $"{run.GetScore():N0}", null);
        _winRating.CreateNewWinRating(level);
        _levelAchievementRewardController.Initialize(level);
        _next.SetActive(level.NextLevelInformation is { } next && LevelsHandler.GetLevelState(next) != LevelState.Blocked);
        FirstFocus = _next.ActiveSelf ? _next : _menu;
        SetActive(true);
        LastFocus = null;
        Focus.Enter(this);
    }

    static void NextLevel()
    {
        Engine.Sound.Sounds.Play("Restart game");
        GameEventsManager.LoadNextLevel();
    }

    public bool Hear(Shortcut shortcut)
    {
        if (shortcut != Shortcut.Reset) return false;
        _pause.RestartGame();
        return true;
    }

    protected override void Paint(Painter painter) => painter.Across(new(default, Size), Theme.Scrim.ResultLeft, Theme.Scrim.ResultRight);

    /// <summary>A number with what it means below it.</summary>
    sealed class Fact : Column
    {
        readonly Label _value = new() { Style = Theme.Type.Numeral }, _text = new() { Style = Theme.Type.Caption, Tone = Theme.Text.Secondary };

        public Fact() { Margin = new(0, 0, Theme.Space.X2, Theme.Space.X2); Children.Add([_value, _text]); }

        public void Show(string key, string value, Tone? tone) => (_text.Key, _value.Text, _value.Tone) = (key, value, tone);
    }
}
