/*
 * Turns a bitmap into one code for each pixel or run of equal pixels, chosen by comparing it with
 * the pixel before and with a table of 64 earlier colours. The codes are gathered in memory first,
 * because the header in front of them holds their length; the header stays plain and only the
 * codes are deflated. Pixels must be four bytes with red in the lowest, and rows must follow each
 * other without padding.
 */
using System.Buffers.Binary;
using System.IO.Compression;
using System.Runtime.InteropServices;
using SkiaSharp;

namespace ContentBuilder.Sprites;

/// <summary>Writes pictures in the "quite OK image" format, which reads several times faster than PNG. Alpha stays premultiplied, and the codes are deflated.</summary>
static class Qoi
{
    public static void Write(string file, SKBitmap bitmap)
    {
        var pixels = bitmap.GetPixelSpan();
        // The longest code takes five bytes for a pixel and the end mark takes 8, so 10 pixels get
        // 58 bytes and no write needs a check.
        var bytes = new byte[pixels.Length / 4 * 5 + 8];
        var at = 0;

        var seen = new uint[64];
        var last = 0xFF000000u;
        var run = 0;
        foreach (var pixel in MemoryMarshal.Cast<byte, uint>(pixels))
        {
            if (pixel == last)
            {
                // A run ends at 62 because 0xC0 | 61 is 0xFD; longer ones would collide with the
                // codes 0xFE and 0xFF.
                if (++run == 62)
                    EndRun();
                continue;
            }
            EndRun();

            var (r, g, b, a) = ((byte)pixel, (byte)(pixel >> 8), (byte)(pixel >> 16), (byte)(pixel >> 24));
            var slot = (r * 3 + g * 5 + b * 7 + a * 11) % 64;
            // Differences wrap within a byte, so a step from 255 to 0 counts as 1 and still fits a
            // short code.
            var (dr, dg, db) = ((sbyte)(r - (byte)last), (sbyte)(g - (byte)(last >> 8)), (sbyte)(b - (byte)(last >> 16)));
            var (rg, bg) = ((sbyte)(dr - dg), (sbyte)(db - dg));
            if (seen[slot] == pixel)
                bytes[at++] = (byte)slot;
            else if (a != last >> 24)
            {
                bytes[at++] = 0xFF;
                bytes[at++] = r;
                bytes[at++] = g;
                bytes[at++] = b;
                bytes[at++] = a;
            }
            else if (dr is >= -2 and < 2 && dg is >= -2 and < 2 && db is >= -2 and < 2)
                bytes[at++] = (byte)(0x40 | dr + 2 << 4 | dg + 2 << 2 | db + 2);
            else if (dg is >= -32 and < 32 && rg is >= -8 and < 8 && bg is >= -8 and < 8)
            {
                bytes[at++] = (byte)(0x80 | dg + 32);
                bytes[at++] = (byte)(rg + 8 << 4 | bg + 8);
            }
            else
            {
                bytes[at++] = 0xFE;
                bytes[at++] = r;
                bytes[at++] = g;
                bytes[at++] = b;
            }
            seen[slot] = pixel;
            last = pixel;
        }
        EndRun();
        GC.KeepAlive(bitmap); // Otherwise the pixels could be freed while they are being read.
        // The other seven bytes of the end mark are zero since the array was made.
        bytes[at + 7] = 1;
        var header = new byte[18];
        "qoiz"u8.CopyTo(header);
        BinaryPrimitives.WriteInt32BigEndian(header.AsSpan(4), bitmap.Width);
        BinaryPrimitives.WriteInt32BigEndian(header.AsSpan(8), bitmap.Height);
        header[12] = 4;
        BinaryPrimitives.WriteInt32BigEndian(header.AsSpan(14), at + 8);
        using var stream = File.Create(file);
        stream.Write(header);
        using var packed = new DeflateStream(stream, CompressionLevel.Optimal);
        packed.Write(bytes, 0, at + 8);

        void EndRun()
        {
            if (run > 0)
                bytes[at++] = (byte)(0xC0 | run - 1);
            run = 0;
        }
    }
}
