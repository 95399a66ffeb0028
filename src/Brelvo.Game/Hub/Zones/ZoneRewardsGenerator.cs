using Brelvo.Game.Gameplay.HitBonuses;
using Brelvo.Game.Hub.Look;
using Brelvo.Game.Services;
using Brelvo.Game.World;
using static Brelvo.Game.Level.Goals.MenuLevelRewardInformation;

namespace Brelvo.Game.Hub.Zones;

/// <summary>
/// Makes a surprise every few hours. The first strike brings it to light, the second takes it. Which upgrades stand beside it
/// decides how good the surprises are.
/// </summary>
public sealed class ZoneRewardsGenerator : PolygonZone
{
    /// <summary>A new one is ready at once.</summary>
    const double Never = 9 * 24 * 3600;
    /// <summary>Seconds until a surprise can be taken, so that one pass with the knife doesn't do both.</summary>
    const float Pause = 1;

    enum Stage { Waiting, Ready, Spawned }

    readonly Label _textTimerToOpen = new() { Style = Theme.Type.Display };
    readonly Icon _noInternetState = new("offline") { Width = 52, Height = 52 };
    readonly SceneObject _shine = new("Ready"), _rewardObject = new("Reward");
    readonly List<SceneObject> _levelStars = [];
    HitTriggerBonus? _trigger;
    Turning[] _hoops = [];
    RewardValue? _spawnedReward;
    Stage _stage;
    int _rank = -1;

    HubZones.Generator Plan => HubZones.All.Generators[GetID];

    public override bool AlwaysUpdate => true;

    /// <summary>How many of the upgrades that make it better are owned.</summary>
    public int CurrentLevel => Plan.BetterWith.Count(PolygonUpgradeZone.IsBought);

    double LeftSeconds => Plan.Seconds - (Stamps.Since(GetID) ?? Never);
    public bool CanCollectReward() => LeftSeconds < 0;

    public override void InitializeUnlocked()
    {
        Listen(Polygon.OnBoughtUpgrade, _ => ShowStars());
        ShowStars();
        UpdateState();
    }

    void ShowStars() { for (int i = 0; i < _levelStars.Count; i++) _levelStars[i].SetActive(i < CurrentLevel); }

    public override void UpdateState()
    {
        if (_stage != Stage.Spawned) _stage = CanCollectReward() ? Stage.Ready : Stage.Waiting;
        bool waits = _stage == Stage.Waiting;
        _noInternetState.SetActive(!AuthorizationCheck.isConnectedToInternet);
        _textTimerToOpen.Text = waits ? AbbrevationUtility.AbbreviateTimeHoursMinutesSeconds(LeftSeconds) : "";
        foreach (var hoop in _hoops) hoop.Enabled = !waits;
        _shine.SetActive(_stage == Stage.Ready);
        _rewardObject.SetActive(_stage == Stage.Spawned);
        if (_trigger == null) return;
        _trigger.IsRecoveryBonus = _stage == Stage.Spawned;
        if (waits && !_trigger.IsCollected) _trigger.SetCollected(playParticles: false);
        if (_stage == Stage.Ready && _trigger.IsCollected) _trigger.EnableBonus();
    }

    void Strike()
    {
        if (_stage == Stage.Spawned) CollectReward(); else SpawnReward();
    }

    /// <summary>Draws what comes to light. From now on the time runs for the next one.</summary>
    public void SpawnReward()
    {
        if (!CanCollectReward()) { UpdateState(); return; }
        var drawn = Draw(Plan.Pools[CurrentLevel], Chance.Range(0f, 1));
        _spawnedReward = drawn.Reward($"{GetID}{Chance.Range(4124, 9999)}n{SaveManager.COMPLETED_REWARDS_REPEATED.Count}");
        _spawnedReward.RewardPlacement = RewardValue.RewardPlace.Repeated;
        ShowCase(drawn.Looks);
        _stage = Stage.Spawned;
        Stamps.Set(GetID);
        UpdateState();
        SaveManager.SaveAllDatas();
    }

    /// <param name="chance">From 0 to 1. The shares are added up until they reach it.</param>
    public static HubZones.Chance Draw(HubZones.Chance[] pool, float chance)
    {
        float sum = 0;
        return pool.FirstOrDefault(r => (sum += r.Share) >= chance) ?? pool[0];
    }

    /// <summary>Offers it in the window of found things. It is gone from here, and the time runs anew, once it was taken there.</summary>
    public void CollectReward()
    {
        if (!AuthorizationCheck.isConnectedToInternet) { Sounds.Play("Error1"); return; }
        GameEventsManager.CollectSecret(_spawnedReward!);
    }

    void Taken()
    {
        if (_stage != Stage.Spawned || _spawnedReward?.IsRewardCompleted() != true) return;
        Stamps.Set(GetID);
        _stage = Stage.Waiting;
        UpdateState();
    }

    void ShowCase(int rank)
    {
        if (_rank == rank) return;
        _rank = rank;
        foreach (var old in _rewardObject.Children.ToArray()) old.Destroy();
        _rewardObject.Add(StageThings.Case(rank));
    }

    protected override SceneObject Build()
    {
        Vector3 middle = new(0, 2.9f, 0);
        SceneObject
            machine = HubThings.Thing("generator", FarmMesh.BuildGenerator),
            wide = HubThings.At(HubThings.Thing("hoop 1", () => FarmMesh.BuildHoop(1.75f)), middle),
            small = HubThings.At(HubThings.Thing("hoop 2", () => FarmMesh.BuildHoop(1.45f)), middle, 70);
        _hoops = [wide.Add(new Turning { Speed = new(.25f, .5f, 0) }), small.Add(new Turning { Speed = new(0, -.7f, .3f) })];
        var sign = HubSigns.Floating(new Row { Gap = 14, Place = Anchor.Center, Children = { _noInternetState, _textTimerToOpen } });
        _shine.Add(new Beam { To = new(0, 16, 0), HalfWidth = 1.2f, Material = StageMaterials.Column });
        machine.Children.Add(
        [
            wide,
            small,
            HubThings.At(_shine, middle),
            HubThings.At(_rewardObject, middle),
            HubThings.At(sign, new(0, 6.2f, 0)),
            HubThings.Strikable(3, 5, out _trigger, Strike),
        ]);
        _trigger.DelayRecovery = Pause;
        for (int i = 0; i < Plan.BetterWith.Length; i++)
        {
            float turn = (i - (Plan.BetterWith.Length - 1) / 2f) * 26;
            _levelStars.Add(machine.Add(HubThings.At(
                HubThings.Thing("small star", () => BoardMesh.BuildStar(.3f)),
                Compass.Ahead(turn) * 2.5f + Vector3.UnitY * 1.25f, turn)));
        }
        Listen(MenuEventsManager.OnMenuLevelRewardComplete, Taken);
        return machine;
    }
}
