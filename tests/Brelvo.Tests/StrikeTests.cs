/*
 * Checks the things that a player strikes on his way: bonuses, keys with their locks, breakable
 * crystals and the secrets behind them. Each test designs a stage from a few lines of course,
 * plays it and strikes a thing, by riding through it with Strike or by calling Collect directly.
 * It then goes back by a retry, a restart or a checkpoint and looks at what is gone, what has
 * returned and what was counted. Found secrets and taken rewards are kept in static save data,
 * which some tests fill before the level starts.
 */
using Brelvo.Game.Gameplay.Curtains;
using Brelvo.Game.Gameplay.HitBonuses;
using Brelvo.Game.Gameplay.Secrets;
using Brelvo.Game.Level;
using Brelvo.Game.Level.Goals;
using static Brelvo.Game.Level.Goals.MenuLevelRewardInformation;

namespace Brelvo.Tests;

/// <summary>What hangs on a stage to be struck, from the level file to the running game.</summary>
public class StrikeTests : PlayedLevel
{
    /// <summary>
    /// Looks in the stage that is current at the time of the call, in the order in which All finds
    /// the things, so it also works after a restart.
    /// </summary>
    static T In<T>(int index = 0) where T : Component => Run.GetCurrentStage()!.Object.All<T>().ElementAt(index);

    /// <summary>Rides through it.</summary>
    static void Strike(Component thing)
    {
        // The player starts 8 before the thing and keeps the speed he already has, so the level
        // must be running and he must be moving at about 20 a second to get there in .4 seconds.
        Player.motor.SetPosition(thing.Object.Position - new Vector3(0, .5f, 8));
        PlayFor(.4f);
    }

    /// <summary>
    /// Return makes its checkpoint after the strike, loses, tries again and loads it, so a thing
    /// that the retry brought back must be gone once more. It looks Retry up when it runs, not when
    /// it is made.
    /// </summary>
    static readonly Action
        Retry = () => { GameEventsManager.Lose(); TryAgain(); },
        Return = () => { GameEventsManager.CreateCheckpoint(); Retry!(); GameEventsManager.LoadCheckpoint(); };

    /// <summary>What happens after it was struck, and whether it is still gone.</summary>
    public static TheoryData<string, Action, bool> WaysBack => new()
    {
        { "target", Retry, false },
        { "target", GameEventsManager.RestartLevel, false },
        { "target", Return, true },
        { "target", GameEventsManager.LoadCheckpoint, true },
        { "key", Retry, true }, { "key", GameEventsManager.RestartLevel, false }, { "key", Return, true },
    };

    /// <summary>
    /// A target comes back with a retry and a restart, a key only with a restart. Loading a
    /// checkpoint that was never made changes nothing, so the target stays gone.
    /// </summary>
    [Theory, MemberData(nameof(WaysBack))]
    public void What_was_struck_is_gone_until_the_player_goes_back(string kind, Action back, bool isGone)
    {
        Play(Designed($$"""{ "strike": "{{kind}}", "at": 0.1, "up": 1.5 }"""));
        var thing = In<HitBonus>();
        Strike(thing);
        Assert.True(thing.IsCollected);
        back();
        Assert.Equal((isGone, !isGone), (thing.IsCollected, thing.View.IsActive));
        Assert.Empty(Errors);
    }

    [Fact]
    public void Only_play_brings_a_thing_back()
    {
        Play(Designed("""{ "strike": "target", "every": 3, "at": 0.9, "up": 1.5 }"""));
        var thing = In<HitTriggerBonus>();
        // Collected directly, because the thing hangs far down the course and the player must not
        // meet it again while the time is measured.
        thing.Collect(Player.Object);
        PlayFor(1);
        GameEventsManager.CreateCheckpoint();
        GameEventsManager.Pause();
        PlayFor(5);
        GameEventsManager.Resume();
        // One second was played before the pause, whose five don't count: 1 + 1.9 is short of the
        // 3 that the thing stays away, and .2 more is past it.
        PlayFor(1.9f);
        Assert.True(thing.IsCollected);
        PlayFor(.2f);
        Assert.False(thing.IsCollected);
        GameEventsManager.LoadCheckpoint();
        // The checkpoint was made one second after the strike, so loading it leaves 2 seconds to
        // wait, and the same steps give the same result.
        PlayFor(1.9f);
        Assert.True(thing.IsCollected);
        PlayFor(.2f);
        Assert.False(thing.IsCollected);
    }

    [Fact]
    public void What_gives_the_jump_back_waits_for_who_has_spent_it()
    {
        Play(Designed("""{ "strike": "refill", "at": 0.1, "up": 1.5 }"""));
        Strike(In<JumpRecoveryBonus>());
        // The jump was not spent yet, so the bonus is ridden through and stays for later.
        Assert.False(In<JumpRecoveryBonus>().IsCollected);
        Player.movementValues.UseJump();
        Strike(In<JumpRecoveryBonus>());
        Assert.True(In<JumpRecoveryBonus>().IsCollected);
        Assert.True(Player.movementValues.canJump);
    }

