/*
 * Runs the game's own Gameplay scene and brings up one of the windows that belong to it. Build
 * adds the lasting managers and moves the scene's children into the room, then adds Visit. Visit
 * fills the save as soon as the database is loaded, waits until the game is playing, sets time and
 * score, and raises the event that leads to the window. The first word of the choice picks the
 * window, the others the mode and language.
 */
using System.Collections;
using Brelvo.Game.Gameplay.Buffs;
using Brelvo.Game.Hud.Pause;
using Brelvo.Game.Level;
using Brelvo.Game.MiniGames;
using Brelvo.Game.MiniGames.Laboratory;
using Brelvo.Game.Services.Adverts;
using Brelvo.Game.World;

namespace Brelvo.Rooms.Interface;

public sealed class LevelWindowsRoom : Room
{
    public override string About =>
        "level-windows:pause, lose, win or advert over a running level, chance, stage/endless and win/endless over an endless one; "
        + "pause/ru and so on in Russian";
    public override float Seconds => 6;

    public override void Build(Scene scene)
    {
        // A fixed seed makes the random picks repeat from run to run.
        Chance.Seed(5);
        foreach (var manager in (Component[])[new LocalizationManager(), new GlobalShaderValues(), new LevelsHandler(), new RewardedAdsController()])
            Scenes.Lasting.Add(new SceneObject { Components = { manager } });
        // Result blocks until the scene is there. The managers are added before this, so that the
        // level's components can find them.
        var level = AssetCatalogue.All.Scenes[SceneNames.Gameplay](default).Result;
        // Loops over a copy, because adding a child to the room may take it out of level.Children.
        foreach (var thing in level.Children.ToArray()) scene.Add(thing);
        scene.Add(new SceneObject { Components = { new Visit(Choice.Split('/')) } });
    }

    /// <summary>
    /// Split gives at least one word, so words[0] exists even for an empty choice, which then ends
    /// in the default case of Show.
    /// </summary>
    sealed class Visit(string[] words) : Component
    {
        // The level asks for its name when the save is there.
        protected override void OnEnable() => Listen(SaveManager.OnDatabaseLoaded, () =>
        {
            if (words.Contains("ru")) LocalizationManager.SetLanguage(LocalizationManager.Russian);
            // "chance" implies the endless mode. "win" and "stage" run a normal level unless
            // "endless" is among the words.
            bool isEndless = words.Contains("endless") || words.Contains("chance");
            var level = isEndless ? LevelsHandler.Instance!.AllLevelsInfo.First(l => l.Mode == LevelMode.Endless) : LevelsHandler.Instance!.AllLevelsInfo[4];
            SaveManager.PLAY_LEVEL_NAME = level.LevelName;
            SaveManager.COMPLETED_LEVELS.AddRange([1, 2, 3, level.LevelNumber]);
            SaveManager.COMPLETED_FIRST_LEVELS.Add(level.LevelNumber);
            // The same result as the best run below: 85.79 seconds here, 85790 milliseconds there.
            // Change both together; the runs go from fastest to slowest.
            SaveManager.TIME_COMPLETED_LEVELS[level.LevelNumber] = 85.79f;
            SaveManager.LEVEL_RUNS[level.LevelNumber] = new()
            {
                Count = 13, Best = [new(85790, Day(14)), new(91530, Day(12)), new(98630, Day(9)), new(99020, Day(9)), new(104200, Day(8))],
            };
        });

        /// <summary>
        /// Noon UTC falls on the same calendar day from UTC-12 to UTC+11, so the shown days hardly
        /// depend on the machine.
        /// </summary>
        static DateTime Day(int day) => new(2025, 12, day, 12, 0, 0, DateTimeKind.Utc);

        protected override void OnStart() => Run(Show());

        /// <summary>
        /// Runs as a coroutine, because the level needs many frames to start. Game data is only
        /// fetched once the process is playing.
        /// </summary>
        IEnumerator Show()
        {
            while (GameProcess.InstanceOrNone is not { IsGameProcessPlaying: true }) yield return null;
            var run = LevelController.Instance!.GetGameData();
            SaveLaboratoryValues.ARTIFACTS_LEVEL[1] = ArtifactInformation.Crafted;
            ArtifactsController.Instance!.UpdateState();
            yield return Wait.Seconds(1.2f);
            run.SetNewTimePassed(83.48f);
            run.SetScore(2460);
            // Passes twelve stages of an endless run, waiting each time until the next one is
            // loaded, so that NextStage has a stage to go to.
            if (run.GetLevelMode() == LevelMode.Endless)
                for (int i = 0; i < 12; i++)
                {
                    while (!run.NextStageIsLoaded) yield return null;
                    GameEventsManager.NextStage();
                }
            switch (words[0])
            {
                case "lose": GameEventsManager.Lose(); break;
                case "win":
                    // Both multipliers are set before LevelComplete, since the results it brings
                    // up can only use what is there by then.
                    run.StagesSkippedReduceRewardsMultiplier = .8f;
                    GameEventsManager.UpdateEquippedItems([new() { RewardsMultiplier = 1.22f }]);
                    GameEventsManager.LevelComplete();
                    break;
                // Nothing more to raise: the stages passed above are what this choice shows.
                case "stage": break;
                case "chance": EndlessLevelController.OnLivesOver.Raise(); break;
                case "advert": GamePause.OnSkipStageWithAds.Raise(); break;
                // Catches "pause", the empty choice and unknown words. The buff is added before
                // the teleporter is initialised, and both come before the pause opens.
                default:
                    GameplayBuffsController.Instance!.GetActiveMegaBuffs().Add(MegaBuffType.StagesTeleport);
                    Scenes.Find<StagesTeleporter>()!.Initialize();
                    Scenes.Find<GamePause>()!.PauseGame();
                    break;
            }
        }
    }
}
