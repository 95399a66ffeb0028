/*
 * Tests gift codes from the window where one player creates them to the window where another
 * redeems them. Begin starts the game anew as a given player, so one test can play giver, stranger
 * and friend in turn, with the code string carried between them. Send and Redeem work the windows
 * through typed letters and keys, and Owned is compared before and after. Other tests call
 * PromotionalCodeGenerator directly for the form of the code, or read the save file for what is
 * stored. Publisher's words, passes and the switch that hides codes are covered as well.
 */
using Brelvo.Engine.Storage;
using Brelvo.Game.Cases;
using Brelvo.Game.Items;
using Brelvo.Game.Rewards.Codes;
using Brelvo.Game.Services;
using Brelvo.Game.Services.Achievements;
using static Brelvo.Game.Core.Saves.PromotionalCodeRewardType;

namespace Brelvo.Tests;

public class CodeTests : OpenMenu
{
    const string Giver = "1111111", Friend = "2222222";
    /// <summary>
    /// The knife's item number, and the fee that giving it away costs.
    /// </summary>
    const int Knife = 10613, Legendary = 7500;

    /// <summary>A player with this number, and the codes open as they are shipped.</summary>
    void Begin(string player, Action? progress = null, string? folder = null)
    {
        // Drops the state of whoever played before. The folder is set before Prepare, so that the
        // new start already works with it.
        BeginAnew();
        UserFolder.Path = folder;
        Prepare();
        Scenes.Lasting.Add(new SceneObject { Components = { new RemoteConfigController() } });
        // The menu shows codes only once the configuration has arrived, so it is opened after
        // that.
        Until(() => RemoteConfigController.IsFetched, .001f);
        Open(6, () =>
        {
            SaveManager.USER_PROMO_ID2 = player;
            progress?.Invoke();
        });
    }

    /// <summary>
    /// Owns enough for any of the tested gifts: 10,000 covers the highest fee of 7500, and 60 likes
    /// cover the 50. The test's own progress runs last and can take something away again.
    /// </summary>
    void BeginGiver(Action? progress = null) => Begin(Giver, () =>
    {
        (SaveManager.CURRENCY_LONG, SaveMultiplayerValues.LIKES) = (10_000, 60);
        foreach (int id in new[] { 10501, 10502, 10714, Knife }) SaveManager.SAVED_SKINS_ID_DICTIONARY[id] = 1;
        SaveManager.SAVED_CASES_DICTIONARY[5] = 1;
        progress?.Invoke();
    });

    static (int Knives, int Cases, int Likes) Owned =>
        (InventoryKnives.Instance.GetNumberOfItems(Knife), CaseInventory.CountCasesInInventoryByID(5), SaveMultiplayerValues.LIKES);

    static void Type(string text) { foreach (char letter in text) { Devices.Type(letter); Frames(1); } }

    /// <summary>As a player does: the gift, the number, and yes.</summary>
    static void Send(PromotionalCodeRewardType type, int value, string player)
    {
        MenuWindowsLoader.Open<GiftPromotionalCodeCreatorWindow>().Choose(new(type, value));
        Frames(1);
        Type(player);
        // The first Enter confirms the number, the second says yes to the question. The half
        // seconds between let the windows come and go.
        Press(Key.Enter);
        Seconds(.5f);
        Press(Key.Enter);
        Seconds(.5f);
    }

    /// <summary>What the window says to the code.</summary>
    static string Redeem(string code)
    {
        var window = MenuWindowsLoader.Open<PromotionalCodeWindow>();
        Frames(1);
        Type(code);
        Press(Key.Enter);
        // Keeps whichever of the three possible answers are on screen; the Single below fails when
        // there is none or more than one.
        var answers = Seen(window).OfType<Label>().Select(l => l.Key).Intersect(["codes.yours", "codes.wrong", "codes.used"]).ToList();
        window.Disable();
        Seconds(1);
        return Assert.Single(answers)!;
    }

    /// <summary>
    /// After the fee come the knives, cases and likes that change hands. For likes the value is an
    /// amount, for the others an item's number.
    /// </summary>
    [Theory]
    [InlineData(Item, Knife, Legendary, 1, 0, 0)]
    [InlineData(Case, 5, 1000, 0, 1, 0)]
    [InlineData(Likes, 50, 1000, 0, 0, 50)]
    public void A_gift_goes_from_one_player_to_one_other_once(PromotionalCodeRewardType type, int value, int fee, int knives, int cases, int likes)
    {
        BeginGiver();
        var before = Owned;
        Send(type, value, Friend);
        // The save holds the code in its plain form; Spoken makes the form that is shown to the
        // player and passed on.
        string code = PromotionalCodeGenerator.Spoken(Assert.Single(SaveManager.CREATED_PROMO_CODES).Key);
        Assert.Contains(Seen().OfType<Label>(), l => l.Text == code);
        Assert.Equal((before.Knives - knives, before.Cases - cases, before.Likes - likes), Owned);
        Assert.Equal(10_000 - fee, SaveManager.CURRENCY_LONG);

        // The code is bound to the number it was made for, so a third player gets nothing from it.
        Begin("3333333");
        Assert.Equal("codes.wrong", Redeem(code));
        Begin(Friend);
        before = Owned;
        // The order counts: the code in small letters is accepted first, and the same code with
        // spaces for dashes is then recognised as used.
        Assert.Equal(["codes.yours", "codes.used"], new[] { code.ToLowerInvariant(), code.Replace("-", " ") }.Select(Redeem));
        Assert.Equal((before.Knives + knives, before.Cases + cases, before.Likes + likes), Owned);
    }

