using Brelvo.Game.Level;
using Brelvo.Game.Level.Design;
using Brelvo.Game.Level.Goals;
using Brelvo.Game.Menu.Selection;
using static Brelvo.Game.Level.Goals.MenuLevelRewardInformation;
using static Brelvo.Game.Level.Goals.MenuLevelRewardInformation.RewardValue;

namespace Brelvo.Tests;

public class LevelCatalogueTests : Fresh
{
    readonly LevelsHandler _levels;

    public LevelCatalogueTests() => _levels = Live(new LevelsHandler());

    LevelInformation Named(string name) => _levels.GetLevelInformationByName(name)!;

    [Fact]
    public void Every_secret_pays_and_every_reward_for_one_can_be_found()
    {
        foreach (var level in _levels.AllLevelsInfo.Where(l => !l.IsHub))
        {
            var stages = LevelFile.Read(LevelCatalogue.All.FileOf(level), level.Mode == LevelMode.Hard).Stages;
            var hidden = stages.SelectMany(s => s.Things).Select(t => t switch { Secret s => (s.Id, s.Locked), Robot r => (r.Secret, false), _ => default }).Where(s => s.Item1 != null);
            Assert.Equal(hidden.Order(), level.MenuLevelReward!.Rewards.Where(r => r.RewardWay == RewardAchievementWay.Secret).Select(r => (r.RewardId, r.HiddenBreakablesReward)).Order());
            Assert.All(stages, s => Assert.Equal(s.Things.Any(t => t is Breakable), s.Things.Any(t => t is Secret { Locked: true })));
        }
    }

    [Fact]
    public void All_levels_are_there_in_both_modes_and_lead_on()
    {
        Live(new LocalizationManager());
        Assert.Equal([1, 2, 3, 4, 14, 5, 15, 6, 7, 8, 13, 9, 10, 11, 12, 2000, 2001, 2002, 2003, 2004, 3000, 3001, 3002, 3003, 3004, 3005, 3006, 3010, 3011], _levels.AllNormalLevelsInfo.Select(l => l.LevelNumber));
        Assert.Equal(_levels.AllNormalLevelsInfo.Select(l => (l.LevelName + " Hard", l.LevelNumber + 100)), _levels.AllHardLevelsInfo.Select(l => (l.LevelName, l.LevelNumber)));
        List<LevelInformation> way = [];
        for (var level = Named("Tutorial"); level != null; level = level.NextLevelInformation)
        {
            Assert.True(level.NeedPassLevelToOpenThis is not { } first || way.Contains(first), $"{level.LevelName} is still closed when it comes.");
            way.Add(level);
        }
        Assert.Equal((29, "Bhop Tutorial", "Challenge Tutorial"), (way.Count, way[1].LevelName, way[2].LevelName));
        Assert.Equal(Named("Surf Easy 2 Hard"), Named("Surf Easy 1 Hard").NextLevelInformation);
        Assert.Equal(Named("Tutorial"), Named("Surf Easy 1").NeedPassLevelToOpenThis);
        Assert.Equal((15, 5), (_levels.GetCountLevels(LevelInformation.LevelBaseType.Surf, LevelMode.Hard), _levels.GetCountLevels(LevelInformation.LevelBaseType.Bhop, LevelMode.Simple)));
        Assert.All(_levels.AllLevelsInfo, level =>
        {
            Assert.NotEqual("-", level.TranslatedName);
            Assert.NotEqual("", level.IntroTutorial);
            Assert.NotEmpty(level.MenuLevelReward!.Rewards);
            Assert.True(level.IsHub || _levels.WinRewards.GetRewardInfo(level).RewardPassLevel > 0 || level is EndlessLevelInformation { LevelDailyRewardData: not null });
            Assert.Equal(level.StageColors.Count, level.StageReferences.Count(r => AssetCatalogue.All.Find<SceneObject>(r) != null));
        });
        Assert.Equal(267, _levels.AllLevelsInfo.Sum(l => l.StageReferences.Count));
        Assert.Empty(Errors);
    }

    [Fact]
    public void Results_come_from_the_save_and_only_for_completed_levels()
    {
        LevelInformation simple = Named("Surf Easy 1"), hard = Named("Surf Easy 1 Hard");
        SaveManager.TIME_COMPLETED_LEVELS[2] = 83.456f;
        LevelsHandler.SetNewTimeLevelCompletedInt(hard, 5);
        Assert.Equal(("-:-", 0), (LevelsHandler.GetTimeLevelCompletedString(simple), SaveManager.TIME_COMPLETED_HARDMOD_LEVELS.Count));
        Assert.Equal(0, _levels.GetAllCompletedLevelsCount());

        SaveManager.COMPLETED_LEVELS.Add(2);
        _levels.MarkDataDirty();
        Assert.Equal("01:23:456", LevelsHandler.GetTimeLevelCompletedString(simple));
        Assert.Equal((1, false), (_levels.GetAllCompletedLevelsCount(), LevelsHandler.IsCompletedLevel(hard)));
        Assert.True(LevelsHandler.IsCompletedLevel(new() { LevelNumber = -1, Mode = LevelMode.Endless }));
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
        _levels.Object.DestroyNow();
        Live(new LevelsHandler());
        SaveManager.OnDatabaseLoaded.Raise();
        Assert.Equal((720, 21), (SaveManager.TIME_COMPLETED_STAGES["Tutorialstage0"], SaveManager.TIME_COMPLETED_STAGES["Tutorialstage1"]));
    }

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
        Assert.False(reward.CanRewardCompleted(new() { Mode = LevelMode.Hard }) && way != RewardAchievementWay.Secret);
    }

    [Fact]
    public void A_list_knows_what_was_taken_and_what_counts_for_everybody()
    {
        var list = new MenuLevelRewardInformation
        {
            Rewards =
            {
                new() { RewardId = "a" }, new() { RewardId = "dia", RewardWay = RewardAchievementWay.DiamondTimeResult }, new() { RewardId = "hid", HideReward = true },
                new() { RewardId = "sup", RewardWay = RewardAchievementWay.Secret, SuperSecret = true },
                new() { RewardId = "s1", RewardWay = RewardAchievementWay.MaxScore, MaxScoreForOpen = 300 }, new() { RewardId = "s2", RewardWay = RewardAchievementWay.MaxScore, MaxScoreForOpen = 300 },
            },
        };
        SaveManager.COMPLETED_REWARDS_REPEATED.Add("a");
        SaveManager.COMPLETED_REWARDS_ADS.AddRange(["s1"]);
        Assert.False(list.IsAllSimpleRewardsCompleted());
        SaveMultiplayerValues.COLLECTED_DAILY_REWARDS.Add("s2");
        Assert.True(list.IsAllSimpleRewardsCompleted());
        Assert.Equal((4, 3, "s1", 1), (list.GetDefaultRewardsCount(), list.GetAllRewardsCompletedCount(), list.HasBestScoreReward()!.RewardId, list.GetSuperSecretsRewardsCount()));
        Assert.Equal(999, new MenuLevelRewardInformation().GetNecessaryDiamondSpeedrunTime());
    }
}
