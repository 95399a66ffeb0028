/*
 * Turns the state of the quests into the entries of a QuestList. It fills the list when enabled,
 * after each quest step and once the data of a level is there, since the level decides what a list
 * with OnlyHere may show.
 */
using Brelvo.Game.Hub.Windows;
using Brelvo.Game.Level;

namespace Brelvo.Game.Hub.Quests;

/// <summary>Fills a list of the quests that were begun, those still open first.</summary>
public sealed class QuestsInfoUI : Component
{
    /// <summary>Leaves out what is done, and what the player can't do in this level.</summary>
    public bool OnlyHere { get; init; }

    LevelInformation? _level;

    protected override void OnAwake() => Listen(GameEventsManager.OnLevelDataInitialized, run =>
    {
        _level = run.GetLevelInformation();
        Show();
    });

    protected override void OnEnable()
    {
        Listen(QuestManager.OnQuestUpdateStep, Show);
        Show();
    }

    void Show()
    {
        if (QuestManager.InstanceOrNone is not { } quests) return;
        // The order follows the numbers of QuestStatus. Sorting is stable, so quests of equal
        // status keep the manager's order.
        var begun = quests.GetRuntimeQuests()
            .Where(s => OnlyHere ? s.Status == QuestStatus.Active && IsHere(quests, s.QuestId) : s.Status is QuestStatus.Active or QuestStatus.Completed)
            .OrderBy(s => s.Status);
        // This component has to sit on a QuestList, or the cast throws.
        var list = (QuestList)Object;
        list.Show(begun.Select(s => Entry(quests, s)));
        if (!OnlyHere && list.Children.Count == 0) list.Add(new Label("quest.none") { Tone = Theme.Text.Secondary });
    }

    /// <summary>
    /// Before a level is known every quest counts as here, and in the hub too. Elsewhere its
    /// current step must collect and the level must have a place for it.
    /// </summary>
    bool IsHere(QuestManager quests, int quest) =>
        _level == null || _level.IsHub || quests.GetCurrentStep(quest) is { Collect: > 0 } && QuestPlan.All.PlacesIn(_level).Any(p => p.Quest == quest);

    static QuestState Entry(QuestManager quests, QuestRuntimeState state)
    {
        var (quest, step) = (quests.GetQuestDefinitionById(state.QuestId), quests.GetCurrentStep(state.QuestId));
        // No current step means that the quest is done, hence the full bar.
        if (step == null) return new(quest.Title, "", null, 1, IsDone: true);
        string text = step.IsMessage ? LocalizationManager.GetLocalization("quest.waits") : quest.TextOf(state.CurrentStepIndex);
        // Having 2 of 5 gives "2/5" and a bar of 0.4. Other steps get no count, which also keeps
        // zero from being divided by.
        return step.Collect > 0
            ? new(quest.Title, text, $"{state.Collected}/{step.Collect}", (float)state.Collected / step.Collect, false)
            : new(quest.Title, text, null, 0, false);
    }
}
