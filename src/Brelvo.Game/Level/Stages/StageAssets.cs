using Brelvo.Game.Level.Design;

namespace Brelvo.Game.Level.Stages;

/// <summary>The stages of all levels, each built when it is loaded.</summary>
sealed class StageAssets : IAssetSource
{
    /// <summary>For example the third stage of "0002-surf-easy-1", counted from 0.</summary>
    public static string Address(string level, int stage) => $"levels/{level}/stage {stage + 1}";

    public void AddTo(AssetCatalogue catalogue) => catalogue.AddFromFiles(() =>
    {
        foreach (var (level, stages, isEndless) in LevelCatalogue.All.Files)
            for (int i = 0; i < stages; i++)
            {
                int stage = i;
                catalogue.AddTemplate(Address(level, i), () =>
                    isEndless
                        ? StageAssembler.BuildEndless($"levels/{level}.jsonc", stage)
                        : StageAssembler.Build($"levels/{level}.jsonc", stage));
            }
    });
}
