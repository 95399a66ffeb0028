namespace Brelvo.Game.App.Widgets;

/// <summary>Turns a sign so that the player can always read it.</summary>
public sealed class Billboard : Component
{
    /// <summary>Degrees about its own axes, after it faced the camera.</summary>
    public float _xOffset, _yOffset = 180, _zOffset;

    protected override void OnLateUpdate() => UpdateAlign();

    public void UpdateAlign()
    {
        if (Camera.Main is not { } camera || !Object.ActiveSelf || camera.Object.Position == Object.Position) return;
        const float degree = MathF.PI / 180;
        Object.Rotation = SceneObject.Toward(camera.Object.Position - Object.Position)
            * Quaternion.CreateFromYawPitchRoll(_yOffset * degree, _xOffset * degree, _zOffset * degree);
    }
}
