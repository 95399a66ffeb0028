/*
 * Plays Polygon.Level and checks its purchases, zones, quests, stashes and edges. The constructor
 * sets the clock to Noon and adds the LevelsHandler that WalkOwningAll reads. A test of the
 * harbour calls Walk or WalkOwningAll, which write the owned upgrades and then play the level.
 * RunAt and GoBy then set the player down before a thing and let GoOn start his run. What happened
 * is read from events, from the static saved values and from Gate.
 */
using Brelvo.Game.Cases;
using Brelvo.Game.Gameplay.Weapons;
using Brelvo.Game.Hub;
using Brelvo.Game.Hub.Managers;
using Brelvo.Game.Hub.Quests;
using Brelvo.Game.Hub.Windows;
using Brelvo.Game.Hub.Zones;
using Brelvo.Game.Hud.Results;
using Brelvo.Game.Items;
using Brelvo.Game.Items.Widgets;
using Brelvo.Game.Level;
using Brelvo.Game.Level.Design;
using Brelvo.Game.Rewards;
using Brelvo.Game.World;

namespace Brelvo.Tests;

/// <summary>The real harbour, walked in the real game scene.</summary>
public class HubTests : PlayedLevel
{
    /// <summary>
    /// The clock stands at this time until Now is called again, even while frames pass, so saved
    /// times can be compared for equality.
    /// </summary>
    static readonly DateTime Noon = new(2026, 6, 1, 12, 0, 0, DateTimeKind.Utc);

    /// <summary>
    /// Looked up at each use, so after another Play it is the harbour of the new scene. Upgrade
    /// throws for an unknown id, and Zone throws when the zone is of another type.
    /// </summary>
    static Polygon Hub => Scenes.Find<Polygon>()!;
    static PolygonUpgradeZone Upgrade(string id) => Hub.UpgradeZonesList.First(u => u.ID == id);
    static T Zone<T>(string id) where T : PolygonZone => (T)Upgrade(id).Zone;

    public HubTests()
    {
        Now(Noon);
        Scenes.Lasting.Add(new SceneObject { Components = { new LevelsHandler() } });
    }

    /// <param name="owned">Upgrades that were bought before.</param>
    static void Walk(params string[] owned)
    {
        // Written before Play, so that the harbour starts with these upgrades and with its
        // tutorial already done.
        SavePolygonValues.BOUGHT_UPGRADES_ID = [.. owned];
        SaveManager.TUTORIALS_COMPLETED.Add("visit_polygon");
        Play(Polygon.Level);
        Frames(2);
    }

    /// <summary>Every quest is open then, and no ring asks him on his way.</summary>
    static void WalkOwningAll()
    {
        SaveManager.COMPLETED_LEVELS = [.. LevelsHandler.Instance!.AllNormalLevelsInfo.Select(l => l.LevelNumber)];
        Walk([.. UpgradeInfo.All.Select(u => u.Id)]);
    }

    [Fact]
    public void Everything_can_be_bought_and_then_stands_and_works()
    {
        Walk();
        Assert.Equal(4, Hub.PolygonZones.Count);
        List<string> bought = [];
        Polygon.OnBoughtUpgrade.Add(u => bought.Add(u.ID));
        (SaveManager.CURRENCY_LONG, SaveMultiplayerValues.LIKES) = (100_000_000, 100_000);
        // Money, likes and progress lie far above what is asked, so only the items and cases of
        // each price have to be handed out below.
        GameProgressStats.levelsCompleted = GameProgressStats.completedAchivementsRewards = 999;
        GameProgressStats.countCompletedSecrets = GameProgressStats.countCompletedSuperSecrets = 999;
        GameProgressStats.completedGoldRewards = GameProgressStats.completedDiamondRewards = 999;
        // The list is copied first, because each purchase changes what the filter looks at.
        foreach (var upgrade in Hub.UpgradeZonesList.Where(u => !u.IsUnlocked).ToList())
        {
            // A price may name an item twice and then takes two, so one is added for each mention,
            // just before the purchase.
            foreach (int item in upgrade.Info.Costs.ItemIds) InventoryHelper.AddItemToInventory(item, view: false);
            foreach (int found in upgrade.Info.Costs.CaseIds) CaseInventory.AddCaseToInventory(found, 1);
            new WindowPolygonBuyUpgrade(upgrade).BuyUpgrade();
        }
        Seconds(3);
        // The order counts too: the event must come once for each upgrade that was not open from
        // the start, in the order of UpgradeInfo.All.
        Assert.Equal(UpgradeInfo.All.Where(u => !u.Opened).Select(u => u.Id), bought);
        Assert.Equal(UpgradeInfo.All.Count, Hub.PolygonZones.Count);
        Assert.InRange(SaveManager.FASTEST_SPEED, 0, 50); // a few steps back from each are no run
        // What came last is worn.
        Assert.Equal(
            (LevelColors.White, "aurora", "2, 1, 0"),
            (PolygonColorsManager.Current, SceneSkyboxController.Equipped.Key, string.Join(", ", SavePolygonValues.MUSIC_EQUIPPED)));
        Assert.Empty(Errors);
    }

