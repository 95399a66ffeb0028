using Brelvo.Engine.Storage;

namespace Brelvo.Game.Setup;

/// <summary>The whole game, without the window around it: the program and the tests start it here and then run its frames.</summary>
public static class GameProgram
{
    /// <summary>What can be read while the window still opens.</summary>
    public static void Prepare() => _ = AssetCatalogue.All;

    /// <param name="folder">Where the player's save lies; nothing keeps it in memory.</param>
    public static void Start(string? folder)
    {
        UserFolder.Path = folder;
        Scenes.Open(AssetCatalogue.All.Scenes[SceneNames.Start](CancellationToken.None).GetAwaiter().GetResult());
    }
}
