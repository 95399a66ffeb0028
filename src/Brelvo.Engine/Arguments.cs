/*
 * Sorts the start words once, in the constructor, into plain names and option values; the readers
 * then look options up and turn their text into numbers or sizes on request. So an unknown option
 * or a missing value throws at construction, but a malformed number only when it is read.
 */
using System.Globalization;

namespace Brelvo.Engine;

/// <summary>The words a program was started with: names, and options written "--name value".</summary>
public sealed class Arguments
{
    readonly Dictionary<string, string> _options = [];

    public List<string> Names { get; } = [];

    /// <param name="known">The options there are; any other one is an error.</param>
    public Arguments(string[] words, params string[] known)
    {
        for (int i = 0; i < words.Length; i++)
        {
            if (!words[i].StartsWith("--")) { Names.Add(words[i]); continue; }
            string name = words[i][2..];
            if (!known.Contains(name)) throw new ArgumentException($"There is no option --{name}. There are: {string.Join(", ", known.Select(k => "--" + k))}");
            // Steps past the value so that the loop doesn't take it for a name: "a --size 8x6 b"
            // leaves the names a and b. The next word is taken even if it begins with "--", and a
            // repeated option keeps its last value.
            _options[name] = ++i < words.Length ? words[i] : throw new ArgumentException($"--{name} needs a value.");
        }
    }

    public string? this[string option] => _options.GetValueOrDefault(option);

    /// <summary>
    /// An absent option gives the fallback, a malformed one throws. The invariant culture makes
    /// "0.5" read alike under every language setting.
    /// </summary>
    public float Number(string option, float other) =>
        this[option] is not { } text ? other
        : float.TryParse(text, CultureInfo.InvariantCulture, out float number) ? number
        : throw new ArgumentException($"--{option} {text} is no number.");

    /// <summary>"--size 1600x900"</summary>
    public (int Width, int Height) Size(int width, int height) =>
        this["size"] is not { } text ? (width, height)
        : text.Split('x') is [var w, var h] && int.TryParse(w, out int wide) && int.TryParse(h, out int high) && wide > 0 && high > 0 ? (wide, high)
        : throw new ArgumentException($"--size {text} is no size like 1600x900.");
}
