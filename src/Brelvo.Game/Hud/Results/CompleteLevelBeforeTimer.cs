/*
 * Shows a player who has finished a race how his run went while the others are still under way.
 * Activate fills the page from the run and then switches it on; from there, listeners that live
 * only as long as the page is active keep clock, pay, goals and chat up to date. Three tabs share
 * the middle panel, and their fixed numbers are used again where marks are set. A light with the
 * time lies over everything at first, and until it is gone the back key does nothing. Leaving goes
 * through GamePause, running again through game events.
 */
using Brelvo.Game.Hud.Pause;
using Brelvo.Game.Level;
using Brelvo.Game.Multiplayer;
using Brelvo.Game.Multiplayer.Chat;
using Brelvo.Game.Multiplayer.Windows;
using Brelvo.Game.Rewards;
using Brelvo.Game.Services.Adverts;

namespace Brelvo.Game.Hud.Results;

/// <summary>The player is through and the race goes on: how long it still lasts, who is where, what his run has paid, and what he can do meanwhile.</summary>
sealed class CompleteLevelBeforeTimer : Page, IShortcuts, IClosesFirst
{
    const float ContentTop = 136, NextWidth = 284, ChatHeight = 380;
    /// <summary>Seconds for which the light of the last gate holds, and in which it goes.</summary>
    const float LightHolds = .7f, LightGoes = .5f;

    readonly Label
        _where = new() { Style = Theme.Type.Caption },
        _time = new() { Style = Theme.Type.NumeralResult },
        _score = new() { Style = Theme.Type.Label },
        _record = new() { Style = Theme.Type.Label };
    readonly Label _left = new() { Style = Theme.Type.NumeralLarge }, _why = new("race.until_end") { IsNote = true };
    readonly LevelAchievementsRewardController _goals = new() { MostInLine = 3, IsNarrow = true, ActiveSelf = false, Margin = Theme.Space.X4 };
    readonly ChatBox _chat = new() { Height = ChatHeight, ActiveSelf = false };
    readonly LikesLeft _likes = new();
    readonly KeyHint _send = new("chat.send", Key.Enter) { ActiveSelf = false };
    readonly GateLight _light = new() { CatchesPointer = false };
    readonly TabStrip _tabs;
    readonly Tween _coming;
    readonly GamePause _pause;
    readonly WinRewards _pay;
    /// <summary>
    /// Null until Activate sets it, which it does before it calls MarkGoals or switches the page
    /// on, so the listeners find it set.
    /// </summary>
    LevelInformation? _level;

    public CompleteLevelBeforeTimer(GamePause pause, WinRewards pay) : base(ContentTop)
    {
        Scrim = Theme.Scrim.Pause;
        (_pause, _pay) = (pause, pay);
        Reward.OnDouble = pay.GetAdsReward;
        (Reward.Width, Reward.Padding) = (null, Theme.Space.X4);
        (Reward.Surface, Reward.Border, Reward.HasTitle) = (Color.Clear, Color.Clear, false);
        // The order fixes the numbers: 0 reward, 1 goals, 2 chat. MarkGoals and MarkChat use 1 and
        // 2 directly.
        _tabs = new("win.reward", "race.goals", ChatBox.Title)
        {
            OnChange = i =>
            {
                Reward.SetActive(i == 0);
                _goals.SetActive(i == 1);
                _chat.SetActive(i == 2);
                if (i == 2) _chat.BeginToWrite();
                // Both sides compared: on the chat tab only the hint for sending is shown, on the
                // others all but that one.
                foreach (var hint in Hints) hint.SetActive((hint == _send) == (i == 2)); // the other keys write letters there
                // Comes after the chat was switched, because MarkChat looks at whether it is open
                // to decide if unread lines are counted.
                MarkChat();
            },
        };
        Add(Head());
        Racers = new("race.players", ("eye", "race.hint_observe"), new Label("race.can_like") { IsNote = true }, _likes) { Components = { new LiveRacers() } };
        var again = new Button("race.run_again")
        {
            Kind = ButtonKind.Primary, Icon = "restart", Format = ButtonFormat.Large, MinWidth = NextWidth, OnClick = PlayAgain,
        };
        Content.Add(
        [
            new Row { Gap = Theme.Page.Gutter, Across = Align.Start, Place = Anchor.TopLeft, Children = { Racers, Meanwhile() } },
            new Row
            {
                Place = Anchor.Bottom, AlignX = Align.Stretch, Gap = Theme.Space.X6,
                Children =
                {
                    new Button("win.menu") { Icon = "home", Format = ButtonFormat.Large, OnClick = pause.OnBackToMenu },
                    new Label("race.meanwhile") { Grow = 1, Tone = Theme.Text.Secondary },
                    again,
                },
            },
        ]);
        Hints.Add(
        [
            _send, new KeyHint("pause.hint_select", Key.Enter, Key.PadSouth), new KeyHint("race.run_again", Key.R, Key.PadWest),
            new KeyHint("menu.hint_section", Key.Z, Key.C, Key.PadLeftTrigger, Key.PadRightTrigger),
            new KeyHint("win.menu", Key.Escape, Key.PadEast),
        ]);
        Add(_light);
        Add(new WhileActive(life =>
        {
            life.Listen(MultiplayerEventsManager.OnUpdateLevelTimer, ShowTime);
            life.Listen(MenuEventsManager.OnMenuLevelRewardComplete, MarkGoals);
            life.Listen(pay.OnChanged, ShowPay);
            life.Listen(ChatController.OnLine, MarkChat);
            // Lines that came in while the page was off weren't heard here, so the mark is brought
            // up to date at once.
            MarkChat();
            life.Listen(RewardedAdsController.OnLoadedAd, ShowPay);
        }));
        FirstFocus = again;
        // The light stays full for 0.7 seconds and fades over the next 0.5, so it is gone after
        // 1.2. It is only built here; Activate plays it.
        _coming = new Sequence { { LightHolds, Tweens.Value(1, 0, LightGoes, alpha => _light.Fade.Alpha = alpha) } }.InRealTime();
    }

