using Silk.NET.OpenGL;

namespace Engine;

/// <summary>A rectangle of pixels to draw into: a part of the window or of a texture.</summary>
readonly record struct Target(uint Frame, int X, int Y, int Width, int Height)
{
    public static Target Of(RenderTexture texture) => new(texture.Frame, 0, 0, texture.Width, texture.Height);

    /// <summary>A part, given in fractions from the lower left.</summary>
    public Target Part(Rect part)
    {
        var (x, y) = ((int)MathF.Round(part.X * Width), (int)MathF.Round(part.Y * Height));
        return this with { X = X + x, Y = Y + y, Width = (int)MathF.Round(part.Right * Width) - x, Height = (int)MathF.Round(part.Top * Height) - y };
    }

    /// <summary>Directs subsequent drawing to this target.</summary>
    public void Use()
    {
        Gl.BindFramebuffer(FramebufferTarget.Framebuffer, Frame);
        Gl.Viewport(X, Y, (uint)Width, (uint)Height);
    }

    /// <summary>Empties this target and directs subsequent drawing to it.</summary>
    public void Clear(ClearMode mode, Color color = default)
    {
        Use();
        if (mode == ClearMode.Nothing)
            return;
        Gl.Enable(EnableCap.ScissorTest);
        Gl.Scissor(X, Y, (uint)Width, (uint)Height);
        Gl.DepthMask(true);
        Gl.ClearColor(color.R * color.A, color.G * color.A, color.B * color.A, color.A);
        Gl.Clear(mode == ClearMode.Depth ? ClearBufferMask.DepthBufferBit : ClearBufferMask.ColorBufferBit | ClearBufferMask.DepthBufferBit);
        Gl.Disable(EnableCap.ScissorTest);
    }
}
