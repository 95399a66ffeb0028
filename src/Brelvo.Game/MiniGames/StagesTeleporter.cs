namespace Brelvo.Game.MiniGames;

/// <summary>The laboratory's buff that lets the player jump to any stage of a completed level. No research gives it yet.</summary>
public class StagesTeleporter : Component
{
    public void Initialize() { }
}
