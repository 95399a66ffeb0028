using Brelvo.Engine.Drawing;

namespace Brelvo.Engine.UI.Fonts;

/// <summary>
/// How a part of a text differs from the rest. Texts say it with tags: <c>&lt;b&gt;56&lt;/b&gt; wide</c>,
/// <c>&lt;color=#62CCFF&gt;ready&lt;/color&gt;</c>, <c>&lt;i&gt;slanted&lt;/i&gt;</c>. Tags do not nest in themselves.
/// </summary>
public readonly record struct TextMark(int Weight, Color? Color = null, bool Slanted = false)
{
    /// <summary>The mark after a tag at the text's start; nothing when there is no tag that is known.</summary>
    internal TextMark? Read(ReadOnlySpan<char> text, int plainWeight, out int length)
    {
        length = text.IndexOf('>') + 1;
        if (length == 0) return null;
        return text[1..(length - 1)] switch
        {
            "b" => this with { Weight = 700 },
            "/b" => this with { Weight = plainWeight },
            "i" => this with { Slanted = true },
            "/i" => this with { Slanted = false },
            "/color" => this with { Color = null },
            ['c', 'o', 'l', 'o', 'r', '=', .. var value] when Drawing.Color.TryParse(value, out var color) => this with { Color = color },
            _ => null,
        };
    }
}
