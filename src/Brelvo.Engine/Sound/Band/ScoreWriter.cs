/*
 * Turns a track's sections into one list of notes, timed in sixteenths from the start of the
 * track. For each section Write first adds the openness and the chords, then lets parts and drums
 * perform over that stretch. Names become figures, figures become strokes, and a Hand makes notes
 * of each stroke for the chord at that place. Score and chords grow from section to section, so a
 * writer is good for one Write.
 */
using Brelvo.Engine.Sound.Signal;

namespace Brelvo.Engine.Sound.Band;

/// <summary>Writes out a track: unrolls the form, lays the chords and hands every player the notes.</summary>
sealed class ScoreWriter(TrackData track, Shared shared)
{
    const int HalfBar = Score.Bar / 2;

    readonly Score _score = new();
    readonly List<Chord> _chords = [];
    /// <summary>
    /// Seeded by the title, so an unchanged track gets the same strengths each time it is written.
    /// </summary>
    Dice _touch = new(Dice.Seed(track.Title));

    public Score Write()
    {
        foreach (var section in track.Form)
        {
            int start = _score.Length, end = start + section.Bars * Score.Bar;
            // The curve runs in bars: the middle of the third bar is read at 2.5. Without the cast
            // it would move only once a bar.
            for (int i = start; i < end; i++) _score.Open.Add(section.Open.At((float)(i - start) / Score.Bar));

            // Must come before the parts, which look up chords by half bars counted from the start
            // of the track.
            LayChords(section);
            foreach (var (name, figures) in section.Play) Perform(Find(track.Parts, name), name, Row(figures, Melody), start, end);
            foreach (var (drum, figures) in Beats(section)) Perform(Find(shared.Drums, drum), drum, figures, start, end);
        }
        if (_score.Notes.Count == 0) throw new FormatException("Nobody plays a note");
        // TrackPlayer stops at the first note that isn't due yet, so a late note out of place
        // would hold up those behind it.
        _score.Notes.Sort((a, b) => (a.At, a.Player, a.Note).CompareTo((b.At, b.Player, b.Note)));
        return _score;
    }

    /// <summary>Two chords a bar; a bar with one chord has it twice.</summary>
    void LayChords(Section section)
    {
        string[] bars = Find(track.Chords, section.Chords).Split(' ', StringSplitOptions.RemoveEmptyEntries);
        for (int bar = 0; bar < section.Bars; bar++)
        {
            string[] halves = bars[bar % bars.Length].Split('|');
            _chords.Add(new Chord(halves[0]));
            _chords.Add(new Chord(halves[^1]));
        }
    }

    Figure Melody(string name) => track.Melodies.TryGetValue(name, out string? melody)
        ? Figure.Melody(melody)
        : Figure.Rhythm(Find(shared.Figures, name));

    /// <summary>For every drum of a section, what it plays in each beat, which may be nothing.</summary>
    Dictionary<string, List<Figure>> Beats(Section section)
    {
        var beats = Row(section.Drums, names => names.Split('+').SelectMany(name => Find(shared.Beats, name)).ToDictionary());
        // A drum missing from a beat rests for the length of that beat's first pattern, which
        // keeps its later figures in step.
        return beats.SelectMany(beat => beat.Keys).Distinct().ToDictionary(drum => drum, drum => beats
            .Select(beat => Figure.Rhythm(beat.GetValueOrDefault(drum) ?? new string('.', beat.Values.First().Length)))
            .ToList());
    }

    /// <summary>Reads "drive+crash, drive*6, drive turn": names in a row, some of them several times.</summary>
    static List<T> Row<T>(string names, Func<string, T> find) => [.. names
        .Split(',', StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries)
        .Select(name => name.Split('*'))
        .SelectMany(name => Enumerable.Repeat(find(name[0]), name.Length > 1 ? int.Parse(name[1]) : 1))];

    static T Find<T>(Dictionary<string, T> things, string name) =>
        things.TryGetValue(name, out var thing) ? thing : throw new FormatException($"There is nothing called '{name}'");

    void Perform(Part part, string name, List<Figure> figures, int start, int end)
    {
        // A name that returns in a later section keeps its player, with the part it first came
        // with.
        int player = _score.Players.FindIndex(player => player.Name == name);
        if (player < 0)
        {
            player = _score.Players.Count;
            _score.Players.Add(new Player(name, part, shared.Drums.ContainsKey(name)));
        }

        var hand = new Hand(Tuning.Note(part.From));
        // Figures of 16 and 8 in a section of 32 begin at 0, 16 and 24; the last is cut at 32.
        for (int at = start, i = 0; at < end && figures.Count > 0; at += figures[i % figures.Count].Length, i++)
        {
            foreach (var stroke in figures[i % figures.Count].Strokes.Where(stroke => at + stroke.At < end))
                Perform(stroke, at + stroke.At, Math.Min(end, at + stroke.At + stroke.Length), hand, player);
        }
    }

    void Perform(Stroke stroke, int start, int end, Hand hand, int player)
    {
        while (start < end)
        {
            // What follows the chords is struck again when the harmony moves on. No hand strikes twice with the same force.
            int next = stroke.FollowsChords ? Math.Min(end, SameChordUntil(start)) : end;
            float strength = stroke.Strength * (1 + 0.1f * _touch.Next());
            foreach (int note in hand.Play(stroke, _chords[start / HalfBar]))
                _score.Notes.Add(new ScoreNote(start, next - start, note, strength, player));
            start = next;
        }
    }

    /// <summary>
    /// The place where the chord changes, or where the chords laid so far end. With halves F, F, C,
    /// a place in the first gives two half bars.
    /// </summary>
    int SameChordUntil(int place)
    {
        int half = place / HalfBar;
        while (half + 1 < _chords.Count && _chords[half + 1].Equals(_chords[place / HalfBar])) half++;
        return (half + 1) * HalfBar;
    }
}
