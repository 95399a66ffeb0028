using System.Runtime.CompilerServices;
using Brelvo.Engine.UI.Fonts;
using Brelvo.Engine.UI.Painting;

namespace Brelvo.Engine.UI.Controls;

/// <summary>A text: by its key, so that it follows the language, or as it stands.</summary>
public class Label : Widget, IText
{
    readonly TextBlock _block = new();
    char[] _text = [];
    int _length, _version;
    float _width;

    public Label() { }

    /// <summary>A text from the tables; values take the places {0}, {1} … in it.</summary>
    public Label(string key, params object[] values) { Key = key; Values = values; }

    public string? Key { get; set { if (Change(ref field, value)) _version = 0; } }
    public object[] Values { get; set { field = value; _version = 0; Relayout(); } } = [];

    /// <summary>The text as it is shown. One that is set stands as it is, whatever the language.</summary>
    public string Text
    {
        get { Translate(); return _text.AsSpan(0, _length).ToString(); }
        set { Key = null; Show(value); }
    }

    public TextStyle? Style { get; set => Change(ref field, value); }

    /// <summary>Without one it takes the colour of what it stands on.</summary>
    public Tone? Tone { get; set; }

    /// <summary>Small and quiet: it explains what stands beside it.</summary>
    public bool IsNote { init { if (value) (Style, Tone) = (Theme.Type.Caption, Theme.Text.Secondary); } }

    /// <summary>More lines than these end in an ellipsis.</summary>
    public int MostLines { get; set => Change(ref field, value); } = int.MaxValue;

    /// <summary>Where the lines stand in a wider box.</summary>
    public Align TextAlign { get; set; } = Align.Start;

    /// <summary>Whether tags like &lt;b&gt; count. Never for what other players typed.</summary>
    public bool ReadsTags { get; set => Change(ref field, value); }

    /// <summary>For texts that lie straight on the world.</summary>
    public bool HasShadow { get; set; }

    /// <summary>So many letters at the end are less than the rest, like the fraction of a time.</summary>
    public int QuietEnd { get; set; }

    /// <summary>Whether the end had to be left out.</summary>
    public bool IsCut => _block.IsCut;

    /// <summary>Shows a text without making garbage: <c>speed.Write($"{metres:0.0}")</c> may run at every frame.</summary>
    public void Write(ref DefaultInterpolatedStringHandler text)
    {
        Key = null;
        Show(text.Text);
        text.Clear();
    }

    void Show(ReadOnlySpan<char> text)
    {
        if (text.SequenceEqual(_text.AsSpan(0, _length))) return;
        if (text.Length > _text.Length) _text = new char[Math.Max(text.Length, 16)];
        text.CopyTo(_text);
        _length = text.Length;
        var before = _block.Size;
        // Another text of the same size changes nothing around it.
        if (_width > 0) Set(_width);
        if (_width <= 0 || _block.Size != before) Relayout();
    }

    void Translate()
    {
        if (Key == null || _version == Wording.Version) return;
        _version = Wording.Version;
        var text = Wording.Of(Key);
        if (Values.Length > 0) text = string.Format(text, Values);
        if (_text.Length < text.Length) _text = new char[text.Length];
        text.CopyTo(_text);
        _length = text.Length;
    }

    void Set(float width) => _block.Set(_text.AsSpan(0, _length), Style ?? Theme.Type.Body, _width = width, MostLines, ReadsTags);

    protected override Vector2 MeasureContent(Vector2 offered)
    {
        Translate();
        Set(offered.X);
        return _block.Size;
    }

    protected override void Paint(Painter painter)
    {
        var box = new Rect(0, (Size.Y - _block.Size.Y) / 2, Size.X, _block.Size.Y);
        painter.Text(_block, box, Tone?.Color ?? painter.Foreground, TextAlign, HasShadow, QuietEnd);
    }
}
