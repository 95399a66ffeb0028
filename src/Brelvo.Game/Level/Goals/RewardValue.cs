using Brelvo.Game.Cases;
using Brelvo.Game.Items;
using Brelvo.Game.MiniGames;

namespace Brelvo.Game.Level.Goals;

public partial class MenuLevelRewardInformation
{
    /// <summary>One reward: what it grants, how it is earned, and under which id the save remembers that it was taken.</summary>
    public partial class RewardValue
    {
        public enum RewardAchievementWay { TimePass, StagesComplete, BestDeveloperResult, MaxScore, Secret, DiamondTimeResult }

        /// <summary>The saved list that remembers the taking.</summary>
        public enum RewardPlace { Main, Ads, Repeated, MultiplayerDaily }

        public string RewardId { get; set; } = "";
        public RewardType TypeReward { get; set; }
        public RewardAchievementWay RewardWay { get; init; }
        public RewardPlace RewardPlacement { get; set; }

        public RewardValue() { }

        /// <param name="value">An amount of coins or likes, or else the number of the item, case, pattern or artifact.</param>
        public RewardValue(RewardType type, string id, int value, bool isFree)
        {
            (TypeReward, RewardId, IsFree) = (type, id, isFree);
            switch (type)
            {
                case RewardType.Currency: Currency = value; break;
                case RewardType.Likes: Likes = value; break;
                case RewardType.Item: Skin = InventoryHelper.GetSkinInfoByID(value); break;
                case RewardType.Case: CaseInfo = CasesData.GetCaseInfoByID(value); break;
                case RewardType.Pattern: Pattern = PlatformPatterns.GetInfoByID(value); break;
                case RewardType.Recipe: RecipeArtifact = ArtifactsController.GetArtifactByID(value); break;
                default: throw new ArgumentOutOfRangeException(nameof(type), type, null);
            }
        }

        // What is granted, by its type.
        public int Currency { get; set; }
        public int Likes { get; set; }
        public PlatformSkinInformation? Pattern { get; set; }
        public SkinInfo? Skin { get; set; }
        public CaseInfo? CaseInfo { get; set; }
        /// <summary>0 grants one case.</summary>
        public int CasesCount { get; set; }
        public ArtifactInformation? RecipeArtifact { get; set; }

        // What has to be reached, by the way.
        /// <summary>Seconds.</summary>
        public float TimePassLevelForOpen { get; set; }
        public int StagesCompleteForOpen { get; init; }
        public int MaxScoreForOpen { get; init; }
        public bool IsFree { get; set; }

        // What kind of secret it is.
        public bool KeysReward { get; set; }
        public bool SuperSecret { get; set; }
        public bool HiddenBreakablesReward { get; init; }
        /// <summary>Not shown before it can be taken.</summary>
        public bool HideReward { get; set; }
        /// <summary>Other rewards of the same list that are found together with this one.</summary>
        public List<string> ChildrenRewardIds { get; set; } = [];
    }
}
