using Brelvo.Game.Cases;
using Brelvo.Game.Gameplay.Buffs;
using Brelvo.Game.Gameplay.Ghosts;
using Brelvo.Game.Gameplay.MoneyCases;
using Brelvo.Game.Gameplay.Ragdolls;
using Brelvo.Game.Gameplay.Rocks;
using Brelvo.Game.Gameplay.Secrets;
using Brelvo.Game.Gameplay.Weapons;
using Brelvo.Game.Hub;
using Brelvo.Game.Hud;
using Brelvo.Game.Hud.Pause;
using Brelvo.Game.Hud.Results;
using Brelvo.Game.Level;
using Brelvo.Game.MiniGames;
using Brelvo.Game.Multiplayer;
using Brelvo.Game.Player;
using Brelvo.Game.Rewards;
using Brelvo.Game.World;

namespace Brelvo.Game.Setup;

/// <summary>Everything that one level run needs, except the level itself.</summary>
sealed class GameplayScene : IAssetSource
{
    public void AddTo(AssetCatalogue catalogue) => catalogue.AddScene(SceneNames.Gameplay, Build);

    static Scene Build()
    {
        var player = PlayerTemplate.Build();
        var movement = player.Get<PlayerController>()!;
        var run = new LevelGameData();
        var (checkpoints, stopObstacles, freezePlayer, rocks) = (new TeleportToCheckpoint(), new StopObstacles(), new FreezePlayer(), new LevelParalaxObjectsGenerator { Player = player });
        var level = new LevelController
        {
            _currentLevelGameData = run, _teleportToCheckpoint = checkpoints, _stopObstacles = stopObstacles, _freezePlayer = freezePlayer, _paralaxObjectsGenerator = rocks,
        };
        var ghosts = new GhostController { GhostDeveloperPrefab = GhostTemplates.Developer, GhostLoserPrefab = GhostTemplates.Loser };
        var (keys, quests, artifacts, sounds) = (new KeysController(), new QuestManager(), new ArtifactsController(), new SoundPlayer());
        var (teleporter, questsInfo, weapons) = (new StagesTeleporter(), new QuestsInfoUI(), new BonusWeaponsEffectsHandler());
        var hud = HudTemplate.Build();
        var game = new GameController
        {
            _levelController = level, _player = player.Get<IPlayer>()!, _playerController = movement, _ghostController = ghosts,
            _keysController = keys, _hudController = hud.Get<HudController>()!, _questManager = quests, _questsInfoUI = questsInfo, _artifactsController = artifacts,
            _stagesTeleporter = teleporter, _weaponsEffectsHandler = weapons, _soundPlayer = sounds,
        };
        var pause = new GamePause();
        return new(SceneNames.Gameplay)
        {
            Children =
            {
                Scenery.Build(),
                new SceneObject("Game") { Components = { game, new SaveManager(), new SaveDataController(), new SettingsController(), new BackButtonInputHandler() } },
                // Each singleton has its own object: a second one takes its object with it.
                Alone(new GameProcess()), Alone(sounds), Alone(new MusicPlayer()), Alone(quests), Alone(artifacts), Alone(keys),
                Alone(new GameProgressStats()), Alone(new GameplayBuffsController()), Alone(new MultiplayerLevelBestTime()), Alone(new PlatformPatterns()),
                new SceneObject("Level") { Components = { level, run, checkpoints, stopObstacles, freezePlayer, rocks, teleporter, questsInfo, weapons } },
                new SceneObject("Things") { Components = { ghosts, new MoneyCasesManager(), new RagdollController { PlayerController = movement } } },
                player,
                hud,
                new Canvas { Children = { new ButtonDebugSkipStage() } },
                new Canvas { Order = 1, FollowsInterfaceSize = true, Components = { new WindowLoseController(pause) } },
                new Canvas { Order = 1, Components = { pause, new GameWin(pause) } },
            },
        };
    }

    static SceneObject Alone(Component manager) => new(manager.GetType().Name) { Components = { manager } };
}
