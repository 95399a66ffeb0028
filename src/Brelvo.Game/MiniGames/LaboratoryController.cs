namespace Brelvo.Game.MiniGames;

/// <summary>Research that makes collections stronger.</summary>
public class LaboratoryController
{
    public static readonly GameEvent OnCollectionUpgraded = new();
}
