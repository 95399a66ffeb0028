/*
 * Lays out, scrolls and paints the field's text and caret, and finds the character place under a
 * pointer. Whatever alters _text or _caret calls Changed afterwards, which sets _block anew;
 * PlaceOf, At and Paint read their places from that block and would be out of date without it.
 */
using System.Runtime.InteropServices;
using Brelvo.Engine.Time;
using Brelvo.Engine.UI.Fonts;
using Brelvo.Engine.UI.Painting;

namespace Brelvo.Engine.UI.Controls;

public partial class TextField
{
    const float BlinkSeconds = .5f;

    readonly TextBlock _block = new();
    readonly Label _placeholder;
    int? _icon;
    /// <summary>
    /// When text or caret last changed; the blink counts from here, so the caret is lit right after
    /// each key.
    /// </summary>
    double _touched;
    /// <summary>
    /// How far the text is moved to the left; Paint keeps it in range and At adds it back.
    /// </summary>
    float _scrolled;

    public string Icon { set => _icon = Icons.Number(value); }

    float Start => _icon == null ? Theme.Space.X3 : Theme.Space.X3 + Theme.Size.IconSmall + Theme.Space.X2;
    float Room => Size.X - Start - Theme.Space.X3;

    void Changed()
    {
        // The span looks straight into the list's own storage, so the list must not change while
        // it is in use.
        _block.Set(CollectionsMarshal.AsSpan(_text), Theme.Type.Body);
        _placeholder.SetActive(_text.Count == 0);
        _touched = Clock.RealNow;
    }

    /// <summary>Where the caret stands before a character.</summary>
    float PlaceOf(int index) => index < _block.Signs.Count ? _block.Signs[index].X : _block.End;

    int At(float x)
    {
        // From the field's coordinates to the text's. With letters 10 wide, x = 16 in the text
        // passes the middles 5 and 15 and gives index 2; x = 14 gives 1.
        x += _scrolled - Start;
        int index = 0;
        while (index < _text.Count && (PlaceOf(index) + PlaceOf(index + 1)) / 2 < x) index++;
        return index;
    }

    protected override Vector2 MeasureContent(Vector2 offered)
    {
        _placeholder.Tone = Theme.Text.Secondary;
        _placeholder.Margin = new(Start, 0, Theme.Space.X3, 0);
        float wanted = _placeholder.Measure(offered).X;
        return new(float.IsFinite(offered.X) ? offered.X : wanted, Theme.Size.Field);
    }

    protected override void Paint(Painter painter)
    {
        var box = new Rect(default, Size);
        painter.Box(box, Theme.Surface.Well, Theme.Radius.Control);
        if (IsFocused) painter.Outline(box.Grow(1), Theme.Line.Focus, Theme.Stroke.Normal, Theme.Radius.Control + 1);
        else painter.Outline(box, Theme.Line.Normal, Theme.Stroke.Hair, Theme.Radius.Control);
        if (_icon is { } icon)
            painter.Icon(
                icon, new(Theme.Space.X3, (Size.Y - Theme.Size.IconSmall) / 2, Theme.Size.IconSmall, Theme.Size.IconSmall),
                Theme.Text.Secondary);

        // A long text moves so that the caret stays in sight.
        float caret = PlaceOf(_caret);
        // Moves no more than it must: with Room 100 and the caret at 130, 0 becomes 30; with the
        // caret back at 20, 30 becomes 20.
        _scrolled = Math.Clamp(_scrolled, MathF.Max(caret - Room, 0), caret);
        // The extra 2 leaves space for the caret's stroke at the right end.
        var room = new Rect(Start, 0, Room + 2, Size.Y);
        var before = painter.Clip(room);
        float top = (Size.Y - Theme.Type.Body.Line) / 2;
        painter.Text(_block, new(Start - _scrolled, top, _block.Size.X, _block.Size.Y), IsUsable ? Theme.Text.Primary : Theme.Text.Disabled);
        if (IsFocused && (Clock.RealNow - _touched) % (2 * BlinkSeconds) < BlinkSeconds)
            painter.Box(new(Start - _scrolled + caret, top, Theme.Stroke.Normal, Theme.Type.Body.Line), Theme.Accent.Base);
        painter.Unclip(before);
    }

    // Its white edge says already where the letters go.
    protected override void PaintOver(Painter painter) { }
}
