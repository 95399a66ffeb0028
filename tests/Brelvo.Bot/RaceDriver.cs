using System.Diagnostics;
using Brelvo.Game.Hud.Tutorials;
using Brelvo.Game.Level;
using Brelvo.Game.Level.Design;
using Brelvo.Game.Menu;
using Brelvo.Game.Multiplayer;
using Brelvo.Game.Player;

namespace Brelvo.Bot;

/// <summary>Plays a race in a real game: from the menu into the room, through the level as often as it takes, and on to the results.</summary>
sealed class RaceDriver : Component
{
    const float LookAround = 3, Breath = .6f, BetweenPictures = 10, AfterStrike = .12f;

    public required LevelInformation Level { get; init; }
    public required string Code { get; init; }
    /// <summary>He waits until so many are in the room.</summary>
    public required int Racers { get; init; }
    /// <summary>Seconds in a stage after which he is let through its gate.</summary>
    public required float Hurry { get; init; }
    /// <summary>
    /// Seconds until he enters the room; then, from the start of his race, until he leaves for a while, and until his program dies if he
    /// came first.
    /// </summary>
    public required float Late { get; init; }
    public required float Leave { get; init; }
    public required float Kill { get; init; }
    /// <summary>They stay together for so many races more.</summary>
    public required int Again { get; init; }
    /// <summary>When it is done, the program ends as if its player had closed it.</summary>
    public required Task End { get; init; }
    /// <summary>Inputs beside the pilot's.</summary>
    public PlayScript? InLobby { get; init; }
    public PlayScript? InRace { get; init; }
    /// <summary>Nothing when there is no window.</summary>
    public Action<string>? Picture { get; init; }

    readonly Dictionary<int, (Plan Plan, int Surface)> _plans = [];
    readonly Random _dice = new();
    Pilot? _pilot;
    int _stage, _losses, _race;
    float _inStage;

    static MultiplayerController Room => MultiplayerController.Instance!;
    static LevelGameData Game => LevelController.Instance!.GetGameData();
    static bool IsPlaying => GameProcess.InstanceOrNone is { IsGameProcessPlaying: true };

    /// <summary>As somebody who has played for an evening.</summary>
    public static void PassLessons()
    {
        SaveSettingsValues.CONTROL_TYPE = 0; // he runs where he looks
        SaveManager.SURF_TUTORIAL_IS_COMPLETED = SaveManager.BHOP_TUTORIAL_IS_COMPLETED = true;
        SaveManager.COMPLETED_LEVELS.AddRange([1, 2, 3]);
        SaveManager.TUTORIALS_COMPLETED.AddRange([LoseAndShortJumpTutorial.Id, ChallengeTutorialPause.Id, "goals"]);
    }

    /// <summary>Everything that the others can be told about somebody.</summary>
    public static void TakeAllRoles() =>
        SaveManager.IS_PREMIUM_BOUGHT = SaveMultiplayerValues.IS_TESTER = SaveMultiplayerValues.IS_PATRON
            = SaveMultiplayerValues.IS_ACTIVE_COMMUNITY = SaveMultiplayerValues.IS_YOUTUBER = true;

    protected override void OnEnable()
    {
        Listen(MultiplayerEventsManager.OnPlayerStruck, (striker, struck) =>
        {
            if (striker.IsMine || struck.IsMine) Run(async life =>
            {
                await MainThread.Seconds(AfterStrike, life);
                Picture?.Invoke(striker.IsMine ? "strikes" : "struck");
            });
        });
        Listen(GameEventsManager.OnLose, ThinkAgain);
        Listen(GameEventsManager.OnCollectTeleportToSpawn, () => _pilot = null); // a gate that leads round again
        Run(Play);
    }

    async Task Play(CancellationToken life)
    {
        await Enter(Late, life);
        Begin(InLobby);
        await MainThread.RealSeconds(LookAround, life);
        Tell("lobby");
        await MainThread.NextFrame(life);
        if (InLobby == null) LobbyController.Instance!.Ready();
        if (await Race(Leave, life))
        {
            Tell("leaves");
            GameEventsManager.BackToMenu();
            await Enter(LookAround, life);
            await MainThread.RealSeconds(LookAround, life);
            Tell("back");
            LobbyController.Instance!.Ready();
            await Race(float.MaxValue, life);
        }
        await SeeResults(life);
        for (_race = 1; _race <= Again; _race++)
        {
            LobbyController.RaceAgain();
            await MainThread.Until(() => !GameController.IsGameScene, life);
            await MeetAll(life);
            await MainThread.RealSeconds(LookAround, life);
            Tell("lobby");
            LobbyController.Instance!.Ready();
            await Race(float.MaxValue, life);
            await SeeResults(life);
        }
        Application.Quit();
    }

