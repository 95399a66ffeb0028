using Brelvo.Engine.UI.Fonts;
using Brelvo.Game.Level;
using Brelvo.Game.Multiplayer.Racers;

namespace Brelvo.Game.Multiplayer.Windows;

/// <summary>Who is where, during the race, the best first. Lines slide to their new places, so that one sees who has passed whom.</summary>
public sealed class RaceRanking : Column
{
    internal const float Wide = 268, Apart = 3;

    public RaceRanking() => (Width, Gap) = (Wide, Apart);

    public void Show(IReadOnlyList<RacerView> racers, int stages)
    {
        this.Refill(racers.Select(racer => new PlayerInformationUI(racer)));
        for (int i = 0; i < racers.Count; i++)
            ((PlayerInformationUI)Children[i]).Update(i + 1, racers[i].Stage, stages, racers[i].Time, racers[i].Likes, racers[i].IsDone);
    }

    /// <param name="lines">All that hang here.</param>
    internal void Order(IReadOnlyList<PlayerInformationUI> lines)
    {
        var before = lines.Select(line => line.SiblingIndex).ToList();
        for (int i = 0; i < lines.Count; i++) lines[i].SiblingIndex = i;
        for (int i = 0; i < lines.Count; i++) if (before[i] != i) lines[i].SlideFrom((before[i] - i) * (PlayerInformationUI.LineHeight + Apart));
    }
}

/// <summary>
/// One racer. Who has finished has his best time, in green; the others their stage and their running one. His name is whole: all else is
/// as short as it can be.
/// </summary>
sealed class PlayerInformationUI : Row
{
    public const float LineHeight = 28;
    /// <summary>More letters are written smaller.</summary>
    const int LettersAtFullSize = 12;
    const float StruckSeconds = .8f, StruckLight = .7f;

    readonly RacerView _racer;
    readonly Label _place = new() { Style = Theme.Type.Label, Width = 19, Margin = new(0, 0, -3, 0) }, _stage = new("race.stage", 0, 0) { IsNote = true };
    readonly Label _time = new() { Style = Theme.Type.CaptionStrong }, _likes = new() { Style = Theme.Type.CaptionStrong };
    readonly Row _liked;
    (int, int) _where;
    Color _striker;
    float _struck;

    public PlayerInformationUI(RacerView racer)
    {
        _racer = racer with { Roles = [.. racer.Roles.Where(role => role.Icon != null)] };
        (Height, Gap, Padding) = (LineHeight, Theme.Space.X2, new(Theme.Space.X3, 0, Theme.Space.X2, 0));
        Children.Add(
        [
            _place, new Label { Text = racer.Name, Style = StyleOf(racer), MostLines = 1, Grow = 1 }, _stage, _time,
            _liked = new Row
            {
                Gap = 2, ActiveSelf = false, Children = { new Icon("like") { IsSmall = true, Tone = GameTheme.Of(CurrencyType.Likes).Tone }, _likes },
            },
        ]);
    }

    static TextStyle StyleOf(RacerView racer) =>
        racer.Name.Length > LettersAtFullSize ? Theme.Type.CaptionStrong : racer.IsMe ? Theme.Type.Label : Theme.Type.Body;

    /// <summary>In every frame: it makes no garbage.</summary>
    public void Update(int place, int stage, int stages, float time, int likes, bool isDone)
    {
        _place.Write($"{place}");
        if (_where != (stage, stages)) _stage.Values = [stage, stages];
        _where = (stage, stages);
        _stage.SetActive(!isDone);
        _time.SetActive(time > 0); // nobody tells his time before the race counts
        _time.Tone = isDone ? Theme.Status.Success : null;
        if (isDone) AbbrevationUtility.WriteTime(_time, time); else RaceClock.Write(_time, time);
        _liked.SetActive(likes > 0);
        _likes.Write($"{likes}");
    }

    /// <summary>Somebody has struck him: the line lights up in that one's colour.</summary>
    public void Flash(Color striker)
    {
        _striker = striker;
        Tweens.Value(1, 0, StruckSeconds, light => _struck = light).Play(Fade);
    }

    public void SlideFrom(float below) => Tweens.Value(below, 0, Theme.Motion.Normal, y => LocalPosition = new(0, y, 0)).Play(Fade);

