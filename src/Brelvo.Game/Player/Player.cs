/*
 * Sets up the player's parts, passes frames and physics steps to the current movement state, and
 * turns what the body touches into game events. Initialize comes before StartPlaying, since it
 * creates the state machine that StartPlaying starts with the surfing state. After that OnUpdate
 * runs the state's input and logic, while the controller calls UpdateStateMachine from its
 * velocity step; both wait for _isLevelInitialized. The controller also passes on collisions, and
 * calls the two checkpoint methods as part of its own save and load.
 */
using Brelvo.Game.Gameplay.Tricks;
using Brelvo.Game.Gameplay.Weapons;
using Brelvo.Game.Level;
using Brelvo.Game.Player.FirstPerson;
using Brelvo.Game.Player.Look;
using Brelvo.Game.Player.States;

namespace Brelvo.Game.Player;

/// <summary>
/// The first-person player: sets up its parts, lets the current movement state run, and says what becomes of a collision.
/// <see cref="PlayerTemplate"/> puts it together.
/// </summary>
public sealed class Player : Component, IPlayer
{
    /// <summary>
    /// HandleCollision compares the last four with the touched object's tag; a tag that isn't among
    /// them has no effect there.
    /// </summary>
    public const string Tag = "Player", Obstacle = "Obstacle", Transition = "Transition", Wall = "Wall", Front = "Front";

    public required PlayerController _playerController { get; init; }
    public required PlayerTrigger playerTrigger { get; init; }
    public required RotateCamera camera { get; init; }
    public required PlayerRotation _playerRotation { get; init; }
    public required CollectTrigger _collectTrigger { get; init; }
    public required PlayerStatistic playerStatistic { get; init; }
    public required PlayerAnimationsController playerAnimationsController { get; init; }
    public required HandsEquipment handsEquipment { get; init; }
    public required PlayerInput input { get; init; }
    public required PlayerBonusWeaponsInventory BonusWeapons { get; init; }
    public required TricksController Tricks { get; init; }

    public readonly GameEvent OnWallCollision = new(), OnEnabled = new();
    /// <summary>With whether it was a fast jump.</summary>
    public readonly GameEvent<bool> OnJumped = new();

    public PlayerStates States { get; } = PlayerStates.Read();
    public MovementStateMachine? movementStateMachine { get; private set; }
    /// <summary>Each state writes its own when it is entered.</summary>
    public PlayerStateID stateID;

    PlayerState? _savedCheckpointState;
    bool _isLevelInitialized, _startSpeedInitialized, _transitionTouched;

    public void Initialize()
    {
        Play.Player = Object;
        camera.Initialize(this, _playerController);
        _playerController.Initialize(this);
        playerTrigger.Initialize(this);
        playerAnimationsController.Initialize(this);
        handsEquipment.SetDefaultItem();
        BonusWeapons.Initialize();
        playerStatistic.Initialize(this, _playerController);
        _playerRotation.Initialize(camera);
        var knife = playerAnimationsController.GetCurrentSkinInfo();
        _collectTrigger.Initialize(knife, Object);
        GameEventsManager.UpdateEquippedItems([knife, handsEquipment.GetSkinInfo()]);

        movementStateMachine = new();
        foreach (var state in States.All()) state.Initialize(this, _playerController, movementStateMachine);
        new StateEvents(this).Listen();

        // Without a load under way there is no completion to wait for, and a listener could leave
        // the flag false for good.
        if (Play.IsLoading) Listen(SceneLoader.OnLoadingSceneComplete, () => _isLevelInitialized = true);
        else _isLevelInitialized = true;
    }

    public bool IsInitialized() => _isLevelInitialized;

    public void StartPlaying()
    {
        movementStateMachine!.Initialize(this, States.surfingState);
        Tricks.Initialize(_playerController);
    }

    public void UpdateStateMachine(float deltaTime)
    {
        if (_isLevelInitialized) movementStateMachine?.CurrentState?.PhysicsUpdate(deltaTime);
    }

    /// <summary>Switches the player on; the first time he gets his start speed.</summary>
    public void Enable()
    {
        Enabled = true;
        _playerController.motor.Enabled = true;
        if (!_startSpeedInitialized) _playerController.SetStartSpeed();
        _startSpeedInitialized = true;
        OnEnabled.Raise();
    }

    public void Disable() => Enabled = false;

    protected override void OnDisable() => _playerController.motor.Enabled = false;

    public void TeleportToSpawn(Vector3 point, Quaternion localRotation)
    {
        // The event goes out while the body is still at the old place. TeleportToPoint then moves
        // it and resets the last position, so the jump in space isn't measured as speed.
        GameEventsManager.TeleportToSpawn();
        _playerController.TeleportToPoint(point, localRotation);
        _transitionTouched = false;
    }

    /// <summary>
    /// The controller builds on this: in any state but AirState it resets the air time and lets the
    /// last platform position follow the body.
    /// </summary>
    public PlayerStateID GetPlayerStateID() => stateID;

    public void SaveCheckpointState()
    {
        // Without a current state this also forgets an earlier save, and LoadCheckpointState then
        // does nothing.
        _savedCheckpointState = movementStateMachine?.CurrentState;
        _savedCheckpointState?.SaveStateCheckpoint();
    }

    public void LoadCheckpointState()
    {
        if (_savedCheckpointState == null) return;
        // The change comes first, so that CurrentState is the saved state when it takes its values
        // back.
        movementStateMachine!.ChangeState(_savedCheckpointState);
        movementStateMachine.CurrentState!.LoadStateCheckpoint();
    }

    /// <summary>Called for everything that the body touches, at each step in which it does.</summary>
    public void HandleCollision(Collider collider)
    {
        // The controller passes touches on even while its own steps are stopped, so loading and a
        // game that isn't on are sorted out here.
        if (Play.IsLoading || !Play.IsOn) return;
        switch (collider.Object.Tag)
        {
            // For a frozen player the obstacle's tag matches no case, and the touch has no effect.
            case Obstacle when !Play.IsFrozen:
                GameEventsManager.Lose();
                break;
            case Transition when !_transitionTouched: // one portal leads one stage on, until the player stands at its start
                _transitionTouched = true;
                GameEventsManager.NextStage();
                break;
            case Wall:
                OnWallCollision.Raise();
                break;
            case Front:
                _playerController.RunInto(collider);
                break;
        }
    }

    public void DeactivateHands() => playerAnimationsController.DeactivateHands();
    public void ActivateHands() => playerAnimationsController.ActivateHands();

    protected override void OnUpdate()
    {
        // The state is taken once: if HandleInput changes it, LogicUpdate still runs on the old
        // one in this frame.
        if (!_isLevelInitialized || movementStateMachine?.CurrentState is not { } state) return;
        state.HandleInput();
        state.LogicUpdate();
    }
}
