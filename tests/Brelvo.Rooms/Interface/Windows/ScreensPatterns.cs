using Brelvo.Game.Cases;
using Brelvo.Game.Cases.Windows;
using Brelvo.Game.World;

namespace Brelvo.Rooms.Interface.Windows;

sealed partial class Screens
{
    partial void BuildPatterns(SectionsPage page, PatternsSection patterns, PatternPage pattern)
    {
        Slow.UnionWith(["patterns", "pattern"]);
        All["patterns"] = () =>
        {
            Turn(page, 2);
            patterns.Show(SamplePatterns.All(PlatformType.Surf), 0);
            patterns.Colours.Index = Array.IndexOf(Colours, LevelColors.Orange);
            patterns.Preview = PatternPicture.OfWay(SamplePatterns.Of(PlatformType.Surf).ElementAt(3), LevelColors.Orange, 704, 472);
        };
        All["pattern"] = () =>
        {
            pages.Open(pattern.Name);
            var shown = PlatformPatterns.GetInfoByID(PlatformPattern.Of("scales").Id)!;
            pattern.Picture = PatternPicture.OfWay(shown, LevelColors.Violet, 1280, 720);
            pattern.Colours.Index = Array.IndexOf(Colours, LevelColors.Violet);
            pattern.Show(new(shown.ItemName, shown.SkinItemRarity, null, 1, false), Nothing);
            pattern.Light.Show(new(new() { AnimatedTex = "_AnimatedTexTiling", AnimatedTexColor = "_AnimatedTexColor", TriggerParameter = "_AnimatedTexTrigger" }, 0, shown.GetCachedVariant(LevelColors.Violet)!.CachedMaterial));
        };
        patterns.OnLook = () => All["pattern"]();
        patterns.OnKind = kind => patterns.Show(SamplePatterns.All(kind == 0 ? PlatformType.Surf : PlatformType.Bhop), kind);
    }
}
