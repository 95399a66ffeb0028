/*
 * Shows the present of now beside a preview of the next, with one button for another advert and
 * one to go on. CreateNewReward fills the window, and UpdateUI sets the buttons by whether the
 * present is taken, at filling and again after a take. As the advert button appears only after the
 * take, a present earned through it does not replace an untaken one.
 */
using static Brelvo.Game.Level.Goals.MenuLevelRewardInformation;

namespace Brelvo.Game.Rewards.Adverts;

/// <summary>After an advert that came by itself: something small for the patience, and what the next one brings.</summary>
public sealed class AdsRewardView : MenuWindow
{
    const float CellWidth = 132;

    /// <summary>
    /// Hides the member of the same name in the base window, so listeners must name this class to
    /// hear of this window.
    /// </summary>
    public static new readonly GameEvent OnClosed = new();
    /// <summary>Not any more when its scene has gone, whatever the player did.</summary>
    public static bool IsDisplayed => _displayed.OrNone()?.IsActivated() == true;
    /// <summary>
    /// The view filled last, whether in the menu or over the run; static, so that IsDisplayed can
    /// be asked without a view at hand.
    /// </summary>
    static AdsRewardView? _displayed;

    readonly MenuLevelRewardView
        _rewardView = new(isGoal: false) { Grow = 0, Width = CellWidth, Threshold = "" },
        _nextRewardView = new(isGoal: false) { Grow = 0, Width = CellWidth, Threshold = "" };
    readonly Rail _count = new();
    readonly Button
        _buttonRewardedAd = new("rewards.next_for_advert", AdsReward.currencyRewardForRewardedAds.ToString("N0"))
        {
            Icon = "advert",
            Components = { new RewardAdButton() },
        },
        _buttonOk = new("rewards.go_on") { Kind = ButtonKind.Primary };
    RewardValue? _rewardValue;
    bool _adsButtonActive;

    public AdsRewardView() : base("rewards.patience")
    {
        Extent = Theme.Size.WindowMedium;
        Content.Add(
        [
            new Label("rewards.patience_text") { Style = Theme.Type.Lead, Tone = Theme.Text.Secondary },
            new Row
            {
                Gap = Theme.Space.X3, Pack = Align.Center,
                Children = { _rewardView, new Icon("arrow-right") { Tone = Theme.Text.Disabled }, _nextRewardView },
            },
            _count,
        ]);
        Footer.Add([_buttonRewardedAd, new Spacer(), _buttonOk]);
        FirstFocus = _rewardView;
        _rewardView.OnTake.Add(UpdateUI);
        _buttonRewardedAd.OnClick = () => AdsReward.Instance!.OpenRewardedAd();
        _buttonOk.OnClick = Disable;
    }

    public void CreateNewReward(RewardValue now, RewardValue next, bool rewardedAdsButtonActive)
    {
        (_rewardValue, _adsButtonActive, _displayed) = (now, rewardedAdsButtonActive, this);
        _nextRewardView.UpdateRewardViewForFree(next);
        _nextRewardView.SetInteractive(false);
        UpdateUI();
        Sounds.Play("Jingle 10");
    }

    /// <summary>So many of the list were reached.</summary>
    public void UpdateRewardsCount(int current, int all) => (_count.Count, _count.Lit) = (all, current);

    /// <summary>
    /// Needs CreateNewReward to have run, as _rewardValue is null before it.
    /// </summary>
    void UpdateUI()
    {
        _rewardView.UpdateRewardViewForFree(_rewardValue);
        bool isTaken = _rewardValue!.IsRewardCompleted();
        _buttonRewardedAd.SetActive(isTaken && _adsButtonActive);
        _buttonOk.Interactable = isTaken;
    }

    /// <summary>Nobody loses his present by closing the window before he took it.</summary>
    public override void Disable()
    {
        // The button to go on is locked until the take, but Disable can be reached without it.
        // With no present set the comparison is null against false, which does not match, and the
        // window just closes.
        if (_rewardValue?.IsRewardCompleted() == false) _rewardView.TakeReward();
        base.Disable();
        // Comes last, so listeners run after the late take and the base's own closing.
        OnClosed.Raise();
    }
}
