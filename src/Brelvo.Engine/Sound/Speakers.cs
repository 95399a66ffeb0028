namespace Brelvo.Engine.Sound;

/// <summary>Where everything comes out. Without a sound card the game runs the same, and nothing is made that nobody hears.</summary>
public static class Speakers
{
    static Mixer _mixer = new();

    /// <summary>Set by whoever reads from the mixer.</summary>
    public static bool Exist { get; internal set; }

    /// <summary>For all sound and music together, above their own volumes.</summary>
    public static float Volume { get => _mixer.Volume; set => _mixer.Volume = value; }

    internal static Mixer Mixer => _mixer;

    /// <summary>Once a frame, when the camera stands where it will be drawn.</summary>
    internal static void Frame()
    {
        Sounds.Frame();
        Music.Frame();
    }

    /// <summary>The next samples, left and right in turns, 44,100 pairs a second.</summary>
    internal static void Read(Span<float> samples) => _mixer.Read(samples);
}
