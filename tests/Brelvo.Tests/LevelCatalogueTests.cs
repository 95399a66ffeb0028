/*
 * Checks that the shipped level data agrees with itself, and that saved values turn into the right
 * results and earned rewards. The catalogue tests walk the levels of LevelsHandler and hold them
 * against what LevelFile reads from their files, naming the level when the two sides differ. The
 * remaining tests write straight into the static save collections and then ask the handler, or a
 * reward, for its answer. Those collections are shared state, so the expected counts hold only if
 * a test starts with them empty.
 */
using Brelvo.Game.Gameplay;
using Brelvo.Game.Gameplay.HitBonuses;
using Brelvo.Game.Gameplay.Secrets;
using Brelvo.Game.Level;
using Brelvo.Game.Level.Design;
using Brelvo.Game.Level.Goals;
using Brelvo.Game.Level.Stages;
using Brelvo.Game.Menu.Selection;
using static Brelvo.Game.Level.Goals.MenuLevelRewardInformation;
using static Brelvo.Game.Level.Goals.MenuLevelRewardInformation.RewardValue;

namespace Brelvo.Tests;

public class LevelCatalogueTests : Fresh
{
    /// <summary>
    /// xUnit builds the class anew for each test, so no test sees what another one did to its
    /// handler.
    /// </summary>
    readonly LevelsHandler _levels;

    public LevelCatalogueTests() => _levels = Live(new LevelsHandler());

    /// <summary>
    /// An unknown name gives null and a logged error. The exclamation mark checks nothing at run
    /// time, so a misspelt name shows up where the result is first used.
    /// </summary>
    LevelInformation Named(string name) => _levels.GetLevelInformationByName(name)!;

    [Fact]
    public void Every_secret_pays_and_every_reward_for_one_can_be_found()
    {
        foreach (var level in _levels.AllLevelsInfo.Where(l => !l.IsHub))
        {
            // The file is read in the mode of the level, because things and segments can be
            // limited to one mode. Any mode but Hard gets the simple version.
            var stages = LevelFile.Read(LevelCatalogue.All.FileOf(level), level.Mode == LevelMode.Hard).Stages;
            // Each hiding place becomes a pair of its id and whether it is locked. A robot with a
            // secret counts as not locked, and everything else becomes a pair with a null id that
            // the filter drops. Sorting both this list and the paid one makes the comparison
            // independent of order but not of number: an id hidden twice has to be paid twice.
            var hidden = stages.SelectMany(s => s.Things)
                .Select(t => t switch { SecretDesign s => (s.Id, s.Locked), RobotDesign r => (r.Secret, false), _ => default })
                .Where(s => s.Item1 != null).Order();
            // Ids that a reward names as its children. They are taken out of the paid list below,
            // so a child's id that is also hidden in this level's stages makes the lists differ.
            var together = level.MenuLevelReward!.Rewards.SelectMany(r => r.ChildrenRewardIds).ToList();
            // An id without a reward gives null here, which fails the comparison instead of
            // throwing.
            Assert.All(together, id => Assert.Equal(RewardAchievementWay.Secret, level.MenuLevelReward.GetRewardByID(id)?.RewardWay));
            var paid = level.MenuLevelReward.Rewards.Where(r => r.RewardWay == RewardAchievementWay.Secret && !together.Contains(r.RewardId))
                .Select(r => (r.RewardId, r.HiddenBreakablesReward)).Order();
            Assert.True(
                hidden.SequenceEqual(paid),
                $"{level.LevelName} hides {string.Join(", ", hidden)}; data/rewards/levels.jsonc pays for {string.Join(", ", paid)}");
            // Works in both directions for each stage: a breakable without a locked secret fails,
            // and so does a locked secret with nothing to break.
            Assert.All(stages, s => Assert.Equal(s.Things.Any(t => t is BreakableDesign), s.Things.Any(t => t is SecretDesign { Locked: true })));
        }
    }

