/*
 * Plays whole races between three separate games that reach a real session server over a bad line.
 * The constructor starts the server, puts the line before it and gives the line's port to the
 * games, whose worlds Begin builds. From then on Round steps the games one frame each, in turn,
 * and While and Agreed repeat it until a condition has passed or the answers match. What is handed
 * to Do or Ask runs inside one game, so Room, Race and Me there mean that game's own.
 */
using System.Diagnostics;
using Brelvo.Crowd;
using Brelvo.Game.Hud;
using Brelvo.Game.Hud.Results;
using Brelvo.Game.Level;
using Brelvo.Game.Level.Design;
using Brelvo.Game.Menu;
using Brelvo.Game.Multiplayer;
using Brelvo.Game.Multiplayer.Racers;
using Brelvo.Game.Multiplayer.Windows;
using Brelvo.Game.Setup;
using Brelvo.Network.Server;

namespace Brelvo.Tests;

/// <summary>Three whole games meet over a line that loses one packet of twenty and takes 60 ms from racer to racer.</summary>
public sealed class RaceTests : PlayedLevel, IDisposable
{
    /// <summary>
    /// The constructor stores the port under this key and Begin reads it with the same one inside
    /// each game.
    /// </summary>
    const string Port = "the line's port";
    /// <summary>
    /// The division is of whole numbers, so a real frame lasts 16 ms here.
    /// </summary>
    const int Quick = 4, Real = 1000 / 60; // milliseconds for a frame

    readonly SessionServer _server = new(new() { Port = 0 });
    readonly BadLine _line;
    readonly SeparateGame[] _games = [new(), new(), new()];
    readonly Stopwatch _clock = Stopwatch.StartNew();
    /// <summary>
    /// The least time in milliseconds that a Round takes. The first test changes it on the way; the
    /// others stay with the quick one.
    /// </summary>
    int _frame = Quick;

    /// <summary>
    /// The order is fixed: the server learns its port by starting, the line needs that port, and
    /// the games need the line's. The last step waits for all three menus, so a test begins with
    /// games that are ready to enter a room.
    /// </summary>
    public RaceTests()
    {
        Assert.True(_server.Start());
        // The delay is for one way. What goes from racer to racer passes the line twice, to the
        // server and out again: 2 × 30 = 60 ms.
        _line = new(_server.Port, .05, 30, 0);
        AppContext.SetData(Port, _line.Port); // the games can take nothing from here but this
        foreach (var game in _games) game.Do(Begin);
        While(() => MenuController.InstanceOrNone is not { IsLoaded: true });
    }

    /// <summary>
    /// Runs after each test, also after a failed one. The games end their sessions while the line
    /// and the server still stand.
    /// </summary>
    public void Dispose()
    {
        foreach (var game in _games) game.Do(() => NetworkSession.EndHost()); // if a busy computer let one wait in vain
        _line.Dispose();
        _server.Dispose();
    }

    /// <summary>
    /// Runs inside each game. Progress, stages, level and server have to be in place before the
    /// start in the last line, which brings the menu up with them.
    /// </summary>
    static void Begin()
    {
        // This only registers the progress; it is filled in when the save manager comes to load
        // its database.
        SaveManager.OnBeforeDatabaseLoaded.Add(() => { SaveManager.COMPLETED_LEVELS.Add(1); SaveManager.TUTORIALS_COMPLETED.Add("goals"); });
        AddStages();
        var level = Level(2, race: 12);
        // The new level is added to those of the catalogue, where Enter later looks it up by its
        // name, and the reward belongs to the same level.
        Scenes.Lasting.Add(new SceneObject
        {
            Components =
            {
                new LevelsHandler { AllLevelsInfo = [.. LevelCatalogue.All.Levels, level], WinRewards = new([new(level, 100, 50, 10)]) },
            },
        });
        // This is the port of the line and not of the server, so that what the games send suffers
        // the loss and the delay.
        NetworkSession.Servers = [new("test", "127.0.0.1", (int)AppContext.GetData(Port)!)];
        GameProgram.Start(null);
    }

