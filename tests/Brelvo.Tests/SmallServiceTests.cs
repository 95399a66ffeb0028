/*
 * Checks the small services around the menu: reminders, updates, links, ratings, sharing, the
 * desktop icon, portal lists and the network check. Most tests set Build, Links.Data or a handler
 * first, open the menu with Open, and then press what a player would press. The outside world is
 * caught in static hooks such as Link.Opener, or by the local Site for real requests. Those
 * settings have to come before Open where the menu decides by them what to offer.
 */
using System.Net;
using System.Net.Sockets;
using System.Text;
using Brelvo.Game.Level;
using Brelvo.Game.Menu.Windows;
using Brelvo.Game.Services;
using Brelvo.Game.Services.Portals;
using Brelvo.Game.Services.Reminders;
using Brelvo.Game.Services.Updates;
using static Brelvo.Game.Core.DebugParameters;

namespace Brelvo.Tests;

public class SmallServiceTests : OpenMenu
{
    /// <summary>
    /// The tests call this anew for each look at a window, and set stars with one call and confirm
    /// with the next, so they rely on getting the same window back.
    /// </summary>
    static T Window<T>() where T : MenuWindow => MenuWindowsLoader.Load<T>();

    [Fact]
    public void Reminders_count_what_is_left_and_move_on_with_each_visit()
    {
        Now(new(2026, 6, 1, 12, 0, 0));
        Open(3, () => SaveManager.COMPLETED_HARDMOD_LEVELS.AddRange([900, 901, 902, 903])); // levels that are no more
        // Counted from the levels that exist, so the four unknown numbers in the save must not
        // lower what the reminder names.
        int left = Levels.AllNormalLevelsInfo.Concat(Levels.AllHardLevelsInfo).Count(l => !LevelsHandler.IsCompletedLevel(l));
        Assert.Equal(["Daily reward for 1 day!", $"'{left}' - so many levels have not been completed yet!"], LocalNotifications.Scheduled.Select(r => r.Title));
        var first = LocalNotifications.Next!.At;
        Now(new(2026, 6, 1, 20, 0, 0));
        SettingChanges.ChangeNotifications(true);
        // The visit is eight hours later, so the next reminder has to move by the same eight
        // hours.
        Assert.Equal(TimeSpan.FromHours(8), LocalNotifications.Next!.At - first);
        SettingChanges.ChangeNotifications(false);
        Assert.Empty(LocalNotifications.Scheduled);
    }

    [Theory]
    [InlineData("", false), InlineData("2.0", true)]
    public void A_newer_version_is_offered_after_a_while_and_brought_when_the_player_agrees(string version, bool isOffered)
    {
        Build = Build with { NewerVersion = version };
        Open(3);
        Assert.False(Window<InAppUpdateView>().IsActivated());
        // Right after opening the window must still be closed, and six seconds later it is there
        // if a newer version is known.
        Seconds(6);
        Assert.Equal(isOffered, Window<InAppUpdateView>().IsActivated());
        if (!isOffered) return;
        Press(Key.Enter);
        Seconds(2);
        // Two seconds after the player agreed the download stands at half, and after three more it
        // is done.
        Assert.Contains("50%", Seen(Window<InAppUpdateView>()).OfType<Label>().Select(l => l.Text));
        Seconds(3);
        Assert.Contains(Seen(Window<InAppUpdateView>()).OfType<Label>(), l => l.Key == "update.done");
    }

    [Theory]
    [InlineData(false), InlineData(true)]
    public void Pages_elsewhere_are_offered_to_who_has_learned_to_play(bool hasLearned)
    {
        List<string> opened = [], told = [];
        Link.Opener = page => { opened.Add(page); return true; };
        SocialButton.OnSocialButtonClick.Add(told.Add);
        Links.Data = new(Network: "https://example.org/page", Chat: "https://example.org/chat");
        Open(3, () => SaveManager.ANY_GAMEPLAY_TUTORIAL_IS_COMPLETED = hasLearned);
        // ToList fixes the buttons before the first click, as a click may change the tree that is
        // being walked through. The network's button comes before the chat's, which gives the
        // order expected below.
        foreach (var button in Seen().OfType<Button>().Where(b => b.Hint?.StartsWith("menu.our_") == true).ToList()) button.Click();
        Assert.Equal(hasLearned ? ["https://example.org/page", "https://example.org/chat"] : [], opened);
        Assert.Equal(hasLearned ? ["vk", "tgchat"] : [], told);
    }

