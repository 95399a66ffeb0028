using Brelvo.Engine.Objects;

namespace Brelvo.Engine.Drawing;

/// <summary>The picture that the player sees. Without a window it has a size all the same.</summary>
public static class Screen
{
    static List<string> _wanted = [];

    public static int Width { get; internal set; } = 1280;
    public static int Height { get; internal set; } = 720;
    public static float Aspect => (float)Width / Height;

    /// <summary>The window covers the whole display.</summary>
    public static bool IsWhole
    {
        get;
        set
        {
            if (field == value) return;
            field = value;
            OnWhole.Raise(value);
        }
    }

    /// <summary>It does now, or no longer: the player has a key for it.</summary>
    public static readonly GameEvent<bool> OnWhole = new();

    /// <summary>Writes the picture of this frame to a PNG file once it is complete.</summary>
    public static void SavePicture(string file) => _wanted.Add(file);

    internal static List<string> Wanted => _wanted;
}
