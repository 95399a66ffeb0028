using Brelvo.Game.Gameplay.Buffs;
using Brelvo.Game.Gameplay.Ghosts;
using Brelvo.Game.Gameplay.Secrets;
using Brelvo.Game.Gameplay.Weapons;
using Brelvo.Game.Hub;
using Brelvo.Game.Hud;
using Brelvo.Game.Items;
using Brelvo.Game.MiniGames;
using Brelvo.Game.Player;
using Brelvo.Game.Rewards;

namespace Brelvo.Game.Level;

/// <summary>The root of the game scene: waits for the save and then starts everything that a run needs, in a fixed order.</summary>
public sealed class GameController : Component
{
    /// <summary>True while the game scene runs.</summary>
    public static bool IsGameScene { get; internal set; }

    public required LevelController _levelController;
    public required KeysController _keysController;
    public required IPlayer _player;
    public required PlayerController _playerController;
    public required GhostController _ghostController;
    public required BonusWeaponsEffectsHandler _weaponsEffectsHandler;
    public required StagesTeleporter _stagesTeleporter;
    public required SoundPlayer _soundPlayer;
    public required QuestManager _questManager;
    public required QuestsInfoUI _questsInfoUI;
    public required ArtifactsController _artifactsController;
    public required HudController _hudController;

    protected override void OnAwake()
    {
        IsGameScene = true;
        _soundPlayer.CreateInstance();
        _questManager.CreateInstance();
    }

    /// <summary>The player has no ground to stand on before the first stage is there.</summary>
    protected override void OnEnable()
    {
        _player.Disable();
        Listen(GameEventsManager.OnStageInstantiated, _player.Enable);
    }

    protected override void OnStart() => SaveManager.WhenLoaded(this, Initialize);

    protected override void OnDestroy() => IsGameScene = false;

    void Initialize() => Run(async life =>
    {
        try { await StartRun(life); }
        catch (Exception error) when (error is not OperationCanceledException && SceneLoader.HasInstance) { SceneLoader.Instance!.FailScene(error); }
    });

    async Task StartRun(CancellationToken life)
    {
        FrameLoop.StepsPhysics = true;
        _questManager.Initialize();
        GameProgressStats.Instance!.UpdateStats();
        SaveManager.COMPLETED_REWARDS_REPEATED.Clear();
        InitializeBuffs();
        _player.Initialize();
        var run = await _levelController.Initialize(_player, _playerController).WaitAsync(life);
        _keysController.Initialize(run.GetTotalLevelKeysCount());
        _hudController.Initialize(_player);
        _ghostController.Initialize(_playerController.GetTransform(), _playerController.camera.Object, run);
        _weaponsEffectsHandler.PlayerController = _playerController;
        _player.StartPlaying();
        _stagesTeleporter.Initialize();
        _questsInfoUI.Initialize();
        _artifactsController.UpdateState();
    }

    /// <summary>Research counts for the equipped items, or for others that the player has chosen for it.</summary>
    static void InitializeBuffs()
    {
        var (knife, hands) = SaveManager.CUSTOM_EQUIPMENT_BUFF
            ? (SaveManager.EQUIPED_CUSTOM_WEAPON_BUFF_SKIN, SaveManager.EQUIPED_CUSTOM_HANDS_BUFF_SKIN)
            : (SaveManager.EQUIPED_WEAPON_BUFF_SKIN, SaveManager.EQUIPED_HANDS_BUFF_SKIN);
        GameplayBuffsController.Instance!.Initialize(InventoryHelper.GetSkinInfoByID(knife, SkinItemType.Knife), InventoryHelper.GetSkinInfoByID(hands, SkinItemType.Hands));
    }
}
