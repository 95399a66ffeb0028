namespace Brelvo.Game.Gameplay.Buffs;

/// <summary>The laboratory's buff that holds all hazards still for a while. No research gives it yet.</summary>
public class StopObstacles : Component
{
    public void Initialize() { }
}
