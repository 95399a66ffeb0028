using Brelvo.Engine.Desktop;
using Brelvo.Engine.Drawing;
using Brelvo.Engine.Storage;
using Brelvo.Game.App;

try
{
    var words = new Arguments(args, "profile", "script", "shot", "seconds");
    GameWindow.Run("Brelvo", 1280, 720, () =>
    {
        GameProgram.Start(words["profile"] ?? UserFolder.Usual("Brelvo"));
        if (words["shot"] is { } file) Scenes.Lasting.Add(new SceneObject("Picture") { Components = { new LastPicture { Seconds = words.Number("seconds", 5), File = file } } });
    });
    return Log.Errors == 0 ? 0 : 1;
}
catch (ArgumentException error)
{
    Console.Error.WriteLine(error.Message);
    return 2;
}
