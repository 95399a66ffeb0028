/*
 * Moves a pretended clock to test the calendar of thirty presents and the rewards for time played.
 * Calendar sets the day and has DailyRewardsCreator build the list anew, so what was claimed
 * before must be remembered outside that list. Claim builds on Calendar. The last test instead
 * runs a DayOfPlaying beside a SaveManager and lets midnight pass.
 */
using Brelvo.Game.Rewards;
using Brelvo.Game.Rewards.Daily;

namespace Brelvo.Tests;

public class DailyRewardTests : Fresh
{
    static readonly DateTime First = new(2026, 12, 23, 10, 0, 0);

    static List<DailyRewardData> Calendar(int day)
    {
        Now(First.AddDays(day - 1));
        return DailyRewardsCreator.Initialize();
    }

    /// <summary>
    /// Claims twice, so a second payment would show in the count of the first test. The number
    /// returned is the place in the calendar, which is not the day of the clock once a day was
    /// missed.
    /// </summary>
    static int Claim(int day)
    {
        var today = Calendar(day).Find(d => d.IsToday)!;
        today.Claim();
        today.Claim();
        return today.Number;
    }

    [Fact]
    public void Who_comes_each_day_keeps_his_calendar_and_who_misses_one_begins_another()
    {
        var gifts = Calendar(1).Select(d => (d.Rarity, d.Reward.TypeReward, d.Reward.Currency, d.Reward.CaseInfo)).ToList();
        Assert.Equal([7, 14, 21, 28], Calendar(1).Where(d => d.Rarity == DailyRewardRarity.Rare).Select(d => d.Number));
        int claimed = 0;
        MenuEventsManager.OnDailyRewardClaimed.Add(_ => claimed++);
        Assert.Equal([1, 2, 3], new[] { Claim(1), Claim(2), Claim(3) }); // all in one run of the program, and each pays once
        Assert.Equal(3, claimed);
        Assert.Equal(gifts, Calendar(4).Select(d => (d.Rarity, d.Reward.TypeReward, d.Reward.Currency, d.Reward.CaseInfo)));

        // Day 4 was opened but not claimed, so day 5 is number 1 again.
        Assert.Equal(1, Claim(5));
        Calendar(300); // by a clock that is wrong
        Assert.Equal(1, Claim(6));
    }

    [Fact]
    public void The_last_present_is_followed_by_a_new_calendar()
    {
        for (int day = 1; day <= 30; day++) Assert.Equal(day, Claim(day));
        Assert.Equal(DailyRewardState.Claim, Calendar(30).Find(d => d.IsToday)!.GetState());
    }

    [Fact]
    public void An_advert_doubles_a_present_once()
    {
        int claimed = 0;
        MenuEventsManager.OnDailyRewardClaimed.Add(_ => claimed++);
        var today = Calendar(1)[0];
        // Comes before the claim and counts nothing; the claim makes 1, the next doubling 2, the
        // last adds nothing.
        today.Double();
        today.Claim();
        today.Double();
        today.Double();
        Assert.Equal((2, false), (claimed, today.CanBeDoubled));
    }

    [Fact]
    public void Midnight_begins_a_new_day_of_playing()
    {
        Now(First);
        Live(new SaveManager());
        var day = Live(new DayOfPlaying());
        Seconds(2);
        SaveManager.DAILY_TIME_LEFT = 1000;
        Assert.True(day.HasReady);
        foreach (var reward in day.TimeRewards.Take(2)) MenuRewardsController.TakeReward(reward, false);
        Assert.False(day.HasReady);

        Now(First.AddDays(1));
        Seconds(2);
        Assert.Equal((0, false), (SaveManager.DAILY_TIME_LEFT, day.TimeRewards[0].IsRewardCompleted()));

        // Days later the program starts anew: when the menu wakes, the save is there already.
        SaveManager.DAILY_TIME_LEFT = 1000;
        // Gone before the clock moves, so only the new object can notice the days between.
        day.Object.DestroyNow();
        Now(First.AddDays(9));
        Live(new DayOfPlaying());
        Seconds(1);
        Assert.Equal(0, SaveManager.DAILY_TIME_LEFT);
    }
}