    /// <summary>
    /// On Google Play the question needs a review page and opens it once. On Rustore it needs none
    /// and requests the review flow instead, and on CrazyGames it is asked without opening or
    /// requesting anything.
    /// </summary>
    [Theory]
    [InlineData(AppsMarket.GooglePlay, "", false, 0), InlineData(AppsMarket.GooglePlay, "https://example.org/", true, 1)]
    [InlineData(AppsMarket.Rustore, "", true, 0), InlineData(AppsMarket.CrazyGames, "", true, 0)]
    public void Whoever_knows_the_game_is_asked_for_a_rating_once(AppsMarket market, string page, bool isAsked, int pages)
    {
        int opened = 0, requests = 0;
        Link.Opener = _ => { opened++; return true; };
        ReviewMergeHandler.OnRuStoreRequestReviewFlow.Add((_, _) => requests++);
        Build = Build with { Market = market, Connection = true };
        Links.Data = Links.Data with { Review = page };
        Open(10);
        Frames(5);
        Assert.Equal(isAsked, Window<ReviewWindowView>().IsActivated());
        if (!isAsked) return;
        Window<ReviewWindowView>().CurrentStars = 5;
        Window<ReviewWindowView>().ReviewOK();
        // In each case where the question was asked the save must remember it, whatever way the
        // rating took.
        Assert.Equal((pages, market == AppsMarket.Rustore ? 1 : 0, true), (opened, requests, SaveManager.IS_REVIEWED));
        Assert.False(Window<ReviewWindowView>().IsActivated());
        Assert.Empty(Errors);
    }

    [Fact]
    public void Sharing_pays_once_and_only_who_took_what_there_is_to_send()
    {
        Open(10);
        (int shared, ShareSheet.Folder) = (0, "");
        ShareController.OnShared.Add(() => shared++);
        MenuEventsManager.ShareButtonClick();
        // Closing the sheet without taking anything must not count as sharing.
        Window<ShareSheet>().Disable();
        Assert.Equal(0, shared);
        MenuEventsManager.ShareButtonClick();
        Seconds(1);
        // Pressed twice, but OnShared may be raised just once.
        for (int i = 0; i < 2; i++) ButtonOf("Copy text, save picture").Click();
        Assert.Equal((1, true), (shared, Clipboard.Text.Contains("Brelvo")));
    }

    [Fact]
    public void An_icon_on_the_desktop_starts_the_game_and_pays_once()
    {
        string place = Directory.CreateTempSubdirectory().FullName;
        (DesktopIcon.Folder, DesktopIcon.Program) = (Directory.CreateDirectory($"{place}/desktop").FullName, $"{place}/a $50 game");
        File.WriteAllText(DesktopIcon.Program, "");
        Open(3);
        Pages.Open("Settings");
        var settings = Pages.Children.OfType<SettingsPage>().Single();
        settings.Choose(6);
        bool IsOffered() => Texts(settings).Contains("Icon on the desktop");
        long coins = SaveManager.CURRENCY_LONG;
        // The second round shows that the icon can be made again after it was deleted, but that
        // the coins are not paid again.
        for (int i = 0; i < 2; i++)
        {
            Assert.True(IsOffered());
            Seen(settings).OfType<ListRow>().First(row => Texts(row).Contains("Icon on the desktop")).Submit();
            Frames(2);
            ButtonOf("Add it").Click();
            Seconds(1);
            Assert.Equal((false, false), (IsOffered(), Window<ShortcutDialogWindowView>().IsActivated()));
            // Single also checks that one icon was written and nothing else.
            string icon = Directory.GetFiles(DesktopIcon.Folder).Single();
            // Inside the quotes of a desktop entry the dollar sign needs a backslash, and that
            // backslash is itself doubled, so the file holds two of them before the sign.
            if (OperatingSystem.IsLinux()) Assert.Contains($"Exec=\"{place}/a \\\\$50 game\"", File.ReadAllLines(icon));
            File.Delete(icon);
            // With the icon deleted, this makes the settings offer it again for the next round.
            YandexWebGL.OnCanShowShortcutDialog.Raise(false);
        }
        // Two icons were made, but 15,000 coins came in all.
        Assert.Equal(coins + 15_000, SaveManager.CURRENCY_LONG);
        Directory.Delete(place, true);
    }

