namespace Brelvo.Game.Gameplay.Secrets;

/// <summary>The keys of the level that the player carries.</summary>
public class KeysController : MonoSingleton<KeysController>
{
    /// <summary>How many the level holds.</summary>
    public int TotalKeys { get; private set; }
    public int CollectedKeys { get; protected set; }

    public void Initialize(int totalKeys) => TotalKeys = totalKeys;
}
