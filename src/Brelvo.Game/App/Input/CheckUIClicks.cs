namespace Brelvo.Game.App.Input;

public static class CheckUIClicks
{
    /// <summary>The tag of the frontmost widget under the mouse, or under the finger with this number; empty when there is none.</summary>
    public static string IsPointerOverUIElement(int touchNumber)
    {
        if (BuildPlatform.IsDesktop) return TagAt(Devices.Pointer);
        return touchNumber < Touches.Active.Length ? TagAt(Touches.Active[touchNumber].Position) : "";
    }

    static string TagAt(Vector2 place) => Canvases.At(place)?.Tag ?? "";
}
