namespace Brelvo.Tests;

/// <summary>Base of tests that need a screen with widgets: 1280 x 720, one unit a pixel.</summary>
public abstract class UiRig : Fresh
{
    protected readonly Canvas Screen = new();

    protected T Show<T>(T widget) where T : Widget
    {
        Screen.Add(widget);
        if (Screen.Parent == null) Scenes.Current.Add(Screen);
        Frames(1);
        return widget;
    }

    protected static void Click(Widget widget)
    {
        Pointer.Press(widget.PixelBox.Center);
        Pointer.Release();
    }

    protected static void Drag(Vector2 from, Vector2 by)
    {
        Pointer.Press(from);
        for (int i = 1; i <= 4; i++) Pointer.Move(from + by * i / 4);
        Pointer.Release();
    }
}
