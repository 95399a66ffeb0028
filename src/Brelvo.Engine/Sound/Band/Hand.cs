namespace Brelvo.Engine.Sound.Band;

/// <summary>
/// Finds the notes for a player who follows the chords. From one chord to the next every voice goes to a near note,
/// as singers would.
/// </summary>
sealed class Hand(int lowest)
{
    Chord? _chord;
    int[] _notes = [];

    public int[] Play(Stroke stroke, Chord chord)
    {
        if (!stroke.FollowsChords) return [stroke.Note];
        if (!chord.Equals(_chord)) (_notes, _chord) = (Next(chord), chord);

        int bass = Above(lowest, chord.Bass);
        return stroke.Sign switch
        {
            'c' => _notes,
            'r' => [bass],
            'f' => [Above(bass, chord.Root + 7)],
            'o' => [bass + 12],
            _ => [_notes[(stroke.Sign - '1') % _notes.Length] + 12 * ((stroke.Sign - '1') / _notes.Length)],
        };
    }

    /// <summary>The first note of a tone that is not below the given note.</summary>
    static int Above(int note, int tone) => note + ((tone - note) % 12 + 12) % 12;

    int[] Next(Chord chord) => Enumerable.Range(lowest, 12)
        .Where(note => chord.Tones.Contains(note % 12))
        .Select(bottom => chord.Tones.Select(tone => Above(bottom, tone)).Order().ToArray())
        .MinBy(Cost)!;

    float Cost(int[] notes)
    {
        // Neighbours a half tone apart rub against each other, most of all at the edges.
        float cost = 0;
        for (int i = 1; i < notes.Length; i++) cost += notes[i] - notes[i - 1] > 1 ? 0 : i == 1 || i == notes.Length - 1 ? 6 : 3;
        if (_notes.Length == 0) return cost + notes[0] - lowest;

        // The top voice is heard best, so it moves least.
        return cost + notes.Sum(note => _notes.Min(old => Math.Abs(old - note))) + 1.5f * Math.Abs(_notes[^1] - notes[^1]);
    }
}
