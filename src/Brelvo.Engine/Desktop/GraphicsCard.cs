using System.Runtime.InteropServices;

namespace Brelvo.Engine.Desktop;

/// <summary>Who draws: a graphics card, or the processor in its place.</summary>
static unsafe class GraphicsCard
{
    const uint RendererName = 0x1F01;

    static readonly string[] Libraries = ["libGL.so.1", "opengl32.dll", "/System/Library/Frameworks/OpenGL.framework/OpenGL"];
    static readonly string[] Processors = ["llvmpipe", "softpipe", "SwiftShader", "GDI Generic", "Basic Render"];

    static readonly delegate* unmanaged<uint, uint, void> _detachShader = (delegate* unmanaged<uint, uint, void>)Find("glDetachShader");
    static readonly delegate* unmanaged<uint, void> _deleteShader = (delegate* unmanaged<uint, void>)Find("glDeleteShader");

    static string? _name;

    /// <summary>As its driver calls it. Ask only while a window is open.</summary>
    public static string Name => _name ??= Ask();

    /// <summary>False when the processor draws. Then everything that costs each pixel counts.</summary>
    public static bool Exists => !Array.Exists(Processors, p => Name.Contains(p, StringComparison.OrdinalIgnoreCase));

    /// <summary>A linked program no longer needs what it was made from, and drivers keep that as long as we do.</summary>
    public static void ForgetSource(uint program, uint shader)
    {
        if (_detachShader == null || _deleteShader == null) return;
        _detachShader(program, shader);
        _deleteShader(shader);
    }

    static string Ask()
    {
        var ask = (delegate* unmanaged<uint, byte*>)Find("glGetString");
        return ask == null ? "" : Marshal.PtrToStringUTF8((nint)ask(RendererName)) ?? "";
    }

    /// <summary>An order that raylib doesn't pass on. Newer ones are not found on every system.</summary>
    static nint Find(string order)
    {
        foreach (string library in Libraries)
            if (NativeLibrary.TryLoad(library, out nint loaded) && NativeLibrary.TryGetExport(loaded, order, out nint found)) return found;
        return 0;
    }
}
