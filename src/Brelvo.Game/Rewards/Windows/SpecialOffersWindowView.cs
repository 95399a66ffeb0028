/*
 * Lists favours that pay coins or likes, with the starter kit below them. The constructor ties
 * each offer to its action, and while the window is active UpdateOffersInWindow reads the saved
 * flags again after a share or a purchase, and a loop renews the advert's waiting time each
 * second. Adverts, sharing and the purchase are handled elsewhere; the three pages to follow are
 * paid here, by Follow, after a short wait. Disable stops that wait before it closes the window.
 */
using Brelvo.Game.Rewards.Store;
using Brelvo.Game.Services;

namespace Brelvo.Game.Rewards.Windows;

/// <summary>Small gifts for small favours, and the starter kit. Each favour is paid once; one whose page the game doesn't have isn't asked for.</summary>
public sealed class SpecialOffersWindowView : MenuWindow
{
    const int Coins = 50_000, Likes = 250;
    /// <summary>
    /// Real seconds between opening the page and the payment.
    /// </summary>
    const double SecondsToFollow = 2;

    /// <summary>Told once, to whoever opened it.</summary>
    public readonly GameEvent OnClose = new();

    readonly Offer _offerAds = new("advert", "shop.advert", CurrencyType.SurfCoin, Coins, "shop.watch");
    readonly Offer _offerSharing = new("share", "shop.share", CurrencyType.SurfCoin, Coins, "shop.do_share");
    readonly Offer _offerSubscribeYoutube = new("play", "shop.video", CurrencyType.SurfCoin, Coins, "shop.open");
    readonly Offer _offerSubscribeTelegram = new("globe", "shop.news", CurrencyType.SurfCoin, Coins, "shop.open");
    readonly Offer _offerSubscribeChatTelegram = new("chat", "shop.chat", CurrencyType.Likes, Likes, "shop.open");
    /// <summary>
    /// First throws if the starter kit is not among the products, so they must be there before this
    /// window is made.
    /// </summary>
    readonly Offer _offerBuy = new(
        "bag", $"shop.{Purchaser.StarterKit}", CurrencyType.SurfCoin,
        Purchaser.Products.First(p => p.Id == Purchaser.StarterKit).Coins,
        "shop.buy");
    readonly Label _likesFrom = new("shop.likes_from") { IsNote = true };
    /// <summary>
    /// The one wait for payment that may be running, shared by the three pages. Opening a second
    /// page within the two seconds stops the first wait, and that offer stays unpaid and can be
    /// pressed again.
    /// </summary>
    Routine? _thanks;

    public SpecialOffersWindowView() : base("shop.special")
    {
        Extent = Theme.Size.WindowMedium;
        _offerAds.OnClick = ShopOffersWindow.StartWatchRewardAd;
        _offerSharing.OnClick = MenuEventsManager.ShareButtonClick;
        _offerBuy.OnClick = () => Purchaser.Buy(Purchaser.StarterKit);
        // The link is given as a function, so it is read at the click and not while the window is
        // built. Paying and remembering are separate, because each page has its own flag and the
        // chat pays in likes.
        Follow(
            _offerSubscribeYoutube,
            () => SocialButton.YouTube,
            "youtube",
            () => CurrencyWallet.EarnCurrency("social_share_reward", Coins, true),
            () => SaveManager.IS_YOUTUBE_SUBSCRIBED = true);
        Follow(
            _offerSubscribeTelegram,
            () => SocialButton.Telegram,
            "telegram",
            () => CurrencyWallet.EarnCurrency("social_share_reward", Coins, true),
            () => SaveManager.IS_TELEGRAM_SUBSCRIBED = true);
        Follow(
            _offerSubscribeChatTelegram,
            () => SocialButton.TelegramChat,
            "tgchat",
            () => LikesWallet.Earn("social_share_reward", Likes, true),
            () => SaveManager.IS_TELEGRAM_CHAT_SUBSCRIBED = true);
        Content.Add(
        [
            new Column
            {
                Gap = Theme.Space.X1,
                Children =
                {
                    _offerAds,
                    _offerSharing,
                    _offerSubscribeYoutube,
                    _offerSubscribeTelegram,
                    _offerSubscribeChatTelegram,
                    _offerBuy,
                },
            },
            _likesFrom,
            new Label("shop.test") { Style = Theme.Type.Caption, Tone = Theme.Status.Warning, ActiveSelf = DebugParameters.PurchasesIsAvailable() },
        ]);
        // Runs at each activation, so the first update catches what changed while the window was
        // closed; the two events cover what changes while it is open.
        Add(new WhileActive(life =>
        {
            life.Listen(ShareController.OnShared, UpdateOffersInWindow);
            life.Listen(Purchaser.OnBoughtProduct, UpdateOffersInWindow);
            UpdateOffersInWindow();
            // The loop has no exit of its own; it is stopped through the token handed to the wait.
            life.Run(async end => { while (true) { await MainThread.RealSeconds(1, end); TextTimerUpdate(); } });
        }));
    }

