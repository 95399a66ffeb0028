using Brelvo.Game.Cases;
using Brelvo.Game.Cases.Windows;
using Brelvo.Game.World;

namespace Brelvo.Rooms.Interface.Windows;

/// <summary>All patterns, as if the player owned them.</summary>
static class SamplePatterns
{
    public static List<PatternView> All(PlatformType type) => [.. Of(type).Select((p, i) => new PatternView(p.ItemName, p.SkinItemRarity, PatternPicture.Of(p), i > 6 ? 3 : 1, i == 3, i == 3))];

    public static IEnumerable<PlatformSkinInformation> Of(PlatformType type) => PlatformPatterns.GetAllInfos().Where(p => p.PlatformType == type).OrderByDescending(p => p.SkinItemRarity);
}