    [Fact]
    public void Who_gives_his_first_cases_away_unopened_finds_no_new_ones()
    {
        Open(6);
        // Gives the starting cases away one by one until none is left. An empty inventory must not
        // be taken for a new player's when the menu opens again.
        foreach (int first in CasesData.Start.Cases.Keys.ToList())
            while (CaseInventory.CountCasesInInventoryByID(first) > 0) new PromotionalCode(Case, first).Send();
        Open(); // he comes back from a level
        Assert.Equal(0, CaseInventory.CountAllCasesInInventory());
    }

    [Fact]
    public void Whoever_can_read_the_code_has_it_in_his_save_and_the_gift_no_longer()
    {
        string folder = Directory.CreateTempSubdirectory().FullName;
        Begin(Giver, folder: folder);
        InventoryKnives.Instance.AddNewSkin(Knife, false);
        SaveManager.CURRENCY_LONG = Legendary;
        byte[] save = [];
        // Read inside the event, at the moment the code is announced. A save written only later
        // would leave the old contents here and let a player keep both gift and code.
        GiftPromotionalCodeCreatorWindow.OnCreatedGiftPromoCode.Add(() => save = File.ReadAllBytes(Path.Combine(folder, "SaveFile.es3")));
        Send(Item, Knife, Friend);
        SafeFile.Finish();
        UserFolder.Path = null;
        Directory.Delete(folder, true);

        var stored = SaveManager.ReadSave(save);
        Assert.Single(stored.Get(nameof(SaveManager.CREATED_PROMO_CODES), new Dictionary<string, string>()));
        Assert.DoesNotContain(Knife, stored.Get(nameof(SaveManager.SAVED_SKINS_ID_DICTIONARY), new Dictionary<int, int>()).Keys);
        // The default of 1 tells a stored 0 from a missing entry. The player had exactly the fee,
        // so 0 is what remains.
        Assert.Equal(0, stored.Get(nameof(SaveManager.CURRENCY_LONG), 1L));
    }

    [Fact]
    public void Every_gift_fits_into_a_code_and_no_slip_turns_one_into_another()
    {
        DebugParameters.Build = DebugParameters.Build with { CodeKey = "a key" };
        var gifts = ItemsInformationController.Asset.GetCombinedSkinInfos().Select(i => new PromotionalCode(Item, i.ID))
            .Concat(CasesData.AllCases.Select(c => new PromotionalCode(Case, c.ID))).ToList();
        // Writes and reads back a code for each item and case there is, so a new one with a number
        // too large for the code would fail here.
        Assert.All(gifts, gift => Assert.Equal(gift, PromotionalCodeGenerator.Read(PromotionalCodeGenerator.Write(gift, Friend), Friend)));

        string code = PromotionalCodeGenerator.Write(gifts[0], Friend);
        // Puts each of the 31 other letters of the alphabet at each place of the code.
        var slips = from i in Enumerable.Range(0, code.Length)
                    from letter in "0123456789ABCDEFGHJKMNPQRSTVWXYZ"
                    where letter != code[i]
                    select code[..i] + letter + code[(i + 1)..];
        // Swaps neighbours. Equal ones are left out, as swapping them gives the same valid code.
        var swaps = from i in Enumerable.Range(1, code.Length - 1)
                    where code[i] != code[i - 1]
                    select code[..(i - 1)] + code[i] + code[i - 1] + code[(i + 1)..];
        // A code one letter too short or too long must be refused too. Refusal is the default
        // value, not an exception.
        Assert.All(slips.Concat(swaps).Append(code[1..]).Append(code + "0"), slip => Assert.Equal(default, PromotionalCodeGenerator.Read(slip, Friend)));
        DebugParameters.Build = DebugParameters.Build with { CodeKey = "another" };
        // A code written under one key does not read under another, so changing the key voids the
        // codes already given out.
        Assert.Equal(default, PromotionalCodeGenerator.Read(code, Friend));
    }

