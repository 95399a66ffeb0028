using Brelvo.Bench;
using Brelvo.Engine.Desktop;
using Brelvo.Game.Setup;

// Its own save, so that every run measures the same.
var folder = Directory.CreateTempSubdirectory("brelvo-bench").FullName;
GameWindow.Run("Brelvo bench", 1280, 720, () =>
{
    GameProgram.TidyBehindCovers();
    GameProgram.Start(folder);
    Scenes.Lasting.Add(new SceneObject("Measure") { Components = { new Measure() } });
});
Directory.Delete(folder, true);
