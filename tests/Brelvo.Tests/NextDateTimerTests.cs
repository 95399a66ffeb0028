/*
 * Checks how long UpdateNextDateTimer has left and how often it reports a new date, with the clock
 * set by hand through Now(). That clock stands still while Seconds() runs frames, so the hours
 * left can be compared exactly.
 */
using Brelvo.Game.Rewards;

namespace Brelvo.Tests;

public class NextDateTimerTests : Fresh
{
    // 2026-12-23 was a Wednesday.
    [Theory]
    [InlineData("2026-12-23 23:59:59", 1, 0, false, "00:00:01")]
    [InlineData("2026-12-23 00:00:00", 1, 0, false, "1.00:00:00")]
    [InlineData("2026-12-23 10:20:00", 0, 1, false, "00:40:00")]
    [InlineData("2026-12-23 00:00:00", 7, 0, false, "5.00:00:00")]
    [InlineData("2026-12-23 10:20:00", 0, 2, true, "02:00:00")]
    public void The_next_date_lies_on_its_grid(string now, int days, int hours, bool fromNow, string left)
    {
        Now(DateTime.Parse(now));
        // The next date lies strictly after now: midnight itself has a whole day left. With one
        // hour, 10:20 leads to 11:00; with seven days, Wednesday leads to Monday the 28th, five
        // days on.
        Assert.Equal(
            TimeSpan.Parse(left),
            new UpdateNextDateTimer { _id = "t", _daysToUpdate = days, _hoursToUpdate = hours, _startTimeFromNow = fromNow }.TimeLeft);
    }

    [Fact]
    public void Whoever_stayed_away_for_three_days_hears_of_one_new_day()
    {
        Now(new(2026, 12, 20, 12, 0, 0));
        Live(new SaveManager());
        Seconds(1);
        var timer = new UpdateNextDateTimer { _id = "day" };
        timer.SetNextDate();
        int days = 0;
        timer.OnUpdateNextDateTimer.Add(() => days++);
        Now(new(2026, 12, 23, 12, 0, 0));
        Live(timer).Activate(); // it counts already
        Seconds(5);
        // The stored date was midnight of the 21st. Three midnights have passed, yet the event
        // came once, and the next date is counted from now.
        Assert.Equal((1, 12), (days, timer.TimeLeft.TotalHours));

        Now(new(2026, 12, 24, 0, 0, 0));
        Seconds(2);
        Assert.Equal((2, 24), (days, timer.TimeLeft.TotalHours));
    }

    [Fact]
    public void A_clock_that_was_ahead_once_holds_nothing_up()
    {
        var timer = new UpdateNextDateTimer { _id = "day" };
        Now(new(2030, 1, 1));
        timer.SetNextDate();
        Now(new(2026, 12, 23, 12, 0, 0));
        // The date stored in 2030 would leave years to wait; the next midnight is used instead.
        Assert.Equal(12, timer.TimeLeft.TotalHours);
    }
}
