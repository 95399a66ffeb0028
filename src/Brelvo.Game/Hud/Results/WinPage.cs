/*
 * Presents the result of a won level in steps and then hands the controls to the player. The
 * constructor builds the tree and the sequence once; Show fills them from a run, hides the parts,
 * locks their input and plays the sequence. WhileComing watches for a press and may finish the
 * sequence early through Hurry. Arrive ends it: it unlocks the parts and places the focus, which
 * GoOn moves along each time a goal's reward is taken. The head's tween also writes _veil, by
 * which Paint darkens the background.
 */
using Brelvo.Game.Hud.Pause;
using Brelvo.Game.Level;
using Brelvo.Game.Rewards;
using Brelvo.Game.Rewards.Daily;

namespace Brelvo.Game.Hud.Results;

/// <summary>
/// The result of a won level: the time above all, what it pays, the best runs, the goals, and the way on. They come one after
/// the other once the light of the last gate has gone; any press brings all of them at once.
/// </summary>
sealed class WinPage : Page, IShortcuts
{
    const float ContentTop = 176, HeadTop = 36, NextWidth = 284;
    /// <summary>Seconds: how long the light holds, how much later each part follows, and how long nothing is heard that was meant for the run.</summary>
    const float LightHolds = .7f, Follows = .3f, Deaf = .5f;
    static readonly Key[] SkipKeys = [Key.Space, Key.Enter, Key.KeypadEnter, Key.PadSouth, Key.MouseLeft];

    readonly Label _textLevelName = new() { Style = Theme.Type.Title, Tone = Theme.Text.Secondary }, _textTimePass = new() { Style = Theme.Type.NumeralResult };
    readonly Chip _over = new("win.title") { Tone = Theme.Accent.Base };
    readonly Fact _record = new(), _score = new();
    readonly WinRating _winRating = new();
    readonly LevelAchievementsRewardController _levelAchievementRewardController = new() { IsLarge = true };
    readonly EndlessLevelDailyRewardView _endlessLevelDailyRewards = new();
    readonly Column _today;
    readonly Label _missed = new() { Style = Theme.Type.Heading };
    readonly Panel _nextGoal;
    readonly Button _next, _again;
    readonly Badge _newInMenu = new();
    readonly GamePause _pause;
    readonly GateLight _light = new();
    readonly Widget _head, _results, _ways;
    readonly Tween _coming;
    /// <summary>
    /// From 0 to 1, how far the page's own scrim has come; it moves with the head's alpha.
    /// </summary>
    float _veil;
    /// <summary>
    /// The real time at which Show began, from which Deaf is counted.
    /// </summary>
    double _since;

    public WinPage(GamePause pause) : base(ContentTop)
    {
        _pause = pause;
        // The base scrim is taken away because Paint draws one of its own that can fade in with
        // the head.
        Scrim = null;
        _next = new Button("win.next")
        {
            Kind = ButtonKind.Primary, Format = ButtonFormat.Large, Icon = "arrow-right", MinWidth = NextWidth, OnClick = NextLevel,
        };
        _head = Head();
        _today = new Column { Gap = Theme.Space.X2, Children = { new Label("endless.today") { Style = Theme.Type.Label }, _endlessLevelDailyRewards } };
        _nextGoal = NextGoal();
        _results = new Row
        {
            Grow = 1, Gap = Theme.Page.Gutter, Across = Align.Stretch,
            Children =
            {
                Reward,
                new Column
                {
                    Gap = Theme.Space.X6, Width = Theme.Page.Columns(7),
                    Children = { BestRuns(), _nextGoal, _today, _levelAchievementRewardController },
                },
            },
        };
        _again = new Button("win.restart") { Format = ButtonFormat.Large, Icon = "restart", OnClick = pause.RestartGame };
        _ways = new Row
        {
            Gap = Theme.Space.X2,
            Children =
            {
                new Button("win.menu") { Format = ButtonFormat.Large, Icon = "home", Content = { _newInMenu }, OnClick = GameEventsManager.BackToMenu },
                _again,
                new Spacer(), _next,
            },
        };
        Add(_head);
        Content.Add(new Column { Gap = Theme.Space.X6, Children = { _results, _ways } });
        Hints.Add(
        [
            new KeyHint("pause.hint_select", Key.Enter, Key.PadSouth),
            new KeyHint("win.restart", Key.R, Key.PadWest),
            new KeyHint("win.menu", Key.Escape, Key.PadEast),
        ]);
        Add(_light);
        // Each entry starts at its first number. The light goes and the head comes from 0.7 s to
        // 1.0 s, the results follow from 1.0 s to 1.3 s while the total begins to count, and the
        // ways come from 1.6 s to 1.9 s.
        _coming = new Sequence
        {
            { LightHolds, Tweens.Value(1, 0, Follows, alpha => _light.Fade.Alpha = alpha) },
            { LightHolds, Tweens.Value(0, 1, Follows, part => _head.Fade.Alpha = _veil = part) },
            { LightHolds + Follows, Tweens.Value(0, 1, Follows, alpha => _results.Fade.Alpha = alpha) },
            { LightHolds + Follows, Tweens.Value(0, 1, Theme.Motion.Count, Reward.Count) },
            { LightHolds + Follows * 3, Tweens.Value(0, 1, Follows, ShowWays) },
        }.InRealTime().WhenDone(Arrive);
        Add(new WhileComing(this));
        // Taking a goal's reward leads the focus on, so the same key can be pressed again for the
        // next one.
        Add(new WhileActive(life => life.Listen(MenuEventsManager.OnMenuLevelRewardComplete, GoOn)));
    }

