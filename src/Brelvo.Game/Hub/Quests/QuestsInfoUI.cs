using Brelvo.Game.Hub.Windows;

namespace Brelvo.Game.Hub.Quests;

/// <summary>Fills a list of the quests that were begun, those still open first.</summary>
public sealed class QuestsInfoUI : Component
{
    /// <summary>Leaves out what is done.</summary>
    public bool OnlyActive { get; init; }

    protected override void OnEnable()
    {
        Listen(QuestManager.OnQuestUpdateStep, Show);
        Show();
    }

    void Show()
    {
        if (QuestManager.InstanceOrNone is not { } quests) return;
        var begun = quests.GetRuntimeQuests()
            .Where(s => s.Status == QuestStatus.Active || s.Status == QuestStatus.Completed && !OnlyActive).OrderBy(s => s.Status);
        var list = (QuestList)Object;
        list.Show(begun.Select(s => Entry(quests, s)));
        if (!OnlyActive && list.Children.Count == 0) list.Add(new Label("quest.none") { Tone = Theme.Text.Secondary });
    }

    static QuestState Entry(QuestManager quests, QuestRuntimeState state)
    {
        var (quest, step) = (quests.GetQuestDefinitionById(state.QuestId), quests.GetCurrentStep(state.QuestId));
        if (step == null) return new(quest.Title, "", null, 1, IsDone: true);
        string text = step.IsMessage ? LocalizationManager.GetLocalization("quest.waits") : quest.TextOf(state.CurrentStepIndex);
        return step.Collect > 0
            ? new(quest.Title, text, $"{state.Collected}/{step.Collect}", (float)state.Collected / step.Collect, false)
            : new(quest.Title, text, null, 0, false);
    }
}
