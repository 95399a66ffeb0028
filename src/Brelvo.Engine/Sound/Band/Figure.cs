using Brelvo.Engine.Sound.Signal;

namespace Brelvo.Engine.Sound.Band;

/// <summary>One thing to play: where and how long in sixteenths, the sign it was written with, its note, and how strong.</summary>
readonly record struct Stroke(int At, int Length, char Sign, int Note, float Strength)
{
    /// <summary>Drums and tunes know their notes; everything else asks the harmony.</summary>
    public bool FollowsChords => Sign is 'c' or 'r' or 'f' or 'o' or (>= '1' and <= '9');
}

/// <summary>
/// A rhythm or a tune. A rhythm has one sign a sixteenth: x X s are normal, strong and soft drum strokes, c the whole
/// chord, 1 to 9 its tones from below, r f o the root, fifth and octave of the bass; "-" holds and "." rests.
/// </summary>
sealed class Figure
{
    public int Length { get; }
    public List<Stroke> Strokes { get; } = [];

    Figure(int length) =>
        Length = length > 0 ? length : throw new FormatException("A figure or melody is empty");

    public static Figure Rhythm(string text)
    {
        string signs = text.Replace(" ", "");
        var figure = new Figure(signs.Length);
        for (int i = 0; i < signs.Length; i++)
        {
            if (signs[i] is '-' or '.') continue;
            float strength = signs[i] switch { 'X' => 1.25f, 's' => 0.45f, 'x' => 1, _ => Beat(i) };
            var stroke = new Stroke(i, Held(i, signs.Length, next => signs[next] == '-'), signs[i], Tuning.MiddleC, strength);
            if (!stroke.FollowsChords && signs[i] is not ('x' or 'X' or 's'))
                throw new FormatException($"'{signs[i]}' in '{text}' is not a sign for a rhythm");
            figure.Strokes.Add(stroke);
        }
        return figure;
    }

    public static Figure Melody(string text)
    {
        string[] signs = text.Replace("|", " ").Split(' ', StringSplitOptions.RemoveEmptyEntries);
        var figure = new Figure(signs.Length * 2);
        for (int i = 0; i < signs.Length; i++)
        {
            if (signs[i] is "-" or ".") continue;
            int length = 2 * Held(i, signs.Length, next => signs[next] == "-");
            string[] notes = signs[i].Split(',');
            if (notes.Length == 2) figure.Strokes.Add(new Stroke(2 * i, 1, 'n', Tuning.Note(notes[0]), Beat(2 * i)));
            int late = notes.Length - 1;
            figure.Strokes.Add(new Stroke(2 * i + late, length - late, 'n', Tuning.Note(notes[^1]), Beat(2 * i + late)));
        }
        return figure;
    }

    /// <summary>How many signs a note lasts: its own and the holds after it.</summary>
    static int Held(int first, int count, Func<int, bool> holds)
    {
        int end = first + 1;
        while (end < count && holds(end)) end++;
        return end - first;
    }

    /// <summary>Players lean on the beat and pass lightly over what lies between.</summary>
    static float Beat(int sixteenth) => sixteenth % 4 == 0 ? 1 : sixteenth % 2 == 0 ? 0.88f : 0.75f;
}
