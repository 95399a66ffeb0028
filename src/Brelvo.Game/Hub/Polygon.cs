namespace Brelvo.Game.Hub;

/// <summary>The hub area.</summary>
public class Polygon
{
    public static readonly GameEvent<PolygonUpgradeZone> OnBoughtUpgrade = new();
}
