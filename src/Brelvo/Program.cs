using Brelvo.Engine.Desktop;
using Brelvo.Engine.Input;
using Brelvo.Engine.Storage;
using Brelvo.Game.Core;
using Brelvo.Game.Player.Look;
using Brelvo.Game.Services.Store;
using Brelvo.Game.Setup;
using Brelvo.Network.Server;

if (LastingServer.HasServed(args)) return 0;
try
{
    var words = new Arguments(args, "profile", "script", "shot", "seconds", "size", "draws");
    var script = words["script"] is { } lines
        ? new PlayScript(lines) { DegreesPerMouseCount = () => RotateCamera.DegreesPerMouseCount, PassGate = GameEventsManager.NextStage }
        : null;
    // A played script shows the same on every machine.
    if (script != null) GameWindow.FrameSeconds = 1 / 60f;
    GameWindow.DrawsEvery = Math.Max((int)words.Number("draws", 1), 1);
    var (width, height) = words.Size(1280, 720);
    var started = Task.Run(() => GameProgram.Start(words["profile"] ?? UserFolder.Usual("Brelvo")));
    var ready = started.ContinueWith(_ => GameProgram.ReadFiles(), TaskContinuationOptions.OnlyOnRanToCompletion);
    GameWindow.Shown.Add(() => ready.GetAwaiter().GetResult());
    GameWindow.Run("Brelvo", width, height, () =>
    {
        started.GetAwaiter().GetResult();
        GameProgram.TidyBehindCovers();
        if (words.Names is [var link, ..]) YouKassaDeepLink.OnDeepLinkActivated(link); // a page outside the game leads back into it
        if (script != null) Scenes.Lasting.Add(new SceneObject("Script") { Components = { script } });
        if (words["shot"] is { } file) Scenes.Lasting.Add(new SceneObject("Picture") { Components = { PlayScript.Look(words.Number("seconds", 5), file) } });
    });
    return Log.Errors == 0 ? 0 : 1;
}
// What a person can mend is said in one line: words that mean nothing, no display, a fault in the data, a file that is gone.
catch (Exception error) when (
    Cause(error) is ArgumentException or PlatformNotSupportedException or InvalidDataException or FileNotFoundException or DirectoryNotFoundException)
{
    Console.Error.WriteLine(Cause(error).Message);
    return 2;
}

static Exception Cause(Exception error) => error is TypeInitializationException { InnerException: { } inner } ? Cause(inner) : error;
