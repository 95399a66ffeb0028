using Brelvo.Engine.Storage;

namespace Brelvo.Game.Core.Saves;

/// <summary>Deposits, each under its id.</summary>
public static class SaveDepositValues
{
    public static int ALL_TIME_DEPOSITS_INCOME;
    public static Dictionary<string, string> DEPOSIT_CHOOSED_INTEREST_RATE = []; // id of the chosen rate
    public static Dictionary<string, double> DEPOSIT_PASSED_TIME = []; // seconds added by speed-ups; there exactly while the deposit is open
    public static Dictionary<string, double> DEPOSIT_OPEN_TIME = []; // played seconds when it was opened
    public static DateTime LAST_TIME_SPEED_UP_DEPOSITS;

    static readonly SaveKeys Keys = new(typeof(SaveDepositValues));
    internal static void Load(KeyValueStore source) => Keys.Load(source);
    public static void Save() => Keys.Save();
}
