using Brelvo.Engine.Objects;

namespace Brelvo.Engine;

/// <summary>The running program as the system sees it: in front or behind, paused, about to end. The window reports here and obeys.</summary>
public static class Application
{
    /// <summary>For example "1.0.0".</summary>
    public static string Version { get; } = typeof(Application).Assembly.GetName().Version!.ToString(3);

    /// <summary>Pictures a second at the most; 0 for as many as the display shows.</summary>
    public static int FrameLimit { get; set; }

    public static bool HasFocus { get; private set; } = true;
    public static bool IsPaused { get; private set; }
    /// <summary>The window closes after this frame.</summary>
    public static bool IsQuitting { get; private set; }

    public static void Quit()
    {
        if (IsQuitting) return;
        IsQuitting = true;
        Scenes.Tell(Call.Quit);
    }

    public static void SetFocus(bool focused)
    {
        if (HasFocus == focused) return;
        HasFocus = focused;
        Scenes.Tell(focused ? Call.Focus : Call.Unfocus);
    }

    public static void SetPaused(bool paused)
    {
        if (IsPaused == paused) return;
        IsPaused = paused;
        Scenes.Tell(paused ? Call.Pause : Call.Resume);
    }
}
