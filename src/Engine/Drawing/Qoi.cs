/*
 * Turns a QOI image held in memory into pixels. SizeOf checks the header and gives the dimensions
 * with which a caller can size the span for Decode. Decode inflates a packed file into a pooled
 * buffer, or takes the bytes after the header as they are, and DecodeCodes then writes the pixels
 * row by row. Codes that run out early lead to filled pixels, not to an exception.
 */
using System.Buffers;
using System.Buffers.Binary;
using System.IO.Compression;
using System.Runtime.CompilerServices;

namespace Engine;

/// <summary>
/// Decodes the QOI ("quite OK image") format, in which the content stores its premultiplied sprites. Their files begin with "qoiz": what follows the header is
/// deflated there, after its length, which takes half the room on the disk.
/// </summary>
static class Qoi
{
    public const int HeaderSize = 14;

    // The last code is followed by eight bytes of padding.
    const int LongestCode = 5;

    /// <summary>
    /// Sides of at most 16384 keep Decode's size limit within an int: (2^28 + 2) * 5 is about 1.34
    /// billion.
    /// </summary>
    public static (int Width, int Height)? SizeOf(ReadOnlySpan<byte> file) =>
        file.Length >= HeaderSize && (file.StartsWith("qoif"u8) || IsPacked(file))
        && BinaryPrimitives.ReadInt32BigEndian(file[4..]) is > 0 and <= 1 << 14 and var width
        && BinaryPrimitives.ReadInt32BigEndian(file[8..]) is > 0 and <= 1 << 14 and var height
            ? (width, height)
            : null;

    static bool IsPacked(ReadOnlySpan<byte> file) => file.StartsWith("qoiz"u8);

    /// <summary>Decodes the pixels, bottom row first. A truncated file is padded with the last colour.</summary>
    public static void Decode(byte[] file, Span<Color32> pixels, int width, int height)
    {
        const int start = HeaderSize + sizeof(int);
        if (!IsPacked(file))
        {
            DecodeCodes(file.AsSpan(HeaderSize), pixels, width, height);
            return;
        }
        // The length comes from the file, so it is clamped to what the pixels can need at five
        // bytes each, plus ten bytes that cover the padding.
        var length = file.Length < start ? 0 : Math.Clamp(BinaryPrimitives.ReadInt32BigEndian(file.AsSpan(HeaderSize)), 0, (width * height + 2) * LongestCode);
        var codes = ArrayPool<byte>.Shared.Rent(length);
        var count = 0;
        try
        {
            if (length > 0)
                using (var packed = new DeflateStream(new MemoryStream(file, start, file.Length - start), CompressionMode.Decompress))
                    count = packed.ReadAtLeast(codes.AsSpan(0, length), length, throwOnEndOfStream: false);
        }
        catch (InvalidDataException)
        {
        }
        // A rented array can be longer than asked for and hold old bytes, so only the count read
        // is passed on. After an InvalidDataException the count is still 0.
        DecodeCodes(codes.AsSpan(0, count), pixels, width, height);
        ArrayPool<byte>.Shared.Return(codes);
    }

    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    static void DecodeCodes(ReadOnlySpan<byte> codes, Span<Color32> pixels, int width, int height)
    {
        Span<Color32> seen = stackalloc Color32[64];
        var color = new Color32(0, 0, 0);
        var at = 0;
        // The pixels left in the current run.
        var same = 0;
        for (var y = height - 1; y >= 0; y--)
        {
            var row = pixels.Slice(y * width, width);
            while (!row.IsEmpty)
            {
                if (same > 0)
                {
                    var part = Math.Min(same, row.Length);
                    row[..part].Fill(color);
                    row = row[part..];
                    same -= part;
                    continue;
                }
                // Stopping here lets the reads below go without bounds checks. The padding keeps a
                // complete file's last code clear of this limit, and the endless run outlasts any
                // picture.
                if (at > codes.Length - LongestCode)
                {
                    same = int.MaxValue;
                    continue;
                }

                int code = codes[at++];
                // Runs last 1 (0xC0) to 62 (0xFD) pixels and may continue into the next row.
                if (code >= 0xC0 && code < 0xFE)
                {
                    same = (code & 0x3F) + 1;
                    continue;
                }
                if (code == 0xFE)
                {
                    color = new Color32(codes[at], codes[at + 1], codes[at + 2], color.A);
                    at += 3;
                }
                else if (code == 0xFF)
                {
                    color = new Color32(codes[at], codes[at + 1], codes[at + 2], codes[at + 3]);
                    at += 4;
                }
                else if (code < 0x40)
                    color = seen[code];
                else if (code < 0x80)
                    color = new Color32((byte)(color.R + (code >> 4 & 3) - 2), (byte)(color.G + (code >> 2 & 3) - 2), (byte)(color.B + (code & 3) - 2), color.A);
                else
                {
                    // With 0xA5 and 0x9A, green changes by 37 - 32 = 5, red by 5 - 8 + 9 = 6 and
                    // blue by 5 - 8 + 10 = 7.
                    var (green, others) = ((code & 0x3F) - 32, codes[at++]);
                    color = new Color32((byte)(color.R + green - 8 + (others >> 4)), (byte)(color.G + green), (byte)(color.B + green - 8 + (others & 15)), color.A);
                }
                // Later codes below 0x40 refer to this slot; opaque red gives 765 + 2805 = 3570,
                // slot 50.
                seen[(color.R * 3 + color.G * 5 + color.B * 7 + color.A * 11) & 63] = color;
                row[0] = color;
                row = row[1..];
            }
        }
    }
}
