namespace Brelvo.Engine.Input;

/// <summary>What was copied last, here or in another program.</summary>
public static class Clipboard
{
    static string _own = "";

    /// <summary>The window's way to that of the system.</summary>
    internal static (Func<string> Read, Action<string> Write)? Shared { get; set; }

    public static string Text
    {
        get => Shared?.Read() ?? _own;
        set { if (Shared is { } shared) shared.Write(value); else _own = value; }
    }
}
