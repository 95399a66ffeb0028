namespace Brelvo.Game.Gameplay;

/// <summary>The keys of the level that the player carries.</summary>
public class KeysController : MonoSingleton<KeysController>
{
    /// <summary>How many the level holds.</summary>
    public int TotalKeysCount { get; private set; }

    public void Initialize(int totalKeysCount) => TotalKeysCount = totalKeysCount;
}
