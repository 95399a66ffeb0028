/*
 * Shows the daily calendar and lets the player take today's reward, then double it for an advert.
 * Build makes one cell per day and hands them to the section; UpdateState reads each day's state
 * again and must follow whatever may change one. Claiming acts on the day itself, never on a cell,
 * so the cells only mirror the data.
 */
using Brelvo.Game.Items;
using Brelvo.Game.Items.Widgets;
using Brelvo.Game.Rewards.Windows;
using Brelvo.Game.Services.Adverts;

namespace Brelvo.Game.Rewards.Daily;

/// <summary>The calendar: today's present, and the same once more for an advert.</summary>
public sealed class DailyRewardsView : MainWindowAddressable
{
    /// <summary>More digits than a cell has room for.</summary>
    const int ManyCoins = 100000;

    public static readonly GameEvent OnRewardForAds = new();

    List<(DailyRewardData Day, RewardCell Cell)> _days = [];
    int _builtOn;

    DaysSection Days => (DaysSection)Section;
    /// <summary>
    /// Null before the first Build, since Find on an empty list gives a default pair without a day.
    /// </summary>
    DailyRewardData? Today => _days.Find(d => d.Day.IsToday).Day;

    public override void Initialize() => (Days.OnTake, Days.OnDouble) = (Claim, GetX2Click);

    protected override void OnEnable()
    {
        Listen(DayOfPlaying.OnNewDay, Build);
        // Who has just taken the last present may still double it: the next calendar begins with the next menu or day.
        if (_builtOn == Utilities.GetCurrentDayStartsFrom2000()) UpdateState(); else Build();
    }

    /// <summary>
    /// The list must be filled before Show, because Today searches it; Build relies on one day
    /// being today's.
    /// </summary>
    void Build()
    {
        _builtOn = Utilities.GetCurrentDayStartsFrom2000();
        _days = [.. DailyRewardsCreator.Initialize().Select(day => (day, Cell(day)))];
        Days.Show([.. _days.Select(d => d.Cell)], Today!.Number, RewardContent.Large(Today.Reward));
        UpdateState();
    }

    /// <summary>
    /// A simple day has no rarity; otherwise the reward's own rarity wins, and the day's is only
    /// the fallback. 99999 coins are written in full, 100000 short.
    /// </summary>
    RewardCell Cell(DailyRewardData day)
    {
        var cell = new RewardCell
        {
            ComesByItself = true, Call = "rewards.today", OnClick = Claim,
            Rarity = day.Rarity == DailyRewardRarity.Simple
                ? null
                : RewardContent.Rarity(day.Reward)
                    ?? (day.Rarity == DailyRewardRarity.Rare ? SkinItemRarity.Rare : SkinItemRarity.ExceedinglyRare),
        };
        cell.Goal.Write($"{day.Number}");
        cell.ShowReward(day.Reward, isShort: day.Reward.Currency >= ManyCoins);
        if (day.Rarity == DailyRewardRarity.ExceedinglyRare) cell.Fill(null, RewardContent.Large(day.Reward)); // the last cell has room
        return cell;
    }

    /// <summary>
    /// Doubling is offered only once today's reward is collected, so the two offers never show
    /// together.
    /// </summary>
    void UpdateState()
    {
        foreach (var (day, cell) in _days)
            cell.State = day.GetState() switch
            {
                DailyRewardState.Claim => RewardState.Ready,
                DailyRewardState.Collected => RewardState.Taken,
                _ => RewardState.OutOfReach,
            };
        var state = Today?.GetState();
        Days.ShowToday(state == DailyRewardState.Claim, state == DailyRewardState.Collected && Today!.CanBeDoubled);
    }

    public void Claim()
    {
        Today?.Claim();
        UpdateState();
    }

    void GetX2Click()
    {
        if (Today is not { } day) return;
        // Listens before the event is raised, so whoever answers at once finds the listener in
        // place.
        RewardedAdsController.AddEarnRewardListener(() => X2Rewarded(day)); // the day may end while he watches
        OnRewardForAds.Raise();
    }

    /// <summary>
    /// The day may have left the calendar by now; it is still the one doubled, and the refresh goes
    /// to the cells now shown.
    /// </summary>
    void X2Rewarded(DailyRewardData day)
    {
        day.Double();
        UpdateState();
    }
}
