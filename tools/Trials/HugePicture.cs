/*
 * Builds in memory two kinds of small file whose headers name any side length. Quick writes a bare
 * QOI header and end marker, with no pixel data between them. Png packs rows of zero bytes, which
 * shrink to very little, and wraps them in chunks through Chunk, Sum and Big.
 */
using System.Buffers.Binary;
using System.IO.Compression;

namespace Trials;

/// <summary>Small files of pictures that claim to be huge.</summary>
static class HugePicture
{
    /// <summary>A header without pixels.</summary>
    public static byte[] Quick(int side) => [.. "qoif"u8, .. Big(side), .. Big(side), 4, 0, 0, 0, 0, 0, 0, 0, 0, 1];

    /// <summary>A whole black picture of one bit a pixel.</summary>
    public static byte[] Png(int side)
    {
        var rows = new MemoryStream();
        // A row is one filter byte plus its bits rounded up to bytes: side 10 gives 1 + 17 / 8 =
        // 3. Closing the packer writes its last data, so it must come before rows is read.
        using (var packed = new ZLibStream(rows, CompressionLevel.Fastest, leaveOpen: true))
            for (var row = 0; row < side; row++)
                packed.Write(new byte[1 + (side + 7) / 8]);
        return
        [
            0x89, .. "PNG\r\n"u8, 26, 10, .. Chunk([.. "IHDR"u8, .. Big(side), .. Big(side), 1, 0, 0, 0, 0]),
            .. Chunk([.. "IDAT"u8, .. rows.ToArray()]), .. Chunk([.. "IEND"u8]),
        ];
    }

    /// <summary>
    /// The length leaves out the four bytes of the name, but the checksum covers them: IEND has
    /// length 0.
    /// </summary>
    static byte[] Chunk(byte[] nameAndData) => [.. Big(nameAndData.Length - 4), .. nameAndData, .. Big((int)Sum(nameAndData))];

    static uint Sum(byte[] data)
    {
        var sum = uint.MaxValue;
        foreach (var value in data)
        {
            sum ^= value;
            for (var bit = 0; bit < 8; bit++)
                sum = sum >> 1 ^ ((sum & 1) == 1 ? 0xEDB88320 : 0);
        }
        return ~sum;
    }

    static byte[] Big(int number)
    {
        var bytes = new byte[4];
        BinaryPrimitives.WriteInt32BigEndian(bytes, number);
        return bytes;
    }
}
