/*
 * Plays two levels by throwing dice over all that a player can do, and checks that the game can be
 * brought back to running after each round. Open loads the gameplay scene and hands out the mega
 * buffs; the test then picks entries of Deeds by number, many of which first ask the Gate whether
 * they are possible. Understand and GoOnWithoutReward serve twice, as random deeds and as the way
 * out of lessons and reward windows afterwards.
 */
using Brelvo.Game.Gameplay;
using Brelvo.Game.Gameplay.Buffs;
using Brelvo.Game.Gameplay.Secrets;
using Brelvo.Game.Hud;
using Brelvo.Game.Hud.Pause;
using Brelvo.Game.Hud.Results;
using Brelvo.Game.Hud.Tutorials;
using Brelvo.Game.Level;
using Brelvo.Game.Level.Design;
using Brelvo.Game.Player;

namespace Brelvo.Tests;

/// <summary>The first level, with its intro and lessons, and the last, with all that a stage can hold; and a player who does everything in any order.</summary>
public class AnyOrderTests : PlayedLevel
{
    /// <summary>
    /// The fixed seed gives the same deeds at each run, so a failure can be repeated. Adding,
    /// removing or moving an entry of Deeds changes the whole sequence.
    /// </summary>
    readonly Random _dice = new(1);

    static GamePause Window => Scenes.Current.Find<GamePause>()!;

    /// <summary>What he can do at a moment; the rest of the time he just plays.</summary>
    Action[] Deeds =>
    [
        () => HudController.Instance!.PauseButtonClick(),
        BackButtonInputHandler.OnBackButtonClick.Raise,
        () => { if (Gate is { IsPaused: true, IsPermanentPause: false }) Window.RestartGame(); },
        () => { if (Gate.IsGameProcessPlaying) GameEventsManager.Lose(); },
        () => { if (Gate.IsGameProcessPlaying) GameEventsManager.NextStage(); },
        () =>
        {
            if (Gate.IsGameProcessPlaying && Run.GetCurrentStage()!.Object.Find<SpecialTrigger>() is { } zone)
                GameEventsManager.SpecialTriggerEnter(zone);
        },
        () => { if (Gate.IsLoseWindowShow) GameEventsManager.Resume(); }, // as whoever paused for something else
        () => { if (Gate.IsGameProcessPlaying) Run.GetCurrentStage()!.Object.All<SecretReward>().FirstOrDefault()?.Collect(Player.Object); },
        StrikeAnything, StrikeAnything, PlayerInput.OnUseWeaponBonus.Raise,
        GameEventsManager.UseMegaBuffFreezePlayerButton, GameEventsManager.UseMegaBuffStopObstaclesButton,
        Controller._teleportToCheckpoint.CreateCheckpoint, GameEventsManager.TeleportToCheckpoint, GameEventsManager.CollectTeleportToSpawn, GoOnWithoutReward,
        GameEventsManager.SkipIntro, Understand, Understand, () => Seconds(.3f), () => Seconds(2),
    ];

    void StrikeAnything()
    {
        // Takes one random thing of the current stage that is active, can be collected and hasn't
        // been yet; with none left it does nothing. It stands twice in Deeds and so comes up twice
        // as often as a single entry.
        if (!Gate.IsGameProcessPlaying) return;
        ICollectable[] things =
        [
            .. Run.GetCurrentStage()!.Object.All<Component>().Where(thing => thing.Object.IsActive)
                .OfType<ICollectable>().Where(thing => thing is { CanCollected: true, IsCollected: false }),
        ];
        if (things.Length > 0) things[_dice.Next(things.Length)].Collect(Player.Object);
    }

    /// <summary>Does what the shown lesson asks for.</summary>
    static void Understand()
    {
        // A permanent pause without an ordinary one is how a lesson shows itself here. The index
        // of the active step picks the deed that ends it; the third and later steps, and also -1
        // for none, are answered with a jump.
        if (Gate is not { IsPermanentPause: true, IsPaused: false } || HudController.Instance!.Object.Find<SurfTutorial>() is not { } tutorial) return;
        int lesson = Array.FindIndex(tutorial._allTutorialSteps, step => step.StepObject.IsActive);
        if (lesson == 0) tutorial.DisableControlTutorial();
        else if (lesson == 1) tutorial.DisableJumpButtonTutorial();
        else HudController.OnJump.Raise();
    }

    /// <summary>
    /// Leaves the first open secret window without taking its reward, and does nothing if none is
    /// open.
    /// </summary>
    static void GoOnWithoutReward() => Scenes.Current.Find<GameWin>()!.Object.Children.OfType<SecretFoundWindow>().FirstOrDefault(w => w.IsActive)?.Back();

    static void Open(LevelInformation level)
    {
        Scenes.Lasting.Add(new SceneObject { Components = { new LevelsHandler() } });
        SaveManager.PLAY_LEVEL_NAME = level.LevelName;
        Scenes.Open(AssetCatalogue.All.Scenes[SceneNames.Gameplay](default).Result);
        // The frames let the scene start, since the instances used below come from it. The buffs
        // are entered in the active list before the three are initialised.
        Frames(30);
        GameplayBuffsController.Instance!.GetActiveMegaBuffs().AddRange(
        [
            MegaBuffType.Checkpoints,
            MegaBuffType.PlayerFreeze,
            MegaBuffType.StopDynamicObstacles,
        ]);
        Controller._teleportToCheckpoint.Initialize();
        Controller._freezePlayer.Initialize();
        Controller._stopObstacles.Initialize();
    }

    [Theory, InlineData("Tutorial"), InlineData("Challenge 8")]
    public void The_game_always_goes_on(string level)
    {
        Open(LevelCatalogue.All.Levels.Single(l => l.LevelName == level));
        // Read after Open, because method groups such as CreateCheckpoint are bound to the objects
        // that exist when the array is built.
        var deeds = Deeds;
        string done = "";
        for (int round = 0; round < 40; round++)
        {
            for (int i = 0; i < 15; i++)
            {
                int deed = _dice.Next(deeds.Length);
                // Collects the numbers for the message: " 3 8" means a loss and then
                // StrikeAnything, counting the entries of Deeds from 0. The list begins anew with
                // each round.
                done += $" {deed}";
                deeds[deed]();
                // About half of the deeds get no frame after them, so that several fall into the
                // same one.
                if (_dice.Next(2) == 0) Frames(1);
            }
            // Up to 20 seconds to get back into play: lessons and reward windows are closed first,
            // then a won game is started again and a paused or lost one resumed.
            for (int i = 0; i < 20 && !Gate.IsGameProcessPlaying; i++)
            {
                Understand();
                GoOnWithoutReward();
                if (Gate.IsWin) Window.RestartGame(); else if (Gate.IsPaused || Gate.IsLoseWindowShow) Window.ResumeGame();
                Seconds(1);
            }
            Assert.True(Gate.IsGameProcessPlaying, $"The game stands still after{done}.");
            done = "";
        }
        Assert.Empty(Errors);
    }
}