    /// <summary>
    /// Dashes and spaces fall away and look-alikes are unified: the Cyrillic letters become E and
    /// H, o becomes 0, i and l become 1, and the bar is dropped.
    /// </summary>
    [Theory]
    [InlineData("AB0C-1Е2Н", "AB0C1E2H")] // the last letters from a Russian keyboard
    [InlineData(" abo c|i l", "AB0C11")]
    public void A_code_may_be_typed_as_it_was_heard(string typed, string meant) => Assert.Equal(meant, PromotionalCodeGenerator.Plain(typed));

    /// <summary>
    /// Each row breaks one condition of a gift that would otherwise go through. Progress runs at
    /// the end of BeginGiver, so it overrides the giver's stock, and the clock is read then and not
    /// when the rows are built.
    /// </summary>
    public static TheoryData<string, Action> Refusals => new()
    {
        { Giver, () => { } }, // his own number
        { "22222", () => { } },
        { Friend, () => SaveManager.CURRENCY_LONG = Legendary - 1 },
        { Friend, () => SaveManager.LAST_CLOUD_SAVE_TIME = Clock.Utc.AddHours(-23) },
        { Friend, () => (SaveManager.PROMOTIONAL_CODES_DAILY_CREATE_COUNT, SaveManager.LAST_CREATE_PROMOCODE_DATE_TIME) = (3, Clock.Utc) },
        { Friend, () => SaveManager.SAVED_SKINS_ID_DICTIONARY.Remove(Knife) },
    };

    /// <summary>
    /// Actions cannot be serialized, so the rows are not listed one by one when the tests are
    /// discovered.
    /// </summary>
    [Theory, MemberData(nameof(Refusals), DisableDiscoveryEnumeration = true)]
    public void A_gift_that_may_not_go_stays_and_costs_nothing(string player, Action progress)
    {
        Now(new(2026, 12, 23, 12, 0, 0));
        BeginGiver(progress);
        // Taken after progress has run, since some rows change the money or the items themselves.
        var before = (Owned, SaveManager.CURRENCY_LONG);
        Send(Item, Knife, player);
        Assert.Empty(SaveManager.CREATED_PROMO_CODES);
        Assert.Equal(before, (Owned, SaveManager.CURRENCY_LONG));
    }

    [Fact]
    public void A_word_of_the_publisher_counts_once_also_for_who_has_taken_over_a_copy()
    {
        Begin(Friend);
        Assert.Equal(["codes.yours", "codes.used"], new[] { "Lantern", "LANTERN" }.Select(Redeem));
        // Even with this list emptied the word stays used, so the redemption must be known from
        // something else in the save as well.
        SaveManager.COLLECTED_PROMOTIONAL_CODES.Clear();
        Assert.Equal("codes.used", Redeem("lantern"));
        Assert.Equal(1, CaseInventory.CountCasesInInventoryByID(17));
        Begin(Friend);
        RemoteConfigController.SpecialPromo = "";
        Assert.Equal("codes.wrong", Redeem("lantern"));
    }

    [Fact]
    public void An_owner_gives_one_pass_away_and_who_got_his_so_gives_none()
    {
        BeginGiver(() => SaveManager.IS_PREMIUM_BOUGHT = true);
        Send(Vip, 0, Friend);
        // The second pass produces no code, as the Single below shows.
        Send(Vip, 0, "3333333");
        string code = Assert.Single(SaveManager.CREATED_PROMO_CODES).Key;
        Begin(Friend);
        Assert.Equal("codes.yours", Redeem(code));
        Assert.Equal((true, false), (SaveManager.IS_PREMIUM_BOUGHT, IAPRewardsController.CanGiveVip));
        SaveManager.COLLECTED_PROMOTIONAL_CODES.Clear(); // a copy of the save was taken over
        // Checking the purchases again must not turn a pass received as a gift into one that can
        // be given on.
        IAPRewardsController.CheckIAPs();
        Assert.False(IAPRewardsController.CanGiveVip);
    }

    [Fact]
    public void Nobody_sees_codes_while_the_publisher_keeps_them_closed()
    {
        string[] ways = ["Codes and gifts", "Give to a friend"];
        // Opened without the configuration that Begin brings, so codes stay closed although there
        // is a case to give.
        Open(6, () => SaveManager.SAVED_CASES_DICTIONARY[5] = 1);
        Assert.Empty(Ways());
        Assert.DoesNotContain(Achievement.Open, a => a.Codes);
        Begin(Giver, () => SaveManager.SAVED_CASES_DICTIONARY[5] = 1);
        Assert.Equal(ways, Ways());
        Assert.Contains(Achievement.Open, a => a.Codes);

        IEnumerable<string> Ways()
        {
            // Listed at once, because opening the next window changes what is seen.
            var home = Seen().OfType<Button>().SelectMany(Texts).ToList();
            MenuWindowsLoader.Open<Game.Cases.Windows.CaseInventoryView>();
            Seconds(1);
            return home.Concat(Seen().OfType<Button>().SelectMany(Texts)).Intersect(ways);
        }
    }
}
