using System.Globalization;
using Brelvo.Engine.Drawing;
using Brelvo.Engine.Objects;
using Brelvo.Engine.Time;

namespace Brelvo.Engine.Input;

/// <summary>
/// Plays the game from a text, one input a line, with the seconds since the first frame in front:
/// <code>
/// 2.0 press Enter       taps a key
/// 2.5 hold W 1.2        holds it for so many seconds
/// 3.0 look 30 -5        turns the view to the right and up, in degrees
/// 3.2 click 640 360     clicks at a place in the window
/// 3.4 type good run!    writes into the text field in hand
/// 3.5 pass              goes through the gate of the stage
/// 4.0 shot menu.png     saves a picture
/// 9 quit
/// </code>
/// Empty lines and lines that begin with # are skipped.
/// </summary>
public sealed class PlayScript : Component
{
    /// <summary>How far the view turns when the mouse moves by one.</summary>
    public Func<float> DegreesPerMouseCount { get; init; } = () => 1;

    /// <summary>Takes the player through the next gate, to see quickly what comes later.</summary>
    public Action PassGate { get; init; } = () => { };

    /// <summary>Seconds in which a picture is taken; the program's end would be seen in it.</summary>
    const double AfterPicture = .1;

    readonly List<(double At, Action Do)> _steps = [];
    double _start;
    int _next;

    PlayScript() { }

    /// <summary>Lets the program run for some seconds, takes a picture where a file is named, and ends it.</summary>
    public static PlayScript Look(float seconds, string? picture) => new()
    {
        _steps = { (seconds, () => { if (picture != null) Screen.SavePicture(picture); }), (seconds + AfterPicture, Application.Quit) },
    };

    /// <summary>Reads the whole file, so that a wrong line is told before anything runs.</summary>
    public PlayScript(string file)
    {
        if (!File.Exists(file)) throw new ArgumentException($"There is no script {file}.");
        string[] lines = File.ReadAllLines(file);
        for (int i = 0; i < lines.Length; i++)
            try { Read(lines[i].Split(' ', StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries)); }
            catch (FormatException error) { throw new ArgumentException($"{file}({i + 1}): {error.Message}"); }
        _steps = [.. _steps.OrderBy(s => s.At)]; // what stands at the same time keeps its order
    }

    void Read(string[] words)
    {
        if (words.Length == 0 || words[0].StartsWith('#')) return;
        double at = Number(words[0]);
        switch (words[1..])
        {
            case ["press", var name]:
                var pressed = Named(name);
                _steps.Add((at, () => { Devices.Press(pressed); Devices.Release(pressed); }));
                break;
            case ["hold", var name, var seconds]:
                var held = Named(name);
                _steps.Add((at, () => Devices.Press(held)));
                _steps.Add((at + Number(seconds), () => Devices.Release(held)));
                break;
            case ["look", var right, var up]:
                var way = new Vector2(Number(right), Number(up));
                _steps.Add((at, () => Devices.Move(Axes.Mouse, way / DegreesPerMouseCount())));
                break;
            case ["click", var x, var y]:
                var place = new Vector2(Number(x), Number(y));
                _steps.Add((at, () => { Devices.Pointer = place; Devices.Press(Key.MouseLeft); Devices.Release(Key.MouseLeft); }));
                break;
            case ["shot", var file]:
                _steps.Add((at, () => Screen.SavePicture(file)));
                break;
            case ["type", .. var text]:
                _steps.Add((at, () => { foreach (char letter in string.Join(' ', text)) Devices.Type(letter); }));
                break;
            case ["pass"]:
                _steps.Add((at, () => PassGate()));
                break;
            case ["quit"]:
                _steps.Add((at, Application.Quit));
                break;
            default:
                throw new FormatException(
                    $"\"{string.Join(' ', words[1..])}\" is none of: press KEY, hold KEY SECONDS, look RIGHT UP, click X Y, type TEXT, pass, shot FILE, quit.");
        }
    }

    static float Number(string word) =>
        float.TryParse(word, NumberStyles.Float, CultureInfo.InvariantCulture, out float number)
            ? number
            : throw new FormatException($"\"{word}\" is no number.");

    static Key Named(string word)
    {
        if (word.Length == 1 && char.IsDigit(word[0])) word = "D" + word;
        return Enum.TryParse(word, ignoreCase: true, out Key key) && !char.IsDigit(word[0]) ? key : throw new FormatException($"There is no key \"{word}\".");
    }

    protected override void OnStart() => _start = Clock.RealNow;

    protected override void OnUpdate()
    {
        while (_next < _steps.Count && _steps[_next].At <= Clock.RealNow - _start) _steps[_next++].Do();
    }
}
