using System.Runtime.InteropServices;
using System.Text;
using Raylib_cs;

namespace Engine;

/// <summary>
/// A 4x multisampled frame buffer that smooths the edges of models. A camera draws into it, and the result is copied to the camera's
/// target.
/// </summary>
static unsafe class SmoothFrame
{
    const int Samples = 4, Renderbuffer = 0x8D41, Rgba = 0x8058, Depth = 0x81A6, ReadFrame = 0x8CA8, DrawFrame = 0x8CA9, ColorBit = 0x4000, Nearest = 0x2600;

    static delegate* unmanaged<int, uint, void> bind;
    static delegate* unmanaged<int, int, int, int, int, void> store;
    static delegate* unmanaged<int, int, int, int, int, int, int, int, int, int, void> copy;
    static delegate* unmanaged<int, uint*, void> delete;
    static CardHandle frame, colours;
    static (int Width, int Height) size;
    static bool isMissing;

    /// <summary>Returns the multisampled target, or the given one if the driver lacks multisampling.</summary>
    /// <param name="keeps">Whether to start from the target's current contents.</param>
    public static Target Begin(in Target target, bool keeps)
    {
        if (isMissing || frame == 0 && !FindCalls() || (frame == 0 || size != (target.Width, target.Height)) && !Make(target))
            return target;
        if (keeps)
            Copy(target.Frame, frame, target.X, target.Y, 0, 0);
        return new(frame, 0, 0, target.Width, target.Height);
    }

    public static void End(in Target drawn, in Target target)
    {
        if (drawn != target)
            Copy(drawn.Frame, target.Frame, 0, 0, target.X, target.Y);
    }

    static void Copy(uint from, uint to, int fromX, int fromY, int toX, int toY)
    {
        Rlgl.BindFramebuffer(ReadFrame, from);
        Rlgl.BindFramebuffer(DrawFrame, to);
        copy(fromX, fromY, fromX + size.Width, fromY + size.Height, toX, toY, toX + size.Width, toY + size.Height, ColorBit, Nearest);
        Rlgl.DisableFramebuffer();
    }

    static bool Make(in Target target)
    {
        // Unloading a frame buffer takes its depth buffer along, but not its colours.
        Forgotten.Add(frame, Rlgl.UnloadFramebuffer);
        Forgotten.Add(colours, buffer => delete(1, &buffer));
        size = (target.Width, target.Height);
        frame = Rlgl.LoadFramebuffer();
        colours = Store(Rgba);
        Rlgl.FramebufferAttach(frame, colours, FramebufferAttachType.ColorChannel0, FramebufferAttachTextureType.Renderbuffer, 0);
        Rlgl.FramebufferAttach(frame, Store(Depth), FramebufferAttachType.Depth, FramebufferAttachTextureType.Renderbuffer, 0);
        return !(isMissing = !Rlgl.FramebufferComplete(frame));
    }

    static uint Store(int format)
    {
        var buffer = Rlgl.LoadTextureDepth(1, 1, true);
        bind(Renderbuffer, buffer);
        store(Renderbuffer, Samples, format, size.Width, size.Height);
        bind(Renderbuffer, 0);
        return buffer;
    }

    static bool FindCalls()
    {
        bind = (delegate* unmanaged<int, uint, void>)Find("glBindRenderbuffer");
        store = (delegate* unmanaged<int, int, int, int, int, void>)Find("glRenderbufferStorageMultisample");
        copy = (delegate* unmanaged<int, int, int, int, int, int, int, int, int, int, void>)Find("glBlitFramebuffer");
        delete = (delegate* unmanaged<int, uint*, void>)Find("glDeleteRenderbuffers");
        return !(isMissing = bind == null || store == null || copy == null || delete == null);
    }

    /// <summary>The drawing library does not offer these calls, so the driver itself is asked.</summary>
    static nint Find(string call)
    {
        if (OperatingSystem.IsMacOS())
            return NativeLibrary.TryLoad("/System/Library/Frameworks/OpenGL.framework/OpenGL", out var all) && NativeLibrary.TryGetExport(all, call, out var found) ? found : 0;
        var (library, finder) = OperatingSystem.IsWindows() ? ("opengl32.dll", "wglGetProcAddress") : ("libGL.so.1", "glXGetProcAddressARB");
        if (!NativeLibrary.TryLoad(library, out var driver) || !NativeLibrary.TryGetExport(driver, finder, out var find))
            return 0;
        fixed (byte* name = Encoding.ASCII.GetBytes(call + "\0"))
            return ((delegate* unmanaged<byte*, nint>)find)(name);
    }
}
