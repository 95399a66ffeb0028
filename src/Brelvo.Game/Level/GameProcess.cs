namespace Brelvo.Game.Level;

/// <summary>The playing gate: is the game being played right now?</summary>
public class GameProcess : MonoSingleton<GameProcess>
{
    int _noEnergyLevel;

    /// <summary>0 when the player has energy.</summary>
    public int NoEnergyLevel => _noEnergyLevel;
    public bool IsNoEnergy => _noEnergyLevel > 0;

    protected override void Init()
    {
        Listen(GameEventsManager.OnEnableNoEnergy, level => _noEnergyLevel = level);
        Listen(GameEventsManager.OnDisableNoEnergy, () => _noEnergyLevel = 0);
    }
}
