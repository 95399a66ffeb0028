/*
 * Turns what happens in runs, menus, windows and tutorials into analytics events. ListenToGame
 * subscribes to the game's events, then calls ListenToProgress and ListenToServices for the rest.
 * The handlers build a name, with its variable text mostly passed through Normalize, and hand it
 * to QueueEvent. Where the interface is busy they go through Heavy, which holds back the flush
 * first. Some then call UpdateProperties.
 */
using Brelvo.Game.Hud.Tutorials;
using Brelvo.Game.Level;

namespace Brelvo.Game.Services.Analytics;

/// <summary>
/// What is told of runs and windows, under names that whoever reads them relies on. What the player earns and does elsewhere stands in the
/// next file.
/// </summary>
public sealed partial class AnalyticsManager
{
    const int HeavyFrames = 3;
    const double HeavySeconds = .12;

    void ListenToGame()
    {
        this.Overhear(SceneLoader.OnLevelStart, LogLevelStart);
        this.Overhear(GameEventsManager.OnStageEnd, LogStageComplete);
        this.Overhear(GameEventsManager.OnLevelLoseSendInfo, LogLevelLoseSendInfo);
        this.Overhear(GameEventsManager.OnRestart, () => QueueEvent("restart"));
        this.Overhear(GameEventsManager.OnFirstSecretCollected, LogSecretRewardCollect);
        this.Overhear(GPGManager.OnPostScore, LogPostScore);
        this.Overhear(SceneLoader.OnLoadMenu, LoadMenu);
        this.Overhear(WindowManager.OnOpenPanel, panel => Heavy(Normalize(panel)));
        this.Overhear(MenuEventsManager.OnWalkthroughProgress, (section, percent) => QueueEvent(Number($"progress_{Normalize(section)}__{percent}")));
        this.Overhear(MenuEventsManager.OnStartFirstOpenGameTutorial, () => QueueEvent("first_open_start_tutorial"));
        this.Overhear(MenuEventsManager.OnOpenFirstOpenGameTutorial, () => QueueEvent("first_open_tutorial"));
        this.Overhear(GameplayTutorial.OnTutorialBegin, run => LogTutorial("started", "tutorial_begin", run));
        this.Overhear(GameplayTutorial.OnTutorialComplete, run => LogTutorial("completed", "tutorial_complete", run));
        this.Overhear(ChallengeTutorialPause.OnChallengeTutorialPass, step => QueueEvent(Normalize(step)));
        ListenToProgress();
        ListenToServices();
    }

    /// <summary>The interface has much to do just now: nothing is written until it is done.</summary>
    void Heavy(string name, params AnalyticsParameter[] parameters)
    {
        // The hold is asked for before the event is queued, so it already covers this event.
        BlockAnalyticsFlushForDelay(HeavyFrames, HeavySeconds);
        QueueEvent(name, parameters);
    }

    void LogLevelStart(LevelInformation level)
    {
        // Name and mode are normalized apart and joined by an underscore. The same text serves
        // twice below: as a parameter of the general level_start, and as part of an event name of
        // its own for each level and mode.
        string name = $"{Normalize(level.LevelName)}_{Normalize($"{level.Mode}")}";
        Heavy("level_start", new AnalyticsParameter("level_name", name));
        QueueEvent($"start_level_{name}");
    }

    /// <summary>
    /// The time is not sent. The number of stages stands at the end of the name, so 3 stages end in
    /// "_3" and each count is an event of its own.
    /// </summary>
    void LogStageComplete(LevelMode mode, string level, int stages, float time) =>
        QueueEvent(Number($"stage_complete_{Normalize($"{mode}")}_{Normalize(level)}_{stages}"));

    /// <summary>
    /// Neither stages nor time is sent, only mode and level.
    /// </summary>
    void LogLevelLoseSendInfo(LevelMode mode, string level, int stages, float time) => Heavy($"level_lose_{Normalize($"{mode}")}_{Normalize(level)}");

    void LogSecretRewardCollect(string id)
    {
        QueueEvent($"first_secret_collected_{Normalize(id)}");
        UpdateProperties();
    }

    /// <summary>
    /// The level goes as a number but the score as text, since the event hands over the time as a
    /// string. The character is the same for every post.
    /// </summary>
    void LogPostScore(int level, string time) =>
        Heavy("post_score", new AnalyticsParameter("character", "player"), new AnalyticsParameter("level", level), new AnalyticsParameter("score", time));

    void LoadMenu()
    {
        Heavy("load_menu");
        UpdateProperties();
    }

    /// <summary>
    /// Sends two events for one moment: a beginning gives "gameplay_tutorial_started_" with the
    /// level's name, then the bare "tutorial_begin", which is the same for all levels.
    /// </summary>
    void LogTutorial(string what, string standard, LevelGameData run)
    {
        QueueEvent($"gameplay_tutorial_{what}_{Normalize(run.GetLevelInformation().LevelName)}");
        QueueEvent(standard);
    }

    // For whoever has something else to tell

    public void Jump() => QueueEvent("jump");
    /// <summary>
    /// The id goes under "content" and the type under "content_type", the same keys that the share
    /// event uses.
    /// </summary>
    public void LogSelectContent(int id, string type) =>
        QueueEvent("select_content", new AnalyticsParameter("content", id), new AnalyticsParameter("content_type", type));
    public void LogLoginSucceeded() => Heavy("login", new AnalyticsParameter("method", "google_play"));
}