    /// <summary>
    /// Gathers the gaps of all levels into one sequence of sentences, so a single run can report
    /// more than the first. Lacks is an iterator and works only while that sequence is read, which
    /// is why the logged errors are looked at afterwards.
    /// </summary>
    [Fact]
    public void Every_level_has_its_texts_its_pay_and_its_stages()
    {
        Live(new LocalizationManager());
        Nothing(from level in _levels.AllLevelsInfo from what in Lacks(level) select $"{level.LevelName} lacks {what}");
        Assert.Empty(Errors);

        IEnumerable<string> Lacks(LevelInformation level)
        {
            string file = LevelCatalogue.All.FileOf(level);
            if (!LocalizationManager.Exists(level.TextNameTranslated)) yield return $"{level.TextNameTranslated} in data/texts";
            if (level.IntroTutorial == "") yield return $"{level.TextIntroTutorial} in data/texts";
            if (level.MenuLevelReward!.Rewards.Count == 0) yield return "goals in data/rewards/levels.jsonc";
            // A pay of zero counts as missing, except for hubs and for endless levels that carry
            // daily reward data.
            if (!level.IsHub && _levels.WinRewards.GetRewardInfo(level).RewardPassLevel == 0
                && level is not EndlessLevelInformation { LevelDailyRewardData: not null })
                yield return "pay in data/rewards";
            // Only references that lead to a scene object are counted. Five references with one
            // unknown give 4 against the 5 stages in the head of the file, and a stage nobody
            // refers to is found the same way.
            if (level.StageReferences.Count(r => AssetCatalogue.All.Find<SceneObject>(r) != null) != LevelFile.ReadHead(file).Stages.Length)
                yield return $"stages of {file}";
        }
    }

    /// <summary>
    /// Follows NextLevelInformation from the first normal level and keeps the levels passed in
    /// order. What a level requires must already be among them, or a player would stand before a
    /// closed level.
    /// </summary>
    [Fact]
    public void One_level_leads_to_the_next_through_all_of_them()
    {
        List<LevelInformation> way = [];
        for (var level = _levels.AllNormalLevelsInfo.First(); level != null; level = level.NextLevelInformation)
        {
            // Also ends the walk: a chain that led back into itself would otherwise run forever.
            Assert.False(way.Contains(level), $"{level.LevelName} comes twice.");
            Assert.True(level.NeedPassLevelToOpenThis is not { } first || way.Contains(first), $"{level.LevelName} is still closed when it comes.");
            way.Add(level);

            var hard = Named(level.LevelName + " Hard");
            // The hard twin has the number plus 100, opens after its simple level and leads to the
            // twin of the next one. At the end of the chain null plus " Hard" gives " Hard", so
            // the other side falls back to the same text and both chains must end together.
            Assert.Equal(
                (level.LevelNumber + 100, level, level.NextLevelInformation?.LevelName + " Hard"),
                (hard.LevelNumber, hard.NeedPassLevelToOpenThis, hard.NextLevelInformation?.LevelName ?? " Hard"));
        }
        Nothing(_levels.AllNormalLevelsInfo.Except(way).Select(l => $"No level leads to {l.LevelName}."));
    }

    [Fact]
    public void Challenges_are_counted_apart_and_a_loss_on_any_first_stage_begins_the_time_anew()
    {
        var challenges = _levels.GetLevelInformations(LevelInformation.LevelGameplay.Challenge, null);
        Assert.Equal(_levels.AllLevelsInfo.Where(l => l.LevelBase == LevelInformation.LevelBaseType.Challenge), challenges);
        Assert.NotEmpty(challenges);
        // Find gives a function that builds the stage, hence the second pair of brackets. The
        // first stage must restart the timer after a loss, the second must not.
        Assert.Equal(
            [true, false],
            challenges[0].StageReferences.Take(2).Select(s => AssetCatalogue.All.Find<SceneObject>(s)!().Get<Stage>()!.RefreshTimerWhenLose));
    }

    [Fact]
    public void Results_come_from_the_save_and_only_for_completed_levels()
    {
        LevelInformation simple = Named("Surf Easy 1"), hard = Named("Surf Easy 1 Hard");
        SaveManager.TIME_COMPLETED_LEVELS[2] = 83.456f;
        LevelsHandler.SetNewTimeLevelCompletedInt(hard, 5);
        // A saved time alone is no result. Neither level is among the completed ones, so the text
        // stays empty and the hard time was not stored.
        Assert.Equal(("-:-", 0), (LevelsHandler.GetTimeLevelCompletedString(simple), SaveManager.TIME_COMPLETED_HARDMOD_LEVELS.Count));
        Assert.Equal(0, _levels.GetAllCompletedLevelsCount());

        SaveManager.COMPLETED_LEVELS.Add(2);
        // The save was changed directly, so the handler has to be told before it is asked for the
        // count again.
        _levels.MarkDataDirty();
        // 83.456 seconds are 1 minute, 23 seconds and 456 thousandths.
        Assert.Equal("01:23:456", LevelsHandler.GetTimeLevelCompletedString(simple));
        Assert.Equal((1, false), (_levels.GetAllCompletedLevelsCount(), LevelsHandler.IsCompletedLevel(hard)));
        // An endless level counts as completed although its number is not in the save.
        Assert.True(LevelsHandler.IsCompletedLevel(new() { LevelNumber = -1, Mode = LevelMode.Endless }));
        // An empty name gives null quietly, an unknown one gives null and one error. Looking at
        // Errors between the two calls keeps them apart.
        Assert.Null(_levels.GetLevelInformationByName(""));
        Assert.Empty(Errors);
        Assert.Null(_levels.GetLevelInformationByName("Nowhere"));
        Assert.Equal("This levelInformation is not found!: Nowhere", Assert.Single(Errors));
    }

