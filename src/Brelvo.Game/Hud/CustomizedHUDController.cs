namespace Brelvo.Game.Hud;

/// <summary>Puts the movable parts where the player wants them, and shows when something is in reach of the knife.</summary>
public sealed class CustomizedHUDController : Component
{
    public required IReadOnlyList<HudElement> _customizeHudElements;
    public required SceneObject _canHitImg;

    protected override void OnEnable()
    {
        Listen(GameEventsManager.OnCollectableCanHit, UpdateCanHitIndicator);
        Listen(GameEventsManager.OnResume, LoadCustomizeHudValues); // he may have moved them in the pause
        LoadCustomizeHudValues();
        UpdateCanHitIndicator(false);
    }

    public void LoadCustomizeHudValues()
    {
        foreach (var element in _customizeHudElements) HudLayout.Apply((Widget)element.Object, element.ID);
    }

    public void UpdateCanHitIndicator(bool canHit) => _canHitImg.SetActive(canHit);
}
