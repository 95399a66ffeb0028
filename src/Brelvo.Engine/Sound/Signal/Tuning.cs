using System.Globalization;

namespace Brelvo.Engine.Sound.Signal;

/// <summary>Note names and frequencies. Notes count in half tones, with C4 at 60 and A4 at 440 Hz.</summary>
static class Tuning
{
    public const int MiddleC = 60;

    public static float Hertz(float note) => 440 * MathF.Pow(2, (note - 69) / 12);

    public static float Ratio(float halfTones) => MathF.Pow(2, halfTones / 12);

    /// <summary>So many steps up the scale of all rewards: C D F G A.</summary>
    public static int Climb(int note, int steps)
    {
        for (; steps > 0; steps--)
            do note++; while (note % 12 is not (0 or 2 or 5 or 7 or 9));
        return note;
    }

    /// <summary>Reads "F#3", "Bb5" and so on.</summary>
    public static int Note(string name)
    {
        if (TryNote(name, out int note)) return note;
        throw new FormatException($"'{name}' is not a note");
    }

    public static bool TryNote(string name, out int note)
    {
        note = 0;
        if (name.Length < 2 || Tone(name[0]) is not { } tone) return false;

        int digits = name[1] is '#' or 'b' ? 2 : 1;
        int accidental = name[1] switch { '#' => 1, 'b' => -1, _ => 0 };
        if (!int.TryParse(name[digits..], CultureInfo.InvariantCulture, out int octave)) return false;

        note = 12 * (octave + 1) + tone + accidental;
        return true;
    }

    /// <summary>Half tones above C of a note letter, or nothing for any other character.</summary>
    public static int? Tone(char letter) => letter switch
    {
        'C' => 0,
        'D' => 2,
        'E' => 4,
        'F' => 5,
        'G' => 7,
        'A' => 9,
        'B' => 11,
        _ => null,
    };
}
