/*
 * Averages the real frame time and writes its inverse to a label while the setting SHOW_FPS is on.
 * Build puts the component on a parent object and the label in a child canvas, so hiding the
 * canvas leaves OnUpdate running to show it again.
 */
namespace Brelvo.Game.App.Widgets;

/// <summary>The frame rate in a corner, for players who want to know.</summary>
public sealed class FPSShow : Component
{
    static bool _instance;

    public required SceneObject _showFPSContainer;
    public required Label _textFPSValue;

    float _deltaTime;

    /// <summary>The figure in the upper left corner, above everything.</summary>
    public static SceneObject Build()
    {
        var text = new Label { Style = Theme.Type.Caption, Place = new(Anchor.TopLeft, Theme.Space.X2, Theme.Space.X1), HasShadow = true };
        var canvas = new Canvas { Order = 1000, Children = { text } };
        return new("Frame rate") { Components = { new FPSShow { _showFPSContainer = canvas, _textFPSValue = text } }, Children = { canvas } };
    }

    protected override void OnAwake()
    {
        // The first one to wake stays across scenes; a later one destroys its own object.
        if (_instance) { Object.Destroy(); return; }
        _instance = true;
        Object.KeepAcrossScenes();
    }

    protected override void OnEnable() => _showFPSContainer.SetActive(false);

    protected override void OnUpdate()
    {
        _showFPSContainer.SetActive(SaveSettingsValues.SHOW_FPS);
        if (!SaveSettingsValues.SHOW_FPS) return;
        // Each frame moves the average a tenth of the way: .020 followed by a frame of .030 gives
        // .021, shown as 48 FPS. The floor of .001 prevents a division by zero and caps the figure
        // at 1000.
        _deltaTime = MathF.Max(_deltaTime + (Clock.RealDelta - _deltaTime) * .1f, .001f);
        _textFPSValue.Write($"{1 / _deltaTime:0} FPS");
    }
}
