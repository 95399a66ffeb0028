using Brelvo.Engine.Assets;
using Brelvo.Engine.Sound.Band;

namespace Brelvo.Engine.Sound;

/// <summary>Plays one playlist at a time: its songs in a row, each from its beginning, and round again.</summary>
public static class Music
{
    static Dictionary<string, List<string>>? _playlists;
    static List<string>? _songs;
    static int _next;
    static Song? _playing;

    /// <summary>For all music, 0 to 1.</summary>
    public static float Volume { get => Speakers.Mixer.MusicVolume; set => Speakers.Mixer.MusicVolume = value; }

    /// <summary>The playlist that plays, and the song of it; empty in silence.</summary>
    public static string Playlist { get; private set; } = "";
    public static string NowPlaying => _songs is { Count: > 0 } songs ? songs[_next % songs.Count] : "";

    /// <summary>The songs of a playlist, to read and to change; nothing when there is no such list, which is logged.</summary>
    public static List<string>? Find(string playlist)
    {
        _playlists ??= DataFile.Read<Dictionary<string, List<string>>>("music/playlists.jsonc");
        if (_playlists.TryGetValue(playlist, out var songs)) return songs;
        Log.Error($"There is no playlist \"{playlist}\".");
        return null;
    }

    /// <summary>Begins with the first song, while what played before fades away.</summary>
    public static void Play(string playlist)
    {
        Stop();
        if (Find(playlist) is not { Count: > 0 } songs) return;
        (Playlist, _songs, _next) = (playlist, songs, 0);
    }

    public static void Stop()
    {
        if (_playing != null) _playing.IsLeaving = true;
        (Playlist, _songs, _playing) = ("", null, null);
    }

    internal static void Frame()
    {
        if (_songs is not { Count: > 0 } || !Speakers.Exist) return;
        if (_playing != null)
        {
            if (!_playing.HasEnded || _songs.Count == 1) return;
            _playing.IsLeaving = true;
            _next++;
        }
        Begin(NowPlaying);
    }

    static void Begin(string song)
    {
        _playing = new Song(() => new MusicBook(Sounds.Recipes.Value).Open(song));
        Speakers.Mixer.Begin(_playing);
    }
}
