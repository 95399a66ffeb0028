using System.Collections;
using Brelvo.Engine.Objects;
using Brelvo.Engine.Time;

namespace Brelvo.Engine.Drawing;

/// <summary>Lets the program run for some seconds, takes a picture, and ends it.</summary>
public sealed class LastPicture : Component
{
    public required float Seconds { get; init; }
    /// <summary>The PNG file; no picture when there is none.</summary>
    public string? File { get; init; }

    protected override void OnStart() => Run(Take());

    IEnumerator Take()
    {
        yield return Wait.RealSeconds(Seconds);
        if (File != null) Screen.SavePicture(File);
        yield return null;
        Application.Quit();
    }
}
