using Brelvo.Game.Level;

namespace Brelvo.Game.Multiplayer.Ways;

/// <summary>The three levels of the day. They change at midnight UTC, for everybody at once.</summary>
public static class DailyRaces
{
    static readonly DateTime EpochUtc = new(2024, 1, 1);

    /// <summary>An easy, a medium and a hard one.</summary>
    public static List<LevelInformation> Today =>
    [
        .. from key in RaceData.All.Daily[GetIndex(RaceData.All.Daily.Length, Clock.Utc)]
           select LevelsHandler.Instance!.AllNormalLevelsInfo.First(level => level.TextNameTranslated == $"levels.{key}"),
    ];

    public static double SecondsLeft => (Clock.Utc.Date.AddDays(1) - Clock.Utc).TotalSeconds;

    public static bool IsRaced(LevelInformation level)
    {
        SaveMultiplayerValues.BeginDay();
        return SaveMultiplayerValues.COMPLETED_DAILY_LEVELS.Contains(level.LevelName);
    }

    /// <summary>Which of so many sets is that day's.</summary>
    internal static int GetIndex(int collectionsCount, DateTime utc)
    {
        ArgumentOutOfRangeException.ThrowIfNegativeOrZero(collectionsCount);
        int days = (utc.Date - EpochUtc).Days;
        return (days % collectionsCount + collectionsCount) % collectionsCount;
    }
}
