/*
 * Pins down the exact texts of numbers, times and dates, along with the random and gradient
 * helpers. The methods are called with fixed values, so the rows serve as the rule for rounding
 * and for the edges between units. Only the day tests depend on the clock, which Now sets.
 */
using Brelvo.Game.Menu.Selection;

namespace Brelvo.Tests;

public class FormattingTests : Fresh
{
    /// <summary>
    /// The unit is chosen before rounding, so 999,999 stays in K as 1,000.00. From a billion on
    /// there are no decimals and 2.5 rounds up to 3. Negative numbers stay unabbreviated.
    /// </summary>
    [Theory]
    [InlineData(-5, "-5")]
    [InlineData(999, "999")]
    [InlineData(1234, "1.23 K")]
    [InlineData(999_999, "1,000.00 K")]
    [InlineData(1_000_000, "1.00 M")]
    [InlineData(999_999_999, "1,000.00 M")]
    [InlineData(1_000_000_000, "1 B")]
    [InlineData(2_500_000_000, "3 B")]
    [InlineData(123_456_789_012, "123 B")]
    [InlineData(1_000_000_000_000, "1 T")]
    [InlineData(-2_000_000, "-2000000")]
    public void Counts(long number, string text) => Assert.Equal(text, AbbrevationUtility.AbbreviateNumber(number));

    /// <summary>
    /// The format holds only below 1000; beyond that the unit decides. At 2e66 the unit names have
    /// run out and just the space remains.
    /// </summary>
    [Theory]
    [InlineData(12.5, "F1", "12.5")]
    [InlineData(0.125, "F2", "0.13")]
    [InlineData(1500, "F0", "1.50 K")]
    [InlineData(3e10, "F2", "30.00 B")]
    [InlineData(2e63, "F0", "2 VIG")]
    [InlineData(2e66, "F0", "2 ")]
    public void Accurate_numbers(double number, string format, string text) =>
        Assert.Equal(text, AbbrevationUtility.AbbreviateAccurateNumber(number, format));

    [Fact]
    public void Clock_times()
    {
        // Hours run on past 24. Parts of a second are cut off, not rounded, and the minute formats
        // drop full hours: 3725.5 is 1 h 2 min 5.5 s and gives 02:05. Even 1e30, too much for a
        // TimeSpan, gives a text.
        Assert.Equal("25:00:00", AbbrevationUtility.AbbreviateTimeHoursMinutesSeconds(90_000));
        Assert.Equal("00:59:59", AbbrevationUtility.AbbreviateTimeHoursMinutesSeconds(3599.9f));
        Assert.Equal("01:05:25", AbbrevationUtility.AbbreviateTimeMinutesSecondsMiliseconds(65.2556f, "ff"));
        Assert.Equal("02:05:500", AbbrevationUtility.AbbreviateTimeMinutesSecondsMiliseconds(3725.5f, "fff"));
        Assert.Equal("46:40:000", AbbrevationUtility.Time(1e30));
        Assert.Equal("01_05_250", AbbrevationUtility.AbbreviateTimeMinutesSecondsMilisecondsForAnalytics(65.25f));
    }

    /// <summary>
    /// The number of parts limits the units shown, largest first. Empty units are skipped without
    /// using one up, so 3605 seconds give "1h 5s"; whole days appear even with 0 parts.
    /// </summary>
    [Theory]
    [InlineData(90_061, 2, "1d 1h")]
    [InlineData(90_061, 4, "1d 1h 1m 1s")]
    [InlineData(0, 3, "0s")]
    [InlineData(59, 0, "")]
    [InlineData(86_400, 0, "1d")]
    [InlineData(3_605, 2, "1h 5s")]
    public void Durations(long seconds, int parts, string text)
    {
        Live(new LocalizationManager());
        Assert.Equal(text, AbbrevationUtility.FormatDuration(seconds, parts));
    }

    [Fact]
    public void Days()
    {
        Now(new(2026, 12, 18, 23, 59, 0));
        // Counts whole days since 1 January of the year 1, and a minute before midnight doesn't
        // round up.
        Assert.Equal(739_967, Utilities.GetCurrentDayStartsFrom2000());
        Now(new(2025, 3, 7, 1, 0, 0));
        Assert.Equal("20250307", Utilities.GetCurrentDateInDayID());
    }

    [Fact]
    public void A_draw_can_leave_out_the_first_and_the_last_value()
    {
        var drawn = Enumerable.Range(0, 200).Select(_ => Utilities.RandomEnumValue<DayOfWeek>(1, -1)).ToHashSet();
        // The bounds 1 and -1 drop Sunday and Saturday. A set has no order, hence the sorting.
        Assert.Equal([DayOfWeek.Monday, DayOfWeek.Tuesday, DayOfWeek.Wednesday, DayOfWeek.Thursday, DayOfWeek.Friday], drawn.Order());
    }

    [Fact]
    public void A_gradient_mixes_its_neighbours_and_keeps_its_ends()
    {
        var sky = Utilities.SetGradient([new(0.2f, new(0, 0, 0)), new(0.6f, new(200, 100, 0)), new(1, new(0, 0, 0))], [new(0, 1), new(1, 0)]);
        Assert.Equal(new Color(0, 0, 0), sky.At(0));
        // Halfway between the keys at 0.2 and 0.6 the colour is half of 200 and 100. Alpha falls
        // from 1 to 0, so it is .6 of 255, which is 153.
        Assert.Equal(new Color(100, 50, 0, 153), sky.At(0.4f));
        Assert.InRange(Utilities.RandomGradient(0.5f).At(0.5f).A, 127, 255);
    }
}
