using System.Buffers;
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using SkiaSharp;

namespace Engine;

/// <summary>Pixels ready for upload: premultiplied, bottom row first.</summary>
sealed class Picture(int width, int height, Color32[] pixels, int levels = 1)
{
    /// <summary>Keeps one array of each size. The shared pool would keep all that were ever in use at once.</summary>
    public static ArrayPool<Color32> Pool { get; private set; } = NewPool();

    public readonly int Width = width, Height = height;

    /// <summary>The number of mipmap levels stored in the pixels, including the full-size one.</summary>
    public readonly int Levels = levels;
    public readonly Color32[] Pixels = pixels;

    static ArrayPool<Color32> NewPool() => ArrayPool<Color32>.Create(maxArrayLength: 1 << 22, maxArraysPerBucket: 1);

    /// <summary>Lets go of the kept arrays. Those that are in use return to the new pool, which has the same sizes.</summary>
    public static void ForgetPool() => Pool = NewPool();

    /// <summary>The size that a file claims decides how much memory its pixels take. This is twice a 4K screen.</summary>
    const int MostPixels = 1 << 24;

    /// <summary>Reads only the header of the file. Null for what is no picture, or too large a one.</summary>
    public static (int Width, int Height)? SizeOf(string file)
    {
        if (!File.Exists(file))
            return null;
        Span<byte> start = stackalloc byte[Qoi.HeaderSize];
        using (var stream = File.OpenRead(file))
            stream.ReadAtLeast(start, start.Length, throwOnEndOfStream: false);
        if (Qoi.SizeOf(start) is { } size)
            return Possible(size);
        using var codec = SKCodec.Create(file);
        return SizeOf(codec);
    }

    public static (int Width, int Height)? SizeOf(byte[] file)
    {
        if (file.Length > MostPixels * sizeof(int))
            return null;
        if (Qoi.SizeOf(file) is { } size)
            return Possible(size);
        using var data = SKData.CreateCopy(file);
        using var codec = SKCodec.Create(data);
        return SizeOf(codec);
    }

    static (int Width, int Height)? SizeOf(SKCodec? codec) => codec is null ? null : Possible((codec.Info.Width, codec.Info.Height));

    static (int Width, int Height)? Possible((int Width, int Height) size) => (long)size.Width * size.Height <= MostPixels ? size : null;

    /// <summary>The pixel array is pooled, because allocating it costs more than decoding.</summary>
    /// <param name="withLevels">Also builds the mipmaps, to spare the game thread.</param>
    public static Picture? Decode(byte[] file, bool withLevels = false)
    {
        if (SizeOf(file) is not var (width, height))
            return null;
        var pixels = Pool.Rent(withLevels ? width * height * 4 / 3 + width + height : width * height);
        if (Qoi.SizeOf(file) is not null)
            Qoi.Decode(file, pixels, width, height);
        else if (!DecodeOther(file, pixels, width, height))
            return null;
        return new Picture(width, height, pixels, withLevels ? AddLevels(pixels, width, height) : 1);
    }

    /// <summary>Premultiplied colours can be averaged as they are.</summary>
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    static int AddLevels(Span<Color32> pixels, int width, int height)
    {
        const uint everyOther = 0x00FF00FF, half = 0x00020002;
        var from = MemoryMarshal.Cast<Color32, uint>(pixels);
        var levels = 1;
        for (; width > 1 || height > 1; levels++)
        {
            var to = from[(width * height)..];
            var (w, h) = (Math.Max(width / 2, 1), Math.Max(height / 2, 1));
            var (right, up) = (width > 1 ? 1 : 0, height > 1 ? width : 0);
            for (var y = 0; y < h; y++)
                for (var x = 0; x < w; x++)
                {
                    var at = 2 * y * width + 2 * x;
                    uint a = from[at], b = from[at + right], c = from[at + up], d = from[at + up + right];
                    var even = (a & everyOther) + (b & everyOther) + (c & everyOther) + (d & everyOther) + half;
                    var odd = (a >> 8 & everyOther) + (b >> 8 & everyOther) + (c >> 8 & everyOther) + (d >> 8 & everyOther) + half;
                    to[y * w + x] = even >> 2 & everyOther | (odd >> 2 & everyOther) << 8;
                }
            from = to;
            (width, height) = (w, h);
        }
        return levels;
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
