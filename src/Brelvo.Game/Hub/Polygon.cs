using System.Collections;
using Brelvo.Game.Hub.Zones;
using Brelvo.Game.Level;
using Brelvo.Game.Services;

namespace Brelvo.Game.Hub;

/// <summary>
/// The harbour: a level that nobody can lose, where the player buys what stands in it. The same stage is walked in the game and
/// looked at behind the menu. It starts itself when it is shown.
/// </summary>
public sealed class Polygon : Component
{
    public static readonly GameEvent<Polygon> OnPolygonInitialized = new();
    /// <summary>Raised once for each purchase, when the upgrade stands and works.</summary>
    public static readonly GameEvent<PolygonUpgradeZone> OnBoughtUpgrade = new();

    readonly List<PolygonZone> _polygonZones = [];
    bool _isInitialized;

    public static LevelInformation Level => LevelsHandler.Instance!.GetLevelInformationByName(LevelInformation.Hub)!;

    /// <summary>Everything that can be bought here.</summary>
    public required IReadOnlyList<PolygonUpgradeZone> UpgradeZonesList { get; init; }
    /// <summary>What works already: first what was owned at the start, then in the order of purchase.</summary>
    public IReadOnlyList<PolygonZone> PolygonZones => _polygonZones;

    public IEnumerable<T> Zones<T>() where T : PolygonZone => UpgradeZonesList.Select(u => u.Zone).OfType<T>();

    /// <summary>Whoever is new in the game owns the first ones, and hears the first track.</summary>
    public static void AddStartUpgrades()
    {
        foreach (var upgrade in UpgradeInfo.All)
            if (upgrade.Opened && !SavePolygonValues.BOUGHT_UPGRADES_ID.Contains(upgrade.Id)) SavePolygonValues.BOUGHT_UPGRADES_ID.Add(upgrade.Id);
        if (SavePolygonValues.MUSIC_EQUIPPED.Count == 0) SavePolygonValues.MUSIC_EQUIPPED.Add(UpgradeInfo.Of(HubZones.All.Shop.Tracks[0]).Track);
    }

    protected override void OnEnable()
    {
        Listen(Purchaser.OnBuyPremiumPass, ShowUpgrades);
        Run(Live());
    }

    IEnumerator Live()
    {
        yield return Wait.EndOfFrame;
        if (!_isInitialized) Initialize();
        while (true)
        {
            foreach (var zone in _polygonZones.ToArray()) if (zone.AlwaysUpdate) zone.UpdateState();
            yield return Wait.Seconds(1);
        }
    }

    void Initialize()
    {
        _isInitialized = true;
        AddStartUpgrades();
        ShowUpgrades();
        foreach (var upgrade in UpgradeZonesList)
            if (upgrade.IsUnlocked) AddNewZone(upgrade, buyUpgrade: false);
            else Listen(upgrade.OnUnlock, ZoneUnlocked);
        SceneSkyboxController.UpdateEquippedSkybox();
        foreach (var manager in Object.All<IHubManager>().ToList()) manager.Initialize(this);
        OnPolygonInitialized.Raise(this);
    }

    void ShowUpgrades() { foreach (var upgrade in UpgradeZonesList) upgrade.UpdateState(); }

    void AddNewZone(PolygonUpgradeZone upgrade, bool buyUpgrade)
    {
        if (_polygonZones.Contains(upgrade.Zone)) return;
        upgrade.Zone.InitializeUnlocked();
        if (buyUpgrade) upgrade.Zone.BuyZone();
        _polygonZones.Add(upgrade.Zone);
    }

    void ZoneUnlocked(PolygonUpgradeZone upgrade)
    {
        AddNewZone(upgrade, buyUpgrade: true);
        OnBoughtUpgrade.Raise(upgrade);
    }
}

/// <summary>Looks after one thing in the whole harbour. It starts when all that is owned stands there.</summary>
interface IHubManager
{
    void Initialize(Polygon polygon);
}
