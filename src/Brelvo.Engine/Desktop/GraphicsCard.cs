using System.Runtime.InteropServices;

namespace Brelvo.Engine.Desktop;

/// <summary>Who draws: a graphics card, or the processor in its place.</summary>
static unsafe class GraphicsCard
{
    const uint RendererName = 0x1F01;

    static readonly string[] Libraries = ["libGL.so.1", "opengl32.dll", "/System/Library/Frameworks/OpenGL.framework/OpenGL"];
    static readonly string[] Processors = ["llvmpipe", "softpipe", "SwiftShader", "GDI Generic", "Basic Render"];

    static readonly nint Flush = Find("glFlush");
    static string? _name;
    static bool? _exists;

    /// <summary>As its driver calls it. Ask only while a window is open.</summary>
    public static string Name => _name ??= Ask();

    /// <summary>False when the processor draws. Then everything that costs each pixel counts.</summary>
    public static bool Exists => _exists ??= !Array.Exists(Processors, p => Name.Contains(p, StringComparison.OrdinalIgnoreCase));

    /// <summary>
    /// Lets a processor that draws begin with what it was told so far. By itself it waits for the whole picture, and its
    /// other cores stand idle while one still lists what is in it.
    /// </summary>
    public static void Begin() { if (!Exists && Flush != 0) ((delegate* unmanaged<void>)Flush)(); }

    static string Ask()
    {
        var ask = (delegate* unmanaged<uint, byte*>)Find("glGetString");
        return ask == null ? "" : Marshal.PtrToStringUTF8((nint)ask(RendererName)) ?? "";
    }

    static nint Find(string call)
    {
        foreach (string library in Libraries)
            if (NativeLibrary.TryLoad(library, out nint loaded) && NativeLibrary.TryGetExport(loaded, call, out nint found)) return found;
        return 0;
    }
}
