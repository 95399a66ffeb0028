using Brelvo.Game.Cases;
using Brelvo.Game.Items;
using Brelvo.Game.MiniGames;
using Brelvo.Game.World;
using static Brelvo.Game.Level.Goals.MenuLevelRewardInformation;

namespace Brelvo.Game.Level.Goals;

/// <summary>One thing that is given, as designers write it: an amount, or an item, case, pattern or recipe under its key.</summary>
public record Gift(int Coins = 0, int Likes = 0, string? Case = null, int Count = 0, string? Item = null, string? Pattern = null, string? Recipe = null)
{
    /// <summary>As a reward that is taken under this id.</summary>
    public RewardValue Reward(string id, bool isFree = true)
    {
        var reward = new RewardValue();
        Fill(reward, id, isFree);
        return reward;
    }

    /// <summary>Says in a reward what is given. A key that nothing has is an error at once.</summary>
    protected void Fill(RewardValue reward, string id, bool isFree)
    {
        (reward.RewardId, reward.IsFree, reward.CasesCount) = (id, isFree, Count);
        if (Item != null) (reward.TypeReward, reward.Skin) = (RewardType.Item, Known(FindItem(Item), Item, id));
        else if (Case != null) (reward.TypeReward, reward.CaseInfo) = (RewardType.Case, Known(CasesData.AllCases.Find(c => c.Key == Case), Case, id));
        else if (Pattern != null) (reward.TypeReward, reward.Pattern) = (RewardType.Pattern, PlatformPatterns.GetInfoByID(PlatformPattern.Of(Pattern).Id));
        else if (Recipe != null)
            (reward.TypeReward, reward.RecipeArtifact) = (
                RewardType.Recipe,
                Known(
                    ArtifactsController.AllArtifacts.Find(a => Recipe.Equals($"{a.Type}", StringComparison.OrdinalIgnoreCase)),
                    Recipe, id));
        else if (Likes > 0) (reward.TypeReward, reward.Likes) = (RewardType.Likes, Likes);
        else (reward.TypeReward, reward.Currency) = (RewardType.Currency, Coins);
    }

    public static SkinInfo? FindItem(string key) => ItemsInformationController.Asset.GetCombinedSkinInfos().Find(i => i.TextNameTranlation == $"items.{key}");

    static T Known<T>(T? found, string key, string id) =>
        found ?? throw new InvalidDataException($"{(id == "" ? "A reward" : $"The reward {id}")} names \"{key}\", which doesn't exist.");
}
