using Raylib_cs;

namespace Engine;

/// <summary>
/// A 4x multisampled frame buffer that smooths the edges of models. A camera draws into it, and the result is copied to the camera's
/// target. All cameras share one buffer, as large as the largest of their targets.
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
        var fits = frame != 0 && target.Width <= size.Width && target.Height <= size.Height;
        if (isMissing || !fits && !(FindCalls() && Make(target)))
            return target;
        var part = new Target(frame, 0, 0, target.Width, target.Height);
        if (keeps)
            Copy(target, part);
        return part;
    }

    public static void End(in Target drawn, in Target target)
    {
        if (drawn != target)
            Copy(drawn, target);
    }

    /// <summary>Frees the buffer, so that the next one fits a window that has shrunk.</summary>
    public static void Release()
    {
        // Unloading a frame buffer takes its depth buffer along, but not its colours.
        Forgotten.Add(frame, Rlgl.UnloadFramebuffer);
        Forgotten.Add(colours, buffer => delete(1, &buffer));
        frame = colours = 0;
        size = default;
    }

    static void Copy(in Target from, in Target to)
    {
        Rlgl.BindFramebuffer(ReadFrame, from.Frame);
        Rlgl.BindFramebuffer(DrawFrame, to.Frame);
        copy(from.X, from.Y, from.X + from.Width, from.Y + from.Height, to.X, to.Y, to.X + to.Width, to.Y + to.Height, ColorBit, Nearest);
        Rlgl.DisableFramebuffer();
    }

    static bool Make(in Target target)
    {
        var larger = (Math.Max(size.Width, target.Width), Math.Max(size.Height, target.Height));
        Release();
        size = larger;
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
        bind = (delegate* unmanaged<int, uint, void>)Driver.Find("glBindRenderbuffer");
        store = (delegate* unmanaged<int, int, int, int, int, void>)Driver.Find("glRenderbufferStorageMultisample");
        copy = (delegate* unmanaged<int, int, int, int, int, int, int, int, int, int, void>)Driver.Find("glBlitFramebuffer");
        delete = (delegate* unmanaged<int, uint*, void>)Driver.Find("glDeleteRenderbuffers");
        return !(isMissing = bind == null || store == null || copy == null || delete == null);
    }
}
