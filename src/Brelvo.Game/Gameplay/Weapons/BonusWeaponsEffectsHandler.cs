using Brelvo.Game.Player;

namespace Brelvo.Game.Gameplay.Weapons;

/// <summary>Turns a used bonus weapon into a push on the player. There are no bonus weapons yet.</summary>
public class BonusWeaponsEffectsHandler : Component
{
    public PlayerController? PlayerController { get; set; }
}
