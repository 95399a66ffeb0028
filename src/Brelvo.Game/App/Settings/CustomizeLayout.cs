/*
 * Keeps the play display shown or hidden as the stored setting says, and lets a slider change the
 * zoom of one chosen element. The stored flag is applied when the save data has loaded, and
 * flipped by the button. SelectElementForChanges must come before ChangeElementScale, which does
 * nothing without an element.
 */
namespace Brelvo.Game.App.Settings;

/// <summary>Hides and shows the heads-up display at a button, and scales a chosen part of it.</summary>
public sealed class CustomizeLayout : Component
{
    public SceneObject? _hardmodeIcon;
    public required SceneObject _buttonJumpTransform, _buttonShowKnifeTransform, _buttonPauseTransform, _speedBlock, _levelProgressBlock, _casesProgressBlock;

    public required Icon _buttonHideHUDImg;
    /// <summary>Icons for a display that is there, and for one that is hidden.</summary>
    public string _buttonHideHUDSpriteShow = "eye", _buttonHideHUDSpriteHide = "fullscreen";

    /// <summary>The row with the slider; seen while a part is chosen.</summary>
    public required SceneObject _scaleChangeBlock;
    public required Slider _scaleSlider;

    Widget? _currentSelectedElement;

    protected override void OnAwake() => Listen(SaveManager.OnDatabaseLoaded, UpdateLayout);
    protected override void OnStart() => _scaleChangeBlock.SetActive(false);

    /// <summary>
    /// Hides the elements when the setting says so, but does not show them otherwise: they keep the
    /// state they had.
    /// </summary>
    public void UpdateLayout()
    {
        ReturnToDefaultLayout();
        if (SaveSettingsValues.IS_HIDE_HUD) HideHudElements();
        ShowPicture();
    }

    public void HideHudToggle()
    {
        if (SaveSettingsValues.IS_HIDE_HUD) ShowHudElements(); else HideHudElements();
        // Flipped only after the branch has read it, and before ShowPicture, which picks the icon
        // from the new value.
        SaveSettingsValues.IS_HIDE_HUD = !SaveSettingsValues.IS_HIDE_HUD;
        ShowPicture();
    }

    public void HideHudElements() => SetElements(false);
    public void ShowHudElements() => SetElements(true);

    public void ChangeLayout() => SaveSettingsValues.IS_CHANGED_LAYOUT = true;
    public void ReturnToDefaultLayout() => SaveSettingsValues.IS_CHANGED_LAYOUT = false;

    public void SelectElementForChanges(Widget element)
    {
        // Set before the slider, whose value ChangeElementScale writes to this element; a change
        // reported meanwhile would otherwise scale the previous one.
        _currentSelectedElement = element;
        _scaleSlider.Value = element.Zoom;
        _scaleChangeBlock.SetActive(true);
    }

    /// <summary>For the slider's change.</summary>
    public void ChangeElementScale() { if (_currentSelectedElement != null) _currentSelectedElement.Zoom = _scaleSlider.Value; }

    void ShowPicture() => _buttonHideHUDImg.Show(SaveSettingsValues.IS_HIDE_HUD ? _buttonHideHUDSpriteHide : _buttonHideHUDSpriteShow);

    void SetElements(bool shown)
    {
        _hardmodeIcon?.SetActive(shown);
        foreach (var element in (SceneObject[])[_buttonJumpTransform, _buttonShowKnifeTransform, _buttonPauseTransform, _speedBlock, _levelProgressBlock, _casesProgressBlock])
            element.SetActive(shown);
    }
}
