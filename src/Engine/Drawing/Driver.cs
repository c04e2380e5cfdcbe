using System.Runtime.InteropServices;
using System.Text;

namespace Engine;

/// <summary>The graphics driver's own calls, for what the drawing library does not offer.</summary>
static unsafe class Driver
{
    const int Renderer = 0x1F01;

    static readonly string[] withoutCard = ["llvmpipe", "softpipe", "SwiftShader", "GDI Generic", "Microsoft Basic Render"];

    /// <summary>Whether the processor draws, because there is no graphics card or no driver for it.</summary>
    public static bool DrawsByProcessor
    {
        get
        {
            var tell = (delegate* unmanaged<int, nint>)Find("glGetString");
            return tell != null && Marshal.PtrToStringUTF8(tell(Renderer)) is { } name && Array.Exists(withoutCard, name.Contains);
        }
    }

    /// <summary>Returns 0 for a call that the driver lacks.</summary>
    public static nint Find(string call)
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
