namespace Brelvo.Game.Hub.Lobby;

/// <summary>What the showcases of the lobby can tell. Each waits for its board in the harbour.</summary>
public enum UpgradeLobbyType
{
    None, Currency, Likes, Achievements, LvlCompleted, Progress, Trophies,
    Secrets, Items, CollectionUpgrades, PolygonUpgrades, TimeLeft, Loses,
}

public static class PolygonUpgradeNameLobby
{
    /// <summary>The upgrade with which it opens; nothing opens the first one.</summary>
    public static string GetLobbyUpgradeName(UpgradeLobbyType lobbyType) => lobbyType switch
    {
        UpgradeLobbyType.None => "",
        UpgradeLobbyType.Currency => "banner_surfcoins1",
        UpgradeLobbyType.Likes => "banner_likes1",
        UpgradeLobbyType.Achievements => "banner_lvlachievements1",
        UpgradeLobbyType.LvlCompleted => "banner_lvlcompleted",
        UpgradeLobbyType.Progress => "bridge_playerstats1",
        UpgradeLobbyType.Trophies => "banner_speedrun1",
        UpgradeLobbyType.Secrets => "banner_countsecrets",
        UpgradeLobbyType.Items => "banner_skinsopened1",
        UpgradeLobbyType.CollectionUpgrades => "banner_collectionupgrades1",
        UpgradeLobbyType.PolygonUpgrades => "banner_polygonupgrades1",
        UpgradeLobbyType.TimeLeft => "banner_timepassed1",
        UpgradeLobbyType.Loses => "banner_losescount1",
        _ => throw new ArgumentOutOfRangeException(nameof(lobbyType), lobbyType, null),
    };
}
