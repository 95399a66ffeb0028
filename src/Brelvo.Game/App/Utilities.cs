using System.Globalization;

namespace Brelvo.Game.App;

/// <summary>Small things that many features share: the day number of the daily features, draws, numerals.</summary>
public static class Utilities
{
    static readonly string[] Numerals = ["0", "I", "II", "III", "IV", "V"];

    /// <summary>Moves the day number on, for trying the daily features.</summary>
    public static int DebugDayIncome;

    /// <summary>Whole days since the first day of the calendar, whatever the name says. Saves hold this number.</summary>
    public static int GetCurrentDayStartsFrom2000() => (Clock.Utc - DateTime.MinValue).Days + DebugDayIncome;

    /// <summary>How long ago it was. A moment ahead of now comes from a clock that was ahead once, and becomes now: nobody waits for it.</summary>
    public static TimeSpan Since(ref DateTime moment)
    {
        if (moment > Clock.Utc) moment = Clock.Utc;
        return Clock.Utc - moment;
    }

    /// <summary>Names today in saved ids.</summary>
    public static string GetCurrentDateInDayID() => Clock.Utc.ToString("yyyyMMdd", CultureInfo.InvariantCulture);

    public static void ReRandomizeSeed() => Chance.Seed(Environment.TickCount);

    /// <summary>Any value, without so many of the first and (as a negative number) of the last.</summary>
    public static T RandomEnumValue<T>(int incrementStartValue, int incrementEndValue) where T : struct, Enum
    {
        if (incrementEndValue > 0)
        {
            Log.Error("incrementEndValue must'nt be more than 0!Utilities");
            incrementEndValue = 0;
        }
        var values = Enum.GetValues<T>();
        return values[Chance.Range(incrementStartValue, values.Length + incrementEndValue)];
    }

    public static T RandomEnumValue<T>(T[] listOfEnums) where T : struct, Enum => Chance.Pick(listOfEnums);

    /// <summary>From a dark colour without much green to a brighter one.</summary>
    public static Gradient RandomGradient(float minAlpha) => SetGradient(
        [new(0, Draw(0.75f, 0.2f, 0.75f)), new(1, Draw(1, 0.75f, 1))],
        [new(0, Chance.Range(minAlpha, 1f)), new(1, Chance.Range(minAlpha, 1f))]);

    public static Gradient SetGradient(Gradient.ColorKey[] colors, Gradient.AlphaKey[] alphas) => new(colors, alphas);

    static Color Draw(float red, float green, float blue) =>
        new((byte)(255 * Chance.Range(0, red)), (byte)(255 * Chance.Range(0, green)), (byte)(255 * Chance.Range(0, blue)));

    public static string GetRomanianNumber(int number) => number >= 0 && number < Numerals.Length ? Numerals[number] : "-";

    /// <summary>Whether a number says nothing, as it is written: "+0 %", "00:00:00", "0 / 335".</summary>
    public static bool IsZero(string written) =>
        !written.AsSpan(0, written.IndexOf('/') is >= 0 and var all ? all : written.Length).ContainsAnyInRange('1', '9');
}
