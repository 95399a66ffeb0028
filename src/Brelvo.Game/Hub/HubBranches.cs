namespace Brelvo.Game.Hub;

/// <summary>
/// Parts of the stage that are only there with something else: a bridge or a course with its upgrade, and the lee once its way
/// was found. The stage names such a branch after it.
/// </summary>
public sealed class HubBranches(SceneObject root, SceneObject lee) : Component, IHubManager
{
    const string With = "With ";
    /// <summary>Whoever owns it needs no other way there.</summary>
    public const string TeleporterOfTheLee = "teleport_lee";

    List<SceneObject> _branches = [];
    bool _isLeeOpen;

    /// <summary>What such a branch is called; nothing for what always stands.</summary>
    public static string? NameOf(string? upgrade) => upgrade == null ? null : With + upgrade;

    // Nobody may stand on what isn't there.
    protected override void OnAwake()
    {
        _branches = [.. root.Children.SelectMany(part => part.Children).Where(branch => branch.Name.StartsWith(With))];
        Show();
    }

    public void Initialize(Polygon polygon)
    {
        Listen(Polygon.OnBoughtUpgrade, _ => Show());
        Show();
    }

    public void OpenLee()
    {
        _isLeeOpen = true;
        Show();
    }

    void Show()
    {
        bool isLeeOpen = _isLeeOpen || PolygonUpgradeZone.IsBought(TeleporterOfTheLee);
        lee.SetActive(isLeeOpen);
        foreach (var branch in _branches)
            branch.SetActive(branch.Name[With.Length..] is var id && id == HubPlan.Lee ? isLeeOpen : PolygonUpgradeZone.IsBought(id));
    }
}
