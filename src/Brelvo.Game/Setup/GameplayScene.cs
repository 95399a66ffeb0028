/*
 * Builds the gameplay scene in one method, in three steps. First come the components that others
 * refer to, then the StartUp list with what has to be initialized and in which order, then the
 * tree of objects that holds it all. The list goes to GameController together with the player.
 * Components made ahead are shared by reference, so each must also be placed in the tree, or the
 * others would work with something outside the scene.
 */
using Brelvo.Game.Gameplay.Buffs;
using Brelvo.Game.Gameplay.Ghosts;
using Brelvo.Game.Gameplay.MoneyCases;
using Brelvo.Game.Gameplay.Ragdolls;
using Brelvo.Game.Gameplay.Rocks;
using Brelvo.Game.Gameplay.Secrets;
using Brelvo.Game.Gameplay.Turrets;
using Brelvo.Game.Gameplay.Weapons;
using Brelvo.Game.Hub.Quests;
using Brelvo.Game.Hud;
using Brelvo.Game.Hud.Pause;
using Brelvo.Game.Hud.Results;
using Brelvo.Game.Level;
using Brelvo.Game.MiniGames;
using Brelvo.Game.MiniGames.Laboratory;
using Brelvo.Game.Player;
using Brelvo.Game.Rewards;
using Brelvo.Game.World;

namespace Brelvo.Game.Setup;

/// <summary>What one level run needs, except the level itself, and the order in which it starts. Features add what is theirs.</summary>
sealed class GameplayScene : IAssetSource
{
    /// <summary>
    /// Build is handed over as a method, not called here. Each call makes a fresh player, run data
    /// and start list, so nothing made in it is shared between two runs.
    /// </summary>
    public void AddTo(AssetCatalogue catalogue) => catalogue.AddScene(SceneNames.Gameplay, Build);

    static Scene Build()
    {
        var player = PlayerTemplate.Build();
        // Both must be on the player's template: the lines below read members of them at once, and
        // a missing one would fail here while the scene is being built.
        var (body, movement) = (player.Get<Player.Player>()!, player.Get<PlayerController>()!);
        var run = new LevelGameData();
        var (stopObstacles, freezePlayer, rocks) = (new StopObstacles(), new FreezePlayer(), new LevelParalaxObjectsGenerator { Player = player });
        var checkpoints = new TeleportToCheckpoint
        {
            CameraTransform = movement.camera.Object, BonusWeaponsInventory = body.BonusWeapons, TricksController = body.Tricks,
        };
        // The level controller gets the same run data that the ghosts and the key count use
        // further down, so all of them look at one run.
        var level = new LevelController
        {
            _currentLevelGameData = run, _teleportToCheckpoint = checkpoints,
            _stopObstacles = stopObstacles, _freezePlayer = freezePlayer, _paralaxObjectsGenerator = rocks,
        };
        var ghosts = new GhostController { GhostDeveloperPrefab = GhostTemplates.Developer, GhostLoserPrefab = GhostTemplates.Loser };
        // One pause serves the lose window, the win screen and the lives for adverts. The two
        // rewards sit on the "Level" object but are also handed to GameWin.
        var (pause, winRewards, raceRewards) = (new GamePause(), new WinRewards(), new RaceRewards());
        // Order matters here: the player's body is initialized before the level and the HUD
        // receive it, and StartPlaying comes only after those. Steps with a parameter name the
        // component they work on by its type; the others use what was made above. The lambdas put
        // off their reading as well: the total of keys is asked for when its step runs, after the
        // level's, and not while this list is being built.
        var start = new StartUp
        {
            (QuestManager quests) => quests.Initialize(),
            (GameProgressStats stats) => stats.UpdateStats(),
            () => SaveManager.COMPLETED_REWARDS_REPEATED.Clear(),
            (GameplayBuffsController buffs) => buffs.Initialize(),
            body.Initialize,
            () => level.Initialize(body, movement),
            (KeysController keys) => keys.Initialize(run.GetTotalLevelKeysCount()),
            (HudController hud) => hud.Initialize(body),
            () => ghosts.Initialize(movement.GetTransform(), movement.camera.Object, run),
            (BonusWeaponsEffectsHandler weapons) => { weapons.PlayerController = movement; },
            body.StartPlaying,
            (StagesTeleporter teleporter) => teleporter.Initialize(),
            (ArtifactsController artifacts) => artifacts.UpdateState(),
        };
        return new(SceneNames.Gameplay)
        {
            Children =
            {
                // Each singleton has its own object: a second one takes its object with it.
                Alone(new SoundPlayer()),
                Scenery.Build(),
                new SceneObject("Game")
                {
                    Components =
                    {
                        new GameController { _player = body, _start = start },
                        new SaveManager(),
                        new SaveDataController { _autoSaveEnabled = true },
                        new SettingsController(),
                        new BackButtonInputHandler(),
                    },
                },
                Alone(new GameProcess()),
                Alone(new MusicPlayer()),
                Alone(new KeysController()),
                Alone(new GameplayBuffsController()),
                Alone(new EndlessLevelController { IPlayerController = movement }),
                new SceneObject("Level")
                {
                    Components =
                    {
                        level,
                        run,
                        checkpoints,
                        stopObstacles,
                        freezePlayer,
                        rocks,
                        new BonusWeaponsEffectsHandler(),
                        winRewards,
                        raceRewards,
                    },
                },
                new SceneObject("Things") { Components = { ghosts, new MoneyCasesManager(), new RagdollController { PlayerController = movement } } },
                BulletPool.Build(),
                player,
                HudTemplate.Build(),
                new Canvas { Children = { new ButtonDebugSkipStage() } },
                new Canvas { Order = 1, FollowsInterfaceSize = true, Components = { new WindowLoseController(pause) } },
                new Canvas { Order = 1, Components = { pause, new GameWin(pause, winRewards, raceRewards), new LivesForAdsController(pause) } },
            },
        };
    }

    /// <summary>
    /// Gives a manager an object of its own, named after its runtime type, such as "MusicPlayer".
    /// </summary>
    static SceneObject Alone(Component manager) => new(manager.GetType().Name) { Components = { manager } };
}