    [Fact]
    public void A_price_is_lower_with_the_pass_and_asks_twice_for_what_it_names_twice()
    {
        var price = new HubPrice(Coins: 999);
        // The 800 coins lie between the two prices. A fifth less than 999 is 799.2, and the price
        // with the pass is the whole number 799.
        SaveManager.CURRENCY_LONG = 800;
        Assert.Equal((999, false), (price.Value, price.CanPay()));
        SaveManager.IS_PREMIUM_BOUGHT = true;
        Assert.Equal((799, true), (price.Value, price.CanPay()));

        var twice = new HubPrice(Items: ["still_water", "still_water"]);
        int item = twice.ItemIds[0];
        InventoryHelper.AddItemToInventory(item, view: false);
        // One owned piece covers one of the two mentions, so Missing still reports an entry and
        // CanPay stays false until the second piece is there. Pay then takes both.
        Assert.Equal([1], HubPrice.Missing(twice.ItemIds, HubPrice.Owned));
        Assert.False(twice.CanPay());
        InventoryHelper.AddItemToInventory(item, view: false);
        Assert.True(twice.CanPay());
        twice.Pay();
        Assert.Equal(0, HubPrice.Owned(item));
    }

    [Fact]
    public void Who_would_pay_with_what_he_wears_or_likes_sees_it()
    {
        Walk();
        var board = Upgrade("banner_skinsopened1");
        // The first item of the price is worn and the third is liked. The lists below must name
        // just these, so the marks don't spread to the other cells, whose names are the item ids.
        var (worn, liked) = (board.Info.Costs.ItemIds[0], board.Info.Costs.ItemIds[2]);
        foreach (int item in board.Info.Costs.ItemIds) InventoryHelper.AddItemToInventory(item, view: false);
        InventoryKnives.Instance.EquipSkin(worn);
        SaveManager.FAVORITES_EQUIPMENT_ID_LIST.Add(liked);
        var cells = Below(new WindowPolygonBuyUpgrade(board)).OfType<ItemFrame>().ToList();
        Assert.Equal([$"{worn}"], cells.Where(c => c.IsEquipped).Select(c => c.Name));
        Assert.Equal([$"{liked}"], cells.Where(c => c.IsFavourite).Select(c => c.Name));
    }

    /// <summary>
    /// Half an hour gives 25000 and leaves half an hour, so the farm is full at 50000 after 60
    /// minutes. Two hours give no more than that, and time that runs backwards gives nothing.
    /// </summary>
    [Theory]
    [InlineData(0, 0, "01:00:00")]
    [InlineData(30, 25000, "00:30:00")]
    [InlineData(120, 50000, "00:00:00")]
    [InlineData(-300, 0, "01:00:00")] // the clock was set back
    public void A_farm_fills_within_the_hour_and_pays_what_is_in_it(int minutes, int earned, string left)
    {
        Walk("farm_coins1");
        // The clock moves only after the harbour was entered at noon, so the minutes count from
        // then.
        Now(Noon.AddMinutes(minutes));
        var farm = Zone<ZoneFarm>("farm_coins1");
        farm.UpdateState();
        Assert.Equal([$"{earned}", left], Texts(farm.Object));

        long before = SaveManager.CURRENCY_LONG;
        farm.Collect();
        // Collecting saves the present time even when nothing was earned or the clock stands
        // before noon, so the hour begins anew from there.
        Assert.Equal((before + earned, Noon.AddMinutes(minutes)), (SaveManager.CURRENCY_LONG, SavePolygonValues.LAST_TIME_COLLECTED["farm_coins1"]));
        Assert.Equal(["0", "01:00:00"], Texts(farm.Object));
    }

