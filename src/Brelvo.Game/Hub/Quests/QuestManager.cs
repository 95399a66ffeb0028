using Brelvo.Game.Rewards;

namespace Brelvo.Game.Hub.Quests;

public enum QuestStatus { Inactive, Active, Completed }
public enum QuestEventType { Pickup, EnterZone }

/// <summary>Something that happened which a quest may wait for.</summary>
/// <param name="Value">Which of the things it was.</param>
public readonly record struct QuestGameEvent(QuestEventType EventType, int EventId, int Value = 0);

/// <summary>How far a quest is. Bit i of the mask is set when thing i was picked up.</summary>
public readonly record struct QuestRuntimeState(int QuestId, QuestStatus Status = QuestStatus.Inactive, byte CurrentStepIndex = 0, int Mask = 0)
{
    public int Collected => System.Numerics.BitOperations.PopCount((uint)Mask & ushort.MaxValue);
}

/// <summary>
/// Follows what happens and leads the quests from step to step. A step that has to be done in one go isn't saved: a new try leads back
/// to the first of such steps in a row, and a new start of the game to the one before them.
/// </summary>
public sealed class QuestManager : MonoSingleton<QuestManager>
{
    const int MostThings = 16;

    /// <summary>The quest's id, and the step's index.</summary>
    public static readonly GameEvent<int> OnQuestStarted = new(), OnQuestCompleted = new(), OnCompleteAndWrote = new();
    public static readonly GameEvent<int, int> OnQuestStepChanged = new(), OnNextPersistentStepAndWrote = new();
    /// <summary>Anything changed that can be seen of a quest.</summary>
    public static readonly GameEvent OnQuestUpdateStep = new();

    readonly OrderedDictionary<int, QuestRuntimeState> _runtimeStates = [];

    public IReadOnlyList<QuestDefinition> Definitions { get; init; } = QuestPlan.All.Quests;

    /// <summary>In the order of the file.</summary>
    public OrderedDictionary<int, QuestRuntimeState>.ValueCollection GetRuntimeQuests() => _runtimeStates.Values;
    public QuestDefinition GetQuestDefinitionById(int id) => ById[id];
    Dictionary<int, QuestDefinition> ById => field ??= Definitions.ToDictionary(q => q.Id);
    public QuestRuntimeState GetRuntimeQuestByID(int id) => _runtimeStates.TryGetValue(id, out var state) ? state : new(id);
    public bool IsCompletedQuest(QuestDefinition quest) => GetRuntimeQuestByID(quest.Id).Status == QuestStatus.Completed;

    /// <summary>Nothing for a quest that isn't being followed.</summary>
    public QuestStepDefinition? GetCurrentStep(int id) =>
        GetRuntimeQuestByID(id) is { Status: QuestStatus.Active } state ? GetQuestDefinitionById(id).Steps.ElementAtOrDefault(state.CurrentStepIndex) : null;

    /// <summary>Reads what was saved. Rewards that nobody handed over come now.</summary>
    public void Initialize()
    {
        _runtimeStates.Clear();
        foreach (var quest in Definitions)
            _runtimeStates.Add(
                quest.Id,
                new(
                    quest.Id, (QuestStatus)SaveQuestValues.QUEST_STATUS.GetValueOrDefault(quest.Id),
                    SaveQuestValues.QUEST_CURRENT_STEP.GetValueOrDefault(quest.Id),
                    SaveQuestValues.QUEST_PROGRESS_MASK.GetValueOrDefault(quest.Id)));
        Listen(GameEventsManager.OnRestart, ResetRuntimeQuestProgressToPersistentCheckpoint);
        Listen(GameEventsManager.OnTryAgain, ResetRuntimeQuestProgressToPersistentCheckpoint);
        foreach (var quest in Definitions.Where(IsCompletedQuest))
            foreach (var reward in quest.RewardsForComplete) MenuRewardsController.TakeReward(reward, viewItemWhenCollect: false);
        OnQuestUpdateStep.Raise();
    }

