using System.Runtime.InteropServices;

namespace Brelvo.Engine.Desktop;

/// <summary>Who draws: a graphics card, or the processor in its place.</summary>
static unsafe class GraphicsCard
{
    const uint RendererName = 0x1F01;

    static readonly string[] Libraries = ["libGL.so.1", "opengl32.dll", "/System/Library/Frameworks/OpenGL.framework/OpenGL"];
    static readonly string[] Processors = ["llvmpipe", "softpipe", "SwiftShader", "GDI Generic", "Basic Render"];

    static string? _name;

    /// <summary>As its driver calls it. Ask only while a window is open.</summary>
    public static string Name => _name ??= Ask();

    /// <summary>False when the processor draws. Then everything that costs each pixel counts.</summary>
    public static bool Exists => !Array.Exists(Processors, p => Name.Contains(p, StringComparison.OrdinalIgnoreCase));

    static string Ask()
    {
        foreach (string library in Libraries)
            if (NativeLibrary.TryLoad(library, out nint loaded) && NativeLibrary.TryGetExport(loaded, "glGetString", out nint ask))
                return Marshal.PtrToStringUTF8((nint)((delegate* unmanaged<uint, byte*>)ask)(RendererName)) ?? "";
        return "";
    }
}
