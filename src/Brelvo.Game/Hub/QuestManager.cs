namespace Brelvo.Game.Hub;

/// <summary>The quests that the player follows. There are none yet.</summary>
public class QuestManager : MonoSingleton<QuestManager>
{
    /// <summary>The quest's id.</summary>
    public static readonly GameEvent<int> OnCompleteAndWrote = new();
    /// <summary>The quest's id and the step's index.</summary>
    public static readonly GameEvent<int, int> OnNextPersistentStepAndWrote = new();

    public void Initialize() { }
}
