/*
 * Shows the outcome of a race and starts a replay behind it. The constructor lays out the head,
 * racers, rewards and buttons; Activate then fills them for the finished run, binds the events
 * that keep them current, turns the page active and picks the run to play. Later changes to the
 * win cache, the likes or the connection go through ShowPlace, which reads the room afresh, to
 * Show, which only writes the labels. Activate adds racers and listeners without removing earlier
 * ones, so it is meant for one call per window.
 */
using Brelvo.Game.Level;
using Brelvo.Game.Multiplayer;
using Brelvo.Game.Multiplayer.Racers;
using Brelvo.Game.Multiplayer.Windows;
using Brelvo.Game.Rewards;

namespace Brelvo.Game.Hud.Results;

/// <summary>After a race: everybody's place and run, likes to give away, and what the own place pays. The winner's run plays behind it.</summary>
public sealed class MultiplayerWinWindow : Page
{
    /// <summary>
    /// Used for the base page and for the head, which is made Theme.Space.X6 shorter so that a gap
    /// stays between it and the tables.
    /// </summary>
    const float ContentTop = 120;

    readonly Label
        _where = new() { Style = Theme.Type.Caption, HasShadow = true },
        _title = new() { Style = Theme.Type.Display, HasShadow = true },
        _score = new() { Style = Theme.Type.Label, HasShadow = true },
        _showing = new() { IsNote = true },
        _canLike = new("race.can_like") { Style = Theme.Type.Caption, HasShadow = true };
    readonly LikesLeft _likes = new();

    public MultiplayerWinWindow() : base(ContentTop)
    {
        Scrim = Theme.Scrim.Replay;
        Racers = new("race.result", ("play", "race.hint_watch"), new Icon("play") { IsSmall = true, Tone = Theme.Accent.Base }, _showing);
        Add(new RaceHead(
            ContentTop - Theme.Space.X6, _where, _title,
            new Row { Gap = Theme.Space.X2, Children = { new Label("win.score") { Style = Theme.Type.Caption, HasShadow = true }, _score } },
            new Column { Gap = Theme.Space.X1, Children = { _canLike, _likes } }));
        // The buttons look up OnMenu and OnAgain when clicked. Both are still null while this
        // constructor runs, since an object initializer sets them afterwards, so passing their
        // values here would leave dead buttons.
        Content.Add(
        [
            new Row { Gap = Theme.Page.Gutter, Across = Align.Start, Place = Anchor.TopLeft, Children = { Racers, Rewards } },
            new Button("win.menu") { Icon = "home", Format = ButtonFormat.Large, Place = Anchor.BottomLeft, OnClick = () => OnMenu?.Invoke() },
            Again = new Button("race.again")
            {
                Icon = "restart", Format = ButtonFormat.Large, MinWidth = 284, Place = Anchor.BottomRight,
                OnClick = () => OnAgain?.Invoke(),
            },
        ]);
        Hints.Add(
        [
            new KeyHint("pause.hint_select", Key.Enter, Key.PadSouth), new KeyHint("win.menu", Key.Escape, Key.PadEast),
            new KeyHint("menu.hint_section", Key.Z, Key.C, Key.PadLeftTrigger, Key.PadRightTrigger),
        ]);
    }

    public RaceTable Racers { get; }
    internal WinMultiplayerRewardsView Rewards { get; } = new();
    public Button Again { get; }
    public Action? OnMenu { get; set; }
    public Action? OnAgain { get; set; }

    /// <summary>The race is over for this player.</summary>
    public void Activate(RaceRewards rewards)
    {
        var level = Play.Run!.GetLevelInformation();
        var race = MultiplayerLevelBestTime.Instance!;
        Racers.Add(new LiveRacers { IsOver = true });
        // ShowFocus goes along as a callback because the button to focus depends on whether
        // Rewards still has something to take.
        Rewards.Initialize(rewards, level, ShowFocus);
        // Bound before the replay is requested at the end, so that the first run shown can already
        // put its name into the note.
        Add(new WhileActive(life =>
        {
            life.Listen(MultiplayerEventsManager.OnWatchReplay, run => (_showing.Key, _showing.Values) = ("race.showing", [run.Name]));
            life.Listen(
                [
                    MultiplayerEventsManager.OnUpdateWinCache,
                    MultiplayerEventsManager.OnUpdateSendLikesCount,
                    MultiplayerEventsManager.OnDisconnected,
                ],
                () => ShowPlace(level.TranslatedName, rewards));
        }));
        // The events above report only changes, so the first state is written directly.
        ShowPlace(level.TranslatedName, rewards);
        SetActive(true);
        // The first entry of the win cache counts as the winner. This stays null when the cache is
        // empty or its first id matches nobody in Everybody; then, as with a record of fewer than
        // two entries, the state authority's run is used instead.
        CachedPlayerData? winner = race.GetWinPlayersCache() is [var first, ..] && race.Everybody.Find(p => p.NetworkId == first.Id) is { } player
            ? race.BestRunOf(player) : null;
        // Who left before this player came was never seen running.
        if (winner is not { Record.Count: > 1 }) winner = MultiplayerController.Race?.GetStateAuthorityPlayer()?.CachedPlayerData;
        // With no run from either source the page simply opens without a replay.
        if (winner is { } shown) MultiplayerEventsManager.WatchReplay(shown);
    }

    void ShowPlace(string level, RaceRewards rewards)
    {
        // The room may be gone after a disconnect: then no likes are left to give and the caption
        // says that the race is closed.
        var room = MultiplayerController.Race;
        Show(level, rewards.Finished, Play.Run!.GetBestScoreResult(), room?.LikesCount ?? 0);
        if (room == null) _canLike.Key = "race.closed";
    }

    /// <param name="place">From 0; nothing without a time.</param>
    public void Show(string level, int? place, int score, int canLike)
    {
        _score.Text = $"{score:N0}";
        (_where.Key, _where.Values) = ("race.subtitle", [level]);
        // Places count from 0, so 0 is written as 1. Null means that the player never finished,
        // which is different from coming last.
        if (place is { } at) (_title.Key, _title.Values) = ("race.finished", [at + 1]); else _title.Key = "race.not_finished";
        _likes.Show(canLike, RaceData.All.Room.LikesToGive);
    }

    // When there is nothing left to take, the next race is the thing to do.
    void ShowFocus()
    {
        // Take is null once nothing is left to collect; then Again gets both the first focus and
        // the primary look.
        FirstFocus = Rewards.Take ?? Again;
        Again.Kind = Rewards.Take == null ? ButtonKind.Primary : ButtonKind.Secondary;
    }
}
