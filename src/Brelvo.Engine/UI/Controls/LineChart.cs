using Brelvo.Engine.UI.Fonts;
using Brelvo.Engine.UI.Painting;

namespace Brelvo.Engine.UI.Controls;

/// <summary>A value over time as a line above a soft area, between marked levels.</summary>
public sealed class LineChart : Widget
{
    readonly List<Vector2> _points = [];
    readonly List<TextBlock> _texts = [];
    Vector2[] _placed = [];

    /// <summary>What the left and right edge stand for.</summary>
    public Vector2 Across { get; set; } = new(0, 1);
    /// <summary>What the bottom and the top stand for.</summary>
    public Vector2 Range { get; set; } = new(0, 1);

    /// <summary>Levels that get a line and a text.</summary>
    public float[] Levels { get; set { field = value; _texts.Clear(); } } = [];
    /// <summary>How a level is written.</summary>
    public Func<float, string> Describe { get; set; } = level => level.ToString("0.##");
    /// <summary>The level that counts, as a broken line.</summary>
    public float? Mark { get; set; }

    public Tone Tone { get; set; } = Theme.Accent.Base;
    /// <summary>Whether a dot shows where the line has come to.</summary>
    public bool ShowsEnd { get; set; }

    public void Add(float x, float y) => _points.Add(new(x, y));
    public void Clear() => _points.Clear();

    protected override void Paint(Painter painter)
    {
        if (_texts.Count != Levels.Length)
            foreach (float level in Levels) { var text = new TextBlock(); text.Set(Describe(level), Theme.Type.Caption); _texts.Add(text); }
        for (int i = 0; i < Levels.Length; i++)
        {
            float y = At(new(0, Levels[i])).Y;
            if (Levels[i] == Mark) Broken(painter, y); else painter.Box(new(0, y, Size.X, Theme.Stroke.Hair), Theme.Line.Soft);
        }
        if (_points.Count > 1)
        {
            if (_placed.Length < _points.Count) _placed = new Vector2[_points.Count * 2];
            for (int i = 0; i < _points.Count; i++) _placed[i] = At(_points[i]);
            var line = _placed.AsSpan(0, _points.Count);
            painter.Area(line, Size.Y, Tone.Fade(.35f), Tone.Fade(0));
            painter.Line(line, 3, Tone);
            if (ShowsEnd) { painter.Disc(line[^1], 12, Tone.Fade(.4f)); painter.Disc(line[^1], 5, Theme.Line.Focus); }
        }
        for (int i = 0; i < Levels.Length; i++)
        {
            // Above its line; the highest has no room there.
            float line = Theme.Type.Caption.Line, y = At(new(0, Levels[i])).Y, top = y < line ? y + 2 : y - line - 2;
            painter.Text(_texts[i], new(2, top, Size.X, line), Theme.Text.Secondary);
        }
    }

    void Broken(Painter painter, float y)
    {
        for (float x = 0; x < Size.X; x += 8) painter.Box(new(x, y, MathF.Min(4, Size.X - x), Theme.Stroke.Hair), Theme.Line.Strong);
    }

    Vector2 At(Vector2 point) => new((point.X - Across.X) / (Across.Y - Across.X) * Size.X, (1 - (point.Y - Range.X) / (Range.Y - Range.X)) * Size.Y);
}
