using System.Globalization;
using System.Text;

namespace Brelvo.Game.App.Texts;

/// <summary>Turns numbers and times into the short texts that the player reads.</summary>
public static class AbbrevationUtility
{
    const double Thousand = 1e3, Million = 1e6, Billion = 1e9;
    const string FormatString = "N2";
    /// <summary>Letters of a time behind its seconds.</summary>
    const int Fraction = 4;

    // From a million on, each a thousand times the one before.
    static readonly string[] Abbreviations =
        ["M", "B", "T", "Qa", "Qu", "Sxi", "Spi", "Oc", "No", "D", "U", "Du", "Tre", "Qua", "Qui", "SE", "SEP", "OC", "NV", "VIG"];

    static readonly (int Seconds, string Key)[] Units = [(86400, "day_short"), (3600, "hour_short"), (60, "min_short"), (1, "sec_short")];

    public static string AbbreviateNumber(long rawNumber) => AbbreviateAccurateNumber(rawNumber, "F0");

    /// <summary>The format holds below a thousand and from a billion on; between them two decimals are always written.</summary>
    public static string AbbreviateAccurateNumber(double rawNumber, string format)
    {
        if (rawNumber < Thousand) return Write(rawNumber, format);
        if (rawNumber < Million) return Write(rawNumber / Thousand, FormatString) + " K";
        if (rawNumber < Billion) return Write(rawNumber / Million, FormatString) + " M";
        int exponent = (int)(Math.Log10(rawNumber) / 3);
        return $"{Write(rawNumber / Math.Pow(1000, exponent), format)} {ChoosePrefix(exponent - 2)}";
    }

    public static string ChoosePrefix(int adjustedExponent) =>
        adjustedExponent >= 0 && adjustedExponent < Abbreviations.Length ? Abbreviations[adjustedExponent] : "";

    /// <summary>For example "1d 1h": the largest units first, at most so many of them.</summary>
    public static string FormatDuration(long totalSeconds, int format)
    {
        var text = new StringBuilder();
        int parts = 0;
        foreach (var (length, key) in Units)
        {
            long count = totalSeconds / length;
            totalSeconds %= length;
            // Days are always told, and a duration of nothing is told in seconds.
            if (count > 0 ? parts < format || length == 86400 : length == 1 && parts == 0 && format > 0)
            {
                text.Append(count).Append(LocalizationManager.GetLocalization(key));
                parts++;
            }
        }
        return text.ToString().TrimEnd();
    }

    public static string AbbreviateTimeHoursMinutesSeconds(double time)
    {
        long seconds = (long)Math.Max(time, 0);
        return $"{seconds / 3600:D2}:{seconds / 60 % 60:D2}:{seconds % 60:D2}";
    }

    /// <summary>With "fff" thousandths, with "ff" hundredths. Whole hours are not written.</summary>
    public static string AbbreviateTimeMinutesSecondsMiliseconds(double time, string formatMilliseconds) =>
        Span(time).ToString(@"mm\:ss\:" + formatMilliseconds, CultureInfo.InvariantCulture);

    /// <summary>As runs are timed everywhere: to the thousandth.</summary>
    public static string Time(double seconds) => AbbreviateTimeMinutesSecondsMiliseconds(seconds, "fff");

    /// <summary>The same for a clock that runs: it makes no garbage.</summary>
    public static void WriteTime(Label label, double time)
    {
        label.QuietEnd = Fraction;
        label.Write($@"{Span(time):mm\:ss\:fff}");
    }
    public static void WriteTimeLeft(Label label, double time) => label.Write($@"{Span(time):mm\:ss\:ff}");

    /// <summary>To be read in passing: 24.350, or 1:24.350. The point is that of the language.</summary>
    public static string ShortTime(double seconds) =>
        Span(seconds).ToString(seconds < 60 ? @"s\.fff" : @"m\:ss\.fff", CultureInfo.InvariantCulture)
            .Replace(".", NumberFormatInfo.CurrentInfo.NumberDecimalSeparator);

    public static string AbbreviateTimeMinutesSecondsMilisecondsForAnalytics(float time) =>
        Span(time).ToString(@"mm\_ss\_fff", CultureInfo.InvariantCulture);

    // A damaged save may hold any number, and a text must not fail for it.
    static TimeSpan Span(double seconds) =>
        TimeSpan.FromMilliseconds((long)Math.Round(Math.Clamp(seconds, -MostSeconds, MostSeconds) * 1000, MidpointRounding.AwayFromZero));
    const double MostSeconds = 1e9;

    // The platform rounds halves to the even digit; a price of 2.5 is to read 3.
    static string Write(double number, string format) =>
        Math.Round(number, int.Parse(format.AsSpan(1)), MidpointRounding.AwayFromZero).ToString(format);
}
