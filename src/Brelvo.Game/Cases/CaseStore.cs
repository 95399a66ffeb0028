namespace Brelvo.Game.Cases;

/// <summary>Sells the cases.</summary>
public class CaseStore : Component
{
    public static readonly GameEvent OnBuyCase = new();

    /// <summary>A reel rolls; nobody leaves before it stands still.</summary>
    public static bool IsScrollingCase { get; set; }
}