    /// <summary>
    /// Whoever gives the same code lands in the same room, and another code makes a room of its
    /// own.
    /// </summary>
    static void Enter(string code) => LobbyController.Instance!.FindOrCreateLobby(LevelsHandler.Instance!.GetLevelInformationByName("Test")!, code);
    static MultiplayerController Room => MultiplayerController.Instance!;
    static MultiplayerLevelBestTime Race => MultiplayerLevelBestTime.Instance!;
    /// <summary>
    /// A racer can stand in the list before his state has come over the line, so only those with a
    /// state are counted.
    /// </summary>
    static bool KnowsAll => Room.NetworkPlayersList.Count(p => p.State.IsInitialized) == 3;
    static string Ranking => string.Join(", ", Race.PlayersRating.Select(p => p.PlayerName));
    /// <summary>
    /// Texts can be compared between the games by Agreed. Times are given to the thousandth, so
    /// even a small difference in a result shows.
    /// </summary>
    static string Winners => string.Join(", ", Race.GetWinPlayersCache().Select(p => $"{p.Name} {p.BestTime:0.000}"));

    // One frame of each game. They run faster than the world, except where it matters how long the line takes.
    void Round()
    {
        foreach (var game in _games)
            game.Do(() =>
            {
                Frames(1);
                // Asked in each frame, because each game comes to its intro at a moment of its
                // own.
                if (GameProcess.InstanceOrNone is { IsIntro: true }) GameEventsManager.SkipIntro();
            });
        // Sleeps for what is left of the frame: of 16 ms with 5 used, 11. A frame that took too
        // long is not made up for, since the clock starts again from zero.
        if (_frame - _clock.ElapsedMilliseconds is > 0 and var rest) Thread.Sleep((int)rest);
        _clock.Restart();
    }

    void Rounds(int count) { for (int i = 0; i < count; i++) Round(); }

    /// <summary>Until it is so in no game any more.</summary>
    void While(Func<bool> isSo)
    {
        // Gives up after 3000 rounds, which last at least 12 seconds at the quick pace and 48 at
        // the real one; the check below then fails. The condition has to be false in all three
        // games at once, so one that a departed game could never end needs a guard such as
        // Room.EnabledMultiplayer in front.
        for (int i = 0; i < 3000 && _games.Any(g => g.Ask(isSo)); i++) Round();
        Assert.All(_games, g => Assert.False(g.Ask(isSo)));
    }

    /// <summary>What they all say in the end.</summary>
    string Agreed(Func<string> what, params SeparateGame[] games)
    {
        // News arrives in the games at different times, so they get 300 rounds to come to one
        // answer. This checks only that they agree; whether the answer is right is for the caller
        // to say.
        for (int i = 0; i < 300 && Said().Length > 1; i++) Round();
        return Assert.Single(Said());

        string[] Said() => [.. games.Select(g => g.Ask(what)).Distinct()];
    }

    /// <summary>
    /// The largest less the smallest: clocks at 100, 100.1 and 100.25 are .25 seconds apart.
    /// </summary>
    float ClocksApart()
    {
        var clocks = _games.Select(g => g.Ask(() => Race.RemainingTime)).ToList();
        return clocks.Max() - clocks.Min();
    }

