/*
 * Splits a chord name into root, kind and bass, looks the kind up in a table and shifts its steps
 * onto the root. Hand voices the resulting tones and compares chords to keep its notes while the
 * harmony stands still.
 */
using Brelvo.Engine.Sound.Signal;

namespace Brelvo.Engine.Sound.Band;

/// <summary>A chord as written on a lead sheet: "Dm9", "Bbmaj7", "F/A".</summary>
sealed class Chord : IEquatable<Chord>
{
    /// <summary>
    /// Half tones above the root; each list starts with 0, so the first of Tones is the root.
    /// </summary>
    static readonly Dictionary<string, int[]> Kinds = new()
    {
        [""] = [0, 4, 7], ["m"] = [0, 3, 7], ["5"] = [0, 7],
        ["6"] = [0, 4, 7, 9], ["7"] = [0, 4, 7, 10], ["maj7"] = [0, 4, 7, 11], ["m7"] = [0, 3, 7, 10],
        ["add9"] = [0, 4, 7, 14], ["9"] = [0, 4, 10, 14], ["maj9"] = [0, 4, 11, 14], ["m9"] = [0, 3, 10, 14], ["m11"] = [0, 3, 10, 17],
        ["sus2"] = [0, 2, 7], ["sus4"] = [0, 5, 7], ["6/9"] = [0, 4, 9, 14], ["madd9"] = [0, 3, 7, 14],
    };

    public int Root { get; }
    public int Bass { get; }

    /// <summary>The tones as half tones above C, each within one octave.</summary>
    public int[] Tones { get; }

    public Chord(string name)
    {
        // The slash in "C6/9" belongs to the kind, while the one in "F/A" sets the bass apart.
        int slash = name.EndsWith("6/9") ? -1 : name.IndexOf('/');
        string upper = slash < 0 ? name : name[..slash];
        Root = Tone(upper, out string kind);
        Bass = slash < 0 ? Root : Tone(name[(slash + 1)..], out _);
        // For "Dm9", 2 + 14 folds to 4, so the tones are 2, 5, 0, 4, unsorted.
        Tones = Kinds.TryGetValue(kind, out int[]? steps)
            ? [.. steps.Select(step => (Root + step) % 12)]
            : throw new FormatException($"'{name}' is not a known chord");
    }

    public bool Equals(Chord? other) => other != null && other.Bass == Bass && other.Tones.SequenceEqual(Tones);

    public override bool Equals(object? other) => Equals(other as Chord);

    /// <summary>
    /// Equal tones imply equal roots, so this agrees with Equals.
    /// </summary>
    public override int GetHashCode() => HashCode.Combine(Root, Bass);

    static int Tone(string name, out string rest)
    {
        int tone = Tuning.Tone(name[0]) ?? throw new FormatException($"'{name}' does not begin with a note");
        int accidental = name.Length > 1 && name[1] is '#' or 'b' ? 1 : 0;
        rest = name[(1 + accidental)..];
        // A flat adds 11 instead of taking 1, which keeps "Cb" at 11, not -1.
        return (tone + (accidental == 0 ? 0 : name[1] == '#' ? 1 : 11)) % 12;
    }
}
