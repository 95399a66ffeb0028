using Brelvo.Game.Level;

namespace Brelvo.Game.Hud;

/// <summary>Teaches while the player runs.</summary>
public class GameplayTutorial
{
    public static readonly GameEvent<LevelGameData> OnTutorialComplete = new();
}