    [Fact]
    public void Each_island_has_a_floor_of_its_own_whatever_colour_the_player_chooses()
    {
        Walk("color_orange");
        PolygonColorsManager.Equip(UpgradeInfo.All.First(u => u.Id == "color_orange"));
        Frames(2);
        // Only enabled renderers count, as a hidden floor is not seen. No two may share a material
        // name, and there must be as many as there are islands.
        var islands = Run.GetCurrentStage()!.Object.All<MeshRenderer>().Where(r =>
            r.Enabled && (r.Object.Name.StartsWith("Island ") || r.Object.Name == "Floor"));
        var floors = islands.Select(r => r.Material!.Name).ToList();
        Assert.Equal(floors.Count, floors.Distinct().Count());
        Assert.Equal(HubPlan.Islands.Count(), floors.Count);
    }

    /// <summary>
    /// Reads the labels depth first, a parent before its children, so the expected texts stand in
    /// that order. Labels that read "15" are left out.
    /// </summary>
    static IEnumerable<string> Texts(SceneObject from) =>
        (from is Label label ? [label.Text] : Array.Empty<string>()).Concat(from.Children.SelectMany(Texts)).Where(t => t != "15");

    /// <summary>
    /// The shares .7, .2 and .1 are laid end to end, and the upper edge belongs to the share below
    /// it: .7 still draws the first, .75 lies in the second, which ends at .9, and 1 draws the
    /// last.
    /// </summary>
    [Theory]
    [InlineData(0, 0)]
    [InlineData(.7f, 0)]
    [InlineData(.75f, 1)]
    [InlineData(1, 2)]
    public void A_generator_draws_by_shares(float chance, int drawn)
    {
        HubZones.Chance[] pool = [.. new[] { .7f, .2f, .1f }.Select(share => new HubZones.Chance(share, 0, 100, 0, null, 0, null, null, null))];
        Assert.Same(pool[drawn], ZoneRewardsGenerator.Draw(pool, chance));
    }

    /// <summary>What was made is kept until the player has really taken it; only then the time runs for the next.</summary>
    [Fact]
    public void A_generator_keeps_its_reward_until_it_is_taken()
    {
        Walk("generator1");
        var generator = Zone<ZoneRewardsGenerator>("generator1");
        Game.Level.Goals.MenuLevelRewardInformation.RewardValue? offered = null;
        // Keeps the very reward that was offered, because TakeReward needs it below.
        GameEventsManager.OnRewardCollected.Add(reward => offered = reward);
        Assert.True(generator.CanCollectReward());
        generator.SpawnReward();
        generator.CollectReward();
        // The clock moves so that offer and taking can be told apart. The saved time stays at noon
        // when some other reward is completed, and becomes half past twelve only when the offered
        // one is taken.
        Now(Noon.AddMinutes(30));
        MenuEventsManager.MenuLevelRewardComplete(); // something else was taken
        Assert.Equal(Noon, SavePolygonValues.LAST_TIME_COLLECTED["generator1"]);
        MenuRewardsController.TakeReward(offered, false);
        Assert.Equal(Noon.AddMinutes(30), SavePolygonValues.LAST_TIME_COLLECTED["generator1"]);
        Assert.False(generator.CanCollectReward());
    }

