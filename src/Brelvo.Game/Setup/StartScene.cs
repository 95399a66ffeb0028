using System.Collections;
using Brelvo.Game.Hud.Tutorials;

namespace Brelvo.Game.Setup;

/// <summary>Waits for the save, puts the settings into force and sends the player on: a new one into the tutorial, all others to the menu.</summary>
public sealed class StartScene : Component
{
    /// <summary>Seconds between the settings and the first scene.</summary>
    public float _delayGoToMenu = 0.5f;
    public required StartGameSettings _startGameSettings;
    public required FirstOpenGameTutorial _firstOpenGameTutorial;

    protected override void OnAwake() => FrameLoop.StepsPhysics = false;

    protected override void OnEnable() => SaveManager.WhenLoaded(this, Initialize);

    public void Initialize()
    {
        _startGameSettings.InitializeSettings();
        Run(LoadMenuRoutine());
    }

    IEnumerator LoadMenuRoutine()
    {
        yield return Wait.Seconds(_delayGoToMenu);
        _firstOpenGameTutorial.Initialize();
        var loader = SceneLoader.Instance!;
        loader.IsLoadingScene = false;
        if (_firstOpenGameTutorial.TutorialCompleted()) loader.LoadMenu();
        else
            try { _firstOpenGameTutorial.StartSurfTutorial(); }
            catch (Exception error) { loader.FailScene(error); }
    }
}
