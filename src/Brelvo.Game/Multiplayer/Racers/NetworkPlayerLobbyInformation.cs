/*
 * Carries a racer's lobby data from his own computer to the others. There OnSpawned copies his
 * patterns and his LobbyProfile once into the networked properties, and listens for the events
 * that set the two flags. Elsewhere Profile builds a LobbyProfile again from what arrived.
 * Upgrades and artifacts travel as the bits of one number each, which Bits writes and Has reads,
 * so these two must agree.
 */
using Brelvo.Engine.Sessions;
using Brelvo.Game.Cases;
using Brelvo.Game.Hub.Lobby;
using Brelvo.Game.MiniGames;
using Brelvo.Game.World;
using Brelvo.Network;

namespace Brelvo.Game.Multiplayer.Racers;

/// <summary>Whether a racer is ready, and what his room shows of him. It shows him as he came.</summary>
public sealed class NetworkPlayerLobbyInformation : NetworkComponent
{
    [Networked] public bool ReadyToPlay { get; private set; }
    /// <summary>His race has begun.</summary>
    [Networked] public bool IsInGame { get; private set; }
    /// <summary>Seconds for which he has seen enough players here.</summary>
    [Networked(Fast = true)] public float Waited { get; internal set; }

    // His room
    [Networked] public int SurfPatternId { get; private set; }
    [Networked] public int BhopPatternId { get; private set; }
    [Networked] int LvlColorId { get; set; }
    /// <summary>
    /// None itself also becomes the colour of value 0, as the upper bound leaves it out.
    /// </summary>
    public LevelColors LvlColor => // it came from a stranger
        (LevelColors)LvlColorId is var color and >= default(LevelColors) and < LevelColors.None ? color : default;

    // Its showcases
    [Networked] int Upgrades { get; set; } // a bit for each kind
    [Networked] int Artifacts { get; set; }
    [Networked] int NetworkItemsOpened { get; set; }
    [Networked] int Achievements { get; set; }
    [Networked] int LevelsCompleted { get; set; }
    [Networked] int NetworkSecretsCollected { get; set; }
    [Networked] int NetworkSuperSecretsCollected { get; set; }
    /// <summary>
    /// The cast in OnSpawned cuts off the rest: 0.4567 is sent as 456, and Profile gives 0.456.
    /// </summary>
    [Networked] int Progress { get; set; } // in thousandths
    [Networked] int GoldTrophies { get; set; }
    [Networked] int DiamondTrophies { get; set; }
    [Networked] int PolygonUpgrades { get; set; }
    [Networked] int LabUpgrades { get; set; }
    [Networked] long TimeLeft { get; set; } // whole seconds
    [Networked] int Defeats { get; set; }
    [Networked] long Surfcoins { get; set; }
    [Networked] int Likes { get; set; }

    /// <summary>
    /// None is refused before a bit is looked up, just as OnSpawned leaves it out before the bits
    /// are set.
    /// </summary>
    public bool IsActiveLobbyUpgrade(UpgradeLobbyType type) => type != UpgradeLobbyType.None && Has(Upgrades, (int)type);

    /// <summary>For the room behind the lobby.</summary>
    public LobbyProfile Profile => new()
    {
        IsActiveLobbyUpgrade = IsActiveLobbyUpgrade, Artifacts = [.. Enum.GetValues<ArtifactType>().Where(a => Has(Artifacts, (int)a))],
        Items = NetworkItemsOpened, Achievements = Achievements, LevelsCompleted = LevelsCompleted,
        Secrets = NetworkSecretsCollected, SuperSecrets = NetworkSuperSecretsCollected,
        Progress = Progress / 1000f, GoldTrophies = GoldTrophies, DiamondTrophies = DiamondTrophies,
        PolygonUpgrades = PolygonUpgrades, LabUpgrades = LabUpgrades,
        TimeLeft = TimeLeft, Defeats = Defeats, Surfcoins = Surfcoins, Likes = Likes,
    };

    protected override void OnSpawned()
    {
        // For other racers it ends here: otherwise this computer's events would mark them ready
        // too, and its player's values would stand in place of theirs.
        if (!IsMine) return;
        Listen(MultiplayerEventsManager.OnReadyToPlay, _ => ReadyToPlay = true);
        Listen(MultiplayerEventsManager.OnStartGame, () => IsInGame = true);
        (SurfPatternId, BhopPatternId, LvlColorId) =
            (PlatformPatterns.EquipedSurfPlatformPattern.ID, PlatformPatterns.EquipedBhopPlatformPattern.ID, (int)PlatformPatterns.EquippedLevelColor);
        var my = LobbyProfile.Mine();
        Upgrades = Bits(Enum.GetValues<UpgradeLobbyType>().Where(t => t != UpgradeLobbyType.None && my.IsActiveLobbyUpgrade(t)).Select(t => (int)t));
        Artifacts = Bits(my.Artifacts.Select(a => (int)a));
        (NetworkItemsOpened, Achievements, LevelsCompleted) = (my.Items, my.Achievements, my.LevelsCompleted);
        (NetworkSecretsCollected, NetworkSuperSecretsCollected, Progress) = (my.Secrets, my.SuperSecrets, (int)(my.Progress * 1000));
        (GoldTrophies, DiamondTrophies, PolygonUpgrades, LabUpgrades) = (my.GoldTrophies, my.DiamondTrophies, my.PolygonUpgrades, my.LabUpgrades);
        (TimeLeft, Defeats, Surfcoins, Likes) = ((long)my.TimeLeft, my.Defeats, my.Surfcoins, my.Likes);
    }

    static bool Has(int bits, int place) => (bits >> place & 1) != 0;
    /// <summary>
    /// Places 0 and 2 give 1 | 4 = 5; none give 0, and one named twice changes nothing. A shift of
    /// an int heeds only the lowest five bits of the place, so kinds need values from 0 to 31: 32
    /// would set the bit of 0.
    /// </summary>
    static int Bits(IEnumerable<int> places) => places.Aggregate(0, (bits, place) => bits | 1 << place);
}
