namespace Brelvo.Game.App.Settings;

/// <summary>Where the parts of the heads-up display stand: as designed, or as the player moved them.</summary>
public static class HudLayout
{
    public sealed record Part(string Id, string Name, Place Place, float Width, float Height);

    static Part[]? _parts;
    public static IReadOnlyList<Part> Parts => _parts ??= DataFile.Read<Part[]>("ui/hud.jsonc");

    /// <summary>Puts a part in its place; unknown ids stay where they are.</summary>
    public static void Apply(Widget widget, string id)
    {
        if (Parts.FirstOrDefault(p => p.Id == id) is not { } part) return;
        widget.Place = part.Place;
        float scale = SaveSettingsValues.CUSTOMIZE_CONTROL_SCALES.TryGetValue(id, out var stored) ? stored.X : 1;
        widget.Zoom = scale is >= DragUI.LeastScale and <= DragUI.MostScale ? scale : 1;
        if (!SaveSettingsValues.CUSTOMIZE_CONTROL_POSITIONS.TryGetValue(id, out var place)) return;
        // The window may have been wider when he put it there, or the interface smaller.
        var screen = Canvases.ScreenSize / (Canvases.Scale * Canvases.InterfaceSize);
        widget.Place = new Place(part.Place.Anchor, place.X, place.Y).Within(screen, new Vector2(part.Width, part.Height) * widget.Zoom);
    }
}