    /// <summary>
    /// A price given as text and a number for "new" still make one product. Text that is no JSON
    /// gives an empty list and one reported error instead of an exception.
    /// </summary>
    [Theory]
    [InlineData("[]", 0, 0), InlineData("""[{ "id": "a", "price": "5", "new": 1 }]""", 1, 0), InlineData("no list", 0, 1)]
    public void The_lists_of_a_portal_are_read(string json, int products, int errors)
    {
        Assert.Equal(products, PortalLists.ProductsJsonReader(json).Count);
        Assert.Equal(errors, Errors.Count);
    }

    [Fact]
    public void An_address_that_answers_tells_of_a_network_and_where_it_fails_the_other_one_is_asked()
    {
        using var site = new Site();
        Links.Data = Links.Data with { Probe = site.At("/blocked"), RegionalProbe = site.At("/near") };
        Build = Build with { Connection = false };
        Purchaser.isYouKassa = true;
        List<bool> told = [];
        AuthorizationCheck.OnUpdateInternetConnection.Add(told.Add);
        for (int i = 0; i < 3; i++)
        {
            var check = AuthorizationCheck.CheckInternetConnection(default);
            // Each check ends before the next begins, so that the requests arrive in a fixed
            // order.
            Until(() => check.IsCompleted);
        }
        // Once "/blocked" has failed it is not asked again. The network is told once although
        // "/near" answered twice, so a repeated result is not told anew.
        Assert.Equal(["/blocked", "/near", "/near"], site.Asked);
        Assert.Equal([true], told);
    }

    /// <summary>Answers every question, those for "/blocked" with an error.</summary>
    sealed class Site : IDisposable
    {
        /// <summary>
        /// Port 0 lets the system pick a free one, so the real number can be read only after Start.
        /// </summary>
        readonly TcpListener _door = new(IPAddress.Loopback, 0);
        public List<string> Asked { get; } = [];

        public Site()
        {
            _door.Start();
            Task.Run(async () =>
            {
                while (true)
                {
                    using var guest = await _door.AcceptTcpClientAsync();
                    using var text = new StreamReader(guest.GetStream());
                    // The first line reads like "GET /near HTTP/1.1", so the second word is the
                    // page.
                    string page = (await text.ReadLineAsync())!.Split(' ')[1];
                    // Reads the headers up to the empty line or the end of the stream, since
                    // closing with unread data could reset the connection before the answer
                    // arrives.
                    while (await text.ReadLineAsync() is { Length: > 0 }) { }
                    // Noted before the answer is sent, so the page is in the list by the time the
                    // check that asked for it completes.
                    Asked.Add(page);
                    // No content and a closed connection tell the client that nothing more will
                    // come, and each check has to connect anew.
                    await guest.GetStream().WriteAsync(Encoding.ASCII.GetBytes(
                        $"HTTP/1.1 {(page == "/blocked" ? 500 : 200)} So\r\nContent-Length: 0\r\nConnection: close\r\n\r\n"));
                }
            });
        }

        public string At(string page) => $"http://127.0.0.1:{((IPEndPoint)_door.LocalEndpoint).Port}{page}";
        /// <summary>
        /// Stopping makes the waiting accept fail, which ends the endless loop.
        /// </summary>
        public void Dispose() => _door.Stop();
    }
}
