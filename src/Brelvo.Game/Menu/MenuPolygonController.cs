using Brelvo.Game.Cases;
using Brelvo.Game.Hub;
using Brelvo.Game.Hub.Lobby;
using Brelvo.Game.Hub.Managers;
using Brelvo.Game.Level;
using Brelvo.Game.Level.Stages;
using Brelvo.Game.Player.Look;
using Brelvo.Game.World;

namespace Brelvo.Game.Menu;

/// <summary>The harbour behind the menu, as the player has built it, seen from the balcony with his showcases.</summary>
public sealed class MenuPolygonController : MonoSingleton<MenuPolygonController>
{
    const int UpgradesToComplete = 50, Score = 999_999;
    const float FieldOfView = 66;

    readonly LocalAssetLoader _localAssetLoader = new();
    readonly SceneObject _stagesContainer = new("Stages");
    Stage? _stage;

    /// <summary>With sky and light. The stage follows with <see cref="Initialize"/>.</summary>
    public static SceneObject Build()
    {
        var controller = new MenuPolygonController();
        var camera = new Camera { FieldOfView = FieldOfView, Layers = LayerMask.All.Without(Layers.Signs) };
        var eyes = new SceneObject("Camera")
        {
            LocalPosition = LobbyRoomController.Eye, LocalRotation = Compass.Look(LobbyRoomController.LookAt - LobbyRoomController.Eye),
            Components = { camera, new CameraGraphicsType { _postProcessVolume = camera }, new MenuPlayerCameraOptimization { Camera = camera } },
        };
        return new("Menu place") { Components = { controller, new VisitedHarbour(eyes) }, Children = { Scenery.Build(), controller._stagesContainer, eyes } };
    }

    /// <summary>Builds the harbour.</summary>
    public async Task Initialize()
    {
        _stage = await _localAssetLoader.LoadAssetAndInstantiate<Stage>(Polygon.Level.StageReferences[0], _stagesContainer, isStartScene: true);
        _stage.Initialize(LevelMode.Simple, initMoneyCases: false, gameplayActivateStage: false);
        Show();
        MenuEventsManager.MenuLevelInstantiate();
    }

    public void LoadLobbyRoom() => _stagesContainer.Add(LobbyRoomController.Build());

    /// <summary>Whoever has built so much has completed the harbour's level.</summary>
    public static void CompleteHarbour()
    {
        var level = Polygon.Level;
        if (SavePolygonValues.BOUGHT_UPGRADES_ID.Count <= UpgradesToComplete || LevelsHandler.IsCompletedLevel(level)) return;
        if (!SaveManager.COMPLETED_LEVELS.Contains(level.LevelNumber)) SaveManager.COMPLETED_LEVELS.Add(level.LevelNumber);
        SaveManager.SCORE_COMPLETED_LEVELS[level.LevelName] = Score;
    }

    // The sky and the interface take the harbour's colour, whatever was seen in between.
    protected override void OnEnable()
    {
        // Seen at once
        Listen(PlatformPatterns.OnEquipItem, () => Wear(
            PlatformPatterns.EquippedLevelColor, PlatformPatterns.EquipedSurfPlatformPattern, PlatformPatterns.EquipedBhopPlatformPattern));
        if (_stage != null) Show();
    }

    /// <summary>Everything in the harbour takes this colour and these patterns.</summary>
    public void Wear(LevelColors color, PlatformSkinInformation surf, PlatformSkinInformation bhop)
    {
        foreach (var platform in _stagesContainer.All<Platform>())
        {
            platform.SetColor(color);
            platform.UpdateMaterial(platform.PlatformType == PlatformType.Surf ? surf : bhop);
        }
        _stagesContainer.Find<ViewPatternWorld>()?.Show(color, surf, bhop);
        GlobalShaderValues.InstanceOrNone?.SetGlowColor(color);
    }

    void Show()
    {
        Object.Find<LevelHorizon>()!.Show(Polygon.Level.LevelNumber);
        SceneSkyboxController.UpdateEquippedSkybox();
        Object.Find<PolygonColorsManager>()!.UpdateColor();
    }
}
