using Brelvo.Game.Level;

namespace Brelvo.Game.Player.Look;

/// <summary>
/// The player's eyes: turns them by mouse, stick and finger, and back to where a stage begins after a loss or a teleport.
/// </summary>
public sealed partial class RotateCamera : Component
{
    const float LeastDrawingDistance = 300;

    /// <summary>The one that woke last; signs in the world turn to it.</summary>
    public static Camera? PlayerMainCamera { get; private set; }
    /// <summary>Whether the view was last turned by mouse or gamepad and not by a finger.</summary>
    public static bool IsMouseOrGamepadLook { get; private set; }

    public required Camera _mainCamera { get; init; }
    public float _minVerticalAngle = -90, _maxVerticalAngle = 90;
    /// <summary>After the intro the view rests this long before it belongs to the player.</summary>
    public float _gameBlendTime = .01f;
    public bool _canRotate = true;

    readonly BrelvoInputActions _input = new();
    Quaternion _spawnPointRotation = Quaternion.Identity, _targetRotation = Quaternion.Identity;
    float _yaw, _targetVerticalAngle, _savedtargetVerticalAngle;
    bool _canGameplay;

    public bool IsEnabledCamera() => _mainCamera.Enabled;
    public Quaternion GetTargetRotation() => _targetRotation;

    protected override void OnAwake() => PlayerMainCamera = _mainCamera;

    protected override void OnEnable()
    {
        if (Touches.IsTracked = Play.IsGameScene) _input.Player.Look.Enable(Life);
        Listen(GameEventsManager.OnCompleteIntro, () => Run(SettleAfterIntro()));
        Listen(GameEventsManager.OnStageInstantiated2, _ => _canGameplay = true);
    }

    public void Initialize(Player player, PlayerController playerController)
    {
        Listen(
            [
                GameEventsManager.OnBeforeNextStageInitialized,
                GameEventsManager.OnLose,
                GameEventsManager.OnRestart,
                GameEventsManager.OnTryAgain,
                GameEventsManager.OnCollectTeleportToSpawn,
            ],
            () => RefreshValues());
        Listen(GameEventsManager.OnCollectTeleportToCustomPoint, point => SetSpawnPointRotation(point.Rotation));
        Listen(SettingsSetup.OnUpdateDrawingDistance, UpdateDrawingDistance);
        Listen(GameEventsManager.OnCreatedCheckpoint, SaveStateCheckpoint);
        Listen(GameEventsManager.OnLoadSavedStateFromCheckpoint, LoadStateCheckpoint);
        RefreshValues();
        UpdateDrawingDistance();
    }

    /// <summary>Where the stage or the teleport looks; the view turns there at once.</summary>
    public void SetSpawnPointRotation(Quaternion rotation)
    {
        _spawnPointRotation = rotation;
        SetRotation(rotation);
    }

    public void SetRotation(Quaternion rotation)
    {
        var ahead = Vector3.Transform(Vector3.UnitZ, rotation);
        Turn(Compass.Of(ahead), Compass.Pitch(ahead));
    }

    /// <summary>Back to where the stage looks, with this pitch.</summary>
    public void RefreshValues(float pitch = 0)
    {
        SetRotation(_spawnPointRotation);
        Turn(_yaw, pitch);
        _lastDistance = Object.LocalRotation;
    }

    public void SaveStateCheckpoint() => _savedtargetVerticalAngle = _targetVerticalAngle;
    public void LoadStateCheckpoint() => Turn(_yaw, _savedtargetVerticalAngle);

    public void UpdateDrawingDistance() =>
        _mainCamera.Far = SaveSettingsValues.DRAWING_DISTANCE = MathF.Max(SaveSettingsValues.DRAWING_DISTANCE, LeastDrawingDistance);

    System.Collections.IEnumerator SettleAfterIntro()
    {
        yield return Wait.Seconds(_gameBlendTime);
        RefreshValues();
        GameEventsManager.CompleteIntroBlending();
    }

    void Turn(float yaw, float pitch)
    {
        (_yaw, _targetVerticalAngle) = (yaw, Math.Clamp(pitch, _minVerticalAngle, _maxVerticalAngle));
        _targetRotation = Compass.Turn(_yaw, _targetVerticalAngle);
        Object.Rotation = _targetRotation;
    }
}