    [Fact]
    public void Three_games_meet_race_and_agree_on_clocks_ranking_and_results()
    {
        var (a, b, c) = (_games[0], _games[1], _games[2]);
        a.Do(() => Enter("df"));
        b.Do(() => Enter("df"));
        c.Do(() => Enter("frX"));
        While(() => Room.GetStateAuthorityPlayer() is not { State.IsInitialized: true });
        Assert.Equal("2", Agreed(() => $"{Room.NetworkPlayersList.Count}", a, b));
        Assert.Equal(1, c.Ask(() => Room.NetworkPlayersList.Count));
        // He goes from his own room straight into that of the others, without leaving first.
        c.Do(() => Enter("df"));
        While(() => !KnowsAll);
        // The answer is a list of colours, the same and in the same order in all games. Three
        // different parts mean that no two racers share a colour.
        Assert.Equal(3, Agreed(() => string.Join(' ', Room.NetworkPlayersList.Select(p => p.State.CurrentColor)), a, b, c).Split(' ').Distinct().Count());
        // Each game gives its own player's name, so the names stand in the order of the games and
        // can be used to spell out the rankings expected below.
        var names = _games.Select(g => g.Ask(() => Room.GetStateAuthorityPlayer()!.PlayerName)).ToArray();

        // The countdown goes by frames. At the real pace 60 ms on the line cost about 4 of them,
        // at the quick one 15, which would set the games further apart.
        _frame = Real;
        foreach (var game in _games) game.Do(() => LobbyController.Instance!.Ready());
        While(() => Room.ReadyPlayersCount < 3);
        _frame = Quick;
        Rounds(8 * 60); // of ten seconds: the last to hear of it is late
        Assert.All(_games, g => Assert.False(g.Ask(() => GameController.IsGameScene)));
        While(() => GameProcess.InstanceOrNone is not { IsGameProcessPlaying: true });
        _frame = Real;
        // The clocks get a second of frames to come together before they are judged.
        for (int i = 0; i < 60 && ClocksApart() > .2f; i++) Round();
        Assert.InRange(ClocksApart(), 0, .2f);

        Rounds(60);
        // The pause of 15 frames between the two makes clear who was first, and the third stays in
        // the first stage.
        foreach (var game in (SeparateGame[])[c, b]) { game.Do(PassGate); Rounds(15); }
        // Once the second in the ranking has left stage 0, both passes have arrived.
        While(() => Race.PlayersRating[1].PlayerLevelInformation.NetworkStageNumber == 0);
        Assert.Equal($"{names[2]}, {names[1]}, {names[0]}", Agreed(() => Ranking, a, b, c)); // who came first to a stage is ahead there

        // One has a false clock, finishes first and leaves. The race goes on, and his result stays.
        float left = a.Ask(() => Race.RemainingTime);
        // The false clock is set in his own game only; the check of the remaining time below shows
        // that it has not moved the others'.
        c.Do(() => Room.GetStateAuthorityPlayer()!.PlayerLevelInformation.SetSessionTime(1000));
        c.Do(PassGate);
        Rounds(30);
        While(() => Race.GetWinPlayersCache().Count < 1);
        c.Do(() => GameEventsManager.BackToMenu());
        // The one who left is in the menu, and the test for the game scene keeps him from holding
        // up the others.
        While(() => GameController.IsGameScene && Race.PlayersRating.Count > 2);
        // The time has run on, but by no more than 4 seconds, and it has not jumped.
        Assert.InRange(a.Ask(() => Race.RemainingTime), left - 4, left);
        b.Do(PassGate);
        // He still stands in the first stage, so he needs two gates where the one before him
        // needed one.
        for (int i = 0; i < 2; i++) { Rounds(15); a.Do(PassGate); }
        While(() => GameController.IsGameScene && Race.GetWinPlayersCache().Count < 3);
        Assert.Equal($"{names[1]}, {names[0]}", Agreed(() => Ranking, a, b));
        string results = Agreed(() => Winners, a, b);
        Assert.StartsWith(names[2], results);
        _frame = Quick;

        // One tries again and is quicker.
        b.Do(() => { GameEventsManager.RestartLevel(); GameEventsManager.Resume(); });
        // 70 frames are about 1.2 seconds: long enough to count as a run, short enough to beat the
        // earlier ones.
        Rounds(70);
        for (int i = 0; i < 2; i++) b.Do(PassGate);
        While(() => GameController.IsGameScene && Race.GetWinPlayersCache()[0].Id != Race.PlayersRating[0].NetworkId);
        string better = Agreed(() => Winners, a, b);
        Assert.StartsWith(names[1], better);
        // The first entry is the name and time of the one who left. It has to survive unchanged
        // although it is no longer the best.
        Assert.Contains(results.Split(", ")[0], better);

        // The time runs out. Whoever wants another race meets the others in a new room.
        While(() => GameController.IsGameScene && !GameWin._isWinState);
        a.Do(() => LobbyController.RaceAgain());
        b.Do(() => LobbyController.RaceAgain());
        While(() => MenuController.InstanceOrNone is not { IsLoaded: true });
        // The two are alone in the new room; the third is in none and passes by the guard.
        While(() => Room.EnabledMultiplayer && Room.NetworkPlayersList.Count != 2);
        foreach (var game in _games) game.Do(() => LobbyController.Instance!.ExitLobby());
        Rounds(30);
        Assert.All(_games, g => Assert.Equal((0, false, 0), g.Ask(() => (Log.Errors, Room.EnabledMultiplayer, Room.NetworkPlayersList.Count))));
    }

