namespace Brelvo.Game.App.Widgets;

/// <summary>Shows a canvas once there is a camera to see it through.</summary>
public sealed class CanvasSetMainCamera : Component
{
    public bool _activateInStart;

    protected override void OnStart()
    {
        if (Object is Canvas && Camera.Main != null) Object.SetActive(_activateInStart);
        else Log.Error("No Canvas Set canvas");
    }
}