    protected override void Paint(Painter painter)
    {
        painter.Box(new(default, Size), _racer.IsMe ? Theme.Surface.Panel : Theme.Surface.HudPlate, Theme.Radius.Small);
        if (_racer.IsMe) painter.Outline(new(default, Size), Theme.Line.Strong, Theme.Stroke.Hair, Theme.Radius.Small);
        painter.Box(new(0, 0, 4, Size.Y), _racer.Color, 2);
        PaintRoles(painter);
        if (_struck > 0) painter.Box(new(default, Size), _striker.Fade(_struck * StruckLight), Theme.Radius.Small);
    }

    // Beside the line: in it they would take the room of his name.
    void PaintRoles(Painter painter)
    {
        if (_racer.Roles.Length == 0) return;
        float side = Theme.Size.IconSmall, step = side + Theme.Space.X1, left = Size.X + RaceRanking.Apart;
        painter.Box(new(left, 0, _racer.Roles.Length * step + Theme.Space.X1, Size.Y), Theme.Surface.HudPlate, Theme.Radius.Small);
        var place = new Rect(left + Theme.Space.X1, (Size.Y - side) / 2, side, side);
        foreach (var role in _racer.Roles)
        {
            painter.Icon(role.Icon!, place, role.Tone.Color);
            place = place with { X = place.X + step };
        }
    }
}

/// <summary>Lets the display of a race live: a line for each racer in their order, and below them its figures.</summary>
public sealed class PlayersListUI : Component
{
    readonly RaceRanking _ranking = new();
    readonly RaceFigures _figures = new();
    readonly Dictionary<NetworkPlayer, PlayerInformationUI> _lines = [];

    static MultiplayerLevelBestTime Race => MultiplayerLevelBestTime.Instance!;

    protected override void OnAwake() => Object.Children.Add([_ranking, _figures, new RaceNote()]);

    // It is hidden in a pause and after a loss, and the others run on.
    protected override void OnEnable()
    {
        Listen(MultiplayerEventsManager.OnUpdatePlayersRating, UpdatePlayersRating);
        Listen(MultiplayerEventsManager.OnGetLike, (sender, liked) => SendLikes(sender, liked));
        Listen(MultiplayerEventsManager.OnPlayerStruck, ShowStrike);
        UpdatePlayersRating(Race.PlayersRating);
    }

    void SendLikes(NetworkPlayer sender, NetworkPlayer liked)
    {
        if (_lines.TryGetValue(sender, out var from) && _lines.TryGetValue(liked, out var to))
            FlyingCoins.Show(from, to, CurrencyType.Likes, sender.GetPlayerColor());
    }

    // What the striker gets for it flies over to him.
    void ShowStrike(NetworkPlayer striker, NetworkPlayer struck)
    {
        if (_lines.TryGetValue(struck, out var line)) line.Flash(striker.GetPlayerColor());
        SendLikes(struck, striker);
    }

    void UpdatePlayersRating(IReadOnlyList<NetworkPlayer> players)
    {
        foreach (var gone in _lines.Keys.Except(players).ToList())
        {
            _lines[gone].DestroyNow();
            _lines.Remove(gone);
        }
        foreach (var player in players) if (!_lines.ContainsKey(player)) _ranking.Add(_lines[player] = new(RacerView.Of(player)));
        _ranking.Order([.. players.Select(p => _lines[p])]);
        _figures.Record = Race.GetBestPersonalRecordPlayer().PersonalBestTime;
    }

    protected override void OnUpdate()
    {
        if (Play.Level is not { } level) return;
        int stages = level.GetGameData().GetAllStagesCount();
        for (int i = 0; i < Race.PlayersRating.Count; i++)
        {
            var player = Race.PlayersRating[i];
            if (player.IsDestroyed || !_lines.TryGetValue(player, out var line)) continue;
            var (run, isDone) = (player.PlayerLevelInformation, player.State.LevelComplete);
            line.Update(i + 1, run.NetworkStageNumber + 1, stages, isDone ? run.BestTimeResult : run.NetworkCurrentTime, player.LikesCollected, isDone);
            if (player.IsMine) _figures.Update(player.State.ObserversCount, player.LikesCollected);
        }
    }
}