    /// <summary>Not all of it is there yet.</summary>
    public bool IsComing => _coming.IsPlaying;

    /// <summary>Shows all of it now.</summary>
    public void Hurry() => _coming.Finish();

    /// <summary>
    /// Serves as the step of the last tween and, called with 0, as the reset in Show. The hints
    /// fade with the buttons, since they name keys for them.
    /// </summary>
    void ShowWays(float alpha)
    {
        _ways.Fade.Alpha = alpha;
        foreach (var hint in Hints) ((Widget)hint).Fade.Alpha = alpha;
    }

    /// <summary>
    /// Runs when the sequence is done. Input is allowed again before the focus enters, so that it
    /// finds parts that can take it.
    /// </summary>
    void Arrive()
    {
        _results.Fade.Interactable = _ways.Fade.Interactable = true;
        // Sets the place to return to before Enter is called; a goal that is ready thus comes
        // before the button to the next level.
        LeadOn();
        Focus.Enter(this);
    }

    /// <summary>The next key goes to what is still to be done, wherever the player was.</summary>
    public void LeadOn() => LastFocus = _levelAchievementRewardController.Ready;

    /// <summary>From a reward that was taken to the next one, and from the last to the next level: one key does it all.</summary>
    void GoOn() => Focus.Set(_levelAchievementRewardController.Ready ?? FirstFocus, Focus.IsShown);

    /// <summary>
    /// Its initializer runs before the constructor's body, which puts the panel into the results
    /// and hands its Count to the sequence. Whoever works out the pay fills it from outside.
    /// </summary>
    public RewardPanel Reward { get; } = new() { AlignY = Align.Start };

    /// <summary>
    /// Called once by the constructor. The labels are fields, so Show can change their text without
    /// building anything again.
    /// </summary>
    Layer Head() => new()
    {
        Place = Anchor.Top, Width = Theme.Page.Columns(12), Margin = new(0, HeadTop, 0, 0),
        Children =
        {
            new Column
            {
                Place = Anchor.TopLeft, Gap = Theme.Space.X1,
                Children =
                {
                    new Row { Gap = Theme.Space.X3, Children = { _textLevelName, _over } },
                    new Row { Gap = Theme.Space.X6, Across = Align.End, Children = { _textTimePass, _record, _score } },
                },
            },
        },
    };

    /// <summary>
    /// The panel around the text that NameMissedGoal writes; it is hidden when no goal was missed.
    /// </summary>
    Panel NextGoal() => new()
    {
        Padding = new(Theme.Space.X4, Theme.Space.X3),
        Children =
        {
            new Row
            {
                Gap = Theme.Space.X3,
                Children =
                {
                    new Icon("medal") { Width = Theme.Size.IconLarge, Height = Theme.Size.IconLarge, Tone = Theme.Accent.Base },
                    _missed,
                },
            },
        },
    };

    /// <summary>
    /// The count of runs belongs to the rating but stands in the header, outside the scrolling
    /// part, so it stays in view when the list rolls.
    /// </summary>
    Panel BestRuns() => new()
    {
        Grow = 1, Padding = Theme.Stroke.Hair,
        Children =
        {
            new Column
            {
                Children =
                {
                    new Row
                    {
                        Height = Theme.Size.RowLarge, Padding = new(Theme.Space.X4, 0),
                        Children = { new Label("rating.title") { Style = Theme.Type.Label, Grow = 1 }, _winRating.RunsCount },
                    },
                    new Divider(),
                    new RatingView(_winRating, Theme.Space.X2),
                },
            },
        },
    };

