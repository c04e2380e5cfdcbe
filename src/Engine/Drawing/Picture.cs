using System.Buffers;
using SkiaSharp;

namespace Engine;

/// <summary>Pixels on their way to the graphics card: premultiplied, lowest row first.</summary>
sealed class Picture(int width, int height, Color32[] pixels)
{
    public readonly int Width = width, Height = height;
    public readonly Color32[] Pixels = pixels;

    /// <summary>Reads no more of the file than it must.</summary>
    public static (int Width, int Height)? SizeOf(string file)
    {
        if (!File.Exists(file))
            return null;
        Span<byte> start = stackalloc byte[Qoi.HeaderSize];
        using (var stream = File.OpenRead(file))
            stream.ReadAtLeast(start, start.Length, throwOnEndOfStream: false);
        if (Qoi.SizeOf(start) is { } size)
            return size;
        using var codec = SKCodec.Create(file);
        return codec is null ? null : (codec.Info.Width, codec.Info.Height);
    }

    public static (int Width, int Height)? SizeOf(byte[] file)
    {
        if (Qoi.SizeOf(file) is { } size)
            return size;
        using var data = SKData.CreateCopy(file);
        using var codec = SKCodec.Create(data);
        return codec is null ? null : (codec.Info.Width, codec.Info.Height);
    }

    /// <summary>The pixels come from the shared pool: fresh memory of this size costs more than decoding.</summary>
    public static Picture? Decode(byte[] file)
    {
        if (SizeOf(file) is not var (width, height))
            return null;
        var pixels = ArrayPool<Color32>.Shared.Rent(width * height);
        if (Qoi.SizeOf(file) is not null)
            Qoi.Decode(file, pixels, width, height);
        else if (!DecodeOther(file, pixels, width, height))
            return null;
        return new Picture(width, height, pixels);
    }

    static unsafe bool DecodeOther(byte[] file, Color32[] pixels, int width, int height)
    {
        using var data = SKData.CreateCopy(file);
        using var codec = SKCodec.Create(data);
        var info = new SKImageInfo(width, height, SKColorType.Rgba8888, SKAlphaType.Premul);
        fixed (Color32* start = pixels)
        {
            if (codec.GetPixels(info, (nint)start) is not (SKCodecResult.Success or SKCodecResult.IncompleteInput))
                return false;
        }
        TurnOver(pixels, width, height);
        return true;
    }

    static void TurnOver(Span<Color32> pixels, int width, int height)
    {
        var row = new Color32[width];
        for (int low = 0, high = height - 1; low < high; low++, high--)
        {
            var a = pixels.Slice(low * width, width);
            var b = pixels.Slice(high * width, width);
            a.CopyTo(row);
            b.CopyTo(a);
            row.CopyTo(b);
        }
    }
}
