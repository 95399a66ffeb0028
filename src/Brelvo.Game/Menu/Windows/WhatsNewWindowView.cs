/*
 * Shows the news read from ui/news.jsonc: its lines, its items and a free reward for reading.
 * ShowIfNew decides from the versions recorded in the settings whether to offer the window. While
 * the window is active it follows completed rewards, so that the reward cell stays current.
 * Understand takes the reward and closes; the button to the collection closes without taking it.
 */
using Brelvo.Game.Items;
using Brelvo.Game.Items.Widgets;
using Brelvo.Game.Items.Windows;
using Brelvo.Game.Level.Goals;
using Brelvo.Game.MiniGames.Album;
using Brelvo.Game.Rewards;

namespace Brelvo.Game.Menu.Windows;

/// <summary>What this version brings, and something for reading it.</summary>
public sealed class WhatsNewWindowView : MenuWindow
{
    /// <param name="Versions">The versions that it is meant for; none for whichever is running.</param>
    /// <param name="Lines">Texts by their keys.</param>
    sealed record News(string[] Versions, string[] Lines, int[] Items, int Coins);

    static News? _news;
    /// <summary>
    /// Read at first use and then kept. ShowIfNew needs it too, so the file is read even when no
    /// window is built.
    /// </summary>
    static News Data => _news ??= DataFile.Read<News>("ui/news.jsonc");

    readonly MenuLevelRewardView _rewardForRead = new() { Width = 132, Grow = 0, IsSmall = true };
    /// <summary>
    /// The running version is part of the reward's name, so each version has a reward of its own.
    /// </summary>
    readonly MenuLevelRewardInformation.RewardValue _rewardForReadValue = new(RewardType.Currency, $"news.{Application.Version}", Data.Coins, isFree: true)
    {
        RewardWay = MenuLevelRewardInformation.RewardValue.RewardAchievementWay.Secret,
    };

    readonly Button _codes = new("codes.send") { Icon = "gift", OnClick = OpenGiftPromoCodesWindow };

    public WhatsNewWindowView() : base("news.title", Application.Version)
    {
        Extent = Theme.Size.WindowMedium;
        var items = new Row { Gap = Theme.Space.X2 };
        items.Children.Add(ItemsInformationController.Asset.All(Data.Items).OrderByDescending(i => i.SkinItemRarity).Select(i => i.Cell(ItemFormat.Medium)));
        Content.Add(
        [
            new Column
            {
                Gap = Theme.Space.X2,
                Children =
                {
                    Data.Lines.Select(line => new Row
                    {
                        Gap = Theme.Space.X3, Across = Align.Start,
                        Children = { new Icon("check") { IsSmall = true, Tone = Theme.Accent.Base, Margin = new(0, 2, 0, 0) }, new Label(line) { Grow = 1 } },
                    }),
                },
            },
            new Label("news.new_items") { Style = Theme.Type.Label, Margin = new(0, Theme.Space.X2, 0, 0) },
            items,
            new Row
            {
                Gap = Theme.Space.X4, Margin = new(0, Theme.Space.X2, 0, 0),
                Children = { _rewardForRead, new Label("news.gift") { Tone = Theme.Text.Secondary, Grow = 1 } },
            },
        ]);
        var understood = new Button("menu.understood") { Kind = ButtonKind.Primary, OnClick = Understand };
        Footer.Add([new Button("news.collection") { Icon = "album", OnClick = OpenCollectionWindow }, _codes, new Spacer(), understood]);
        FirstFocus = understood;
        // Besides listening, the state is fetched once on activation, as it may have changed while
        // the window was inactive and heard nothing.
        Add(new WhileActive(life =>
        {
            life.Listen(MenuEventsManager.OnMenuLevelRewardComplete, UpdateRewardInfo);
            _codes.SetActive(MenuGrowth.HasCodes);
            UpdateRewardInfo();
        }));
    }

    // Who has read it need not reach for the gift first.
    void Understand()
    {
        MenuRewardsController.TakeReward(_rewardForReadValue, false);
        Disable();
    }

    void OpenCollectionWindow()
    {
        Disable();
        MenuWindowsLoader.Open<ItemCollectorController>();
    }

    static void OpenGiftPromoCodesWindow() => MenuEventsManager.OpenGiftPromotionalCodeCreatorWindow();

    void UpdateRewardInfo()
    {
        _rewardForRead.UpdateRewardViewForFree(_rewardForReadValue);
        _rewardForRead.Hint = null; // it is earned in no level
    }

    /// <summary>Once a version, and only to players who knew an older one.</summary>
    public static void ShowIfNew()
    {
        var shown = SaveSettingsValues.WHATS_NEW_WINDOW_FIRST_SHOW_VERSIONS;
        // An empty list means that nothing was recorded yet. The running version is put in, so
        // news meant for it isn't shown to such a player.
        if (shown.Count == 0) shown.Add(Application.Version);
        string[] meant = Data.Versions.Length > 0 ? Data.Versions : [Application.Version];
        // One recorded version among those meant is enough to skip the news: with Versions A and
        // B, a player who saw it under A isn't asked again under B.
        if (meant.Any(shown.Contains)) return;
        // Without a completed level the news is only marked as seen. Otherwise it is recorded
        // inside the offered action, so an offer that isn't carried out leaves no record.
        if (SaveManager.COMPLETED_LEVELS.Count == 0) Remember();
        else MenuWindowsLoader.Offer(() => { Remember(); MenuWindowsLoader.Open<WhatsNewWindowView>(); });

        void Remember()
        {
            // The first version meant is recorded besides the running one, so a later version
            // whose list still holds it finds the news seen. Distinct and Except prevent repeats
            // when both are the same or one is there already.
            shown.AddRange(new[] { Application.Version, meant[0] }.Distinct().Except(shown));
            SaveSettingsValues.SaveSettings();
        }
    }
}
