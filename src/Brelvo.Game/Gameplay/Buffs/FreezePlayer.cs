namespace Brelvo.Game.Gameplay.Buffs;

/// <summary>The laboratory's buff that makes the player untouchable for a while. No research gives it yet.</summary>
public class FreezePlayer : Component
{
    public void Initialize() { }
}
