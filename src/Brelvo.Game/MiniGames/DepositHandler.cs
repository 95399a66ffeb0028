namespace Brelvo.Game.MiniGames;

/// <summary>Coins laid aside for interest.</summary>
public class DepositHandler
{
    public static readonly GameEvent OnOpenDeposit = new();
}
