using System.Runtime.InteropServices;
using System.Text;
using Silk.NET.OpenGL;

namespace Engine;

/// <summary>The driver of the graphics card.</summary>
static unsafe class Driver
{
    static readonly string[] withoutCard = ["llvmpipe", "softpipe", "SwiftShader", "GDI Generic", "Microsoft Basic Render"];

    /// <summary>
    /// OpenGL in the open window. Between two drawings it blends premultiplied colours, draws both sides of triangles into all channels and cuts
    /// nothing off; who needs something else sets it back afterwards.
    /// </summary>
    public static GL Gl { get; private set; }

    /// <summary>Whether the processor draws, because there is no graphics card or no driver for it.</summary>
    public static bool DrawsByProcessor { get; private set; }

    /// <summary>Begins to draw in a window that has just been opened.</summary>
    public static void StartDrawing()
    {
        Gl = GL.GetApi(Find);
        Gl.Disable(EnableCap.CullFace);
        Gl.Enable(EnableCap.Blend);
        Gl.BlendFunc(BlendingFactor.One, BlendingFactor.OneMinusSrcAlpha);
        Gl.DepthFunc(DepthFunction.Lequal);
        DrawsByProcessor = Array.Exists(withoutCard, Gl.GetStringS(StringName.Renderer).Contains);
    }

    /// <summary>Returns 0 for a call that the driver lacks.</summary>
    static nint Find(string call)
    {
        var (library, finder) = OperatingSystem.IsWindows() ? ("opengl32.dll", "wglGetProcAddress")
            : OperatingSystem.IsMacOS() ? ("/System/Library/Frameworks/OpenGL.framework/OpenGL", "")
            : ("libGL.so.1", "glXGetProcAddressARB");
        if (!NativeLibrary.TryLoad(library, out var driver))
            return 0;
        if (NativeLibrary.TryGetExport(driver, call, out var found) || !NativeLibrary.TryGetExport(driver, finder, out var find))
            return found;
        fixed (byte* name = Encoding.ASCII.GetBytes(call + "\0"))
            return ((delegate* unmanaged<byte*, nint>)find)(name);
    }
}
