/*
 * Puts likes on the stage where a racer lost and pays them to whoever touches them. Build joins a
 * trigger box and this component into one object. The owner's copy writes StageIndex on spawning,
 * and OnUpdate on each computer then switches its own look and trigger by that stage. Collect pays
 * the finder at once on his computer and then calls RPC_Collect, in which the owner's copy
 * despawns the object.
 */
using Brelvo.Engine.Sessions;
using Brelvo.Game.Gameplay;
using Brelvo.Game.Gameplay.MoneyCases;
using Brelvo.Game.Level;
using Brelvo.Game.Multiplayer.Racers;
using Brelvo.Game.Player;
using Brelvo.Game.World;
using Brelvo.Network;

namespace Brelvo.Game.Multiplayer;

/// <summary>
/// Lies where a racer has lost, with a few likes for whoever comes by, himself included. Everybody sees it in its stage; his computer
/// takes it away when somebody has it. Two who reach it at once both get the likes.
/// </summary>
public sealed class LikesCase : NetworkComponent, ICollectable
{
    public const string Template = "Multiplayer/Likes case";

    const int Hearts = 14;

    readonly BoxCollider _reach = new() { Size = new(2), IsTrigger = true, Enabled = false };
    SceneObject? _look;
    bool _isAnnounced;

    /// <summary>The stage in which it lies, counted from 0.</summary>
    [Networked] public int StageIndex { get; private set; }

    public int RewardValue => RaceData.All.Room.LoseLikes;
    public NetworkPlayer? GetBelongsPlayer() => MultiplayerController.InstanceOrNone?.PlayerOf(Network.Owner);

    internal static SceneObject Build()
    {
        var likes = new LikesCase();
        return new("Likes case") { Tag = CollectTrigger.MoneyCaseTag, Components = { likes._reach, likes } };
    }

    /// <summary>
    /// The stage comes from the owner's own run, so a run must exist when he spawns the case.
    /// </summary>
    protected override void OnSpawned() { if (IsMine) StageIndex = Play.Run!.GetCurrentStageIndex(); }
    protected override void OnDespawned() => MultiplayerEventsManager.LikesCaseDespawned(this);

    protected override void OnUpdate()
    {
        // Colour and announcement both need the owner, so nothing happens until the level is ready
        // and he is initialized.
        if (!Play.IsLevelReady || GetBelongsPlayer() is not { State.IsInitialized: true } owner) return;
        bool isHere = !IsCollected && MultiplayerController.IsSeen(StageIndex);
        // Built when the case is first seen and only switched on and off afterwards.
        if (isHere) _look ??= Object.Add(StageThings.LikesCase(owner.GetPlayerColor(), RewardValue));
        _look?.SetActive(isHere);
        _reach.Enabled = isHere;
        if (_isAnnounced) return;
        _isAnnounced = true;
        MultiplayerEventsManager.LikesCaseSpawned(this);
    }

    public bool IsCollected { get; private set; }
    public bool CanCollected => true;
    public float GetMaxCollectDistance() => ICollectable.FromAnywhere;
    public SceneObject? GetGameObject() => _reach.Enabled ? Object.OrNone() : null;
    public Collider? GetPhysicalBoundsCollider() => null;
    void ICollectable.Disable() { }
    void ICollectable.Destroy() { }

    public bool Collect(SceneObject fromTransform)
    {
        // IsCollected is set before paying, so a second touch on this computer returns false and
        // earns nothing.
        if (IsCollected || GetBelongsPlayer() is not { } owner) return false;
        IsCollected = true;
        Scenes.Current.Add(PieceBurst.Of(StageThings.Heart(owner.GetPlayerColor()), Hearts, Object.Position));
        Sounds.PlayAt("Hit player likes reward", Object.Position);
        MultiplayerEventsManager.EarnLikesFromCase(RewardValue);
        Network.Call(RPC_Collect);
        return true;
    }

    [Remote]
    void RPC_Collect()
    {
        if (MultiplayerController.InstanceOrNone?.PlayerOf(Network.Session.Caller) is { } finder) MultiplayerEventsManager.LikesCaseCollected(this, finder);
        // Despawning is left to the owner's copy; the others only pass on who found it.
        if (IsMine) Network.Session.Despawn(Network);
    }
}
