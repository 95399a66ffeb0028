/*
 * Counts failures from the moment it is enabled and shows its object once there are enough.
 * Losses, teleports or both count, as the two flags say; disabling hides the object again.
 */
namespace Brelvo.Game.Hud.Tutorials;

/// <summary>Shows a clue to who fails again and again.</summary>
public sealed class ShowObjectIfNotUnderstand : DisableDependsOfPlatform
{
    public required SceneObject _gameObjectToShow { get; init; }
    /// <summary>So many failures show it.</summary>
    public int _notUnderstandToShow = 3;
    public bool _ifLoses = true, _ifTeleports;

    int _notUnderstandCounter;

    protected override void OnEnable()
    {
        if (_ifLoses) Listen(GameEventsManager.OnLose, IncreaseNotUnderstand);
        if (_ifTeleports) Listen(GameEventsManager.OnCollectTeleportToCustomPoint, _ => IncreaseNotUnderstand());
        _notUnderstandCounter = 0;
        _gameObjectToShow.SetActive(false);
        // Comes last, so that the object is already hidden when the platform rules this component
        // out.
        if (!IsEnabled()) Enabled = false;
    }

    public void IncreaseNotUnderstand()
    {
        // With the default of 3 the third failure shows it; later ones only show it again.
        if (++_notUnderstandCounter >= _notUnderstandToShow) _gameObjectToShow.SetActive(true);
    }

    protected override void OnDisable() => _gameObjectToShow.SetActive(false);
}