    /// <summary>What the table of the results shows of everybody: all texts of his line, and his hearts.</summary>
    static string Results => string.Join('\n', Scenes.Current.Children.SelectMany(Below).OfType<MultiplayerWinWindow>().SelectMany(page => Below(page.Racers))
        .OfType<PlayerWinInformationUI>().OrderBy(row => row.Index)
        .Select(row => string.Join(' ', Below(row).OfType<Label>().Where(label => label.IsActive).Select(label => label.Text))
            + $" {Below(row).OfType<Icon>().Count(icon => icon.Name == "like")}"));

    /// <summary>
    /// Each game has its own copy of the level, so the length has to be set in each one that shall
    /// follow it.
    /// </summary>
    static void RaceLasts(float seconds) => LevelsHandler.Instance!.GetLevelInformationByName("Test")!.SessionDurationInSeconds = seconds;
    static void Finish() { for (int i = 0; i < 2; i++) PassGate(); }

    /// <summary>He is through, the other one likes him, and he goes in the very frame in which his own computer knows it.</summary>
    void FinishesIsLikedAndLeaves(SeparateGame game, SeparateGame other)
    {
        Rounds(90); // less than a second is no run
        game.Do(Finish);
        // Single throws unless there is exactly one other racer, so this needs a room of two.
        other.Do(() => Room.NetworkPlayersList.Single(player => !player.IsMine).Like());
        for (int i = 0; i < 600 && !game.Ask(() => Me.State.LevelComplete && Me.LikesList.Any()); i++) Round();
        game.Do(() => GameEventsManager.BackToMenu());
        While(() => Room.EnabledMultiplayer && Room.NetworkPlayersList.Count > 1);
    }

    [Fact]
    public void Who_comes_later_or_comes_back_sees_the_results_of_all_also_of_who_has_left()
    {
        var (a, b, c) = (_games[0], _games[1], _games[2]);
        foreach (var game in _games) game.Do(() => RaceLasts(300));
        foreach (var game in (SeparateGame[])[a, b]) game.Do(() => Enter("frLate"));
        While(() => Room.EnabledMultiplayer && Room.NetworkPlayersList.Count(p => p.State.IsInitialized) < 2);
        foreach (var game in (SeparateGame[])[a, b]) game.Do(() => LobbyController.Instance!.Ready());
        While(() => Room.EnabledMultiplayer && GameProcess.InstanceOrNone is not { IsGameProcessPlaying: true });

        // One finishes and leaves. Another one comes, and sees the third finish and leave.
        FinishesIsLikedAndLeaves(b, a);
        // Read from the one who stayed, after the runner has gone, and written as the table of
        // results writes it.
        string quick = a.Ask(() => AbbrevationUtility.Time(Race.GetWinPlayersCache()[0].BestTime));
        c.Do(() => Enter("frLate"));
        While(() => Room.EnabledMultiplayer && Room.NetworkPlayersList.Count(p => p.State.IsInitialized) < 2);
        c.Do(() => LobbyController.Instance!.Ready());
        While(() => Room.EnabledMultiplayer && GameProcess.InstanceOrNone is not { IsGameProcessPlaying: true });
        FinishesIsLikedAndLeaves(a, c);

        // The first one comes back and is slower this time.
        b.Do(() => Enter("frLate"));
        While(() => Room.EnabledMultiplayer && Room.NetworkPlayersList.Count(p => p.State.IsInitialized) < 2);
        b.Do(() => LobbyController.Instance!.Ready());
        While(() => Room.EnabledMultiplayer && GameProcess.InstanceOrNone is not { IsGameProcessPlaying: true });
        // Two seconds at the start against one and a half in his first run make sure that he is
        // slower.
        Rounds(120);
        foreach (var game in (SeparateGame[])[b, c]) game.Do(Finish);
        Rounds(30);
        // More than a second has already passed, so this ends the race at once, after the finishes
        // had 30 frames to get through.
        foreach (var game in (SeparateGame[])[b, c]) game.Do(() => RaceLasts(1));
        While(() => Room.EnabledMultiplayer && !GameWin._isWinState);
        Rounds(60);
        string results = Agreed(() => Results, b, c);
        Assert.Contains($"{quick} Best", results.Split('\n')[0]);
        // Each line ends with its number of hearts. The two who left after their runs were liked
        // once each and the third by nobody, which sorted gives 0, 1, 1.
        Assert.Equal("011", string.Concat(results.Split('\n').Select(line => line[^1]).Order())); // he who came back has kept his heart
        Assert.All(_games, g => Assert.Equal(0, g.Ask(() => Log.Errors)));
    }

