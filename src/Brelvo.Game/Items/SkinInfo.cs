namespace Brelvo.Game.Items;

/// <summary>One item of the collection: a knife, gloves or hands.</summary>
public class SkinInfo
{
    public string itemName { get; init; } = "";
    public SkinItemRarity SkinItemRarity { get; init; }

    /// <summary>How far a knife reaches, in metres, and how wide.</summary>
    public float hitDistance { get; init; } = 6;
    public float hitRadius { get; init; } = 1;
}
