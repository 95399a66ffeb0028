namespace Brelvo.Game.Hub;

/// <summary>The list of active quests in a level. There are none yet.</summary>
public class QuestsInfoUI : Component
{
    public void Initialize() { }
}
