/*
 * Checks the decoding of pictures from bytes built by hand: the QOI format, a variant of it packed
 * with Deflate, and the size limit that also holds for bitmaps. Bytes that are no picture must
 * give null instead of an exception.
 */
using System.IO.Compression;

namespace Tests;

public class PictureTests
{
    [Fact]
    public void Quick_pictures_come_lowest_row_first()
    {
        // Two by two: red, green, then blue twice, once as a run.
        byte[] file =
        [
            .. "qoif"u8, 0, 0, 0, 2, 0, 0, 0, 2, 4, 0,
            0xFE, 200, 0, 0, 0xFE, 0, 200, 0, 0xFE, 0, 0, 200, 0xC0,
            0, 0, 0, 0, 0, 0, 0, 1,
        ];
        var picture = Picture.Decode(file)!;

        Color32 red = new(200, 0, 0), green = new(0, 200, 0), blue = new(0, 0, 200);
        // The file starts with the top row, red and green, so that row comes last here.
        Assert.Equal([blue, blue, red, green], picture.Pixels[..4]);

        picture = Picture.Decode(file, withLevels: true)!;
        // The second level follows the four pixels of the first and is their average: 200 ÷ 4 for
        // red and green, 2 × 200 ÷ 4 for blue.
        Assert.Equal((2, new Color32(50, 50, 100)), (picture.Levels, picture.Pixels[4]));
    }

    [Fact]
    public void Packed_pictures_hold_the_same_and_damaged_ones_lose_only_their_rest()
    {
        byte[] codes = [0xFE, 200, 0, 0, 0xFE, 0, 200, 0, 0xFE, 0, 0, 200, 0xC0, 0, 0, 0, 0, 0, 0, 0, 1];
        var packed = new MemoryStream();
        // The stream must be closed before ToArray, because Deflate writes its last block only
        // then.
        using (var deflate = new DeflateStream(packed, CompressionLevel.Optimal, leaveOpen: true))
            deflate.Write(codes);
        byte[] file = [.. "qoiz"u8, 0, 0, 0, 2, 0, 0, 0, 2, 4, 0, 0, 0, 0, (byte)codes.Length, .. packed.ToArray()];
        Assert.Equal([new(0, 0, 200), new(0, 0, 200), new(200, 0, 0), new(0, 200, 0)], Picture.Decode(file)!.Pixels[..4]);
        // The header takes 14 bytes and the unpacked length four more. The cases lack the length,
        // break off in the packed data, hold rubbish there, or claim a far too great length.
        foreach (var damaged in (byte[][])[file[..14], file[..20], [.. file[..18], 7, 7, 7, 7], [.. file[..14], 255, 255, 255, 255, .. file[18..]]])
            Assert.Equal((2, 2), (Picture.Decode(damaged)!.Width, Picture.Decode(damaged)!.Height));
    }

    /// <summary>A small file can claim any size, and its pixels would need that much memory.</summary>
    [Theory]
    [InlineData(4096, 4096, true)]
    [InlineData(16384, 16384, false)]
    [InlineData(50_000, 50_000, false)]
    [InlineData(65_537, 65_536, false)]
    public void A_picture_that_claims_to_be_huge_is_none(int width, int height, bool isPossible)
    {
        // The last two sizes overflow 32 bits: 65,537 × 65,536 wraps round to a harmless 65,536,
        // so a limit checked in int would let it pass.
        byte[] quick = [.. "qoif"u8, .. Big(width), .. Big(height), 4, 0, 0, 0, 0, 0, 0, 0, 0, 1];
        byte[] bitmap = [.. "BM"u8, .. Little(58), .. Little(0), .. Little(54), .. Little(40), .. Little(width), .. Little(height), 1, 0, 24, 0, .. new byte[28]];
        foreach (var file in (byte[][])[quick, bitmap])
            Assert.Equal(isPossible ? (width, height) : null, Picture.SizeOf(file));

        static byte[] Little(int number) => BitConverter.GetBytes(number);
        static byte[] Big(int number) => [.. Little(number).Reverse()];
    }

    [Fact]
    public void What_is_no_picture_is_none()
    {
        Assert.Null(Texture.Decode([1, 2, 3]));
        Assert.Null(Texture.Decode([]));
    }
}
