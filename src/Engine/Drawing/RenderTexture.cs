using Silk.NET.OpenGL;
using SkiaSharp;

namespace Engine;

/// <summary>A texture that cameras draw into, with alpha.</summary>
/// <param name="hasDepth">Flat paintings need no depth buffer, which takes as much memory as the picture.</param>
public sealed class RenderTexture(int width, int height, bool smooth = true, bool hasDepth = true) : Texture(width, height, [], smooth)
{
    CardHandle frame;

    /// <summary>The GPU handle of the frame buffer.</summary>
    internal uint Frame
    {
        get
        {
            if (frame == 0)
            {
                var isNew = Reserve();
                frame = Gl.GenFramebuffer();
                if (hasDepth)
                    SmoothFrame.Attach(frame, FramebufferAttachment.DepthAttachment, InternalFormat.DepthComponent24, Width, Height);
                Gl.BindFramebuffer(FramebufferTarget.Framebuffer, frame);
                Gl.FramebufferTexture2D(FramebufferTarget.Framebuffer, FramebufferAttachment.ColorAttachment0, TextureTarget.Texture2D, Use(), 0);
                // What a graphics card makes room for may hold anything.
                if (isNew)
                    new Target(frame, 0, 0, Width, Height).Clear(ClearMode.Color);
            }
            return frame;
        }
    }

    /// <summary>Writes the picture to a PNG file, without its alpha.</summary>
    public void Save(string file)
    {
        using var bitmap = Read();
        Save(bitmap, file);
    }

    internal static void Save(SKBitmap bitmap, string file)
    {
        using var stream = File.Create(file);
        bitmap.PeekPixels().Encode(stream, new SKPngEncoderOptions(SKPngEncoderFilterFlags.Sub, 3));
    }

    /// <summary>Copies the picture from the graphics card, usually without its alpha.</summary>
    internal unsafe SKBitmap Read(SKAlphaType alpha = SKAlphaType.Opaque)
    {
        Use();
        var pixels = Picture.Pool.Rent(Width * Height);
        Gl.GetTexImage(TextureTarget.Texture2D, 0, PixelFormat.Rgba, PixelType.UnsignedByte, pixels.AsSpan());
        var bitmap = new SKBitmap(new SKImageInfo(Width, Height, SKColorType.Rgba8888, alpha));
        for (var y = 0; y < Height; y++)
            pixels.AsSpan((Height - 1 - y) * Width, Width).CopyTo(new Span<Color32>((void*)bitmap.GetAddress(0, y), Width));
        Picture.Pool.Return(pixels);
        return bitmap;
    }

    public override void Release()
    {
        Forgotten.Add(frame, frame => Gl.DeleteFramebuffer(frame));
        frame = 0;
        base.Release();
    }

    ~RenderTexture() => Forgotten.Add(frame, frame => Gl.DeleteFramebuffer(frame));
}
