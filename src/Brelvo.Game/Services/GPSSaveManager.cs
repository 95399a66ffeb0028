namespace Brelvo.Game.Services;

/// <summary>The copy of the save in the cloud.</summary>
public class GPSSaveManager : MonoSingleton<GPSSaveManager>
{
    /// <summary>The copy downloaded last.</summary>
    public byte[]? CloudSaveData { get; private set; }

    public void LoadFromCloud()
    {
        if (!GPGManager.IsAuthenticated()) Log.Error("User is not authenticated!");
    }
}
