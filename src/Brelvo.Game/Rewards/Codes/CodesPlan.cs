using Brelvo.Game.Items;
using Brelvo.Game.Level.Goals;

namespace Brelvo.Game.Rewards.Codes;

/// <summary>What codes cost and how many there may be: data/rewards/codes.jsonc.</summary>
sealed record CodesPlan(
    Dictionary<SkinItemRarity, long> Fees, long FeeOfLike, int[] Likes, int SentADay, int TakenADay, double RestHours, Dictionary<string, Gift> Words)
{
    static CodesPlan? _all;
    public static CodesPlan All => _all ??= DataFile.Read<CodesPlan>("rewards/codes.jsonc");
}
