using System.Runtime.InteropServices;

namespace Brelvo.Engine.Desktop;

/// <summary>
/// Asks for a display before a window is opened: without one raylib would end the program without a word. Hold it until the
/// window stands, because a virtual screen starts anew when its last visitor leaves.
/// </summary>
sealed partial class LinuxDisplay : IDisposable
{
    readonly nint _display;

    public LinuxDisplay()
    {
        if (!OperatingSystem.IsLinux()) return;
        try { _display = XOpenDisplay(0); }
        catch (DllNotFoundException) { }
        if (_display == 0) throw new PlatformNotSupportedException("There is no display to open a window on.");
    }

    public void Dispose() { if (_display != 0) _ = XCloseDisplay(_display); }

    [LibraryImport("libX11.so.6")] private static partial nint XOpenDisplay(nint name);
    [LibraryImport("libX11.so.6")] private static partial int XCloseDisplay(nint display);
}