    [Fact]
    public void One_strike_can_use_up_another_thing_and_lead_elsewhere()
    {
        Play(Designed(
            """
            { "strike": "home", "name": "door", "to": "attic", "at": 0.1, "up": 1.5 },
            { "strike": "kick", "name": "twin", "at": 0.3, "up": 1.5 }, { "spot": "attic", "at": 0.7, "up": 1 }
            """,
            """ "when": ["door struck: twin breaks"], """));
        Strike(In<TeleportToSpawnBonus>());
        // The spot is at 0.7 of a course about 1000 long, and the player has gone on a little
        // since he arrived there.
        Assert.InRange(Player.motor.Position.Z, 700, 730);
        Assert.True(In<ImpulseBonus>().IsCollected);
        // The rule breaks the twin without giving its effect, so the kick must not show in the
        // player's upward speed.
        Assert.InRange(Player.motor.Velocity.Y, -5, 5); // nobody was thrown
        Retry();
        Assert.False(In<ImpulseBonus>().IsCollected);
    }

    [Fact]
    public void Keys_open_locks_and_are_counted_until_the_level_begins_anew()
    {
        string keys3 = string.Join(",", Enumerable.Range(1, 3).Select(i => $$"""{ "strike": "key", "at": 0.{{i}}, "up": 1.5 }"""));
        Play(Designed($$"""{{keys3}}, { "lock": 2, "at": 0.5 }, { "lock": 0, "at": 0.6 }"""));
        var keys = KeysController.Instance!;
        Assert.Equal(6, keys.TotalKeys); // the test's level has the stage twice
        Strike(In<KeyBonus>());
        GameEventsManager.CreateCheckpoint();
        Strike(In<KeyBonus>(1));
        Retry();
        // The retry keeps both keys, and two are enough for the first lock. The second, with 0, is
        // still shut at two of six keys, so 0 does not mean that it stands open.
        Assert.Equal((2, true, false), (keys.CollectedKeys, In<LightCurtain>().IsOpen, In<LightCurtain>(1).IsOpen));
        GameEventsManager.LoadCheckpoint();
        // The checkpoint was made with one key, so the second is taken away again and the lock
        // that needed two shuts.
        Assert.Equal((1, false), (keys.CollectedKeys, In<LightCurtain>().IsOpen));
        GameEventsManager.RestartLevel();
        Assert.Equal(0, keys.CollectedKeys);
    }

    const string Crystals = """
        { "breakable": "crystal", "at": 0.1, "up": 1.5 }, { "breakable": "crystal", "at": 0.2, "up": 1.5 },
        { "secret": "k_crystals", "locked": true, "at": 0.3, "up": 1.5 }
        """;

    static RewardValue Reward(string id, params string[] children) =>
        new(RewardType.Currency, id, 100, isFree: false) { RewardWay = RewardValue.RewardAchievementWay.Secret, ChildrenRewardIds = [.. children] };

    /// <summary>
    /// Designed makes and registers the stage; its name and references are then carried over to a
    /// level that also has rewards, which the secrets are looked up in by their ids.
    /// </summary>
    static TestLevel WithSecrets(LevelMode mode, params RewardValue[] rewards)
    {
        var level = Designed(Crystals, mode: mode);
        return new()
        {
            LevelName = level.LevelName, LevelNumber = 7, Mode = mode,
            LevelMusicPlaylist = "Long Ramp", StageReferences = level.StageReferences,
            MenuLevelReward = new() { Rewards = [.. rewards] },
        };
    }

    [Fact]
    public void All_crystals_broken_open_the_secret_which_is_found_once()
    {
        Play(WithSecrets(LevelMode.Simple, Reward("k_crystals", "more"), Reward("more")));
        var secret = In<SecretReward>();
        int first = 0, found = 0;
        GameEventsManager.OnFirstSecretCollected.Add(_ => first++);
        GameEventsManager.OnSecretCollected.Add(_ => found++);
        Strike(In<HiddenBreakableItem>());
        // The level's two crystals are counted from the start, and the locked secret stays
        // inactive while one of them is whole.
        Assert.Equal((1, 2, false), (Run.GetHiddenBreakablesCollected(), Run.GetHiddenBreakables(), secret.Object.IsActive));
        Strike(In<HiddenBreakableItem>(1));
        Assert.True(secret.Object.IsActive);
        for (int i = 0; i < 2; i++)
        {
            secret.Collect(Player.Object);
            // Makes the secret ready to be collected again, so the second round shows that it can
            // be found twice but is new only once.
            secret.Initialize(); // as when the player goes on without his reward
        }
        Assert.Equal((1, 2), (first, found));
        // The child reward is noted before the secret itself, and the second find adds neither
        // again.
        Assert.Equal(["more", "k_crystals"], SaveManager.ID_SECRETS_COLLECTED);
        // The retry makes the crystals whole, so the count falls to 0 and the secret is locked
        // again.
        Retry();
        Assert.Equal((0, false), (Run.GetHiddenBreakablesCollected(), secret.Object.IsActive));
        Assert.Empty(Errors);
    }