    [Fact]
    public void A_course_keeps_the_best_time_of_those_who_ran_it()
    {
        Walk("parkour_tide1");
        var course = Zone<ZoneParkourChallenge>("parkour_tide1");
        // Null as long as no time was saved. Rounding to a tenth keeps tiny differences of the
        // level clock out of the comparison.
        float? Best() => SavePolygonValues.RECORD_CATEGORIES.TryGetValue("parkour_tide1", out float best) ? MathF.Round(best, 1) : null;
        void RunFor(float seconds)
        {
            // No frames pass here: the level clock jumps ahead in one step, and UpdateTime is
            // called by hand so that the course notices.
            course.StartParkour();
            Run.IncreaseLevelTimePassed(seconds);
            course.UpdateTime();
        }

        // False both when there is no knife and when it was already collected.
        bool HasKnife() => Scenes.Find<WeaponBonus>() is { IsCollected: false };

        RunFor(.5f);
        course.FinishParkour();
        Assert.Null(Best()); // nobody is that fast
        Assert.False(HasKnife());
        RunFor(50);
        Assert.True(HasKnife());
        Scenes.Find<WeaponBonus>()!.Collect(course.Object);
        course.FinishParkour();
        // The times are 50, 42.5 and 50 again: a faster run replaces the record and a slower one
        // leaves it.
        RunFor(42.5f);
        Assert.True(HasKnife()); // each run has its own
        course.FinishParkour();
        RunFor(50);
        course.FinishParkour();
        Assert.Equal(42.5f, Best());

        // Each of these must break off a run of 5 seconds. If it went on, FinishParkour would save
        // a time better than 42.5. The last one shows that a run of 1801 seconds ends by itself.
        foreach (var end in (Action[])
        [
            GameEventsManager.RestartLevel,
            GameEventsManager.TryAgain,
            GameEventsManager.LoadCheckpoint,
            ReturnNet.OnCaught.Raise,
            () => RunFor(1801),
        ])
        {
            RunFor(5);
            end();
            Assert.False(course.ActiveRun);
            course.FinishParkour();
        }
        Assert.Equal(42.5f, Best());
        Assert.Empty(Errors);
    }

    /// <summary>
    /// A limit of 0 is met by any finished run, but a record of 0 means there was none and opens
    /// nothing. With a limit of 45, 46 is too slow and 44.9 is enough.
    /// </summary>
    [Theory]
    [InlineData(0, 46, true)]
    [InlineData(0, 0, false)]
    [InlineData(45, 46, false)]
    [InlineData(45, 44.9f, true)]
    public void A_fast_run_opens_secrets(float limit, float record, bool isOpen) => Assert.Equal(isOpen, ZoneSecretTimerUnlock.IsOpen(limit, record));

    /// <summary>
    /// After the month come the saved season, the days since it changed, and the two season ids
    /// expected after the walk. In March a winter of 39 days stays and one of 41 is over; in
    /// December one that is over starts again.
    /// </summary>
    [Theory]
    [InlineData(6, 0, 10, 0, 0)]  // summer
    [InlineData(12, 0, 100, 1, 1)] // it comes by itself
    [InlineData(12, 1, 41, 1, 1)] // and is renewed at once
    [InlineData(3, 1, 41, 0, 0)]
    [InlineData(3, 1, 39, 1, 1)]
    [InlineData(3, 1, -500, 1, 1)] // the clock was set back
    public void Winter_comes_lasts_forty_days_and_goes(int month, int season, int daysAgo, int shown, int bought)
    {
        var now = new DateTime(2026, month, 15, 0, 0, 0, DateTimeKind.Utc);
        // The clock and the saved season are set before Walk, since the harbour settles the season
        // when it starts.
        Now(now);
        (SavePolygonValues.CURRENT_SEASON_ID, SavePolygonValues.CURRENT_BOUGHT_SEASON_ID, SavePolygonValues.LAST_SEASON_CHANGE) =
            (season, season, now.AddDays(-daysAgo));
        Walk();
        Assert.Equal((shown, bought), (SavePolygonValues.CURRENT_SEASON_ID, SavePolygonValues.CURRENT_BOUGHT_SEASON_ID));
        // With -500 days the saved change lies in the future and must be brought back to the
        // present or earlier.
        Assert.True(SavePolygonValues.LAST_SEASON_CHANGE <= now);
    }

    /// <summary>The last one may be any ring. A wrong one that is the first begins the order anew.</summary>
    [Theory]
    [InlineData("0123456", true)]
    [InlineData("02123456", false)]
    [InlineData("010123456", true)]
    [InlineData("012345", false)]
    [InlineData("0123450", true)]
    [InlineData("012340123450", true)]
    public void Rings_that_are_greeted_in_their_order_open_the_lee(string order, bool opens)
    {
        Walk();
        // Each digit is an index into the sequence. In "010123456" the second 0 is wrong, but as
        // the first ring it starts a new order, which the rest completes. In "02123456" the 2 is
        // wrong and loses the first step, and no 0 follows. In "0123450" six steps are right and
        // the seventh may be any.
        foreach (char step in order) GameEventsManager.UpgradeZoneTriggerEnter(Upgrade(HubZones.All.Sequence[step - '0']));
        Assert.Equal(opens, Upgrade("teleport_lee").Object.IsActive);
    }

