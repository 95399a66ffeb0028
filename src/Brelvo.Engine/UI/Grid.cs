namespace Brelvo.Engine.UI;

/// <summary>Children in lines of equally wide cells; a line is as high as its highest child.</summary>
public class Grid : Widget
{
    /// <summary>Cells in a line; 0 takes as many as fit with <see cref="CellWidth"/>.</summary>
    public int Columns { get; set => Change(ref field, value); }
    /// <summary>0 shares the width among the columns.</summary>
    public float CellWidth { get; set => Change(ref field, value); }
    public float Gap { get; set => Change(ref field, value); }
    public Edges Padding { get; set => Change(ref field, value); }

    protected override Vector2 MeasureContent(Vector2 offered) => Walk(offered, false);
    protected override void ArrangeContent(Vector2 size) => Walk(size, true);

    Vector2 Walk(Vector2 size, bool arranges)
    {
        float room = size.X - Padding.Across;
        int columns = Columns > 0 ? Columns : Math.Max((int)((room + Gap) / (CellWidth + Gap)), 1);
        float width = CellWidth > 0 ? CellWidth : float.IsFinite(room) ? (room - Gap * (columns - 1)) / columns : Widest();
        int at = 0, widest = 0;
        float top = Padding.Top, height = 0;
        foreach (var child in Shown)
        {
            if (at == columns) { at = 0; top += height + Gap; height = 0; }
            if (!arranges) height = MathF.Max(height, child.Measure(new(width, float.PositiveInfinity)).Y);
            else if (at == 0) height = LineHeight(child, columns);
            if (arranges) child.Arrange(new(Padding.Left + at * (width + Gap), top, width, height));
            widest = Math.Max(widest, ++at);
        }
        return new(widest * (width + Gap) - Gap + Padding.Across, top + height + Padding.Bottom);
    }

    float Widest()
    {
        float widest = 0;
        foreach (var child in Shown) widest = MathF.Max(widest, child.Measure(new(float.PositiveInfinity)).X);
        return widest;
    }

    // The highest of the children from this one to the end of its line.
    float LineHeight(Widget first, int count)
    {
        float highest = 0;
        bool found = false;
        foreach (var child in Shown)
        {
            found |= child == first;
            if (!found) continue;
            if (count-- == 0) break;
            highest = MathF.Max(highest, child.Wanted.Y);
        }
        return highest;
    }
}
