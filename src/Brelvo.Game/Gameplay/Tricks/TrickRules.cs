namespace Brelvo.Game.Gameplay.Tricks;

/// <summary>All tricks, and how they add up, as designers set them in data/player/tricks.jsonc.</summary>
public sealed class TrickRules
{
    public float maxComboMultiplier = 3;
    /// <summary>After so many tricks in a row the factor is at its highest.</summary>
    public int comboCountForMaxMultiplier = 10;
    /// <summary>How long a combo waits for the next trick.</summary>
    public float comboSeconds = 4, comboSecondsUpgraded = 6;
    /// <summary>For so many counts each trick when research has upgraded them.</summary>
    public int countsUpgraded = 3;

    public Trick360 trick360 = new();
    public TrickDestroyBonuses destroyBonuses = new();
    public TrickDestroyer destroyer = new();
    public TrickDifferentPlatforms differentPlatforms = new();
    public TrickDifferentTricksInShortTime differentTricks = new();
    public TrickFastSpeed fastSpeed = new();
    public TrickFly fly = new();
    public TrickLongSurfOnPlatform longSurf = new();
    public TrickNearObstacle nearObstacle = new();
    public TrickWithoutLose withoutLose = new();
    public TricksDynamic dynamic = new();

    public static TrickRules Read() => DataFile.Read<TrickRules>("player/tricks.jsonc");

    public Trick[] All() =>
        [trick360, destroyBonuses, destroyer, differentPlatforms, differentTricks, fastSpeed, fly, longSurf, nearObstacle, withoutLose, dynamic];
}