    /// <summary>False for one that was begun before.</summary>
    public bool StartQuest(int id)
    {
        if (!_runtimeStates.TryGetValue(id, out var state) || state.Status != QuestStatus.Inactive) return false;
        Keep(new(id, QuestStatus.Active));
        OnQuestStarted.Raise(id);
        Sounds.Play("Start quest");
        return true;
    }

    public void RaiseGameEvent(QuestGameEvent happening)
    {
        if (DebugParameters.EnabledDebugLog()) Log.Info($"Raise quest event: {happening.EventId}"); // happens at every step
        for (int i = 0; i < _runtimeStates.Count; i++) // a step may end meanwhile
            if (_runtimeStates.GetAt(i).Value is var state && GetCurrentStep(state.QuestId) is { IsMessage: false } step) Process(state, step, happening);
    }

    void Process(QuestRuntimeState state, QuestStepDefinition step, QuestGameEvent happening)
    {
        if (step.Collect > 0 && happening.EventType == QuestEventType.Pickup && happening.EventId == step.Event)
        {
            if (happening.Value is >= 0 and < MostThings) state = state with { Mask = state.Mask | 1 << happening.Value };
            else Log.Error($"Collectable index out of ushort range: {happening.Value}");
        }
        bool isDone = step.Collect > 0 ? state.Collected >= step.Collect : happening.EventType == QuestEventType.EnterZone && happening.EventId == step.Zone;
        if (isDone) CompleteStep(state);
        else if (state != _runtimeStates[state.QuestId]) Keep(state);
    }

    /// <summary>The player has read its message.</summary>
    public void CompleteCurrentStepFromUI(int id)
    {
        if (GetCurrentStep(id) is { IsMessage: true }) CompleteStep(_runtimeStates[id]);
    }

    void CompleteStep(QuestRuntimeState state)
    {
        var quest = GetQuestDefinitionById(state.QuestId);
        int next = state.CurrentStepIndex + 1;
        if (next < quest.Steps.Length)
        {
            Keep(state with { CurrentStepIndex = (byte)next });
            Sounds.Play("complete quest step");
            OnQuestStepChanged.Raise(quest.Id, next);
            return;
        }
        Keep(new(quest.Id, QuestStatus.Completed, (byte)next));
        GameEventsManager.CollectReward(quest.RewardsForComplete);
        OnQuestCompleted.Raise(quest.Id);
    }

    /// <summary>Steps that have to be done in one go are begun anew.</summary>
    void ResetRuntimeQuestProgressToPersistentCheckpoint()
    {
        foreach (var state in _runtimeStates.Values.ToArray())
        {
            if (GetCurrentStep(state.QuestId) is not { Run: true }) continue;
            var steps = GetQuestDefinitionById(state.QuestId).Steps;
            int first = state.CurrentStepIndex;
            while (first > 0 && steps[first - 1].Run) first--;
            if (first == state.CurrentStepIndex) continue;
            Keep(state with { CurrentStepIndex = (byte)first });
            OnQuestStepChanged.Raise(state.QuestId, first);
        }
    }

    void Keep(QuestRuntimeState state)
    {
        _runtimeStates[state.QuestId] = state;
        Write(state);
        OnQuestUpdateStep.Raise();
    }

    void Write(QuestRuntimeState state)
    {
        int id = state.QuestId;
        if (GetCurrentStep(id) is { Run: true } && state.CurrentStepIndex != SaveQuestValues.QUEST_CURRENT_STEP.GetValueOrDefault(id)) return;
        (SaveQuestValues.QUEST_STATUS[id], SaveQuestValues.QUEST_PROGRESS_MASK[id]) = ((int)state.Status, state.Mask);
        if (state.Status == QuestStatus.Completed) { OnCompleteAndWrote.Raise(id); return; }
        SaveQuestValues.QUEST_CURRENT_STEP[id] = state.CurrentStepIndex;
        OnNextPersistentStepAndWrote.Raise(id, state.CurrentStepIndex);
    }
}
