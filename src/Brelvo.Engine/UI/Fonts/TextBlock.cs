namespace Brelvo.Engine.UI.Fonts;

/// <summary>
/// A text broken into lines, every letter at its place. Setting it again uses the same memory, so a running clock makes no garbage.
/// </summary>
public sealed class TextBlock
{
    /// <summary>A letter at its place: x from its line's start, in units.</summary>
    public readonly record struct Sign(Face Face, Letter Letter, char Character, float X, TextMark Mark);

    public readonly record struct Line(int First, int Count, float Width);

    readonly List<Sign> _signs = [];
    readonly List<Line> _lines = [];

    public TextStyle Style { get; private set; } = null!;
    public Vector2 Size { get; private set; }
    public IReadOnlyList<Sign> Signs => _signs;
    public IReadOnlyList<Line> Lines => _lines;
    /// <summary>Where the pen stands after the last letter of the last line, a space included.</summary>
    public float End { get; private set; }
    /// <summary>Whether something had to be left out, shown by an ellipsis.</summary>
    public bool IsCut { get; private set; }

    /// <summary>Sets the text. Marks (see <see cref="TextMark"/>) are only read when asked for: what players typed must stay as it is.</summary>
    public void Set(ReadOnlySpan<char> text, TextStyle style, float width = float.PositiveInfinity, int mostLines = int.MaxValue, bool readsMarks = false)
    {
        Style = style;
        IsCut = false;
        _signs.Clear();
        _lines.Clear();
        var mark = new TextMark(style.Weight);
        int first = 0, space = -1;
        float x = 0;
        for (int i = 0; i < text.Length; i++)
        {
            if (readsMarks && text[i] == '<' && mark.Read(text[i..], style.Weight, out int length) is { } next) { mark = next; i += length - 1; continue; }
            if (text[i] == '\n') { EndLine(first, _signs.Count); first = _signs.Count; x = 0; space = -1; continue; }
            if (text[i] == ' ') space = _signs.Count;
            x = Put(text[i], mark, x, first);
            if (x <= width + .01f || text[i] == ' ' || _lines.Count + 1 >= mostLines || _signs.Count - first < 2) continue;

            // Too wide: the word after the last space begins the next line, or this letter where one word fills the line.
            int end = space >= first ? space : _signs.Count - 1;
            EndLine(first, end);
            first = space == end ? end + 1 : end;
            float back = first < _signs.Count ? _signs[first].X : x;
            for (int j = first; j < _signs.Count; j++) _signs[j] = _signs[j] with { X = _signs[j].X - back };
            x -= back;
            space = -1;
        }
        End = x;
        EndLine(first, _signs.Count);
        if (_lines.Count > mostLines) { _lines.RemoveRange(mostLines, _lines.Count - mostLines); IsCut = true; }
        if (_lines[^1].Width > width + .01f || IsCut) Shorten(width, mark);
        float widest = 0;
        foreach (var line in _lines) widest = MathF.Max(widest, line.Width);
        Size = new(MathF.Ceiling(widest * 4) / 4, style.Line * _lines.Count);
    }

    float Put(char character, TextMark mark, float x, int first)
    {
        var face = Face.Of(mark.Weight);
        var letter = face[character];
        float digit = Style.Digit > 0 && char.IsAsciiDigit(character) ? Style.Digit : 0, inset = 0;
        if (digit > 0) { inset = (digit - letter.Advance) / 2; }
        else if (_signs.Count > first && _signs[^1] is var before && before.Face == face && !(Style.Digit > 0 && char.IsAsciiDigit(before.Character)))
            x += face.Kern(before.Letter, letter) * Style.Size;
        _signs.Add(new(face, letter, character, x + inset * Style.Size, mark));
        return x + ((digit > 0 ? digit : letter.Advance) + Style.Tracking) * Style.Size;
    }

    void EndLine(int first, int end)
    {
        while (end > first && _signs[end - 1].Character == ' ') end--;
        _lines.Add(new(first, end - first, end > first ? EndOf(_signs[end - 1]) : 0));
    }

    float EndOf(Sign last)
    {
        float wide = Style.Digit > 0 && char.IsAsciiDigit(last.Character) ? (Style.Digit + last.Letter.Advance) / 2 : last.Letter.Advance;
        return last.X + wide * Style.Size;
    }

    void Shorten(float width, TextMark mark)
    {
        IsCut = true;
        var line = _lines[^1];
        var face = Face.Of(mark.Weight);
        var dots = face['…'];
        int end = line.First + line.Count;
        while (end > line.First && (EndOf(_signs[end - 1]) + dots.Advance * Style.Size > width || _signs[end - 1].Character == ' ')) end--;
        _signs.RemoveRange(end, _signs.Count - end);
        float x = end > line.First ? EndOf(_signs[end - 1]) : 0;
        _signs.Add(new(face, dots, '…', x, mark));
        _lines[^1] = new(line.First, end - line.First + 1, x + dots.Advance * Style.Size);
    }
}
