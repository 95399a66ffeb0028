using Brelvo.Engine.UI.Controls;

namespace Brelvo.Game.App.Widgets;

/// <summary>The frame rate in a corner, for players who want to know.</summary>
public sealed class FPSShow : Component
{
    static bool _instance;

    public required SceneObject _showFPSContainer;
    public required Label _textFPSValue;

    float _deltaTime;

    protected override void OnAwake()
    {
        if (_instance) { Object.Destroy(); return; }
        _instance = true;
        Object.KeepAcrossScenes();
    }

    protected override void OnEnable() => _showFPSContainer.SetActive(false);

    protected override void OnUpdate()
    {
        _showFPSContainer.SetActive(SaveSettingsValues.SHOW_FPS);
        if (!SaveSettingsValues.SHOW_FPS) return;
        _deltaTime = MathF.Max(_deltaTime + (Clock.RealDelta - _deltaTime) * .1f, .001f);
        _textFPSValue.Write($"{1 / _deltaTime:0} FPS");
    }
}
