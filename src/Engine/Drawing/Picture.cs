using System.Runtime.CompilerServices;
using SkiaSharp;

namespace Engine;

/// <summary>Pixels on their way to the graphics card: premultiplied, lowest row first, followed by ever smaller copies for minified drawing.</summary>
sealed class Picture(int width, int height, Color32[] pixels, int levels = 1)
{
    public readonly int Width = width, Height = height, Levels = levels;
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
        return codec == null ? null : (codec.Info.Width, codec.Info.Height);
    }

    public static (int Width, int Height)? SizeOf(byte[] file)
    {
        if (Qoi.SizeOf(file) is { } size)
            return size;
        using var data = SKData.CreateCopy(file);
        using var codec = SKCodec.Create(data);
        return codec == null ? null : (codec.Info.Width, codec.Info.Height);
    }

    public static Picture? Decode(byte[] file)
    {
        if (SizeOf(file) is not var (width, height))
            return null;
        var pixels = GC.AllocateUninitializedArray<Color32>(SizeWithCopies(width, height, out var levels));
        if (Qoi.SizeOf(file) != null)
            Qoi.Decode(file, pixels, width, height);
        else if (!DecodeOther(file, pixels, width, height))
            return null;
        Shrink(pixels, width, height);
        return new Picture(width, height, pixels, levels);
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

    static int SizeWithCopies(int width, int height, out int levels)
    {
        var size = width * height;
        for (levels = 1; width > 1 || height > 1; levels++)
        {
            (width, height) = (Math.Max(width / 2, 1), Math.Max(height / 2, 1));
            size += width * height;
        }
        return size;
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

    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    static unsafe void Shrink(Color32[] pixels, int width, int height)
    {
        fixed (Color32* start = pixels)
        {
            var from = (uint*)start;
            while (width > 1 || height > 1)
            {
                var (w, h) = (Math.Max(width / 2, 1), Math.Max(height / 2, 1));
                var (right, up) = (width > 1 ? 1 : 0, height > 1 ? width : 0);
                var to = from + width * height;
                for (var y = 0; y < h; y++)
                {
                    var row = from + y * 2 * up;
                    for (var x = 0; x < w; x++, row += 2 * right)
                        *to++ = Average(row[0], row[right], row[up], row[up + right]);
                }
                from += width * height;
                (width, height) = (w, h);
            }
        }
    }

    /// <summary>Two channels at a time, each with room for the sum of four.</summary>
    static uint Average(uint a, uint b, uint c, uint d)
    {
        const uint even = 0x00FF00FF, half = 0x00020002;
        var low = (a & even) + (b & even) + (c & even) + (d & even) + half;
        var high = (a >> 8 & even) + (b >> 8 & even) + (c >> 8 & even) + (d >> 8 & even) + half;
        return low >> 2 & even | (high >> 2 & even) << 8;
    }
}