    /// <param name="record">Seconds of the best run before this one, or its stages where there is no end; 0 without any.</param>
    public void Show(LevelGameData run, float record)
    {
        var level = run.GetLevelInformation();
        // Used below for the shown time, the comparison with the record and the missed goal, so
        // all three speak of the same value.
        float time = run.GetLevelTimePassed();
        _textLevelName.Text = level.TranslatedName;
        // For an endless level the record is a number of stages, hence the cast; otherwise it is
        // seconds.
        if (level.Mode == LevelMode.Endless) ShowStages(run.GetCompletedStages(), (int)record);
        else
        {
            AbbrevationUtility.WriteTime(_textTimePass, time);
            // With a record of 62.5 and a time of 61.25 it shows "−1.250". An equal time is no new
            // record. Without an earlier run the time itself stands there as the record.
            if (record > 0 && time < record) _record.Show("win.new_record", $"−{record - time:0.000}", Theme.Status.Success);
            else _record.Show("win.record", AbbrevationUtility.Time(record > 0 ? record : time), null);
        }
        _score.Show("win.score", $"{run.GetScore():N0}", null);
        _winRating.CreateNewWinRating(level);
        _levelAchievementRewardController.Initialize(level);
        NameMissedGoal(level, time);
        _today.SetActive(level.Mode == LevelMode.Endless);
        _endlessLevelDailyRewards.UpdateView(level, run.GetCompletedStages());
        // The way to the next level is there only if one follows and it isn't blocked. The two
        // lines below read this state, so it has to be settled first.
        _next.SetActive(level.NextLevelInformation is { } next && LevelsHandler.GetLevelState(next) != LevelState.Blocked);
        // When there is no next level, the restart becomes the main button and the first to get
        // the focus.
        _again.Kind = _next.ActiveSelf ? ButtonKind.Secondary : ButtonKind.Primary;
        FirstFocus = _next.ActiveSelf ? _next : _again;
        _newInMenu.Count = MenuGrowth.NewPages;
        _newInMenu.SetActive(_newInMenu.Count > 0);
        SetActive(true);
        (_light.Time.Text, _light.Time.QuietEnd) = (_textTimePass.Text, _textTimePass.QuietEnd);
        // Locked until Arrive, so a press that hurries the page can't also hit a button not yet
        // seen.
        _results.Fade.Interactable = _ways.Fade.Interactable = false;
        // The page may be shown again after an earlier win, which left these at 1.
        _results.Fade.Alpha = _head.Fade.Alpha = _veil = 0;
        ShowWays(0);
        // Taken just before the sequence starts, so that the deaf time and the sequence begin
        // together.
        _since = Clock.RealNow;
        _coming.Play(Fade);
    }

    void NameMissedGoal(LevelInformation level, float time)
    {
        // A level without such rewards, or with no goal missed, gives the default pair, whose goal
        // is null, and the panel hides. The missing seconds are rounded up to tenths: 1.23 becomes
        // 1.3, so a player who gains what is shown has gained enough.
        var (goal, missing) = level.MenuLevelReward?.GetMissedTime(level, time) ?? default;
        _nextGoal.SetActive(goal != null);
        if (goal != null)
            (_missed.Key, _missed.Values) = (
                "win.missed",
                [
                    LocalizationManager.GetLocalization($"rewards.goal.{MenuLevelRewardView.Kind(goal, level)}"),
                    $"{MathF.Ceiling(missing * 10) / 10:0.0}",
                ]);
    }

    void ShowStages(int stages, int record)
    {
        _over.Label.Key = "endless.over";
        _textTimePass.QuietEnd = 0;
        _textTimePass.Text = string.Format(LocalizationManager.GetLocalization("endless.stages"), stages);
        // 12 stages against a record of 9 show "+3". A tie, a worse run or a first run shows the
        // larger of the two numbers instead; a first run of 5 stages shows 5.
        if (record > 0 && stages > record)
            _record.Show("win.new_record", $"+{stages - record}", Theme.Status.Success);
        else
            _record.Show("endless.record", $"{Math.Max(stages, record)}", null);
    }

    static void NextLevel()
    {
        Engine.Sound.Sounds.Play("Restart game");
        GameEventsManager.LoadNextLevel();
    }

    /// <summary>
    /// Takes the reset alone and returns false for the rest, which tells the caller that they were
    /// not used here. It doesn't ask whether the page is still coming.
    /// </summary>
    public bool Hear(Shortcut shortcut)
    {
        if (shortcut != Shortcut.Reset) return false;
        _pause.RestartGame();
        return true;
    }

    /// <summary>
    /// Runs from the left scrim to the right one, both weakened by the same share.
    /// </summary>
    protected override void Paint(Painter painter) => painter.Across(new(default, Size), Dim(Theme.Scrim.ResultLeft), Dim(Theme.Scrim.ResultRight));
    /// <summary>
    /// The cast cuts off the fraction; with _veil from 0 to 1 the result stays within a byte. An
    /// alpha of 200 at half the way gives 100.
    /// </summary>
    Color Dim(Color scrim) => scrim with { A = (byte)(scrim.A * _veil) };

    sealed class WhileComing(WinPage page) : Component
    {
        /// <summary>
        /// A press 0.4 s after Show is ignored, since it was likely meant for the run; one at 0.6 s
        /// finishes the sequence. Once nothing is coming, the keys aren't even asked.
        /// </summary>
        protected override void OnUpdate()
        {
            if (page.IsComing && Clock.RealNow - page._since > Deaf && Array.Exists(SkipKeys, Devices.WasPressed)) page.Hurry();
        }
    }

    /// <summary>A number with what it means below it.</summary>
    sealed class Fact : Column
    {
        readonly Label _value = new() { Style = Theme.Type.Numeral }, _text = new() { IsNote = true };

        public Fact() { Margin = new(0, 0, Theme.Space.X2, Theme.Space.X2); Children.Add([_value, _text]); }

        /// <summary>
        /// The tone is set each time, also to null, so the colour of a new record doesn't stay on
        /// the next plain number.
        /// </summary>
        public void Show(string key, string value, Tone? tone) => (_text.Key, _value.Text, _value.Tone) = (key, value, tone);
    }
}
