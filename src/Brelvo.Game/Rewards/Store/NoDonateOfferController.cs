using Brelvo.Game.Rewards.Windows;

namespace Brelvo.Game.Rewards.Store;

/// <summary>Offers the pass and the starter kit in one: once, for a few days, to players without the pass who have passed some levels.</summary>
public sealed class NoDonateOfferController : MonoSingleton<NoDonateOfferController>
{
    public static readonly GameEvent OnNoDonateWindowActivate = new();
    /// <summary>The offer came or went.</summary>
    public static readonly GameEvent OnChanged = new();

    static bool _wasOpened; // once in each run of the program

    // Its days don't begin before the offer does.
    public UpdateNextDateTimer _updateNextDateTimer = new()
    {
        _id = "no_donate", _isInfinity = false, _activateInStart = false, _startTimeFromNow = true,
        _daysToUpdate = Plan.Period.Days, _hoursToUpdate = Plan.Period.Hours, _minutesToUpdate = Plan.Period.Minutes,
    };

    static OffersPlan.NoDonateOffer Plan => OffersPlan.All.NoDonate;

    public bool IsOffered { get; private set; }

    protected override void Init()
    {
        Object.Add(new SceneObject("Offer") { Components = { _updateNextDateTimer } });
        Listen(_updateNextDateTimer.OnCompleteTimer, () => Offer(false));
        Listen(Services.Purchaser.OnBuyPremiumPass, () => Offer(false));
    }

    /// <summary>A step of the menu's start.</summary>
    public void Initialize()
    {
        bool isOver = _updateNextDateTimer.IsNextDateInitialized() && !_updateNextDateTimer.IsNextDateValid();
        if (!DebugParameters.PurchasesIsAvailable() || SaveManager.IS_PREMIUM_BOUGHT || SaveManager.COMPLETED_LEVELS.Count < Plan.Levels || isOver)
        {
            Offer(false);
            return;
        }
        if (!_updateNextDateTimer.IsNextDateInitialized()) _updateNextDateTimer.SetNextDate();
        Offer(true);
        _updateNextDateTimer.Activate();
        if (!_wasOpened) MenuWindowsLoader.Offer(OpenWindow, asks: true);
    }

    public void OpenWindow()
    {
        if (!IsOffered) return;
        _wasOpened = true;
        MenuWindowsLoader.Load<NoDonateMenuWindowView>().Activate(_updateNextDateTimer);
        OnNoDonateWindowActivate.Raise();
    }

    void Offer(bool isOffered)
    {
        if (IsOffered == isOffered) return;
        IsOffered = isOffered;
        OnChanged.Raise();
    }
}

/// <summary>The way to the offer, for as long as it lasts.</summary>
public sealed class NoDonateCard : ShopCard
{
    public NoDonateCard() : base("bag", Theme.Status.Warning, "shop.starter", "shop.starter_left", "")
    {
        Button.Label!.Key = "shop.open";
        Button.OnClick = () => NoDonateOfferController.Instance!.OpenWindow();
        EachSecond(ShowTimeLeft);
    }

    void ShowTimeLeft()
    {
        double seconds = NoDonateOfferController.Instance!._updateNextDateTimer.TimeLeft.TotalSeconds;
        About.Values = [AbbrevationUtility.AbbreviateTimeHoursMinutesSeconds(seconds)];
    }
}
