using Brelvo.Engine.Desktop;
using Brelvo.Engine.Storage;
using Brelvo.Game.Cases;
using Brelvo.Game.Items.Models;
using Brelvo.Game.Level;
using Brelvo.Game.World;

namespace Brelvo.Game.Setup;

/// <summary>The whole game, without the window around it: the program and the tests start it here and then run its frames.</summary>
public static class GameProgram
{
    public static void ReadFiles()
    {
        _ = DebugParameters.Build; // a slip in it, or in the next one, would keep the loading screen up for ever
        MenuGrowth.Read();
        AssetCatalogue.All.Complete();
    }

    /// <summary>What a scene leaves behind is cleared away while the cover still hides the next one, so that it costs no frame of play.</summary>
    public static void TidyBehindCovers()
    {
        int sceneBegan = 0;
        SceneLoader.OnLoadedBaseScene.Add(() => sceneBegan = Clock.Frame);
        SceneLoader.OnLoadingSceneComplete.Add(() =>
        {
            ItemPicture.Forget(GameController.IsGameScene);
            StandPicture.Forget();
            PatternTexture.Forget(sceneBegan);
            GameWindow.GiveBackMemory();
        });
    }

    /// <summary>
    /// Opens the first scene. It needs no window and hardly a file, so that the loading screen is there at once. What the next
    /// frames read can be made ready beside it with <see cref="ReadFiles"/>.
    /// </summary>
    /// <param name="folder">Where the player's save lies; nothing keeps it in memory.</param>
    public static void Start(string? folder)
    {
        UserFolder.Path = folder;
        Scenes.Open(AssetCatalogue.All.Scenes[SceneNames.Start](CancellationToken.None).GetAwaiter().GetResult());
        Canvases.Draw(); // once beforehand: the letters and all that the compiler has to do for them take longer than the picture
    }
}
