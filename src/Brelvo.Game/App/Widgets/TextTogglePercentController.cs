/*
 * Holds an id and a percentage and shows one of three states, all set through Show.
 */
namespace Brelvo.Game.App.Widgets;

/// <summary>A choice that stands for a percentage: free, barred or chosen.</summary>
public sealed class TextTogglePercentController : Component
{
    public readonly GameEvent<TextTogglePercentController> OnChoose = new();

    public required Label _textValue;
    public required SceneObject _blockedState, _choosedState;
    public required Toggle _toggle;
    public bool _needVIP;

    float _value;
    string _id = "";

    public bool NeedVIP => _needVIP;
    public float GetValue() => _value;
    public string GetID() => _id;
    public Toggle GetToggle() => _toggle;

    /// <summary>
    /// Has to come before the getters are of use; it also puts the choice back to free.
    /// </summary>
    public void Initialize(string id, float value)
    {
        (_id, _value) = (id, value);
        // The value is already in percent: 12.5 is written with two decimals, not multiplied.
        _textValue.Text = $"{value:F2}%";
        SetUnblocked();
    }

    public void SetUnblocked() => Show(false, false);
    public void SetBlocked() => Show(true, false);
    public void SetChoose() => Show(false, true);
    /// <summary>
    /// Only tells the listeners; the chosen look comes from SetChoose.
    /// </summary>
    public void Choose() => OnChoose.Raise(this);

    void Show(bool blocked, bool chosen)
    {
        _blockedState.SetActive(blocked);
        _choosedState.SetActive(chosen);
    }
}
