namespace Brelvo.Game.Items;

public enum SkinItemType { Knife, Hands }

/// <summary>Finds owned items by their number. Nobody owns any yet.</summary>
public static class InventoryHelper
{
    public static SkinInfo? GetSkinInfoByID(int id) => null;
    public static SkinInfo? GetSkinInfoByID(int id, SkinItemType type) => null;
}
