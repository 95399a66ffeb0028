namespace Brelvo.Game.Player.Look;

/// <summary>Gives a camera the effects that the player's graphics setting chooses.</summary>
public sealed class CameraGraphicsType : Component
{
    public required Camera _postProcessVolume { get; init; }

    protected override void OnEnable()
    {
        Listen(SettingsController.OnUpdatePostProcessVolume, UpdatePostProcessSettings);
        Listen(SceneLoader.OnLoadingSceneComplete, EnablePostProcess);
        Listen(GameEventsManager.OnStartIntro, EnablePostProcess);
    }

    // A camera that comes late has missed the last announcement.
    protected override void OnStart() => EnablePostProcess();

    public void EnablePostProcess()
    {
        if (SaveManager.IsLoaded && SettingsController.HasInstance) SettingsController.Instance!.UpdatePostProcessingVolume();
    }

    public void UpdatePostProcessSettings(PostEffects? profile) => _postProcessVolume.Effects = profile;
}
