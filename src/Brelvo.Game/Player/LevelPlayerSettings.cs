using Brelvo.Game.Level;

namespace Brelvo.Game.Player;

/// <summary>How players move in one kind of level, and how an endless run there grows harder. Lies in data/player.</summary>
public class LevelPlayerSettings
{
    public PlayerMovementValues _playerMovementValues;
    public EndlessLevelValues _surfEndlessLevelValues = new();
    public EndlessLevelValues _bhopEndlessLevelValues = new();

    /// <summary>A copy, to change as one likes.</summary>
    public PlayerMovementValues MovementValues => _playerMovementValues;

    /// <summary>The settings of levels with ramps, or of those with pads.</summary>
    public static LevelPlayerSettings Read(LevelInformation.LevelBaseType levelBaseType)
    {
        bool bhop = levelBaseType == LevelInformation.LevelBaseType.Bhop;
        var settings = bhop
            ? DataFile.Read<BhopLevelPlayerSettings>("player/bhop.jsonc", "player/surf.jsonc")
            : DataFile.Read<LevelPlayerSettings>("player/surf.jsonc");
        ref readonly var values = ref settings._playerMovementValues;
        Demand(values.reloadJumpSurfDelay > 0 && values.reloadJumpOtherSurfaceDelay > 0, "the jump's reload delays must be above 0");
        Demand(values.MPSForSlowDown <= values.startSpeed, "MPSForSlowDown must not be above startSpeed");
        return settings;

        void Demand(bool holds, string rule) { if (!holds) throw new InvalidDataException($"player/{(bhop ? "bhop" : "surf")}.jsonc: {rule}."); }
    }

    public EndlessLevelValues GetEndlessLevelValues(LevelInformation.LevelBaseType levelBaseType) => levelBaseType switch
    {
        LevelInformation.LevelBaseType.Surf => _surfEndlessLevelValues,
        LevelInformation.LevelBaseType.Bhop => _bhopEndlessLevelValues,
        _ => throw new ArgumentOutOfRangeException(nameof(levelBaseType), levelBaseType, null),
    };
}

/// <summary>The kind for levels with pads.</summary>
public sealed class BhopLevelPlayerSettings : LevelPlayerSettings;