    /// <summary>
    /// Everything is read anew from the save and the settings, so it can be called at any time and
    /// any number of times.
    /// </summary>
    public void UpdateOffersInWindow()
    {
        TextTimerUpdate();
        _offerSharing.InitializeOffer(SaveManager.IS_SHARED);
        Show(_offerSubscribeYoutube, SocialButton.YouTube, SaveManager.IS_YOUTUBE_SUBSCRIBED);
        Show(_offerSubscribeTelegram, SocialButton.Telegram, SaveManager.IS_TELEGRAM_SUBSCRIBED);
        Show(_offerSubscribeChatTelegram, SocialButton.TelegramChat, SaveManager.IS_TELEGRAM_CHAT_SUBSCRIBED);
        // Must come after the chat offer was shown or hidden above, because it reads that result.
        _likesFrom.SetActive(!_offerSubscribeChatTelegram.ActiveSelf); // whoever came for likes finds none here
        _offerBuy.InitializeOffer(SaveManager.IS_STARTER_KIT_BOUGHT);
        // InitializeOffer only swaps the button for the word that it is done; this hides the whole
        // row where purchases are not available.
        _offerBuy.SetActive(DebugParameters.PurchasesIsAvailable());

        // A page without a link loses its row, whether or not its favour was done before.
        static void Show(Offer offer, string link, bool isDone)
        {
            offer.SetActive(link != "");
            offer.InitializeOffer(isDone);
        }
    }

    /// <summary>How long the next advert still waits.</summary>
    public void TextTimerUpdate()
    {
        // An advert is never marked as done, since it can be watched again. If it can't be
        // watched, a wait above zero is shown as time, say 90 seconds counting down, and a wait of
        // zero or less means that there is no network. The wait is read once, so the check and the
        // text use the same value.
        if (ShopOffersWindow.CanWatch) _offerAds.InitializeOffer(false);
        else if (ShopOffersWindow.AdvertWait is var wait && wait > TimeSpan.Zero)
            _offerAds.Wait(AbbrevationUtility.AbbreviateTimeHoursMinutesSeconds(wait.TotalSeconds));
        else _offerAds.Wait(LocalizationManager.GetLocalization("shop.offline"));
    }

    // Whoever closes the window again before the thanks may try once more.
    void Follow(Offer offer, Func<string> link, string name, Action pay, Action remember)
    {
        offer.Add(new FixModerationDisableObject()); // stores don't like to see it
        offer.OnClick = () =>
        {
            // If the page did not open, nothing starts and nothing is paid.
            if (!SocialButton.Open(link(), name)) return;
            _thanks?.Stop();
            _thanks = offer.Fade.Run(Thank());
        };

        // Does the paying after the wait. It runs as a routine, so stopping it during the wait
        // leaves flag, wallet and offer untouched.
        System.Collections.IEnumerator Thank()
        {
            yield return Wait.RealSeconds(SecondsToFollow);
            // An update during the wait may already have marked the offer as done from the save;
            // then it must not be paid again.
            if (offer.IsCompleted) yield break;
            remember();
            pay();
            offer.InitializeOffer(true);
            // Saved last, so that the flag and the payment are both in it.
            SaveManager.SaveAllDatas();
        }
    }

    public override void Disable()
    {
        // Stopped before closing, so that nothing is paid once the window is gone. The listeners
        // of OnClose are told after that and then dropped.
        _thanks?.Stop();
        base.Disable();
        OnClose.Raise();
        OnClose.Clear();
    }
}
