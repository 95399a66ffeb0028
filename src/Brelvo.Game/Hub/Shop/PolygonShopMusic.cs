/*
 * Makes a tile of each track and keeps the saved playlist, whose order gives the numbers on the
 * tiles.
 */
using Brelvo.Game.Level;

namespace Brelvo.Game.Hub.Shop;

/// <summary>What plays in the harbour, one track after the other. At least one always does.</summary>
public sealed class PolygonShopMusic() : PolygonShopSection("hub.music", "hub.music_text")
{
    static readonly (Color Top, Color Below)[] Covers =
    [
        (new(0x24, 0x36, 0x56), new(0x4E, 0x78, 0xB0)),
        (new(0x2C, 0x4A, 0x3A), new(0x5F, 0xB9, 0x8A)),
        (new(0x3C, 0x3A, 0x5C), new(0x95, 0x85, 0xFF)),
    ];

    static List<string> Equipped => SavePolygonValues.MUSIC_EQUIPPED;

    protected override IEnumerable<HubStyle> Items => HubZones.All.Shop.Tracks.Select(UpgradeInfo.Of).Select((upgrade, i) =>
    {
        // IndexOf gives -1 for a track that isn't in the list, so 0 means not equipped and the
        // first track is 1.
        int order = Equipped.IndexOf(upgrade.Track) + 1;
        // Covers repeat: the fourth track gets the first one again.
        var (top, below) = Covers[i % Covers.Length];
        // One alone needs no number.
        string note = order == 0 ? WaitsFor(upgrade) : Equipped.Count > 1 ? string.Format(LocalizationManager.GetLocalization("hub.track_order"), order) : "";
        return new HubStyle(upgrade.Id, upgrade.Name, "music", top, below, StateOf(upgrade, order > 0), note);
    });

    /// <summary>
    /// An owned track goes to the end of the list. One in use leaves it if another remains, and
    /// those behind it move up a number.
    /// </summary>
    protected override bool Choose(HubStyle style)
    {
        string track = UpgradeInfo.Of(style.Id).Track;
        if (style.State == StyleState.Owned) Equipped.Add(track);
        else if (style.State != StyleState.Used || Equipped.Count < 2) return false;
        else Equipped.Remove(track);
        MusicPlayer.InstanceOrNone?.UpdateMusicToPolygonPlaylist(); // heard at once
        return true;
    }
}