    /// <summary>Players run by themselves, and the harbour has edges.</summary>
    [Fact]
    public void Who_only_looks_about_stays_on_the_quay_and_who_falls_is_soon_back()
    {
        Walk();
        var start = Player.motor.Position;
        // Neither waiting nor turning the view may set him off; only the key in GoOn does.
        Seconds(5);
        Devices.Move(Axes.Mouse, new(300, 0));
        Seconds(5);
        Assert.True(Vector3.Distance(start, Player.motor.Position) < 1);

        GoOn();
        Seconds(1);
        Assert.True(Vector3.Distance(start, Player.motor.Position) > 10);

        // Sets him below the harbour. Within four seconds he must stand on an island, without the
        // window of a lost run.
        Player.motor.SetPosition(new(60, -20, -40));
        Seconds(4);
        Assert.Contains(HubPlan.Islands, island => island.Carries(Player.motor.Position));
        Assert.False(Gate.IsLoseWindowShow);
    }

    /// <summary>He is set down in no ring, gate or present, also in winter.</summary>
    [Theory, InlineData(false), InlineData(true)]
    public void Who_falls_sets_nothing_off(bool ownsAll)
    {
        // A December date brings the winter by itself, so its things stand there as well.
        Now(new(2026, 12, 24, 0, 0, 0, DateTimeKind.Utc));
        Walk(ownsAll ? [.. UpgradeInfo.All.Select(u => u.Id)] : []);
        foreach (var island in HubPlan.Islands.Where(i => i.Name != HubPlan.Lee))
            for (int turn = 0; turn < 360; turn += 30)
            {
                // Twelve directions around each island, 6 units beyond its reach and far below it,
                // so that he is brought back from each side. No window may then have paused the
                // game and no course may have begun.
                Player.TeleportToPoint((island.Middle + Compass.Ahead(turn) * (island.Reach + 6)) with { Y = -60 }, Quaternion.Identity);
                Seconds(2);
                Assert.False(Gate.IsPermanentPause, $"{island.Name}, {turn}");
                Assert.DoesNotContain(Hub.Zones<ZoneParkourChallenge>(), course => course.ActiveRun);
            }
    }

    [Fact]
    public void A_ring_at_the_edge_opens_for_nobody_who_fell_behind_it()
    {
        Walk();
        int caught = 0;
        ReturnNet.OnCaught.Add(() => caught++);
        var ring = Upgrade("chimes_bells").Object.Position;
        // Points from the island's middle to the ring. He starts on that line before the ring and
        // looks outwards, so his run leads through it and over the edge.
        var away = (ring - HubPlan.Stage.Island("bells").Middle).Flat();
        GameEventsManager.CollectTeleportToCustomPoint(HubPlan.StandingPoint("Before it", ring - away * 12, Compass.Of(away)));
        GoOn();
        Seconds(5);
        // He must have been caught just once, and the ring he crossed must not have opened its
        // window.
        Assert.Equal((1, false), (caught, Gate.IsPermanentPause));
    }

    /// <summary>It sets him down at the island's edge, where the whole harbour is seen.</summary>
    [Fact]
    public void Who_runs_through_the_gate_to_the_lee_stands_there_until_he_goes_on()
    {
        WalkOwningAll();
        GoBy("portal to the lee");
        Seconds(3);
        Assert.True(HubPlan.Stage.Island(HubPlan.Lee).Carries(Player.motor.Position));
    }

    static void GoOn()
    {
        // A short press is enough, since he runs by himself afterwards.
        Devices.Press(Key.W);
        Seconds(.1f);
        Devices.Release(Key.W);
    }

    /// <summary>Sets the player down before a thing and lets him run at it, or past its middle by some metres.</summary>
    static void RunAt(string id, float past = 0, float seconds = 2)
    {
        var thing = Upgrade(id).Object;
        // He stands 14 units in front of the thing and faces it. With past at 0 he runs straight
        // at it; with 2 his line is shifted sideways and passes its middle by that much.
        GameEventsManager.CollectTeleportToCustomPoint(HubPlan.StandingPoint(
            "Before it", thing.Position + thing.Forward * 14 - thing.Right * past, Compass.Of(-thing.Forward)));
        GoOn();
        Seconds(seconds);
    }

