namespace Brelvo.Game.Core.Saves;

/// <summary>Turns what happens in the game into saves.</summary>
public class SaveDataController : Component
{
    /// <summary>The save file is being written for the cloud too.</summary>
    public static readonly GameEvent OnSaveToCloud = new();
}
