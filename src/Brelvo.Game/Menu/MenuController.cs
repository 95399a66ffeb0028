using System.Collections;

namespace Brelvo.Game.Menu;

/// <summary>Starts the menu, one group of features a frame.</summary>
public class MenuController : MonoSingleton<MenuController>
{
    /// <summary>Everything in the menu is ready.</summary>
    public bool IsLoaded { get; private set; }

    protected override void Init() => Listen(SaveManager.OnDatabaseLoaded, () => Run(Load()));

    IEnumerator Load()
    {
        FrameLoop.StepsPhysics = false;
        MenuEventsManager.StartLoading();
        MenuEventsManager.MenuLevelInstantiate(); // the background came with the scene
        yield return null;
        IsLoaded = true;
        MenuEventsManager.MenuLoad();
    }
}
