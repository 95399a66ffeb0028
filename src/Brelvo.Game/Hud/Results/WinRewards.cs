/*
 * Turns a won run into a sum of coins, has the panel show it, and credits it. InitializeWinRewards
 * works out the amounts and keeps them in fields; EarnRewards and EarnAdsReward later pay the kept
 * total, so it has to run first. The bonus of worn items arrives by an event beforehand and is
 * held in _itemsMultiplier. Buying the premium pass works everything out again for the run at
 * hand. ShowOffer sets the state of the doubling, after each calculation and whenever an advert
 * has loaded or paid.
 */
using Brelvo.Game.Gameplay.Buffs;
using Brelvo.Game.Gameplay.MoneyCases;
using Brelvo.Game.Items;
using Brelvo.Game.Level;
using Brelvo.Game.Multiplayer;
using Brelvo.Game.Rewards.Store;
using Brelvo.Game.Services;
using Brelvo.Game.World;

namespace Brelvo.Game.Hud.Results;

/// <summary>
/// Works out what a won run pays, from the run, the save and the designers' table, shows it, and pays exactly that.
/// It sits in the scene from the start: what the player wears is told only then.
/// </summary>
public sealed class WinRewards : WinRewardsHandler
{
    const string EarnFrom = "win_reward";

    readonly RewardPanel _panel;
    LevelWinReward.LevelWinRewardInfo _rewardInfo;
    /// <summary>
    /// 1 means no bonus, which holds until the worn items are told.
    /// </summary>
    float _itemsMultiplier = 1;
    int _casesReward, _endlessRewardValue, _premiumReward, _itemsMultiplierReward, _totalReward;
    /// <summary>
    /// The first is not reset here, so one advert pays per instance; the second lasts until
    /// EarnRewards.
    /// </summary>
    bool _isAdsRewardsEarned, _isBoughtPremiumRightNow;

    internal WinRewards(RewardPanel panel)
    {
        _panel = panel;
        panel.OnDouble = GetAdsReward;
    }

    static bool IsPremium => SaveManager.IS_PREMIUM_BOUGHT;
    /// <summary>
    /// Hard levels keep a list of their own. It is the save's own list that is returned, so what
    /// EarnRewards adds to it is what gets saved.
    /// </summary>
    List<int> FirstPasses => LevelDataSaver.CountsAsHard(_rewardInfo.LevelInformation) ? SaveManager.COMPLETED_FIRST_HARD_LEVELS : SaveManager.COMPLETED_FIRST_LEVELS;

    // Who buys the premium pass gets the first reward of the next level once more, with the bonus.
    bool IsFirstPass => _isBoughtPremiumRightNow || !FirstPasses.Contains(_rewardInfo.LevelInformation.LevelNumber);
    /// <summary>
    /// 0 outside a race or with too few players. 10 likes with a buff of 0.5 and the pass give 1.5
    /// × 10 × 2 = 30; a fraction is cut off.
    /// </summary>
    int Likes => MultiplayerController.Race is { EnoughPlayersToComplete: true } ? (int)((1 + GameplayBuffsController.Buffs.likesBuff) * _rewardInfo.Likes * (IsPremium ? 2 : 1)) : 0;

    protected override void OnEnable()
    {
        Listen(GameEventsManager.OnUpdateEquippedItems, InitializeEquippedItemsMultiplier);
        Listen(Purchaser.OnBuyPremiumPass, PremiumBought);
        Listen(RewardedAdsController.OnLoadedAd, ShowOffer);
    }

    void InitializeEquippedItemsMultiplier(List<SkinInfo> items)
    {
        // Starts again from 1, so taken off items leave nothing behind. Bonuses add up rather than
        // multiply: 0.1 and 0.2 give 1.3. Empty places are skipped.
        _itemsMultiplier = 1;
        foreach (var item in items) if (item != null) _itemsMultiplier += GameplayBuffsController.Instance!.GetRewardBonus(item);
    }

    void PremiumBought()
    {
        _isBoughtPremiumRightNow = true;
        // Before a run is known there is nothing to work out again, and the flag alone is kept.
        if (_levelGameData != null) InitializeWinRewards(_levelGameData);
    }

