using Brelvo.Game.Hub.Windows;
using Brelvo.Game.Level;

namespace Brelvo.Game.Hub.Quests;

/// <summary>
/// Shows the message that a quest stands at as soon as the harbour is being walked. One that was closed before the player had read it
/// comes again, also after the next start. Nobody is stopped for it in a level.
/// </summary>
public sealed class QuestMessages : Component
{
    QuestMessageWindow? _window;

    // They go first: who rolls quests back hears the same events later.
    protected override void OnEnable()
    {
        Listen(
            [
                GameEventsManager.OnRestart,
                GameEventsManager.OnTryAgain,
                GameEventsManager.OnLoadSavedStateFromCheckpoint,
                GameEventsManager.OnLevelComplete,
            ],
            Close, Turn.Witness);
    }

    protected override void OnUpdate()
    {
        if (_window != null || !Play.IsOn || Play.Run?.GetLevelInformation().IsHub != true || QuestManager.InstanceOrNone is not { } quests) return;
        foreach (var state in quests.GetRuntimeQuests())
            if (quests.GetCurrentStep(state.QuestId) is { IsMessage: true })
            {
                Show(quests, state);
                return;
            }
    }

    void Show(QuestManager quests, QuestRuntimeState state)
    {
        var quest = quests.GetQuestDefinitionById(state.QuestId);
        _window = new(quest.Title, isFarewell: state.CurrentStepIndex == quest.Steps.Length - 1, quest.PagesOf(state.CurrentStepIndex))
        {
            OnRead = () =>
            {
                Close();
                quests.CompleteCurrentStepFromUI(state.QuestId);
            },
        };
        RunWindows.Instance!.Begin(_window);
        Focus.Enter(_window);
        SoundPlayer.InstanceOrNone?.PlayBtOpenWindow();
    }

    void Close()
    {
        if (_window == null) return;
        _window.Destroy();
        _window = null;
        SoundPlayer.InstanceOrNone?.PlayBtExitWindow();
        RunWindows.Instance!.End();
    }
}