/// <summary>What is left of the race. Stands at the end of the stages.</summary>
public sealed class RaceClock : Row
{
    /// <summary>Seconds from which on it shows that there is little left.</summary>
    const int Hurry = 30;

    readonly Label _left = new() { Style = Theme.Type.Label, HasShadow = true };
    int? _shown;

    public RaceClock()
    {
        (Gap, Width) = (Theme.Space.X2, 160);
        Children.Add([new Icon("clock") { IsSmall = true }, _left]);
        Add(new WhileActive(life => life.Listen(MultiplayerEventsManager.OnUpdateLevelTimer, Show)));
    }

    /// <summary>May be called in every frame; a new text comes once a second.</summary>
    public void Show(float seconds)
    {
        int left = (int)MathF.Ceiling(seconds);
        if (_shown == left) return;
        _shown = left;
        if (left > 0) (_left.Key, _left.Values) = ("race.left", [Minutes(left)]); else _left.Key = "race.over";
        _left.Tone = left <= Hurry ? Theme.Status.Warning : null;
    }

    /// <summary>Of a clock that runs: it makes no garbage.</summary>
    internal static void Write(Label label, float seconds) => label.Write($"{(int)seconds / 60:00}:{(int)seconds % 60:00}");

    internal static string Minutes(float seconds) => $"{(int)seconds / 60:00}:{(int)seconds % 60:00}";
}

/// <summary>
/// Why the race doesn't count yet, or that one's own run still does, and who has struck the player. Stands below the ranking, where no
/// hint of the level covers it.
/// </summary>
sealed class RaceNote : Column
{
    const float StruckSeconds = 3;

    readonly Label
        _why = new() { Style = Theme.Type.Caption, HasShadow = true, ActiveSelf = false },
        _struck = new() { Style = Theme.Type.Label, HasShadow = true, ActiveSelf = false };
    double _struckUntil;

    public RaceNote()
    {
        Width = RaceRanking.Wide;
        Children.Add([_why, _struck]);
        Add(new WhileActive(life =>
        {
            life.Listen(MultiplayerEventsManager.OnUpdateLevelTimer, Show);
            life.Listen(MultiplayerEventsManager.OnPlayerStruck, (striker, struck) => { if (struck.IsMine) Tell(striker); });
        }));
    }

    void Tell(NetworkPlayer striker)
    {
        (_struck.Key, _struck.Values, _struck.Tone) = ("race.struck", [striker.PlayerName], striker.GetPlayerColor());
        _struckUntil = Clock.Now + StruckSeconds;
        _struck.SetActive(true);
    }

    void Show(float seconds)
    {
        if (_struck.ActiveSelf && Clock.Now > _struckUntil) _struck.SetActive(false);
        string why = seconds > 0 ? "race.waits" : "race.run_on";
        if (_why.Key != why) _why.Key = why;
        _why.SetActive(seconds <= 0 || MultiplayerController.Race is { IsRaceRunning: false });
    }
}

/// <summary>Who watches, likes in this race, and the time to beat. Stands below the ranking.</summary>
public sealed class RaceFigures : Row
{
    readonly Label _watchers = new() { Style = Theme.Type.Label, HasShadow = true }, _likes = new() { Style = Theme.Type.Label, HasShadow = true };
    readonly Label _record = new() { Style = Theme.Type.CaptionStrong, HasShadow = true };
    readonly Row _eye;

    public RaceFigures()
    {
        Gap = Theme.Space.X3;
        _eye = new Row { Gap = Theme.Space.X1, Hint = "race.watchers", Children = { new Icon("eye") { IsSmall = true }, _watchers } };
        Children.Add(
        [
            _eye, new Row { Gap = Theme.Space.X1, Children = { new Icon("like") { IsSmall = true, Tone = GameTheme.Of(CurrencyType.Likes).Tone }, _likes } },
            new Row { Gap = Theme.Space.X2, Children = { new Label("race.record") { Style = Theme.Type.Caption, HasShadow = true }, _record } },
        ]);
    }

    /// <summary>Seconds; 0 when nobody has one.</summary>
    public float Record { set => _record.Text = value > 0 ? AbbrevationUtility.Time(value) : "--:--:---"; }

    public void Update(int watchers, int likes)
    {
        _eye.SetActive(watchers > 0);
        _watchers.Write($"{watchers}");
        _likes.Write($"{likes}");
    }
}
