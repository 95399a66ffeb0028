/*
 * Splits the player into two contracts: IPlayer for running his life in a level, from setup
 * through stepping to checkpoints, and IPlayerController for reading and changing his movement.
 */
namespace Brelvo.Game.Player;

/// <summary>The player as the level run sees it.</summary>
public interface IPlayer
{
    void Initialize();
    bool IsInitialized();
    void StartPlaying();
    void UpdateStateMachine(float deltaTime);
    void Enable();
    void Disable();
    void TeleportToSpawn(Vector3 point, Quaternion localRotation);
    void HandleCollision(Engine.Physics.Collider collider);
    PlayerStateID GetPlayerStateID();
    void SaveCheckpointState();
    void LoadCheckpointState();
}

/// <summary>The player's movement as everybody else sees it.</summary>
public interface IPlayerController
{
    /// <summary>A copy.</summary>
    PlayerMovementValues GetPlayerMovementValues();
    /// <summary>
    /// The getter hands out a copy, so a change to the values takes hold only when they are written
    /// back here.
    /// </summary>
    void SetPlayerMovementValues(PlayerMovementValues values, bool recoveryJump);
    void TeleportToPoint(Vector3 point, Quaternion rotation);
    float GetFinalCurrentSpeed();
    float GetFinalCurrentMaxSpeed();
    SceneObject GetTransform();
    bool IsJumping();
    void SetCurrentSpeed(int speed);
    void ResetMovementElements();
    void ResetMovement();
}
