using Brelvo.Game.Items;
using Brelvo.Game.MiniGames;
using Brelvo.Game.Rewards;

namespace Brelvo.Game.Hub.Lobby;

/// <summary>What a player shows of himself in the lobby: the player here, or another one whose room is looked at.</summary>
public sealed record LobbyProfile
{
    /// <summary>The player here: his figures follow what he does.</summary>
    public bool IsMine { get; init; }
    public required Predicate<UpgradeLobbyType> IsActiveLobbyUpgrade { get; init; }
    public long Surfcoins { get; init; }
    public int Likes { get; init; }
    public int Achievements { get; init; }
    public int LevelsCompleted { get; init; }
    /// <summary>From 0 to 1.</summary>
    public float Progress { get; init; }
    public int GoldTrophies { get; init; }
    public int DiamondTrophies { get; init; }
    public int Secrets { get; init; }
    public int SuperSecrets { get; init; }
    public int Items { get; init; }
    public int PolygonUpgrades { get; init; }
    public int LabUpgrades { get; init; }
    public double TimeLeft { get; init; }
    public int Defeats { get; init; }
    public ArtifactType[] Artifacts { get; init; } = [];

    public static LobbyProfile Mine() => new()
    {
        IsMine = true,
        IsActiveLobbyUpgrade = type => PolygonUpgradeZone.IsBought(PolygonUpgradeNameLobby.GetLobbyUpgradeName(type)),
        Surfcoins = CurrencyWallet.GetCurrency(), Likes = LikesWallet.Get(),
        Achievements = GameProgressStats.completedAchivementsRewards,
        LevelsCompleted = GameProgressStats.levelsCompleted, Progress = GameProgressStats.GetAllGameProgress(),
        GoldTrophies = GameProgressStats.completedGoldRewards, DiamondTrophies = GameProgressStats.completedDiamondRewards,
        Secrets = GameProgressStats.countCompletedSecrets, SuperSecrets = GameProgressStats.countCompletedSuperSecrets,
        Items = GameProgressStats.gotAllItemsFromCollections,
        PolygonUpgrades = SavePolygonValues.BOUGHT_UPGRADES_ID.Count, LabUpgrades = GameProgressStats.countCollectionBoughtUpgrades,
        TimeLeft = SaveManager.TIME_LEFT, Defeats = SaveManager.DEFEATS, Artifacts = ArtifactsController.InstanceOrNone?.GetActiveArtifacts() ?? [],
    };

    /// <summary>One line of a showcase.</summary>
    /// <param name="Part">How much of all that is, for a bar below it.</param>
    public readonly record struct Stat(UpgradeLobbyType Type, string Icon, string Text, float? Part = null);

    /// <summary>One's own to the last coin.</summary>
    string Balance(long value) => IsMine ? value.ToString("N0") : AbbrevationUtility.AbbreviateNumber(value);

    /// <summary>What stands in the nine showcases, from left to right. The first three stand behind the menu's buttons.</summary>
    public Stat[][] Showcases =>
    [
        [
            new(UpgradeLobbyType.TimeLeft, "clock", AbbrevationUtility.AbbreviateTimeHoursMinutesSeconds(TimeLeft)),
            new(UpgradeLobbyType.Loses, "return", $"{Defeats}"),
        ],
        [new(UpgradeLobbyType.PolygonUpgrades, "hub", $"{PolygonUpgrades}"), new(UpgradeLobbyType.CollectionUpgrades, "flask", $"{LabUpgrades}")],
        [new(UpgradeLobbyType.Items, "knife", $"{Items}/{InventoryHelper.GetAllItemsCount()}")],
        [new(UpgradeLobbyType.Achievements, "trophy", $"{Achievements}"), new(UpgradeLobbyType.LvlCompleted, "flag", $"{LevelsCompleted}")],
        [new(UpgradeLobbyType.Currency, "coin", Balance(Surfcoins)), new(UpgradeLobbyType.Likes, "like", Balance(Likes))],
        [new(UpgradeLobbyType.Progress, "percent", $"{Progress * 100:F2}%", Progress)],
        [new(UpgradeLobbyType.Secrets, "secret", $"{Secrets}"), new(UpgradeLobbyType.Secrets, "eye", $"{SuperSecrets}")],
        [new(UpgradeLobbyType.Trophies, "medal", $"{GoldTrophies}"), new(UpgradeLobbyType.Trophies, "star-full", $"{DiamondTrophies}")],
        [.. Artifacts.Select(a => new Stat(UpgradeLobbyType.CollectionUpgrades, a == ArtifactType.Compass ? "compass" : "ghost", ""))],
    ];
}