    /// <summary>All that can be done in the harbour alone, with all that is said on the way.</summary>
    [Theory]
    [InlineData("counted", "scanners, lens 0, lens 1, lens 2, lens 3, lens 4, scanners")]
    [InlineData("light", "Letter of light, lookout, quay")]
    [InlineData("lee", "Letter of lee, lee")]
    public void Who_goes_where_a_quest_leads_is_paid(string quest, string way)
    {
        WalkOwningAll();
        List<string> paid = [];
        GameEventsManager.OnRewardsCollected.Add(rewards => paid.AddRange(rewards.Select(r => r.RewardId)));
        // The stops are names that PlaceOf understands, taken in the order in which the quest asks
        // for them. The scanners come first and last.
        foreach (string stop in way.Split(", ")) GoBy(stop);
        Assert.Equal([$"quest_{quest}_1", $"quest_{quest}_2"], paid);

        var window = Scenes.Find<GameWin>()!.Object.Children.OfType<SecretFoundWindow>().Single();
        // The first Back doesn't close the window but leads to the view where the rewards are
        // taken. The second one closes it, and it is gone within a second.
        window.Back();
        Assert.True(paid.TrueForAll(SaveManager.COMPLETED_REWARDS_MENU_LEVELS.Contains));
        Assert.Contains("endless.go_on", Below(window).OfType<Label>().Select(l => l.Key)); // he sees himself take them
        window.Back();
        Seconds(1);
        Assert.False(window.IsActive);
        Assert.Empty(Errors);
    }

    [Theory]
    [InlineData("weights", "garden")]
    [InlineData("clappers", "lens 5, bells")]
    public void Who_searches_the_levels_for_a_quest_is_paid_in_the_harbour(string quest, string way)
    {
        WalkOwningAll();
        // The quest's letter is read before the levels are searched.
        GoBy($"Letter of {quest}");
        foreach (var level in QuestPlan.All.Places.Where(p => p.Level != null && p.Quest == QuestPlan.All.Quests.First(q => q.Key == quest).Id)
            .GroupBy(p => p.Level))
        {
            Play(LevelCatalogue.All.Levels.First(l => LevelCatalogue.All.FileOf(l) == $"levels/{level.Key}.jsonc"));
            // NextStage only leads forward, so the places of a level are visited by rising stage.
            foreach (var place in level.OrderBy(p => p.Stage))
            {
                // Places count stages from 1 and GetCurrentStageIndex counts from 0, hence the
                // added one.
                while (Run.GetCurrentStageIndex() + 1 < place.Stage)
                {
                    GameEventsManager.NextStage();
                    Seconds(1);
                }
                Player.motor.SetPosition(PlaceOf($"{quest} {place.Index}"));
                Frames(5);
            }
        }
        List<string> paid = [];
        WalkOwningAll();
        // Listening starts only now, so the list holds what is paid back in the harbour and
        // nothing from the levels. What was found there must have outlasted the change of level.
        GameEventsManager.OnRewardsCollected.Add(rewards => paid.AddRange(rewards.Select(r => r.RewardId)));
        foreach (string stop in way.Split(", ")) GoBy(stop);
        Assert.Equal([$"quest_{quest}_1", $"quest_{quest}_2"], paid);
        Assert.Empty(Errors);
    }

    /// <summary>Runs at a thing of the harbour and reads what is said there.</summary>
    static void GoBy(string thing)
    {
        GameEventsManager.CollectTeleportToCustomPoint(HubPlan.StandingPoint("Before it", PlaceOf(thing) - Vector3.UnitZ * 4, 0));
        GoOn();
        Seconds(.5f);
        // Messages may follow one another, so the search is repeated after each. The loop ends
        // only when none is left, so each Submit has to lead on or close the window.
        while (RunWindows.Instance!.Object.Children.SelectMany(c => c.Children).OfType<QuestMessageWindow>().FirstOrDefault() is { } message)
        {
            message.FirstFocus!.Submit();
            Frames(2);
        }
    }

