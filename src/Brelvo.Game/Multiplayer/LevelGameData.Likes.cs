using Brelvo.Game.Multiplayer;

namespace Brelvo.Game.Level;

/// <summary>Likes that lie in the level of a race.</summary>
public sealed partial class LevelGameData
{
    readonly List<LikesCase> _collectedLikesCases = [];
    List<LikesCase> _allLikesCases = [];

    /// <summary>Likes collected in a race.</summary>
    public int BonusLikesCount { get; set; }

    /// <summary>The list stays its owner's.</summary>
    public void SetLikeCases(List<LikesCase> cases) => _allLikesCases = cases;
    public void CollectLikeCase(LikesCase found) => _collectedLikesCases.Add(found);
}