    static NetworkPlayer Me => Room.GetStateAuthorityPlayer()!;
    static bool IsStruck => Below(HudController.Instance!.Object).OfType<Label>().Any(label => label is { Key: "race.struck", ActiveSelf: true });
    static LikesCase[] Likes => [.. Scenes.Lasting.All<LikesCase>()];

    /// <summary>
    /// The likes, the time without a loss and the place have to be set before the loss, which makes
    /// use of them. Afterwards he tries again and plays on.
    /// </summary>
    static void LoseAfter(float seconds)
    {
        MultiplayerEventsManager.EarnLikesFromCase(30);
        Me.State.LifeTimeWithoutLose = seconds;
        Player.movementValues.lastPlatformPosition = new(12, 0, 500); // where nobody comes by
        GameEventsManager.Lose();
        GameEventsManager.TryAgain();
        GameEventsManager.Resume();
    }

    [Fact]
    public void Likes_lie_where_somebody_lost_and_two_may_reach_them_at_once()
    {
        var (a, b, c) = (_games[0], _games[1], _games[2]);
        foreach (var game in _games) game.Do(() => Enter("frLikes"));
        While(() => !KnowsAll);
        foreach (var game in _games) game.Do(() => LobbyController.Instance!.Ready());
        While(() => GameProcess.InstanceOrNone is not { IsGameProcessPlaying: true });

        // Five seconds without a loss are not enough: no case is left and he keeps his 30. With
        // 5.1 below, a case lies there and he has nothing.
        a.Do(() => LoseAfter(5));
        Rounds(60);
        Assert.Equal("0 30", a.Ask(() => $"{Likes.Length} {Me.LikesCollected}"));
        a.Do(() => LoseAfter(5.1f));
        While(() => Likes.Length != 1 || Likes[0].GetGameObject() == null);
        Assert.Equal(0, a.Ask(() => Me.LikesCollected));
        // The case stays known to a game in another stage, but its object is there only for those
        // in the stage where it lies.
        c.Do(PassGate);
        Rounds(2);
        Assert.Equal("True False", $"{b.Ask(() => Likes[0].GetGameObject() != null)} {c.Ask(() => Likes[0].GetGameObject() != null)}");

        // No round lies between the two games, so neither can have heard that the other was there.
        // Each also collects twice, which must not pay twice.
        foreach (var game in (SeparateGame[])[b, c]) game.Do(() => { for (int i = 0; i < 2; i++) Likes[0].Collect(Scenes.Current); });
        While(() => Likes.Length > 0);
        Assert.Equal([0, 2, 2], _games.Select(g => g.Ask(() => Me.LikesCollected)));

        // Each strike pays, once, and whoever was struck is told by whom. Nobody strikes himself.
        b.Do(() => { for (int i = 0; i < 2; i++) foreach (var racer in Room.NetworkPlayersList) racer.Strike(); });
        // The struck wait for the message and the striker for his pay, so one condition serves all
        // three.
        While(() => !IsStruck && Me.LikesCollected != 4);
        // The striker had 2 and gets one for each of the two others. Striking himself and the
        // second time round add nothing.
        Assert.Equal([0, 4, 2], _games.Select(g => g.Ask(() => Me.LikesCollected)));
        Assert.Equal([true, false, true], _games.Select(g => g.Ask(() => IsStruck)));
        Assert.All(_games, g => Assert.Equal(0, g.Ask(() => Log.Errors)));
    }
}
