using System.Runtime.InteropServices;

namespace Brelvo.Engine.Desktop;

/// <summary>
/// Linux learns to keep large blocks for later, and its heap grows with every level when the processor draws and textures lie there.
/// With a fixed limit they go back at once. What a frame needs for a moment stays: to ask for it anew at each drawing costs much.
/// </summary>
static partial class LinuxMemory
{
    const int LargeBlocksFrom = -3, KeptAtEnd = -1, TakenAtOnce = -2;

    public static void GiveBackLargeBlocks() => Ask(() => mallopt(LargeBlocksFrom, 1 << 20) + mallopt(KeptAtEnd, 1 << 25) + mallopt(TakenAtOnce, 1 << 22));

    /// <summary>Also the free places between small ones. Takes some milliseconds.</summary>
    public static void GiveBackRest() => Ask(() => malloc_trim(0));

    static void Ask(Func<int> order)
    {
        if (!OperatingSystem.IsLinux()) return;
        try { order(); }
        catch (EntryPointNotFoundException) { } // not every Linux knows it
    }

    [LibraryImport("libc")] private static partial int mallopt(int what, int value);
    [LibraryImport("libc")] private static partial int malloc_trim(nint keep);
}
