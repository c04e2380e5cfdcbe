using Raylib_cs;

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
        if (Frame == 0)
            Rlgl.DisableFramebuffer();
        else
            Rlgl.EnableFramebuffer(Frame);
        Rlgl.Viewport(X, Y, Width, Height);
    }

    public void Clear(ClearMode mode, Color color)
    {
        if (mode == ClearMode.Nothing)
            return;
        Rlgl.EnableScissorTest();
        Rlgl.Scissor(X, Y, Width, Height);
        Rlgl.EnableDepthMask();
        if (mode == ClearMode.Depth)
            Rlgl.ColorMask(false, false, false, false);
        Color32 c = color * new Color(color.A, color.A, color.A);
        Rlgl.ClearColor(c.R, c.G, c.B, c.A);
        Rlgl.ClearScreenBuffers();
        Rlgl.ColorMask(true, true, true, true);
        Rlgl.DisableScissorTest();
    }
}