    RaceHead Head() => new(
        ContentTop - Theme.Space.X4, _where, _time,
        new Column { Children = { new Row { Gap = Theme.Space.X2, Children = { new Label("win.score") { IsNote = true }, _score } }, _record } },
        new Column { Children = { new Row { Gap = Theme.Space.X2, Children = { new Icon("clock"), _left } }, _why } });

    /// <summary>What there is to do until the race is over, each behind its tab.</summary>
    Section Meanwhile() => new()
    {
        Width = Theme.Page.Columns(4), Padding = 0, Gap = 0,
        Content =
        {
            new Row { Padding = new(Theme.Space.X3, 0), Height = 44, Children = { _tabs } },
            new Divider(),
            Reward,
            _goals,
            _chat,
        },
    };

    public RaceTable Racers { get; }
    RewardPanel Reward { get; } = new();

    /// <param name="record">Seconds of the best run before this one; 0 without any.</param>
    public void Activate(LevelGameData run, float record)
    {
        _level = run.GetLevelInformation();
        float time = run.GetLevelTimePassed();
        (_where.Key, _where.Values) = ("race.through", [_level.TranslatedName]);
        // Must be written before the light copies its text and quiet end from this label.
        AbbrevationUtility.WriteTime(_time, time);
        (_light.Time.Text, _light.Time.QuietEnd) = (_time.Text, _time.QuietEnd);
        _score.Text = $"{run.GetScore():N0}";
        // A record of 0 means no earlier run, so the first time is always a new record. With a
        // best of 60, a time of 58 is one; 60 is not, and the old best is shown.
        bool isRecord = record == 0 || time < record;
        (_record.Key, _record.Tone) = (isRecord ? "win.new_record" : "race.best", isRecord ? Theme.Status.Success : Theme.Text.Secondary);
        _record.Values = isRecord ? [] : [AbbrevationUtility.Time(record)];
        _goals.Initialize(_level);
        MarkGoals();
        ShowPay();
        // Fills the clock now; otherwise it would be blank or old until the next timer event.
        ShowTime(MultiplayerLevelBestTime.Instance!.RemainingTime);
        SetActive(true);
        // The sequence begins with a wait and doesn't touch alpha meanwhile, so after an earlier
        // showing the light would stay at 0 for its whole hold.
        _light.Fade.Alpha = 1;
        _coming.Play(Fade);
    }

    public void Disable() => SetActive(false);

    /// <summary>
    /// Does nothing as long as there is no pay. Also called when an advert has loaded, since the
    /// offer to double may have changed by then.
    /// </summary>
    void ShowPay() { if (_pay.Pay is { } pay) Reward.Show(pay, _pay.Doubling); }
    /// <summary>
    /// Three rewards ready put a 3 on the goals tab; none gives -1, which clears the mark.
    /// </summary>
    void MarkGoals() => _tabs.Mark(1, _level!.ReadyRewards is > 0 and var ready ? ready : -1);

    /// <summary>
    /// Unread lines are counted only while the chat is closed; an open chat, no race chat or
    /// nothing unread clears the mark.
    /// </summary>
    void MarkChat() => _tabs.Mark(2, !_chat.ActiveSelf && ChatController.OfRace is { Unread: > 0 and var unread } ? unread : -1);

    void ShowTime(float seconds)
    {
        var room = MultiplayerController.Race;
        // Rounded up, so 0.2 seconds left still reads as 1, and 0 appears only when the time is
        // over.
        RaceClock.Write(_left, MathF.Ceiling(seconds));
        // Only a room whose race isn't running matches; with no room at all the usual text stays.
        _why.Key = room is { IsRaceRunning: false } ? "race.waits" : "race.until_end";
        _likes.Show(room?.LikesCount ?? 0, RaceData.All.Room.LikesToGive);
    }

    /// <summary>His best time stays; the race's clock goes on.</summary>
    static void PlayAgain()
    {
        Engine.Sound.Sounds.Play("Restart game");
        // Raises no TryAgain, unlike the restart in the pause window, where it counts as a loss:
        // this run was finished. Resume follows so that the restarted level doesn't stand still.
        GameEventsManager.RestartLevel();
        GameEventsManager.Resume();
    }

    /// <summary>Who only wanted a pause, just before he came through, stays.</summary>
    public bool TryClose()
    {
        // Alpha reaches exactly 0 only at the end of the fade, so a back key pressed in the first
        // 1.2 seconds is swallowed. Afterwards OnBackToMenu may at first just ask for
        // confirmation, while the race still has enough players.
        if (_light.Fade.Alpha == 0) _pause.OnBackToMenu();
        return true;
    }

    public bool Hear(Shortcut shortcut)
    {
        // Other shortcuts are answered with false and start nothing.
        if (shortcut == Shortcut.Reset) PlayAgain();
        return shortcut == Shortcut.Reset;
    }
}
