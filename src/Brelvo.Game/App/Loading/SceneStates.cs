namespace Brelvo.Game.App.Loading;

/// <summary>What a request hands to the scene that it loads.</summary>
public static class SceneStates
{
    /// <summary>The level goes on where the saved, unfinished run stood.</summary>
    public static bool isGameContinue { get; set; }
}
