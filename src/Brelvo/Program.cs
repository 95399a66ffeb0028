using Brelvo.Engine.Desktop;

try
{
    var words = new Arguments(args, "profile", "script", "shot");
    GameWindow.Run("Brelvo", 1280, 720, () => Scenes.Open(new Scene("Start")));
    return Log.Errors == 0 ? 0 : 1;
}
catch (ArgumentException error)
{
    Console.Error.WriteLine(error.Message);
    return 2;
}
