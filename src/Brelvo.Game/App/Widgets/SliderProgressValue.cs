/*
 * Multiplies the gauge's value by 100, so .25 is written as 25 percent; without gauge or label it
 * does nothing.
 */
namespace Brelvo.Game.App.Widgets;

/// <summary>Writes how far a gauge has come.</summary>
public sealed class SliderProgressValue : Component
{
    public IGauge? _slider;
    public Label? _textValue;

    public void UpdateValue()
    {
        if (_slider != null && _textValue != null) _textValue.Text = AbbrevationUtility.AbbreviateAccurateNumber(_slider.Value * 100, "F2") + "%";
    }
}
