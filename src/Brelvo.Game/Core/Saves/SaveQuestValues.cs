using Brelvo.Engine.Storage;

namespace Brelvo.Game.Core.Saves;

/// <summary>Quests, each under its id.</summary>
public static class SaveQuestValues
{
    public static Dictionary<int, int> QUEST_STATUS = []; // 0 inactive, 1 active, 2 completed
    public static Dictionary<int, byte> QUEST_CURRENT_STEP = [];
    public static Dictionary<int, int> QUEST_PROGRESS_MASK = []; // bits 0 to 31 of the progress
    public static Dictionary<int, byte> QUEST_LOCAL_FLAGS = []; // bits 32 to 39

    static readonly SaveKeys Keys = new(typeof(SaveQuestValues));
    internal static void Load(KeyValueStore source) => Keys.Load(source);
    public static void Save() => Keys.Save();
}
