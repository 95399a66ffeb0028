namespace Brelvo.Game.Items;

/// <summary>The designers' list of every item there is.</summary>
public sealed class ItemsInformationController
{
    static ItemsInformationController? _asset;
    List<SkinInfo>? _combinedSkinsList;

    public static ItemsInformationController Asset => _asset ??= new();

    public List<SkinInfo> AllKnivesInGame { get; init; } = DataFile.Read<List<SkinInfo>>("items/knives.jsonc");
    public List<SkinInfo> AllHandsInGame { get; init; } = DataFile.Read<List<SkinInfo>>("items/hands.jsonc");

    /// <summary>All knives, then all hands.</summary>
    public List<SkinInfo> GetCombinedSkinInfos() => _combinedSkinsList ??= [.. AllKnivesInGame, .. AllHandsInGame];
}
