namespace Brelvo.Game.Gameplay;

/// <summary>The laboratory's buff that makes the player untouchable for a while. No research gives it yet.</summary>
public class FreezePlayer : Component
{
    public void Initialize() { }
}
