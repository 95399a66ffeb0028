using Brelvo.Game.Hub.Look;

namespace Brelvo.Game.Hub.Managers;

public enum Season { None, Winter }

/// <summary>
/// Decorates the harbour for the season. It comes by itself in the winter months, or is bought in the shop, and lasts for forty
/// days.
/// </summary>
public sealed class PolygonSeasonsManager : Component, IHubManager
{
    public const int SeasonDaysDuration = 40;

    SceneObject? _fir;

    /// <summary>Where the tree stands, and the place that is only there in winter.</summary>
    public required SceneObject Tree { get; init; }
    public required SceneObject WinterRewards { get; init; }

    public static bool IsWinter => SavePolygonValues.CURRENT_SEASON_ID == (int)Season.Winter;
    /// <summary>Its upgrades that are owned.</summary>
    public static int TreeLevel => HubZones.All.Winter.Tree.Count(PolygonUpgradeZone.IsBought);

    public void Initialize(Polygon polygon)
    {
        RenewSeason();
        UpdateSeasonObjects();
        Listen(Polygon.OnBoughtUpgrade, upgrade => { if (upgrade.Info.Is == "tree") UpdateSeasonObjects(); });
    }

    static void RenewSeason()
    {
        if (SavePolygonValues.LAST_SEASON_CHANGE > Clock.Utc) SavePolygonValues.LAST_SEASON_CHANGE = Clock.Utc; // the clock was set back
        if (Clock.Utc > SavePolygonValues.LAST_SEASON_CHANGE.AddDays(SeasonDaysDuration))
            SavePolygonValues.CURRENT_SEASON_ID = SavePolygonValues.CURRENT_BOUGHT_SEASON_ID = 0;
        if (SavePolygonValues.CURRENT_BOUGHT_SEASON_ID == 0 && Clock.Utc.Month is 11 or 12 or 1) Begin(Season.Winter);
    }

    public static void Begin(Season season)
    {
        SavePolygonValues.CURRENT_SEASON_ID = SavePolygonValues.CURRENT_BOUGHT_SEASON_ID = (int)season;
        SavePolygonValues.LAST_SEASON_CHANGE = Clock.Utc;
    }

    public void UpdateSeasonObjects()
    {
        int level = TreeLevel;
        _fir?.Destroy();
        _fir = Tree.Add(HubThings.Thing($"tree {level}", () => WinterTreeMesh.Build(level)).Scaled(1.5f));
        if (IsWinter) _fir.Add(HubThings.Thing($"decoration {level}", () => WinterTreeMesh.BuildDecoration(level)));
        WinterRewards.SetActive(IsWinter);
    }
}