    [Fact]
    public void Wrong_stage_times_of_an_old_save_are_put_right_once()
    {
        SaveManager.TIME_COMPLETED_STAGES["Tutorialstage0"] = 3;
        SaveManager.OnDatabaseLoaded.Raise();
        SaveManager.TIME_COMPLETED_STAGES["Tutorialstage1"] = 21;
        // A second handler plays the next start of the game. It has to leave the 21 alone, so the
        // correction must be remembered outside the handler that made it.
        _levels.Object.DestroyNow();
        Live(new LevelsHandler());
        SaveManager.OnDatabaseLoaded.Raise();
        Assert.Equal((720, 21), (SaveManager.TIME_COMPLETED_STAGES["Tutorialstage0"], SaveManager.TIME_COMPLETED_STAGES["Tutorialstage1"]));
    }

    /// <summary>
    /// The player has 80 seconds, 99 points and the secret "r". A time limit includes its own
    /// value, so 80 passes and 79.9 does not. The developer's 79 is not beaten, and 99 points fall
    /// short of 100.
    /// </summary>
    [Theory]
    [InlineData(RewardAchievementWay.TimePass, 80, true)]
    [InlineData(RewardAchievementWay.TimePass, 79.9f, false)]
    [InlineData(RewardAchievementWay.BestDeveloperResult, 0, false)]
    [InlineData(RewardAchievementWay.MaxScore, 0, false)]
    [InlineData(RewardAchievementWay.Secret, 0, true)]
    public void A_reward_is_earned_its_own_way(RewardAchievementWay way, float seconds, bool earned)
    {
        var level = new LevelInformation { LevelName = "L", LevelNumber = 7, BestDeveloperTimeResult = 79 };
        SaveManager.COMPLETED_LEVELS.Add(7);
        SaveManager.TIME_COMPLETED_LEVELS[7] = 80;
        SaveManager.SCORE_COMPLETED_LEVELS["L"] = 99;
        SaveManager.ID_SECRETS_COLLECTED.Add("r");
        var reward = new RewardValue { RewardId = "r", RewardWay = way, TimePassLevelForOpen = seconds, MaxScoreForOpen = 100 };
        Assert.Equal(earned, reward.CanRewardCompleted(level));
        // On a level that was not completed only a secret can still be earned. For Secret the
        // second half is false, so that case passes here without being judged.
        Assert.False(reward.CanRewardCompleted(new() { Mode = LevelMode.Hard }) && way != RewardAchievementWay.Secret);
    }

    [Fact]
    public void A_list_knows_what_was_taken_and_what_counts_for_everybody()
    {
        var list = new MenuLevelRewardInformation
        {
            Rewards =
            {
                new() { RewardId = "a" },
                new() { RewardId = "dia", RewardWay = RewardAchievementWay.DiamondTimeResult },
                new() { RewardId = "hid", HideReward = true },
                new() { RewardId = "sup", RewardWay = RewardAchievementWay.Secret, SuperSecret = true },
                new() { RewardId = "s1", RewardWay = RewardAchievementWay.MaxScore, MaxScoreForOpen = 300 },
                new() { RewardId = "s2", RewardWay = RewardAchievementWay.MaxScore, MaxScoreForOpen = 300 },
            },
        };
        // Three different lists mark a reward as taken: "a" stands in this one, "s1" and "s2" in
        // the two below. The open diamond, hidden and super secret rewards do not keep the simple
        // ones from being complete.
        SaveManager.COMPLETED_REWARDS_REPEATED.Add("a");
        SaveManager.COMPLETED_REWARDS_ADS.AddRange(["s1"]);
        Assert.False(list.IsAllSimpleRewardsCompleted());
        SaveMultiplayerValues.COLLECTED_DAILY_REWARDS.Add("s2");
        Assert.True(list.IsAllSimpleRewardsCompleted());
        // Two rewards ask for 300 points, and the one that comes first in the list is named.
        Assert.Equal(
            (4, 3, "s1", 1),
            (
                list.GetDefaultRewardsCount(), list.GetAllRewardsCompletedCount(),
                list.HasBestScoreReward()!.RewardId, list.GetSuperSecretsRewardsCount()));
        // Without a diamond reward in the list the time falls back to 999.
        Assert.Equal(999, new MenuLevelRewardInformation().GetNecessaryDiamondSpeedrunTime());
    }
}
