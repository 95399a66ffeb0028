/*
 * Shows the race's standing beside the pause and keeps it current while the race goes on.
 * PlayerPauseInformationUI drives the panel: on an update it compares the race's rating with the
 * order it last showed, has the rows rebuilt when the two differ, and then writes times and stages
 * into the rows that stand. Rows and _players run in parallel, row i belonging to _players[i], so
 * they must be refilled together.
 */
using Brelvo.Game.Multiplayer.Racers;
using Brelvo.Game.Multiplayer.Watching;

namespace Brelvo.Game.Multiplayer.Windows;

/// <summary>Everybody in the race, beside the pause, with what is left of it.</summary>
public sealed class RacersPanel : Panel
{
    const float RowHeight = 44;

    readonly Label _count = new() { Tone = Theme.Text.Secondary }, _left = new() { IsNote = true, Margin = new(20, Theme.Space.X2) };
    readonly Column _racers = new() { Padding = Theme.Space.X2, Gap = 2 };
    (int, bool)? _shown;

    public RacersPanel()
    {
        Width = Theme.Page.Columns(3);
        var head = new Row
        {
            Height = RowHeight, Padding = new(20, 0), Children = { new Label("race.players") { Style = Theme.Type.Label, Grow = 1 }, _count },
        };
        Add(new Column { Children = { head, new Divider(), _racers, new Divider(), _left } });
    }

    /// <param name="racers">In the order of their places.</param>
    public void Show(IReadOnlyList<RacerView> racers, float seconds)
    {
        _count.Text = $"{racers.Count}";
        _racers.Refill(racers.Select((racer, i) => new PausedRow(racer, i)));
        ShowTime(seconds);
    }

    /// <param name="waits">Too few are here: the race's clock stands still.</param>
    internal void ShowTime(float seconds, bool waits = false)
    {
        // The note is written only when the whole second or the waiting changes: 61.9 and then
        // 61.2 both give (61, false), so the second call ends here. The null at the start lets the
        // first call through.
        if (_shown == ((int)seconds, waits)) return;
        _shown = ((int)seconds, waits);
        // Waiting goes before the time, so a clock that stands at 0.4 seconds says that it waits;
        // only a running one below a whole second says that the race is over.
        if (waits) _left.Key = "race.waits";
        else if (seconds >= 1) (_left.Key, _left.Values) = ("race.goes_on", [RaceClock.Minutes(seconds)]);
        else _left.Key = "race.over";
    }

    /// <summary>
    /// In the order given to Show; PlayerPauseInformationUI counts along with it to find a row's
    /// player.
    /// </summary>
    internal IEnumerable<PausedRow> Rows => _racers.Children.OfType<PausedRow>();

    internal sealed class PausedRow : RacerRow
    {
        const int MostMarks = 2;

        readonly Label _stage = new("race.reached") { Style = Theme.Type.CaptionStrong, Tone = Theme.Text.Secondary };
        readonly Label _time = new() { Style = Theme.Type.CaptionStrong };
        int _shown;

        public PausedRow(RacerView racer, int index) : base(racer, index, RowHeight)
        {
            var place = new Label { Text = $"{index + 1}", Style = Theme.Type.Numeral, Width = 30 };
            var run = new Row { Gap = Theme.Space.X2, Children = { _stage, _time } };
            Children.Add([new Band(racer.Color, 22), place, new Column { Grow = 1, Children = { new Label { Text = racer.Name, MostLines = 1 }, run } }]);
            // The player's own row leaves the button out of the tree, but Watch exists there too,
            // so callers can set it without asking whose row it is.
            if (!racer.IsMe) Add(Watch);
            var marks = (Row)run.Add(new Row { Gap = Theme.Space.X1 });
            // Roles without an icon are dropped before the two are taken, so they don't use up a
            // place.
            marks.Children.Add(racer.Roles.Where(role => role.Icon != null).Take(MostMarks).Select(role => role.Mark()));
            ShowRun(racer.IsDone, racer.Time, racer.Stage);
        }

        public Button Watch { get; } = new() { Format = ButtonFormat.Small, Icon = "eye", Hint = "race.hint_watch" };

        public void ShowRun(bool isDone, float time, int stage)
        {
            _stage.SetActive(!isDone);
            // The stage last written is kept so that an unchanged one doesn't set the label's
            // values again on an update.
            if (_shown != stage) _stage.Values = [_shown = stage];
            _time.SetActive(time > 0);
            _time.Tone = isDone ? null : Theme.Text.Secondary;
            if (isDone) AbbrevationUtility.WriteTime(_time, time); else RaceClock.Write(_time, time);
        }
    }
}

/// <summary>Lets the racers beside the pause go on, and leads to their runs. When the connection is gone the list stays as it was.</summary>
public sealed class PlayerPauseInformationUI : Component
{
    readonly List<NetworkPlayer> _players = [];

    RacersPanel Panel => (RacersPanel)Object;

    /// <summary>
    /// An empty list differs from a rating with players in it, so the first update after enabling
    /// builds the rows afresh.
    /// </summary>
    protected override void OnEnable() => _players.Clear();

    protected override void OnUpdate()
    {
        if (MultiplayerController.Race?.GetStateAuthorityPlayer() == null || MultiplayerLevelBestTime.InstanceOrNone is not { } race) return;
        // The order counts as well as the members: two players who swap places cause a rebuild.
        if (!_players.SequenceEqual(race.PlayersRating)) ShowAnew(race);
        Panel.ShowTime(race.RemainingTime, MultiplayerController.Race is { IsRaceRunning: false });
        int i = 0;
        foreach (var row in Panel.Rows)
        {
            var player = _players[i++];
            var (run, isDone) = (player.PlayerLevelInformation, player.State.LevelComplete);
            // A finished run shows its best time, one under way its current time. The stage is
            // told one higher than the network's number, so 0 reads as 1.
            row.ShowRun(isDone, isDone ? run.BestTimeResult : run.NetworkCurrentTime, run.NetworkStageNumber + 1);
            row.Watch.Interactable = ObservePlayer.CanBeWatched(player);
        }
    }

    void ShowAnew(MultiplayerLevelBestTime race)
    {
        _players.Clear();
        _players.AddRange(race.PlayersRating);
        Panel.Show([.. _players.Select(RacerView.Of)], race.RemainingTime);
        int i = 0;
        foreach (var row in Panel.Rows)
        {
            // Declared inside the loop, so a row's click handler keeps its own player. Whether
            // watching is allowed is asked at the click, not when the handler is set.
            var player = _players[i++];
            row.Watch.OnClick = () => { if (MultiplayerController.Race is { CanObserve: true }) MultiplayerEventsManager.Observe(player); };
        }
    }
}
