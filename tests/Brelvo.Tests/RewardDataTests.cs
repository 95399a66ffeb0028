/*
 * Checks the game's reward, shop, achievement and level data by reading it, without a run of play.
 * Building a reward is itself the check: the results are thrown away, and a key that leads nowhere
 * shows up in Errors, which has to be empty at the end of the first two tests. The third test
 * compares the secrets placed in the level files with the rewards that the level catalogue pays
 * for them.
 */
using Brelvo.Game.Gameplay;
using Brelvo.Game.Gameplay.Secrets;
using Brelvo.Game.Items;
using Brelvo.Game.Level;
using Brelvo.Game.Level.Design;
using Brelvo.Game.Multiplayer;
using Brelvo.Game.Rewards.Adverts;
using Brelvo.Game.Rewards.Daily;
using Brelvo.Game.Rewards.Store;
using Brelvo.Game.Rewards.Statistics;
using Brelvo.Game.Services;
using Brelvo.Game.Services.Achievements;
using static Brelvo.Game.Level.Goals.MenuLevelRewardInformation.RewardValue;

namespace Brelvo.Tests;

/// <summary>What designers give must exist: a wrong key is an error as soon as it is read.</summary>
public class RewardDataTests : Fresh
{
    [Fact]
    public void Whatever_is_given_and_sold_exists()
    {
        _ = DailyRewardsCreator.Initialize();
        _ = (new DayOfPlaying().AdvertRewards, new AdsReward(), KnifeOffers.Rotating(new(2026, 1, 1)), KnifeOffers.Specific());
        _ = (IAPRewardsController.GetPremiumSkinsReward(), IAPRewardsController.GetPremiumCasesListReward());
        // A product without packs has null for its Cases. A pack builds its reward on request, so
        // each one has to be asked.
        foreach (var pack in Purchaser.Products.SelectMany(p => p.Cases ?? [])) _ = pack.Reward("");
        Assert.All(StatisticsCompletionProgress.All(), part => Assert.NotEmpty(part.Rewards));
        Assert.All(ItemCollectionsData.ItemCollections, page => Assert.NotEmpty(CompletionRewards.Of(page.Name)));
        Assert.Empty(Errors);
    }

    [Fact]
    public void Races_and_achievements_name_only_what_exists()
    {
        foreach (var gift in RaceData.All.Gifts.Append(RaceData.All.AllThree)) _ = gift.Reward();
        // A day holds three keys, in the order easy, intermediate, difficult. First throws if no
        // level carries the text key, so a misspelt key fails here too.
        Assert.All(RaceData.All.Daily, day => Assert.Equal([LevelType.Easy, LevelType.Intermediate, LevelType.Difficult],
            day.Select(key => LevelCatalogue.All.Levels.First(l => l.TextNameTranslated == $"levels.{key}").Difficulty)));

        Live(new LocalizationManager());
        Assert.Distinct(Achievement.Open.Select(a => a.Key));
        Assert.All(Achievement.Open, a => Assert.True(LocalizationManager.Exists(a.Name) && LocalizationManager.Exists(a.Text), a.Key));
        foreach (var achievement in Achievement.Open) _ = new Icon(achievement.Icon);
        Assert.Empty(Errors);
    }

    /// <summary>A goal that nobody can reach, or a secret that pays nothing, would be found by a player.</summary>
    [Fact]
    public void Levels_have_the_time_and_the_secrets_that_their_goals_ask_for()
    {
        var levels = LevelCatalogue.All;
        foreach (var level in levels.Levels.Where(l => l.Mode != LevelMode.Endless && !l.IsHub))
        {
            Assert.True(level.HasDeveloperResult, $"./bot record {level.LevelNumber}: {level.LevelName} has no time yet");
            var hidden = from stage in LevelFile.Read(levels.FileOf(level), level.Mode == LevelMode.Hard).Stages
                         from piece in stage.Course
                         from thing in piece.On
                         let id = thing switch { SecretDesign s => s.Id, RobotDesign r => r.Secret, _ => "" }
                         where id != ""
                         select id;
            var paid = level.MenuLevelReward!.Rewards.Where(r => r.RewardWay == RewardAchievementWay.Secret);
            // A secret reward that is the child of another is not expected in the course: if "a"
            // has the child "b", just "a" has to be hidden. Except also drops duplicates, so an id
            // placed twice in one level fails. Both sides are sorted because Equal compares in
            // sequence.
            Assert.Equal(paid.Select(r => r.RewardId).Except(paid.SelectMany(r => r.ChildrenRewardIds)).Order(), hidden.Order());
        }
        Assert.Distinct(levels.Levels.SelectMany(l => l.MenuLevelReward!.Rewards).Select(r => r.RewardId));
    }
}
