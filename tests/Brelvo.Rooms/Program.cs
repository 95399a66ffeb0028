/*
 * Lists the rooms when no name is given, or else runs one of them in a window. The room is built
 * inside the callback of GameWindow.Run, together with an object that receives the time limit and
 * the picture's name. The exit code is 0 without logged errors, 1 with them, and 2 if an argument,
 * the data or the platform was refused.
 */
using Brelvo.Engine.Desktop;
using Brelvo.Rooms;

try
{
    var words = new Arguments(args, "shot", "seconds", "size");
    var rooms = Room.All;
    if (words.Names.Count == 0)
    {
        foreach (var each in rooms) Console.WriteLine($"{each.Name,-16} {each.About}");
        return 0;
    }
    // Only the first colon splits: "stage:2/3" gives the name "stage" and the choice "2/3".
    string[] name = words.Names[0].Split(':', 2);
    var room = rooms.FirstOrDefault(r => r.Name == name[0]) ?? throw new ArgumentException($"There is no room {name[0]}. ./room lists them.");
    room.Choice = name.ElementAtOrDefault(1) ?? "";
    var (width, height) = words.Size(1280, 720);
    // Without a picture the default is no time limit.
    float seconds = words.Number("seconds", words["shot"] != null ? room.Seconds : float.PositiveInfinity);
    if (words["shot"] != null) GameWindow.FrameSeconds = 1 / 60f;
    GameWindow.Run($"Room {room.Name}", width, height, () =>
    {
        var scene = new Scene(room.Name);
        room.Build(scene);
        scene.Add(new SceneObject("End") { Components = { PlayScript.Look(seconds, words["shot"]) } });
        Scenes.Open(scene);
    });
    if (words["shot"] != null)
        Console.WriteLine(
            $"{FrameTimes.Count} frames, {FrameTimes.Under(.5):F1} ms each, the quickest {FrameTimes.Under(.05):F1} ms, "
            + $"99 of 100 under {FrameTimes.Under(.99):F1} ms");
    return Log.Errors == 0 ? 0 : 1;
}
catch (Exception error) when (error is ArgumentException or InvalidDataException or PlatformNotSupportedException)
{
    Console.Error.WriteLine(error.Message);
    return 2;
}
