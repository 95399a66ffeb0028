namespace Brelvo.Game.Gameplay;

/// <summary>
/// What notes its state when the player sets a checkpoint, and goes back to it when he returns there. Each listens to the
/// two events itself.
/// </summary>
public interface ISavedState
{
    void SaveStateCheckpoint();
    void LoadStateCheckpoint();
}
