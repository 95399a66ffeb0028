using System.Runtime.InteropServices;

namespace Brelvo.Engine.Desktop;

/// <summary>
/// Linux learns to keep large blocks for later, and its heap grows with every level when the processor draws and textures lie there.
/// With a fixed limit they go back at once.
/// </summary>
static partial class LinuxMemory
{
    const int LargeBlocksFrom = -3, Bytes = 1 << 18;

    public static void GiveBackLargeBlocks()
    {
        if (!OperatingSystem.IsLinux()) return;
        try { _ = mallopt(LargeBlocksFrom, Bytes); }
        catch (EntryPointNotFoundException) { } // not every Linux knows it
    }

    [LibraryImport("libc")] private static partial int mallopt(int what, int value);
}
