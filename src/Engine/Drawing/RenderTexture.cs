using Raylib_cs;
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
                frame = Rlgl.LoadFramebuffer();
                Rlgl.FramebufferAttach(frame, Use(), FramebufferAttachType.ColorChannel0, FramebufferAttachTextureType.Texture2D, 0);
                if (hasDepth)
                    Rlgl.FramebufferAttach(frame, Rlgl.LoadTextureDepth(Width, Height, true), FramebufferAttachType.Depth, FramebufferAttachTextureType.Renderbuffer, 0);
                if (isNew)
                {
                    // What a graphics card makes room for may hold anything.
                    var all = new Target(frame, 0, 0, Width, Height);
                    all.Use();
                    all.Clear(ClearMode.Color, Color.Clear);
                }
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
        var pixels = (Color32*)Rlgl.ReadTexturePixels(Use(), Width, Height, PixelFormat.UncompressedR8G8B8A8);
        var bitmap = new SKBitmap(new SKImageInfo(Width, Height, SKColorType.Rgba8888, alpha));
        for (var y = 0; y < Height; y++)
            new Span<Color32>(pixels + (Height - 1 - y) * Width, Width).CopyTo(new Span<Color32>((void*)bitmap.GetAddress(0, y), Width));
        Raylib.MemFree(pixels);
        return bitmap;
    }

    public override void Release()
    {
        Forgotten.Add(frame, Rlgl.UnloadFramebuffer);
        frame = 0;
        base.Release();
    }

    // Unloading a frame buffer also frees its depth buffer.
    ~RenderTexture() => Forgotten.Add(frame, Rlgl.UnloadFramebuffer);
}
