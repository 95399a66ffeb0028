using Brelvo.Engine.Sound.Signal;

namespace Brelvo.Engine.Sound.Band;

/// <summary>Plays a track. It is made on a thread of its own, a little ahead of the ear, so that the speakers never wait.</summary>
sealed class Song
{
    // A tenth of a second each; sixteen of them bridge the moments in which many new notes begin.
    const int Piece = Mixer.Block * 35, Ahead = 16;

    readonly Clip[] _pieces = [.. Enumerable.Range(0, Ahead).Select(_ => new Clip(Piece))];
    readonly SemaphoreSlim _free = new(Ahead), _ready = new(0);
    volatile bool _stopped;
    long _length = long.MaxValue, _played;
    int _playing, _read;
    float _gain, _heard;

    /// <summary>Set it to let the song fade away within a second.</summary>
    public volatile bool IsLeaving;

    /// <summary>True once it has been played from its first bar to its last. It goes on from the beginning all the same.</summary>
    public bool HasEnded => Volatile.Read(ref _played) >= Volatile.Read(ref _length);

    public Song(Func<TrackPlayer> open) => new Thread(() => Make(open)) { IsBackground = true, Name = "Music", Priority = ThreadPriority.BelowNormal }.Start();

    /// <summary>Adds the next block. What isn't made yet is silence.</summary>
    /// <returns>False when it has faded away.</returns>
    public bool Play(Clip block, float volume)
    {
        if (_read == 0 && !_ready.Wait(0)) return !IsLeaving;
        float step = (float)Mixer.Block / Clip.Rate, from = _heard;
        _gain = IsLeaving ? MathF.Max(0, _gain - step) : MathF.Min(1, _gain + 4 * step);
        // A volume that jumps is followed within a tenth of a second.
        _heard += (_gain * volume - _heard) * .03f;
        Mix.Add(block.Left, _pieces[_playing].Left.Slice(_read, Mixer.Block), from, _heard);
        Mix.Add(block.Right, _pieces[_playing].Right.Slice(_read, Mixer.Block), from, _heard);

        _played += Mixer.Block;
        _read += Mixer.Block;
        if (_read == Piece)
        {
            (_playing, _read) = ((_playing + 1) % Ahead, 0);
            _free.Release();
        }
        return _gain > 0 || _heard > .0001f;
    }

    public void Stop()
    {
        _stopped = true;
        _free.Release();
    }

    void Make(Func<TrackPlayer> open)
    {
        try
        {
            var track = open();
            Volatile.Write(ref _length, track.Length);
            for (int next = 0; !_stopped; next = (next + 1) % Ahead)
            {
                // Time to spare goes into the notes of later bars, so that little is left to do in the middle of a run.
                while (!_free.Wait(0))
                {
                    if (!_stopped && track.Prepare()) continue;
                    _free.Wait();
                    break;
                }
                track.Read(_pieces[next].Left, _pieces[next].Right);
                _ready.Release();
            }
        }
        catch (Exception error) { Log.Unhandled("the music", error); }
    }
}
