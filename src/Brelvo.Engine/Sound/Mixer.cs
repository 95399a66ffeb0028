using Brelvo.Engine.Sound.Band;
using Brelvo.Engine.Sound.Signal;

namespace Brelvo.Engine.Sound;

/// <summary>Adds up everything that sounds, in blocks of three milliseconds. Whoever plays it reads from a thread of its own.</summary>
sealed class Mixer
{
    public const int Block = 128;
    const int MostVoices = 48;

    readonly Stack<Voice> _idle = new(Enumerable.Range(0, MostVoices).Select(_ => new Voice()));
    readonly List<SteadyVoice> _steady = [];
    readonly List<Song> _songs = [];
    readonly Clip _block = new(Block), _room = new(Block);
    int _read = Block;
    float _hush;

    public float Volume = 1, SoundVolume = 1, MusicVolume = 1;

    /// <summary>Hold it while you look at the voices or change them, and not for long: the speakers wait.</summary>
    public Lock Lock { get; } = new();
    public List<Voice> Voices { get; } = new(MostVoices);

    /// <summary>A voice to begin with; nothing when too much sounds already.</summary>
    public Voice? Idle() => _idle.TryPop(out var voice) ? voice : null;

    public void Begin(SteadyVoice voice) { lock (Lock) _steady.Add(voice); }
    public void Begin(Song song) { lock (Lock) _songs.Add(song); }

    /// <summary>Fills the buffer with the next samples, left and right in turns.</summary>
    public void Read(Span<float> samples)
    {
        for (int i = 0; i < samples.Length; i += 2, _read++)
        {
            if (_read == Block) { Next(); _read = 0; }
            samples[i] = _block.Left[_read];
            samples[i + 1] = _block.Right[_read];
        }
    }

    void Next()
    {
        _block.Clear();
        lock (Lock)
        {
            float music = MusicVolume * Volume * Mix.Gain(-Hush());
            for (int i = Voices.Count - 1; i >= 0; i--)
                if (!Voices[i].Play(_block, SoundVolume * Volume)) { _idle.Push(Voices[i]); Voices.RemoveAt(i); }
            for (int i = _steady.Count - 1; i >= 0; i--)
                if (!_steady[i].Play(_block, _room, SoundVolume * Volume)) _steady.RemoveAt(i);
            for (int i = _songs.Count - 1; i >= 0; i--)
                if (!_songs[i].Play(_block, music)) { _songs[i].Stop(); _songs.RemoveAt(i); }
        }
        _block.Limit();
    }

    /// <summary>The music gives way at once to what the player must hear, and comes back within a second.</summary>
    float Hush()
    {
        float wanted = 0;
        foreach (var voice in Voices) if (!voice.IsEnding && !voice.IsPaused) wanted = MathF.Max(wanted, voice.Group.Recipe.Hush);
        return _hush += (wanted - _hush) * (wanted > _hush ? .03f : .003f);
    }
}