    public override void InitializeWinRewards(LevelGameData run)
    {
        base.InitializeWinRewards(run);
        var level = run.GetLevelInformation();
        _rewardInfo = LevelsHandler.Instance!.WinRewards.GetRewardInfo(level);
        _endlessRewardValue = level.Mode != LevelMode.Endless ? 0
            : run.GetDeepLevelInformation()!.PlayerSettings.GetEndlessLevelValues(level.LevelBase).CalculateRewardForStagesCompleteCount(run);
        _casesReward = Enum.GetValues<MoneyCaseType>().Sum(type => run.GetCollectedSurfCoinCases(type, level.Mode) * MoneyCaseRewards.GetRewardByCaseType(type));

        // What the pass pays once more: first pass, cases and pass, without the endless stages. It
        // is worked out for players without the pass too, as it goes to their piggy bank.
        _premiumReward = (IsFirstPass ? _rewardInfo.RewardFirstPassLevel : 0) + _casesReward + _rewardInfo.RewardPassLevel;
        int earned = _endlessRewardValue + _premiumReward;
        // Only the surplus of the items, cut to whole coins: 1.5 on 300 gives 150.
        _itemsMultiplierReward = (int)(_itemsMultiplier * earned) - earned;
        // The premium share is added without the items' bonus. Stages 200 and a premium share of
        // 100 at 1.5 give 300 + 150 + 100 = 550 with the pass.
        int whole = earned + _itemsMultiplierReward + (IsPremium ? _premiumReward : 0);
        // Cut to whole coins after each factor, teleports first: 551 at 0.5 and 0.5 becomes 275,
        // then 137.
        _totalReward = (int)(run.StagesSkippedReduceRewardsMultiplier * (int)(run.StagesTeleportReduceRewardsMultiplier * whole));
        _panel.Show(Lines(run), _totalReward);
        // Comes after Show, since the panel hides the offer when its total is 0.
        ShowOffer();
        _panel.Saved = PremiumPass.IsOffered && _premiumReward > 0 ? (_premiumReward, SaveManager.PIGGY_BANK_VALUE + _premiumReward) : null;
    }

    IEnumerable<RewardLine> Lines(LevelGameData run)
    {
        static string Percent(float share) => $"{(share < 1 ? "−" : "+")}{MathF.Abs(share - 1) * 100:0} %";
        var (skipped, teleported) = (run.StagesSkippedReduceRewardsMultiplier, run.StagesTeleportReduceRewardsMultiplier);

        if (run.GetLevelMode() == LevelMode.Endless) yield return new("win.stages", $"{_endlessRewardValue:N0}");
        else
        {
            yield return IsFirstPass ? new("win.first_pass", $"{_rewardInfo.RewardFirstPassLevel:N0}") : new("win.first_pass_earned", "");
            yield return new("win.pass", $"{_rewardInfo.RewardPassLevel:N0}");
        }
        if (_casesReward > 0) yield return new("win.cases", $"{_casesReward:N0}");
        if (_itemsMultiplier != 1) yield return new("win.items", Percent(_itemsMultiplier), Theme.Status.Success);
        if (IsPremium) yield return new("win.premium", $"+{_premiumReward:N0}", Theme.Status.Success);
        if (teleported != 1) yield return new("win.teleported", Percent(teleported), Theme.Status.Danger);
        if (skipped != 1) yield return new("win.skipped", Percent(skipped), Theme.Status.Danger);
        if (Likes > 0) yield return new("win.likes", $"+{Likes:N0}");
    }

    /// <summary>
    /// Pays the total as it was shown. Marking the level as passed first doesn't change it, because
    /// it was worked out before.
    /// </summary>
    public override void EarnRewards()
    {
        int number = _rewardInfo.LevelInformation.LevelNumber;
        if (!FirstPasses.Contains(number)) FirstPasses.Add(number);
        // Owners of the pass have this share in their total already; for the others it is put
        // aside.
        if (!IsPremium) SaveManager.PIGGY_BANK_VALUE += _premiumReward;
        _isBoughtPremiumRightNow = false;
        CurrencyWallet.EarnCurrency(EarnFrom, _totalReward, true);
        if (Likes > 0) LikesWallet.Earn("pass_level", Likes, true);
        SaveManager.SaveAllDatas();
    }

    /// <summary>
    /// With a threshold of 3, the offer is missing at 3 completed levels and there from the fourth.
    /// A doubling already earned counts before the question whether an advert is ready.
    /// </summary>
    void ShowOffer() => _panel.Doubling = SaveManager.COMPLETED_LEVELS.Count <= RemoteConfigController.WinsBeforeAdsOffer ? Doubling.NotOffered
        : _isAdsRewardsEarned ? Doubling.Done : RewardedAdsController.CanOffer ? Doubling.Open : Doubling.NoAdvert;

    /// <summary>
    /// The listener is in place before the event that asks for the advert is raised, so its answer
    /// can't be missed.
    /// </summary>
    void GetAdsReward()
    {
        RewardedAdsController.AddEarnRewardListener(EarnAdsReward);
        OnGetAdsReward.Raise();
    }

    /// <summary>Once in a scene, however often the player wins.</summary>
    void EarnAdsReward()
    {
        // Keeps a second call from paying again, as each press on the button adds the listener.
        if (_isAdsRewardsEarned) return;
        _isAdsRewardsEarned = true;
        ShowOffer();
        // The same total once more, which together with EarnRewards makes it double. Likes and the
        // piggy bank are left as they are.
        CurrencyWallet.EarnCurrency(EarnFrom, _totalReward, true);
        SaveManager.SaveAllDatas();
    }
}
