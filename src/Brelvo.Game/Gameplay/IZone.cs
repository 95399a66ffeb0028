namespace Brelvo.Game.Gameplay;

/// <summary>Does something when the player runs into it. Its object carries one of the zones' tags of the player's trigger.</summary>
public interface IZone
{
    void Enter();
}
