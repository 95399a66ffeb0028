namespace Brelvo.Game.Setup;

/// <summary>The last thing that runs: everybody hears that the game ends, then it does.</summary>
public sealed class ExitGameScene : Component
{
    protected override void OnStart() => ExitGame();

    public void ExitGame()
    {
        MenuEventsManager.ExitGame();
        Application.Quit();
    }
}
