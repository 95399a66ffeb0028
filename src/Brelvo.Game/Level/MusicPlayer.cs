namespace Brelvo.Game.Level;

/// <summary>Starts the music of each level. In the hub the player hears what he has equipped there.</summary>
public class MusicPlayer : MonoSingleton<MusicPlayer>
{
    const string Polygon = LevelInformation.Hub;

    /// <summary>The music that the hub's shop sells, and the playlist with its songs.</summary>
    public sealed record MusicInfo(string Id, string MenuPlaylist);

    public List<MusicInfo> _musicInfos = DataFile.Read<List<MusicInfo>>("music/shop.jsonc");
    /// <summary>What plays from the start, in scenes without a level.</summary>
    public string? _firstPlaylist;

    protected override void Init()
    {
        Listen(SettingsSetup.OnUpdateAudio, ChangeVolume);
        Listen(GameEventsManager.OnLevelDataInitialized, PlayLevelPlaylist);
        if (_firstPlaylist != null) Listen(SaveManager.OnDatabaseLoaded, () => PlayPlaylist(_firstPlaylist));
    }

    public void ChangeVolume() => Music.Volume = SaveSettingsValues.MUSIC_VOLUME;

    public void PlayPlaylist(string? playlistName)
    {
        Music.Stop();
        if (string.IsNullOrEmpty(playlistName)) { Log.Error($"Invalid playlist name: {playlistName}"); return; }
        Music.Play(playlistName);
        ChangeVolume();
    }

    public void PlayLevelPlaylist(LevelGameData levelGameData)
    {
        var level = levelGameData.GetLevelInformation();
        if (level.LevelName == Polygon) UpdateMusicToPolygonPlaylist();
        else PlayPlaylist(level.LevelMusicPlaylist);
    }

    /// <summary>Music that is no longer sold is forgotten.</summary>
    public void UpdateMusicToPolygonPlaylist()
    {
        var equipped = SavePolygonValues.MUSIC_EQUIPPED;
        var kept = new List<string>();
        ClearPolygonPlaylist();
        foreach (string id in equipped)
            foreach (var music in _musicInfos.Where(m => m.Id == id))
            {
                if (string.IsNullOrEmpty(music.MenuPlaylist)) throw new InvalidDataException($"Invalid music ID: {music.Id}");
                AddToPolygonPlaylist(music.MenuPlaylist);
                kept.Add(id);
            }
        if (kept.Count != equipped.Count) SavePolygonValues.MUSIC_EQUIPPED = kept;
    }

    public void ClearPolygonPlaylist() => Music.Find(Polygon)?.Clear();

    /// <summary>Its songs follow what the hub plays already, and the hub begins anew.</summary>
    public void AddToPolygonPlaylist(string playlistName)
    {
        if (Music.Find(playlistName) is { } songs) Music.Find(Polygon)?.AddRange(songs);
        PlayPlaylist(Polygon);
    }
}
