namespace Brelvo.Game.App.Widgets;

/// <summary>Shows a thing of the world on an image; the player turns it by dragging and comes nearer with the wheel.</summary>
public sealed class CameraWorldPreview : Component, IPointerPress, IPointerDrag, IPointerScroll
{
    const int LeastSize = 64;
    /// <summary>No picture is taken larger than it is shown when it becomes wider than that.</summary>
    const float Widest = 2560;

    public required Image _rawImage;
    public required Camera _previewCamera;
    /// <summary>What the player may turn, and come nearer to; nothing for what moves by itself.</summary>
    public SceneObject? _targetPivot;
    /// <summary>Degrees for each pixel, and for each turn of the wheel.</summary>
    public float _rotateSpeed = .25f, _zoomSpeed = 4;
    public float _fovMin = 15, _fovMax = 45;
    /// <summary>How much larger the picture is taken than it is shown: 2 makes its edges soft.</summary>
    public float _finer = 1;

    Vector2 _lastPointer;
    bool _pointerDown;

    static int Length(float wanted) => Math.Max((int)MathF.Round(wanted), LeastSize);

    protected override void OnEnable()
    {
        _previewCamera.Effects = null;
        OnUpdate();
    }

    protected override void OnUpdate()
    {
        var box = _rawImage.PixelBox;
        float finer = Math.Clamp(Widest / box.Width, 1, _finer);
        int width = Length(box.Width * finer), height = Length(box.Height * finer);
        if (_previewCamera.Target is { } texture && (texture.Width, texture.Height) == (width, height)) return;
        _previewCamera.Target?.Free();
        _rawImage.Picture = _previewCamera.Target = new RenderTexture(width, height);
    }

    protected override void OnDisable()
    {
        _previewCamera.Target?.Free();
        _rawImage.Picture = _previewCamera.Target = null;
    }

    public void OnPointerDown(PointerEvent pointer) => (_pointerDown, _lastPointer) = (true, pointer.Position);
    public void OnPointerUp(PointerEvent pointer) => _pointerDown = false;
    public void OnBeginDrag(PointerEvent pointer) { }
    public void OnEndDrag(PointerEvent pointer) { }

    public void OnDrag(PointerEvent pointer)
    {
        if (!_pointerDown || _targetPivot == null) return;
        var way = (pointer.Position - _lastPointer) * _rotateSpeed * MathF.PI / 180;
        _lastPointer = pointer.Position;
        _targetPivot.Rotation =
            Quaternion.CreateFromAxisAngle(Vector3.UnitY, -way.X) * _targetPivot.Rotation * Quaternion.CreateFromAxisAngle(Vector3.UnitX, -way.Y);
    }

    public void OnScroll(PointerEvent pointer)
    {
        if (_targetPivot != null) _previewCamera.FieldOfView = Math.Clamp(_previewCamera.FieldOfView - pointer.Scroll.Y * _zoomSpeed, _fovMin, _fovMax);
    }
}
