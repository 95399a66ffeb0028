using Brelvo.Game.Items;

namespace Brelvo.Game.Gameplay.Buffs;

/// <summary>What one cell of a recipe asks for: a certain item, or any of a class.</summary>
public readonly record struct SkinDifficultyCraftType(SkinDifficulty Difficulty, SkinInfo? RecipeSkinInfo = null)
{
    /// <summary>Each recipe has so many.</summary>
    public const int Cells = 7;

    public bool HardSet => RecipeSkinInfo != null;

    /// <summary>A recipe as the designers write it: the word of a class, or the key of an item.</summary>
    public static List<SkinDifficultyCraftType> Read(string[] words) => [.. words.Select(Read)];

    static SkinDifficultyCraftType Read(string word)
    {
        if (Enum.TryParse<SkinDifficulty>(word, true, out var difficulty)) return new(difficulty);
        var item = ItemsInformationController.Asset.GetCombinedSkinInfos().Find(i => i.TextNameTranlation == "items." + word);
        return new(default, item ?? throw new InvalidDataException($"A recipe asks for {word}, which no item is called."));
    }
}
