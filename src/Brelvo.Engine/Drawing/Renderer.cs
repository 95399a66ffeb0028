using Brelvo.Engine.Objects;

namespace Brelvo.Engine.Drawing;

/// <summary>A component that cameras see.</summary>
public abstract class Renderer : Component
{
    static List<Renderer> _all = [];
    int _place;

    internal static List<Renderer> All => _all;

    /// <summary>Puts what the view sees of it on the list.</summary>
    protected internal abstract void Show(in View view, DrawList list);

    protected override void OnEnable()
    {
        _place = _all.Count;
        _all.Add(this);
    }

    protected override void OnDisable()
    {
        var last = _all[^1];
        _all[_place] = last;
        last._place = _place;
        _all.RemoveAt(_all.Count - 1);
    }
}
