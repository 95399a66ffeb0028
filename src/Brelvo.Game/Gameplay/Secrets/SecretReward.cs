using Brelvo.Game.Gameplay.Buffs;
using Brelvo.Game.Gameplay.HitBonuses;
using Brelvo.Game.Level;
using Brelvo.Game.Level.Goals;
using static Brelvo.Game.Level.Goals.MenuLevelRewardInformation;

namespace Brelvo.Game.Gameplay.Secrets;

/// <summary>
/// A hidden case that stands for one reward of its level. To strike it is to find it; the reward is then there to be taken.
/// Afterwards it is gone, or a ghost of itself for who likes to see what he has found.
/// </summary>
public sealed class SecretReward : Component, ICollectable
{
    const float FromAnywhere = 9999999;

    /// <summary>Of its reward.</summary>
    public required string ID { get; init; }
    public SceneObject? MainCase { get; init; }
    public SceneObject? GhostCase { get; init; }
    /// <summary>Stands in for a secret that was found before, in races.</summary>
    public LikesSecretCase? LikesSecretCase { get; init; }
    /// <summary>A beam that shows it from afar to who has researched that; nothing for secrets that stay hidden.</summary>
    public Func<Color, SceneObject>? Godrays { get; init; }
    public float MaxCollectDistance { get; init; }
    public Collider? PhysicalBoundsCollider { get; init; }

    SceneObject? _beam;
    bool _destroyed = true;

    /// <summary>Found in this attempt.</summary>
    public bool IsCollected { get; private set; }
    public bool CanCollected { get; private set; }
    public bool IsRewardCollected => SaveManager.ID_SECRETS_COLLECTED.Contains(ID);

    static MenuLevelRewardInformation? Rewards => Play.Run?.GetLevelInformation().MenuLevelReward;

    protected override void OnEnable()
    {
        if (!GameController.IsGameScene) return;
        Listen([GameEventsManager.OnRestart, GameEventsManager.OnCollectTeleportToSpawn, SettingsSetup.OnUpdateSecrets], Initialize);
    }

    // Behind the menu nobody finds anything.
    protected override void OnStart() { if (GameController.IsGameScene) Initialize(); }

    /// <summary>Asks anew what is left to be found here.</summary>
    public void Initialize()
    {
        if (Play.Run == null) { Object.SetActive(false); return; } // who only looks at a level learns no secrets
        _destroyed = false;
        if (Rewards is not { } rewards || rewards.GetRewardByID(ID) is not { } reward) { Log.Error($"[SecretReward] There is no reward for {ID}"); return; }
        bool isAvailable = !reward.IsRewardCompleted() || reward.ChildrenRewardIds.Exists(id => rewards.GetRewardByID(id)?.IsRewardCompleted() == false);
        bool staysHere = DebugParameters.GetSecretsAlwaysEnabledDebug(), isRace = Play.Race != null && !staysHere;
        bool isGhost = !isAvailable && !isRace && (SaveSettingsValues.SHOW_COLLECTED_SECRETS || staysHere);

        MainCase?.SetActive(isAvailable);
        GhostCase?.SetActive(isGhost);
        CanCollected = isAvailable || isGhost && SaveSettingsValues.SHOW_COLLECTED_SECRETS;
        if (CanCollected) IsCollected = false;
        Get<Collider>()!.Enabled = CanCollected;
        if (!isRace || isAvailable) LikesSecretCase?.DisableCase();
        else if (LikesSecretCase is { IsCollected: false } likes) likes.EnableBonus(); // its own strike also leads here
        if (isAvailable || staysHere) Play.Run?.TryAddSecret(this);
        ShowBeam(reward, isAvailable);
    }

    void ShowBeam(RewardValue reward, bool isAvailable)
    {
        _beam?.Destroy();
        _beam = null;
        if (Godrays == null || !GameplayBuffsController.Has(MegaBuffType.ShowSimpleSecrets)) return;
        _beam = Object.Add(Godrays((!isAvailable ? Theme.Status.Success : reward.SuperSecret ? Theme.Status.Danger : Theme.Status.Warning).Color));
    }

    public bool Collect(SceneObject fromTransform)
    {
        IsCollected = true;
        if (Rewards is { } rewards && rewards.GetRewardByID(ID) is { } reward)
        {
            foreach (string child in reward.ChildrenRewardIds) if (rewards.GetRewardByID(child)?.IsRewardCompleted() == false) Note(child);
            if (!reward.IsRewardCompleted() && Note(ID)) GameEventsManager.FirstCollectSecret(ID);
        }
        GameEventsManager.CollectSecret(ID);
        return true;
    }

    /// <returns>False when it was found before.</returns>
    static bool Note(string id)
    {
        if (SaveManager.ID_SECRETS_COLLECTED.Contains(id)) return false;
        SaveManager.ID_SECRETS_COLLECTED.Add(id);
        return true;
    }

    public float GetMaxCollectDistance() => MaxCollectDistance == 0 ? FromAnywhere : MaxCollectDistance;
    public SceneObject? GetGameObject() => _destroyed ? null : Object.OrNone();
    public Collider? GetPhysicalBoundsCollider() => PhysicalBoundsCollider;
    public void Disable() => Object.SetActive(false);
    void ICollectable.Destroy() => _destroyed = true;
    protected override void OnDestroy() => _destroyed = true;
}
