using Brelvo.Engine.Sound.Recipes;
using Brelvo.Engine.Sound.Signal;

namespace Brelvo.Engine.Sound.Band;

/// <summary>
/// Plays a track piece by piece, so that the first second is ready at once and the rest is made while it sounds.
/// After the last bar it goes on with the first; what still rings, rings on.
/// </summary>
sealed class TrackPlayer
{
    /// <summary>Samples are made in pieces of this length, three milliseconds.</summary>
    public const int Block = Mixer.Block;

    readonly TrackData _track;
    readonly Score _score;
    readonly SoundBook _sounds;
    readonly Dictionary<(int Player, int Note, int Length), Take> _notes = [];
    readonly List<(Take Take, int At, float Gain, int Player)> _ringing = [];
    readonly float[][] _players;
    readonly Clip _band = new(Block), _drums = new(Block), _hall = new(Block), _echo = new(Block);
    readonly Reverb _reverb;
    readonly Echo _delay;
    readonly Veil _veil = new();

    readonly double _sixteenth;
    long _now;
    int _next;
    int _prepared;
    long _lap;
    float _duck;
    float _level = 1;

    internal TrackPlayer(TrackData track, Score score, SoundBook sounds)
    {
        _track = track;
        _score = score;
        _sounds = sounds;
        _sixteenth = Clip.Rate * 15.0 / track.Tempo;
        _players = [.. score.Players.Select(_ => new float[2 * Block])];
        _reverb = new Reverb(track.Hall, 0.45f);
        _delay = new Echo((int)(3 * _sixteenth));
    }

    /// <summary>Samples from the first bar to the end of the last.</summary>
    public int Length => (int)(_score.Length * _sixteenth);

    /// <summary>Makes the next piece of the track. Lengths are whole blocks.</summary>
    public void Read(Span<float> left, Span<float> right)
    {
        for (int i = 0; i < left.Length; i += Block) Next(left.Slice(i, Block), right.Slice(i, Block));
    }

    /// <summary>Makes one more note before it is needed. False when all are made.</summary>
    public bool Prepare()
    {
        if (_prepared == _score.Notes.Count) return false;
        Note(_score.Notes[_prepared++]);
        return true;
    }

    void Next(Span<float> left, Span<float> right)
    {
        StartNotes();
        foreach (float[] player in _players) Array.Clear(player);
        for (int i = _ringing.Count - 1; i >= 0; i--) Ring(i);

        foreach (var clip in (ReadOnlySpan<Clip>)[_band, _drums, _hall, _echo]) clip.Clear();
        for (int i = 0; i < _players.Length; i++) Place(_score.Players[i].Part, _players[i], _score.Players[i].IsDrum ? _drums : _band);

        _delay.Run(_echo.Left, _echo.Right);
        _band.Add(_echo, 1);
        _hall.Add(_echo, 0.3f);
        _reverb.Run(_hall.Left, _hall.Right);
        _band.Add(_hall, 1);

        float open = _score.Open[(int)(_now / _sixteenth) % _score.Length];
        _veil.Run(_band.Left, _band.Right, open);

        // The band steps aside for the kick and comes back within a fifth of a second.
        float level = 1 - _duck * _track.Duck;
        Mix.Fade(_band.Left, _level, level);
        Mix.Fade(_band.Right, _level, level);
        _level = level;
        _duck *= 0.965f;

        float gain = Mix.Gain(_track.Gain);
        left.Clear();
        right.Clear();
        Mix.Add(left, _band.Left, gain);
        Mix.Add(left, _drums.Left, gain);
        Mix.Add(right, _band.Right, gain);
        Mix.Add(right, _drums.Right, gain);
        Mix.Limit(left);
        Mix.Limit(right);
        _now += Block;
    }

    void StartNotes()
    {
        while (true)
        {
            var note = _score.Notes[_next];
            double swing = note.At % 2 == 1 ? _track.Swing : 0;
            long start = (long)((_lap * _score.Length + note.At + swing) * _sixteenth);
            if (start >= _now + Block) return;

            _ringing.Add((Note(note), (int)(_now - start), note.Strength, note.Player));
            if (_score.Players[note.Player].Part.Instrument == "Kick") _duck = 1;
            if (++_next == _score.Notes.Count) (_next, _lap) = (0, _lap + 1);
        }
    }

    /// <summary>Music repeats itself, so every note is made once and kept.</summary>
    Take Note(ScoreNote note)
    {
        string instrument = _score.Players[note.Player].Part.Instrument;
        bool held = _sounds[instrument].Layers.Any(layer => layer.Sustain > 0);
        var key = (note.Player, note.Note, held ? note.Length : 0);
        if (!_notes.TryGetValue(key, out var take))
        {
            take = _sounds.RenderNote(instrument, note.Note, (float)(note.Length * _sixteenth / Clip.Rate));
            _notes.Add(key, take);
        }
        return take;
    }

    void Ring(int index)
    {
        var (take, at, gain, player) = _ringing[index];
        int from = Math.Max(0, at), into = Math.Max(0, -at);
        int count = Math.Min(Block - into, take.Length - from);
        if (count > 0)
            take.AddTo(_players[player].AsSpan(into, count), _players[player].AsSpan(Block + into, count), from, (gain, gain), (gain, gain));
        if (at + Block >= take.Length)
            _ringing.RemoveAt(index);
        else _ringing[index] = (take, at + Block, gain, player);
    }

    void Place(Part part, float[] player, Clip bus)
    {
        float gain = Mix.Gain(part.Gain);
        var left = player.AsSpan(0, Block);
        var right = player.AsSpan(Block);
        Send(bus, left, right, gain * MathF.Min(1, 1 - part.Pan), gain * MathF.Min(1, 1 + part.Pan));
        Send(_hall, left, right, gain * part.Space, gain * part.Space);
        Send(_echo, left, right, gain * part.Echo, gain * part.Echo);
    }

    static void Send(Clip bus, Span<float> left, Span<float> right, float gainLeft, float gainRight)
    {
        if (gainLeft + gainRight == 0) return;
        Mix.Add(bus.Left, left, gainLeft);
        Mix.Add(bus.Right, right, gainRight);
    }
}
