using Brelvo.Game.Gameplay;
using Brelvo.Game.Gameplay.Figures;
using Brelvo.Game.Gameplay.Ragdolls;
using Brelvo.Game.Level;

namespace Brelvo.Game.Multiplayer.Racers;

/// <summary>
/// How a racer is seen by the others: his body with his own knife and gloves, and how it falls when he loses. His name stands in
/// <see cref="Windows.RacerNames"/>.
/// </summary>
public sealed class NetworkCharacterVisual : Component
{
    const float RagdollSeconds = 5;

    NetworkPlayer _player = null!;
    RunnerBody? _avatar;
    bool _hasLost;

    /// <summary>He is there for this computer's player.</summary>
    public bool IsVisible => _avatar is { ActiveSelf: true };

    protected override void OnAwake()
    {
        _player = Get<NetworkPlayer>()!;
        RunnerBody.Grow();
    }

    protected override void OnEnable()
    {
        Listen(_player.PlayerInventory.OnHit, Strike);
        Listen(MultiplayerEventsManager.OnPlayerStruck, (_, struck) => { if (struck == _player) Flinch(); });
        Listen(_player.PlayerInventory.OnInspection, () => _avatar?.Runner.ShowKnife());
    }

    protected override void OnUpdate()
    {
        bool lost = _player.State.PlayerGameplayState == NetworkPlayerGameplayState.Lose;
        if (lost && !_hasLost && IsVisible) CreateRagdoll();
        _hasLost = lost;
        UpdateAvatar();
    }

    void UpdateAvatar()
    {
        bool isSeen = IsVisibleForPlayer();
        if (isSeen && _avatar == null) Initialize();
        if (_avatar != null && _avatar.ActiveSelf != isSeen) _avatar.SetActive(isSeen);
        if (isSeen) _avatar!.Runner.Look = _player.PlayerPosition.Look;
    }

    /// <summary>
    /// He runs where this computer's player is, or where the one is whom he watches. Oneself is seen only from another's eyes, and nobody
    /// from his own.
    /// </summary>
    bool IsVisibleForPlayer()
    {
        if (!Play.IsLevelReady || !_player.State.IsInitialized || _hasLost) return false;
        if (!_player.PlayerPosition.IsKnown || !_player.PlayerLevelInformation.IsSameStages) return false;
        return MultiplayerController.Instance?.ObservePlayer is { } watched ? watched != _player : !_player.IsMine;
    }

    void Initialize()
    {
        var color = _player.GetPlayerColor();
        _avatar = new(RunnerBody.Suit(FigureLook.Suit, color), color);
        Object.Add(_avatar);
        if (!_player.IsMine) _avatar.Add(NetworkPlayerHitBox.Build(_player));
        _player.PlayerInventory.Dress(_avatar);
    }

    void CreateRagdoll()
    {
        var body = RagdollCharacter.Create(Object.Position, _avatar!.Rotation);
        body.Initialize(_avatar!.Runner.Speed, activateLookAtCamera: false, _player.GetPlayerColor());
        body.SetDestroyDelay(RagdollSeconds);
        Sounds.PlayAt("Laser explosion", Object.Position, .5f);
    }

    void Flinch()
    {
        if (!IsVisible) return;
        _avatar!.Runner.Flinch();
        Burst.At(Object.Position, "Racer struck", _player.GetPlayerColor());
        Sounds.PlayAt("Racer struck", Object);
    }

    void Strike()
    {
        if (!IsVisible) return;
        _avatar!.Runner.Strike();
        Sounds.PlayAt($"Knife woosh {Chance.Range(1, 9)}", Object);
    }
}
