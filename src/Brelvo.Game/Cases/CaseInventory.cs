namespace Brelvo.Game.Cases;

/// <summary>The player's cases.</summary>
public class CaseInventory
{
    public static readonly GameEvent<CaseInfo> OnAddCase = new(), OnOpenCase = new();
    public static readonly GameEvent<CaseInfo, int> OnOpenMultipleCase = new();
}
