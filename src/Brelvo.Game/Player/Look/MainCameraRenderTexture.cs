namespace Brelvo.Game.Player.Look;

/// <summary>Keeps a small copy of what the camera saw last, for shaders that bend or mirror it.</summary>
public sealed class MainCameraRenderTexture : Component
{
    const string SceneColorId = "_SceneColor";

    public int _downscale = 2;
    public required Camera Camera { get; init; }

    protected override void OnLateUpdate()
    {
        int width = Screen.Width / _downscale, height = Screen.Height / _downscale;
        if (width <= 0 || height <= 0 || Camera.Copy is { } copy && copy.Width == width && copy.Height == height) return;
        ShaderValues.Global.Set(SceneColorId, Camera.Copy = new(width, height));
    }

    protected override void OnDestroy() => Camera.Copy = null;
}
