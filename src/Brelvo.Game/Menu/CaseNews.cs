using Brelvo.Game.Cases;

namespace Brelvo.Game.Menu;

/// <summary>Marks on the menu's tabs where new cases wait to be opened, wherever the player got them.</summary>
public sealed class CaseNews : Component
{
    protected override void OnAwake()
    {
        Object.KeepAcrossScenes();
        Listen(CaseInventory.OnAddCase, _ => MenuNews.Add("cases.yours"));
        Listen(CaseInventory.OnRemovedCase, _ => MenuNews.Look("cases.yours")); // who opens one knows of them
    }
}
