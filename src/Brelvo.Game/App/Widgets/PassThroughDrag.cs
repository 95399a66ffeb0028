namespace Brelvo.Game.App.Widgets;

/// <summary>Hands a drag on to whoever above would take it, so that a list scrolls although a cell can be dragged itself.</summary>
public sealed class PassThroughDrag : Component, IPointerDrag
{
    IPointerDrag? Above => Pointer.Handler<IPointerDrag>(Object.Parent as Widget);

    public void OnBeginDrag(PointerEvent pointer) => Above?.OnBeginDrag(pointer);
    public void OnDrag(PointerEvent pointer) => Above?.OnDrag(pointer);
    public void OnEndDrag(PointerEvent pointer) => Above?.OnEndDrag(pointer);
}