    [Fact]
    public void Only_the_stage_that_is_played_counts_its_crystals()
    {
        Play(Game.Level.Design.LevelCatalogue.All.Levels.Single(l => l.LevelName == "Surf Easy 1"));
        GameEventsManager.NextStage();
        Assert.Equal(3, Run.GetHiddenBreakables());
        GameEventsManager.RestartLevel();
        // The restart leads back to the first stage, which has no crystals, so the 3 of the second
        // must no longer be counted.
        Assert.Equal(0, Run.GetHiddenBreakables());
    }

    [Theory, InlineData(false), InlineData(true)]
    public void A_taken_secret_is_gone_or_a_ghost(bool showsCollected)
    {
        SaveSettingsValues.SHOW_COLLECTED_SECRETS = showsCollected;
        SaveManager.ID_SECRETS_COLLECTED.Add("k_hard_crystals");
        SaveManager.COMPLETED_REWARDS_MENU_LEVELS.Add("k_hard_crystals");
        Play(WithSecrets(LevelMode.Hard, Reward("k_hard_crystals")));
        // The course names the secret k_crystals, but in Hard it goes by k_hard_crystals, so the
        // saved ids and the reward have to use that name.
        var secret = Run.GetCurrentStage()!.Object.All<SecretReward>().Single(s => s.ID == "k_hard_crystals");
        // When collected secrets are shown, the ghost is there without the crystals being broken;
        // otherwise they are broken first. Crystals that are not active are passed over.
        if (!showsCollected) foreach (var item in Run.GetCurrentStage()!.Object.All<HiddenBreakableItem>().Where(i => i.Object.IsActive)) Strike(item);
        Frames(1);
        Assert.True(secret.Object.IsActive);
        Assert.Equal((false, showsCollected, showsCollected), (secret.MainCase!.IsActive, secret.GhostCase!.IsActive, secret.CanCollected));
        // The change takes effect at once, without a new start of the level.
        SettingChanges.ChangeCollectedSecrets(!showsCollected); // in the pause
        Assert.Equal(!showsCollected, secret.GhostCase!.IsActive);
        Assert.Empty(Errors);
    }

    [Theory, InlineData(true), InlineData(false)]
    public void A_found_secret_holds_the_run_until_the_player_goes_on(bool takesIt)
    {
        Play(WithSecrets(LevelMode.Simple, Reward("k_crystals")));
        PlayFor(2);
        for (int i = 0; i < 2; i++) In<HiddenBreakableItem>(i).Collect(Player.Object);
        Frames(1);
        In<SecretReward>().Collect(Player.Object);
        Frames(30);
        Assert.False(Gate.IsGameProcessPlaying);
        // The level can't be completed while the secret is waiting for the player's answer; the
        // same call at the end of the test succeeds.
        GameEventsManager.LevelComplete(); // refused
        // The first confirmation takes the reward, after which the focus is on the way on, so the
        // second one closes the window. Escape goes on without the reward, which leaves the secret
        // to be collected again.
        if (takesIt) Focus.Current!.Submit();
        Frames(30);
        if (takesIt) Focus.Current!.Submit(); // which is now the way on
        else Devices.Press(Key.Escape);
        Frames(30);
        Assert.True(Gate.IsGameProcessPlaying);
        // The player has hardly left the start, so the run did not go on behind the window.
        Assert.InRange(Player.motor.Position.Z, 0, 30);
        Assert.Equal(takesIt, SaveManager.COMPLETED_REWARDS_MENU_LEVELS.Contains("k_crystals"));
        Assert.Equal(!takesIt, In<SecretReward>().CanCollected);
        GameEventsManager.LevelComplete();
        Assert.True(Gate.IsWin);
    }

    [Fact]
    public void In_a_race_likes_lie_where_a_secret_was_and_are_had_once()
    {
        // The reward counts as taken already, which is why likes lie in the secret's place during
        // the race.
        SaveManager.COMPLETED_REWARDS_MENU_LEVELS.Add("k_crystals");
        Game.Level.Play.Race = new Race();
        Play(WithSecrets(LevelMode.Simple, Reward("k_crystals")));
        int earned = 0;
        MultiplayerEventsManager.OnEarnLikesFromCase.Add(likes => earned += likes);
        for (int i = 0; i < 2; i++) In<HiddenBreakableItem>(i).Collect(Player.Object);
        Frames(1);
        Strike(In<SecretReward>());
        PlayFor(1);
        // Striking the likes sends the player back to the start, so he has to be brought to the
        // case again for the second strike.
        Assert.InRange(Player.motor.Position.Z, 0, 150); // back at the start
        Strike(In<SecretReward>());
        // The sum is still 3 after two strikes, so the case paid once. A restart makes it
        // collectable again.
        Assert.Equal(3, earned);
        GameEventsManager.RestartLevel();
        Assert.False(In<SecretReward>().LikesSecretCase!.IsCollected);
    }

    /// <summary>
    /// A race with fixed answers: connected, with enough players and with 60 seconds left at all
    /// times, so it never ends during a test.
    /// </summary>
    sealed record Race : IRace
    {
        public bool IsConnected => true;
        public bool EnoughPlayersToComplete => true;
        public float? RemainingTime => 60;
        public float LikesMultiplier => 1.5f;
    }
}
