namespace Brelvo.Game.Level;

/// <summary>The stage at which the player begins an endless level. He chooses among those that he has reached.</summary>
public static class EndlessStart
{
    public static int Of(LevelInformation level) => SaveManager.ENDLESS_LEVELS_START_STAGE.GetValueOrDefault(level.LevelName);
}
