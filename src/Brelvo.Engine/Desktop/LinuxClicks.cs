using System.Runtime.InteropServices;

namespace Brelvo.Engine.Desktop;

/// <summary>
/// How often the mouse buttons went down, from the display itself: raylib only says how they stand once a frame, and a
/// quick click is over by then.
/// </summary>
sealed unsafe partial class LinuxClicks
{
    // The numbers and places of the display's own protocol, on a machine of 64 bits.
    const int GenericEvent = 35, RawButtonPress = 15, AllMasterDevices = 1, EventSize = 192;
    const int ExtensionAt = 32, DataAt = 48, ButtonAt = 56;

    readonly nint _display;
    readonly int _extension;

    LinuxClicks(nint display, int extension) => (_display, _extension) = (display, extension);

    /// <summary>Nothing where the display can't tell; then only longer clicks count.</summary>
    public static LinuxClicks? Open()
    {
        if (!OperatingSystem.IsLinux() || !Environment.Is64BitProcess) return null;
        try
        {
            nint display = XOpenDisplay(0);
            int major = 2, minor = 2;
            if (display == 0 || XQueryExtension(display, "XInputExtension", out int extension, out _, out _) == 0
                || XIQueryVersion(display, ref major, ref minor) != 0)
                return null;
            byte* events = stackalloc byte[] { 0, 1 << (RawButtonPress - 8), 0, 0 };
            var mask = new EventMask { Device = AllMasterDevices, Length = 4, Events = events };
            _ = XISelectEvents(display, XDefaultRootWindow(display), &mask, 1);
            _ = XFlush(display);
            return new(display, extension);
        }
        catch (Exception error) when (error is DllNotFoundException or EntryPointNotFoundException) { return null; }
    }

    /// <summary>Adds what happened since the last time, by the display's numbers: left 1, middle 2, right 3, side 8, extra 9.</summary>
    public void Count(Span<int> presses)
    {
        byte* happening = stackalloc byte[EventSize];
        while (XPending(_display) > 0)
        {
            _ = XNextEvent(_display, happening);
            if (*(int*)happening != GenericEvent || *(int*)(happening + ExtensionAt) != _extension || XGetEventData(_display, happening) == 0) continue;
            int button = *(int*)(*(byte**)(happening + DataAt) + ButtonAt);
            XFreeEventData(_display, happening);
            if (button < presses.Length) presses[button]++;
        }
    }

    struct EventMask { public int Device, Length; public byte* Events; }

    const string X11 = "libX11.so.6", Xi = "libXi.so.6";
    [LibraryImport(X11)] private static partial nint XOpenDisplay(nint name);
    [LibraryImport(X11)] private static partial nint XDefaultRootWindow(nint display);
    [LibraryImport(X11, StringMarshalling = StringMarshalling.Utf8)]
    private static partial int XQueryExtension(
        nint display, string name, out int opcode, out int firstEvent, out int firstError);
    [LibraryImport(X11)] private static partial int XFlush(nint display);
    [LibraryImport(X11)] private static partial int XPending(nint display);
    [LibraryImport(X11)] private static partial int XNextEvent(nint display, byte* happening);
    [LibraryImport(X11)] private static partial int XGetEventData(nint display, byte* happening);
    [LibraryImport(X11)] private static partial void XFreeEventData(nint display, byte* happening);
    [LibraryImport(Xi)] private static partial int XIQueryVersion(nint display, ref int major, ref int minor);
    [LibraryImport(Xi)] private static partial int XISelectEvents(nint display, nint window, EventMask* masks, int count);
}
