using Brelvo.Game.Gameplay.Buffs;
using Brelvo.Game.Items;
using Brelvo.Game.Level;
using Brelvo.Game.Services;
using Brelvo.Game.Services.Adverts;

namespace Brelvo.Game.Rewards;

/// <summary>Whether the pay can be had twice.</summary>
public enum Doubling { Open, NoAdvert, Done, NotOffered }

/// <summary>
/// Pays a run as soon as it is won, whoever shows it. It sits in the scene from the start: what the player wears is told only then.
/// </summary>
public sealed class WinRewards : WinRewardsHandler
{
    internal const string EarnFrom = "win_reward";

    /// <summary>There is another pay to be shown.</summary>
    public readonly GameEvent OnChanged = new();

    float _itemsMultiplier = 1;
    bool _isPaid, _isAdsRewardsEarned, _isBoughtPremiumRightNow;

    /// <summary>For the run that was won last.</summary>
    public WinPay? Pay { get; private set; }

    public Doubling Doubling => SaveManager.COMPLETED_LEVELS.Count <= RemoteConfigController.WinsBeforeAdsOffer ? Doubling.NotOffered
        : _isAdsRewardsEarned ? Doubling.Done : RewardedAdsController.IsLoaded ? Doubling.Open : Doubling.NoAdvert;

    protected override void OnEnable()
    {
        Listen(GameEventsManager.OnAfterLevelCompleted, PayRun, Turn.Pay);
        Listen([GameEventsManager.OnRestart, GameEventsManager.OnTryAgain], () => _isPaid = false);
        Listen(GameEventsManager.OnUpdateEquippedItems, InitializeEquippedItemsMultiplier);
        Listen(GameEventsManager.OnBeforeNextStageInitialized, NoteEndlessPay, Turn.Level);
        Listen(GameEventsManager.OnBeforeRestart, NoteEndlessPay);
        Listen(GameEventsManager.OnRestart, EndlessRunSaves.Pay);
        Listen(Purchaser.OnBuyPremiumPass, PremiumBought);
    }

    void InitializeEquippedItemsMultiplier(List<SkinInfo> items)
    {
        _itemsMultiplier = 1;
        foreach (var item in items) if (item != null) _itemsMultiplier += GameplayBuffsController.Instance!.GetRewardBonus(item);
    }

    /// <summary>In a race the level pays who is through before the time is up. Its likes are <see cref="RaceRewards"/>' business.</summary>
    void PayRun()
    {
        if (Play.IsOver || _isPaid || Play.Race is { RemainingTime: <= 0 }) return;
        _isPaid = true;
        InitializeWinRewards(LevelController.Instance!.GetGameData());
        EarnRewards();
        OnChanged.Raise();
    }

    public override void InitializeWinRewards(LevelGameData run)
    {
        base.InitializeWinRewards(run);
        Pay = PayOf(run);
    }

    // Who buys the premium pass gets the first reward of the next level once more, with the bonus.
    WinPay PayOf(LevelGameData run) =>
        WinPay.Of(run, _itemsMultiplier, isFirst: _isBoughtPremiumRightNow || !FirstPasses(run).Contains(run.GetLevelNumber()));

    static List<int> FirstPasses(LevelGameData run) =>
        LevelDataSaver.CountsAsHard(run.GetLevelInformation()) ? SaveManager.COMPLETED_FIRST_HARD_LEVELS : SaveManager.COMPLETED_FIRST_LEVELS;

    public override void EarnRewards()
    {
        var (run, pay) = (_levelGameData!, Pay!);
        if (!FirstPasses(run).Contains(run.GetLevelNumber())) FirstPasses(run).Add(run.GetLevelNumber());
        if (!pay.IsPremium) Balance.Add(ref SaveManager.PIGGY_BANK_VALUE, pay.Premium);
        _isBoughtPremiumRightNow = false;
        SaveManager.ENDLESS_RUN_PAY = SaveManager.ENDLESS_RUN_SAVINGS = 0;
        CurrencyWallet.EarnCurrency(EarnFrom, pay.Total, true);
        if (pay.Likes > 0) LikesWallet.Earn("pass_level", pay.Likes, true);
        SaveManager.SaveAllDatas();
    }

    /// <summary>An endless run is paid when it ends. Until then the save knows at each gate what it has earned, and before a restart.</summary>
    void NoteEndlessPay()
    {
        var run = LevelController.Instance!.GetGameData();
        if (run.GetLevelMode() != LevelMode.Endless || run.IsLevelCompleted) return;
        var pay = PayOf(run);
        (SaveManager.ENDLESS_RUN_PAY, SaveManager.ENDLESS_RUN_SAVINGS) = (pay.Total, pay.IsPremium ? 0 : pay.Premium);
    }

    void PremiumBought()
    {
        _isBoughtPremiumRightNow = true;
        if (_levelGameData == null) return;
        InitializeWinRewards(_levelGameData);
        OnChanged.Raise();
    }

    /// <summary>The player wants to watch an advert and be paid once more.</summary>
    public void GetAdsReward()
    {
        RewardedAdsController.AddEarnRewardListener(EarnAdsReward);
        OnGetAdsReward.Raise();
    }

    /// <summary>Once in a scene, however often the player wins.</summary>
    void EarnAdsReward()
    {
        if (_isAdsRewardsEarned) return;
        _isAdsRewardsEarned = true;
        CurrencyWallet.EarnCurrency(EarnFrom, Pay!.Total, true);
        SaveManager.SaveAllDatas();
        OnChanged.Raise();
    }
}
