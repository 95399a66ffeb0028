using Brelvo.Game.Level;

namespace Brelvo.Game.Gameplay.Hazards;

/// <summary>Sweeps a laser beam while the game is being played. Behind the menu nobody plays, and it sweeps for show.</summary>
public sealed class LaserTurret : MovingHazard
{
    protected override bool IsHeld => base.IsHeld || GameProcess.HasInstance && !Play.IsOn;

    /// <summary>Only a new try begins its sweep anew.</summary>
    protected override void Restart() { }
}
