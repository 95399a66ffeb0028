using Brelvo.Game.Level;

namespace Brelvo.Game.Rewards;

/// <summary>How far the player has come, counted anew whenever it is needed and never saved.</summary>
public class GameProgressStats : MonoSingleton<GameProgressStats>
{
    public static int levelsCompleted;

    public void UpdateStats() => levelsCompleted = LevelsHandler.Instance?.GetAllCompletedLevelsCount() ?? 0;
}
