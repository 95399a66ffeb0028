namespace Brelvo.Game.Hub.Quests;

/// <summary>Something that is only there while its quest needs it.</summary>
public sealed class QuestGroupState(SceneObject target, Func<QuestManager, bool> isNeeded) : Component
{
    protected override void OnEnable()
    {
        Listen(QuestManager.OnQuestUpdateStep, Refresh);
        Refresh();
    }

    void Refresh() => target.SetActive(Level.Play.Race == null && QuestManager.InstanceOrNone is { } quests && isNeeded(quests));
}
