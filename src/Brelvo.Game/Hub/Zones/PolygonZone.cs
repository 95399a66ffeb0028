using Brelvo.Game.Hub.Look;

namespace Brelvo.Game.Hub.Zones;

/// <summary>What an upgrade opens. It wakes when the upgrade is owned; a plain one only stands there.</summary>
public class PolygonZone : Component
{
    public PolygonUpgradeZone UpgradeZone => field ??= Get<PolygonUpgradeZone>()!;
    public UpgradeInfo Info => UpgradeZone.Info;
    public string GetID => UpgradeZone.ID;
    public bool IsUnlocked => UpgradeZone.IsUnlocked;

    /// <summary>Hears every second that time goes on.</summary>
    public virtual bool AlwaysUpdate => false;

    /// <summary>Once, when the harbour stands or when the upgrade was bought.</summary>
    public virtual void InitializeUnlocked() { }
    public virtual void BuyZone() { }
    public virtual void UpdateState() { }

    /// <summary>What stands in the open ring.</summary>
    protected virtual SceneObject? Build() => null;

    internal SceneObject BuildOwned() => HubThings.Owned(this, Build());
}