    async Task Enter(float after, CancellationToken life)
    {
        await MainThread.Until(() => !GameController.IsGameScene && MenuController.InstanceOrNone is { IsLoaded: true }, life);
        await MainThread.RealSeconds(after + 1, life);
        LobbyController.Instance!.FindOrCreateLobby(Level, Code);
        await MeetAll(life);
    }

    Task MeetAll(CancellationToken life) => MainThread.Until(() => Room.NetworkPlayersList.Count(p => p.State.IsInitialized) >= Racers, life);

    async Task SeeResults(CancellationToken life)
    {
        await MainThread.RealSeconds(LookAround, life);
        Tell(Room.IsConnected ? "results" : "lost");
        await MainThread.RealSeconds(LookAround, life); // others may still run, and a picture comes with the next frame
    }

    /// <summary>True when he leaves before the end.</summary>
    async Task<bool> Race(float leave, CancellationToken life)
    {
        await MainThread.Until(() => IsPlaying, life);
        Begin(InRace);
        float next = 2;
        for (double begin = Clock.RealNow; !IsOver; await MainThread.NextFrame(life))
        {
            double now = Clock.RealNow - begin;
            if (now > Kill && now < Kill + 1 && Room.SessionHandle!.Session.IsMaster) Process.GetCurrentProcess().Kill(); // nobody hears a goodbye
            if (now > leave) return true;
            if (now < next) continue;
            Tell($"race-{next:000}");
            next = next < BetweenPictures ? BetweenPictures : next + BetweenPictures;
        }
        _pilot?.LetGo();
        return false;
    }

    static bool IsOver =>
        Room.GetStateAuthorityPlayer() is not { } me
            || MultiplayerLevelBestTime.InstanceOrNone is { RemainingTime: <= 0 } && me.State.LevelComplete;

    static void Begin(PlayScript? script) { if (script != null) Scenes.Lasting.Add(new SceneObject("Script") { Components = { script } }); }

    void Tell(string what)
    {
        if (_race > 0) what = $"again-{_race}-{what}";
        Picture?.Invoke(what);
        if (Room.GetStateAuthorityPlayer() == null) { Console.WriteLine($"{what}: alone"); return; }
        var race = MultiplayerLevelBestTime.InstanceOrNone;
        var racers = (race?.PlayersRating ?? Room.NetworkPlayersList).Select(p => (p.PlayerName, Run: p.PlayerLevelInformation));
        string all = string.Join(", ", racers.Select(p => $"{p.PlayerName} {p.Run.NetworkStageNumber + 1}/{p.Run.BestTimeResult:0.00}"));
        Console.WriteLine($"{what}: {all}; {race?.RemainingTime:0} s left");
    }

    /// <summary>A fall: the last surfaces before it are taken another way, from the plan that got farthest.</summary>
    void ThinkAgain()
    {
        if (_pilot == null) return;
        _pilot.LetGo();
        var (plan, surface) = _plans[_stage];
        _losses++;
        if (_pilot.Surface >= surface) (plan, surface) = (_pilot.Plan, _pilot.Surface);
        _plans[_stage] = (plan, surface);
        _pilot = null;
        Run(async life =>
        {
            await MainThread.RealSeconds(Breath, life);
            GameEventsManager.TryAgain();
            if (GameProcess.Instance!.IsPaused) GameEventsManager.Resume();
        });
    }

    protected override void OnUpdate()
    {
        if (End.IsCompleted) Application.Quit();
        if (!IsPlaying || Clock.Delta == 0 || Game.GetCurrentStage() == null) return;
        if (_pilot == null || _stage != Game.GetCurrentStageIndex()) TakeStage(Game.GetCurrentStageIndex());
        _inStage += Clock.Delta;
        if (_inStage > Hurry * (1 + .1f * Room.GetStateAuthorityPlayer()!.Network.Owner)) // not all at once
        {
            _inStage = 0;
            GameEventsManager.NextStage();
            return;
        }
        _pilot!.Steer((PlayerController)LevelController.Instance!.GetPlayerController(), Clock.Delta);
    }

    void TakeStage(int stage)
    {
        _pilot?.LetGo();
        if (stage != _stage) (_losses, _inStage) = (0, 0);
        _stage = stage;
        if (!_plans.TryGetValue(stage, out var best)) _plans[stage] = best = (new(Route.Of(LevelCatalogue.All.FileOf(Level), stage, Level.Mode)[0]), 0);
        _pilot = new(_losses == 0 ? best.Plan : best.Plan.Change(_dice, best.Surface - 2 - _losses / 10, best.Surface + 1));
    }
}
