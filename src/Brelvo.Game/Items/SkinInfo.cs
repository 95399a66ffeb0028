namespace Brelvo.Game.Items;

/// <summary>One item of the collection: a knife, gloves or hands.</summary>
public class SkinInfo
{
    public SkinItemRarity SkinItemRarity { get; init; }
}
