using System.Text.Json.Serialization;

namespace Brelvo.Game.Gameplay.Buffs;

/// <summary>What research makes better. The designers' files use the short names.</summary>
public enum BuffType
{
    [JsonStringEnumMemberName("coins")] EarnSurfcoins,
    [JsonStringEnumMemberName("likes")] EarnLikes,
    [JsonStringEnumMemberName("reach")] ShotDistance,
    [JsonStringEnumMemberName("speed")] Speed,
    [JsonStringEnumMemberName("acceleration")] Acceleration,
    [JsonStringEnumMemberName("gravity")] Gravitation,
    [JsonStringEnumMemberName("jump")] JumpHeight,
}

/// <summary>What research in the laboratory switches on for a run.</summary>
public enum MegaBuffType
{
    None, ShowSimpleSecrets, Checkpoints, StagesTeleport, BestResult,
    StopDynamicObstacles, TricksUpgrade, PlayerFreeze, JumpReloadAnySurface,
}

/// <param name="value">Percent.</param>
public readonly record struct BuffValue(BuffType buffType, float value);

/// <summary>Sums of buffs: percent for one collection, shares that are added to 1 for a run.</summary>
public struct BuffsInfo
{
    public float surfcoinsBuff, likesBuff, speedBuff, accelerationBuff, gravitationBuff, jumpHeightBuff, shotDistanceBuff;
    public List<MegaBuffType>? megaBuffs;

    public readonly BuffsInfo InShares() => this with
    {
        surfcoinsBuff = surfcoinsBuff / 100,
        likesBuff = likesBuff / 100,
        speedBuff = speedBuff / 100,
        accelerationBuff = accelerationBuff / 100,
        gravitationBuff = gravitationBuff / 100,
        jumpHeightBuff = jumpHeightBuff / 100,
        shotDistanceBuff = shotDistanceBuff / 100,
    };
}
