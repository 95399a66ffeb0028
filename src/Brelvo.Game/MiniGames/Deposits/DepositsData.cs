namespace Brelvo.Game.MiniGames.Deposits;

/// <summary>What designers say of deposits, and the advert that brings all of them nearer.</summary>
public sealed record DepositsData(DepositHandler[] Slots, DepositsData.SpeedUp Advert)
{
    /// <param name="Percent">Of each deposit's own time.</param>
    /// <param name="Rest">Seconds until the next one.</param>
    public sealed record SpeedUp(float Percent, float Rest);

    static DepositsData? _all;

    public static DepositsData All => _all ??= DataFile.Read<DepositsData>("minigames/deposits.jsonc");

    /// <summary>So much time has passed that the counted time of play doesn't know of.</summary>
    public static void Pass(double seconds) { foreach (var deposit in All.Slots) deposit.SpeedUp(seconds); }
}
