/*
 * Writes its number on the label at the start, and bars or frees the toggle together with the mark
 * that shows it.
 */
namespace Brelvo.Game.App.Widgets;

/// <summary>A toggle that stands for a number and can be barred.</summary>
public sealed class TextToggleController : Component
{
    public required int _value;
    public required Label _textValue;
    public required SceneObject _blockedState;
    public required Toggle _toggle;

    /// <summary>
    /// Written just once: a _value set later is returned by GetValue but doesn't reach the label.
    /// </summary>
    protected override void OnStart() => _textValue.Text = _value.ToString();

    public int GetValue() => _value;
    public Toggle GetToggle() => _toggle;
    public void SetBlocked() => SetBlocked(true);
    public void SetUnblocked() => SetBlocked(false);

    void SetBlocked(bool blocked)
    {
        _toggle.Interactable = !blocked;
        _blockedState.SetActive(blocked);
    }
}
