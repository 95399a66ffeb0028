namespace Brelvo.Game.Hub;

/// <summary>The quests of the hub area.</summary>
public class QuestManager
{
    /// <summary>The quest's id.</summary>
    public static readonly GameEvent<int> OnCompleteAndWrote = new();
    /// <summary>The quest's id and the step's index.</summary>
    public static readonly GameEvent<int, int> OnNextPersistentStepAndWrote = new();
}
