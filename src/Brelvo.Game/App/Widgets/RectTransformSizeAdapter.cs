/*
 * Waits after each enabling, then adds up the sizes of the contents that still exist and fits the
 * box to the sum.
 */
namespace Brelvo.Game.App.Widgets;

/// <summary>Makes a box as large as its contents together, a moment after it appeared.</summary>
public sealed class RectTransformSizeAdapter : Component
{
    public required Widget _rectTransform;
    public required List<Widget> _contentRects;
    public bool _adaptHeight = true, _adaptWidth;
    public float _delayBeforeAdaptation = .5f;

    /// <summary>
    /// The size before the first adaptation; later ones compare with it too, not with the size they
    /// had set.
    /// </summary>
    Vector2? _first;

    protected override void OnEnable() => Run(async life =>
    {
        await MainThread.RealSeconds(_delayBeforeAdaptation, life);
        Adapt();
    });

    void Adapt()
    {
        var before = _first ??= _rectTransform.Size;
        var sum = Vector2.Zero;
        foreach (var content in _contentRects) if (content.OrNone() != null) sum += content.Size;
        if (_adaptHeight && sum.Y != before.Y) _rectTransform.Height = sum.Y;
        // Width only grows: from a first 100, contents of 80 change nothing, 120 sets 120.
        if (_adaptWidth && sum.X > before.X) _rectTransform.Width = sum.X;
    }
}
