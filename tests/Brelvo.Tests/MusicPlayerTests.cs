/*
 * Checks how music and interface sounds follow level starts, settings and equipped songs. Begin
 * raises the event of a loaded level, on which a live MusicPlayer chooses a playlist; the results
 * are read from the static Music and Sounds. The MusicPlayer must be live before Begin is called.
 * The last two tests go over the real data, so that no playlist or sound is missing.
 */
using Brelvo.Engine.Sound;
using Brelvo.Game.Level;
using Brelvo.Game.Menu.Selection;

namespace Brelvo.Tests;

public class MusicPlayerTests : Fresh
{
    static void Begin(string level, string? playlist)
    {
        var data = new LevelGameData();
        data.SetLevelInformation(new() { LevelName = level, LevelMusicPlaylist = playlist });
        GameEventsManager.OnLevelDataInitialized.Raise(data);
    }

    [Fact]
    public void A_level_plays_its_music_as_loud_as_the_player_wants()
    {
        // Set to full first, so that the 0 below can only come from the player.
        Music.Volume = 1;
        Live(new SoundPlayer());
        Live(new MusicPlayer());
        Assert.Equal(0, Music.Volume); // until some music starts
        SaveSettingsValues.MUSIC_VOLUME = .4f;
        Begin("First Ramp", "Long Ramp");
        Assert.Equal(("Long Ramp", "surf-1", .4f), (Music.Playlist, Music.NowPlaying, Music.Volume));

        (SaveSettingsValues.MUSIC_VOLUME, SaveSettingsValues.SOUNDS_VOLUME) = (.2f, .7f);
        SettingsSetup.OnUpdateAudio.Raise();
        Assert.Equal((.2f, .7f), (Music.Volume, Sounds.Volume));

        Begin("Silent", null);
        Assert.Equal("", Music.Playlist);
        // No playlist is reported as an empty name, exactly once, and the music of the level
        // before must not go on.
        Assert.Equal("Invalid playlist name: ", Assert.Single(Errors));
    }

    [Fact]
    public void The_hub_plays_what_is_equipped_in_that_order_and_forgets_what_is_no_longer_sold()
    {
        // The first text is the ID that is saved, the second the playlist it stands for. "9" has
        // none, for the failing case below.
        var player = Live(new MusicPlayer { _musicInfos = [new("2", "Step Light"), new("5", "Menu"), new("9", "")] });
        SavePolygonValues.MUSIC_EQUIPPED = ["5", "gone", "2"];
        Begin("Polygon", null);
        Begin("Polygon", null); // the songs of the last visit are not kept
        // "5" stands for Menu and "2" for Step Light with its two songs, so the saved order
        // decides and "gone" is dropped.
        Assert.Equal(["menu", "bhop-1", "bhop-2"], Music.Find("Polygon"));
        Assert.Equal(("Polygon", "menu"), (Music.Playlist, Music.NowPlaying));
        Assert.Equal(["5", "2"], SavePolygonValues.MUSIC_EQUIPPED);

        SavePolygonValues.MUSIC_EQUIPPED = ["2", "9", "gone"];
        Assert.Equal("Invalid music ID: 9", Assert.Throws<InvalidDataException>(player.UpdateMusicToPolygonPlaylist).Message);
        // The list is as it was, with "gone" still in it: nothing may be written back before all
        // IDs are resolved.
        Assert.Equal(["2", "9", "gone"], SavePolygonValues.MUSIC_EQUIPPED);
    }

    [Fact]
    public void Everything_that_is_sold_or_wanted_by_a_level_is_there()
    {
        var levels = Live(new LevelsHandler());
        // A level without a playlist is looked up under a name that doesn't exist, so it fails
        // here instead of being passed over.
        foreach (string? playlist in levels.AllLevelsInfo.Select(l => l.LevelMusicPlaylist).Concat(new MusicPlayer()._musicInfos.Select(m => m.MenuPlaylist)))
            Assert.NotEmpty(Music.Find(playlist ?? "a level without music") ?? []);
        Assert.Empty(Errors);
    }

    [Fact]
    public void The_interfaces_sounds_exist()
    {
        var player = Live(new SoundPlayer());
        var heard = new List<string>();
        Sounds.Played.Add(heard.Add);
        // Found by name, so a new Play method is called too. It must take no parameters, and if it
        // brings a new sound the 11 below has to grow.
        var plays = typeof(SoundPlayer).GetMethods().Where(m => m.Name.StartsWith("Play") || m.Name == "MetalJingle8").ToList();
        foreach (var play in plays) play.Invoke(player, null);
        Assert.Equal(11, heard.Distinct().Count());
        Assert.Empty(Errors);
    }
}
