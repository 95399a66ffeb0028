using Brelvo.Engine.Storage;

namespace Brelvo.Game.Core.Saves;

/// <summary>The laboratory and its artifacts.</summary>
public static class SaveLaboratoryValues
{
    public static int RECIPES_SEED; // 0 until the recipes are drawn
    public static Dictionary<int, int> COLLECTIONS_LEVEL = [];
    public static Dictionary<int, int> ARTIFACTS_LEVEL = [];
    public static List<int> USED_UNIQUE_ITEMS_IDS = [];

    static readonly SaveKeys Keys = new(typeof(SaveLaboratoryValues));
    internal static void Load(KeyValueStore source) => Keys.Load(source);
    public static void Save() => Keys.Save();
}