    /// <summary>
    /// Looks for a spot first, then for an island, then for a door in the current stage, and throws
    /// when none has the name. The test for What turns away the empty result of FirstOrDefault. A
    /// spot's place is lowered by .4.
    /// </summary>
    static Vector3 PlaceOf(string thing) =>
        HubPlan.Spots.FirstOrDefault(s => s.What.Id == thing) is { What: not null } spot ? spot.Place - Vector3.UnitY * .4f
        : HubPlan.Islands.FirstOrDefault(i => i.Name == thing)?.Middle
            ?? Run.GetCurrentStage()!.Object.All<HubDoor>().First(d => d.Object.Name == thing).Object.Position;

    /// <summary>Each is seen only by who bought it, stands where a run reaches it, and pays.</summary>
    [Fact]
    public void Who_bought_a_stash_finds_it_on_his_way()
    {
        var stashes = HubZones.All.Shop.Stashes;
        // The first stash is left unbought. The player runs at its place too, where no window may
        // open and nothing may be paid.
        SavePolygonValues.BOUGHT_STASHES_ID = [.. stashes.Skip(1).Select(s => s.Secret)];
        WalkOwningAll();
        List<string> paid = [];
        // Reads the newest collected secret at the moment of the event, so the secret must be
        // saved before the event is raised.
        MenuEventsManager.OnMenuLevelRewardComplete.Add(() => paid.Add(SaveManager.ID_SECRETS_COLLECTED[^1]));
        foreach (var stash in stashes)
        {
            var place = Run.GetCurrentStage()!.Object.All<StashItem>().First(s => s.Object.Name == stash.Secret).Object;
            GameEventsManager.CollectTeleportToCustomPoint(HubPlan.StandingPoint("Before it", place.Position - Vector3.UnitZ * 3, 0));
            GoOn();
            Seconds(1);
            if (Scenes.Find<GameWin>()!.Object.Children.OfType<SecretFoundWindow>().FirstOrDefault() is not { } window) continue;
            // Submit takes the reward and Back closes the window. Without the second of waiting
            // the old window could still be found at the next stash.
            window.FirstFocus!.Submit();
            Frames(2);
            window.Back();
            Seconds(1);
        }
        Assert.Equal(stashes.Skip(1).Select(s => s.Secret), paid);
        Assert.Empty(Errors);
    }

    [Fact]
    public void The_knife_collects_a_full_lantern_in_passing()
    {
        // A day without collecting is far more than the hour a farm needs, so it is full. The
        // strike in passing must set the saved time to noon.
        SavePolygonValues.LAST_TIME_COLLECTED["farm_coins1"] = Noon.AddDays(-1);
        Walk("farm_coins1");
        RunAt("farm_coins1");
        Assert.Equal(Noon, SavePolygonValues.LAST_TIME_COLLECTED["farm_coins1"]);
    }

    [Fact]
    public void The_first_strike_on_a_generator_shows_the_surprise_and_a_later_one_takes_it()
    {
        Walk("generator1");
        List<string> found = [];
        GameEventsManager.OnRewardCollected.Add(r => found.Add(r.RewardId));
        // The first run saves the time but offers nothing yet; the second must offer exactly one
        // reward.
        RunAt("generator1");
        Assert.Equal(Noon, SavePolygonValues.LAST_TIME_COLLECTED["generator1"]);
        Assert.Empty(found);
        RunAt("generator1");
        Assert.Single(found);
    }

    [Fact]
    public void A_ring_asks_who_stops_in_it_and_who_runs_through_a_gate_is_on_the_course()
    {
        Walk("parkour_tide1");
        RunAt("banner_lvlcompleted", past: 2);
        Assert.False(Gate.IsPermanentPause); // he ran on
        // The same line as before, but S is pressed after .6 seconds, so he stops inside the ring
        // instead of leaving it, and its window opens.
        RunAt("banner_lvlcompleted", past: 2, seconds: .6f);
        Devices.Press(Key.S);
        Seconds(1);
        Devices.Release(Key.S);
        Assert.True(Gate.IsPermanentPause);
        RunWindows.Instance!.Object.Children.SelectMany(c => c.Children).OfType<Engine.UI.Windows.Window>().Single().Back();
        Seconds(1);
        Assert.False(Gate.IsPermanentPause);

        RunAt("parkour_tide1", seconds: 1);
        Assert.True(Zone<ZoneParkourChallenge>("parkour_tide1").ActiveRun);
        // After a second he is off all the islands, so the run really leads out along the course.
        Assert.DoesNotContain(HubPlan.Islands, island => island.Carries(Player.motor.Position));
        Assert.Empty(Errors);
    }
}
