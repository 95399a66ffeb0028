/*
 * Switches the listed cameras off on waking and whenever a scene load starts, and on again at the
 * first of three signals: loading complete, menu level instantiated or stage instantiated. Nothing
 * is counted, so the latest signal decides.
 */
namespace Brelvo.Game.Player.Look;

/// <summary>Draws nothing while a scene loads, so that loading has the computer for itself.</summary>
public sealed class OptimizeCameraSceneLoading : Component
{
    public Camera[] cameras { get; init; } = [];

    protected override void OnAwake() => DisableCamera();

    protected override void OnEnable()
    {
        Listen(SceneLoader.OnStartLoadScene, DisableCamera);
        Listen(SceneLoader.OnLoadingSceneComplete, EnableCamera);
        Listen(MenuEventsManager.OnMenuLevelInstantiate, EnableCamera);
        Listen(GameEventsManager.OnStageInstantiated, EnableCamera);
    }

    public void EnableCamera() => SetActiveCamera(true);
    public void DisableCamera() => SetActiveCamera(false);

    public void SetActiveCamera(bool active)
    {
        foreach (var camera in cameras) if (camera.OrNone() is { } there) there.Enabled = active;
    }
}
