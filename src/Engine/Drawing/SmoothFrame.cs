using Silk.NET.OpenGL;

namespace Engine;

/// <summary>
/// A 4x multisampled frame buffer that smooths the edges of models. A camera draws into it, and the result is copied to the camera's
/// target. All cameras share one buffer, as large as the largest of their targets.
/// </summary>
static class SmoothFrame
{
    const int Samples = 4;

    static CardHandle frame;
    static (int Width, int Height) size;

    /// <summary>Returns the multisampled target.</summary>
    /// <param name="keeps">Whether to start from the target's current contents.</param>
    public static Target Begin(in Target target, bool keeps)
    {
        if (frame == 0 || target.Width > size.Width || target.Height > size.Height)
            Make(target);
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
        Forgotten.Add(frame, frame => Gl.DeleteFramebuffer(frame));
        frame = 0;
        size = default;
    }

    static void Copy(in Target from, in Target to)
    {
        Gl.BindFramebuffer(FramebufferTarget.ReadFramebuffer, from.Frame);
        Gl.BindFramebuffer(FramebufferTarget.DrawFramebuffer, to.Frame);
        Gl.BlitFramebuffer(
            from.X, from.Y, from.X + from.Width, from.Y + from.Height, to.X, to.Y, to.X + to.Width, to.Y + to.Height,
            ClearBufferMask.ColorBufferBit, BlitFramebufferFilter.Nearest);
    }

    static void Make(in Target target)
    {
        var larger = (Math.Max(size.Width, target.Width), Math.Max(size.Height, target.Height));
        Release();
        size = larger;
        frame = Gl.GenFramebuffer();
        Attach(frame, FramebufferAttachment.ColorAttachment0, InternalFormat.Rgba8, size.Width, size.Height, Samples);
        Attach(frame, FramebufferAttachment.DepthAttachment, InternalFormat.DepthComponent24, size.Width, size.Height, Samples);
    }

    /// <summary>Gives a frame buffer room for colours or depths, which is freed with it.</summary>
    public static void Attach(uint frame, FramebufferAttachment what, InternalFormat format, int width, int height, uint samples = 0)
    {
        var room = Gl.GenRenderbuffer();
        Gl.BindRenderbuffer(RenderbufferTarget.Renderbuffer, room);
        Gl.RenderbufferStorageMultisample(RenderbufferTarget.Renderbuffer, samples, format, (uint)width, (uint)height);
        Gl.BindFramebuffer(FramebufferTarget.Framebuffer, frame);
        Gl.FramebufferRenderbuffer(FramebufferTarget.Framebuffer, what, RenderbufferTarget.Renderbuffer, room);

        // A frame buffer that isn't in use keeps what is deleted.
        Gl.BindFramebuffer(FramebufferTarget.Framebuffer, 0);
        Gl.DeleteRenderbuffer(room);
    }
}
