/*
 * Compares QR symbols with known ones: a small one module by module, large ones by side length and
 * the MD5 digest of their drawing. Symbol turns the module matrix into text, "#" for a set module
 * and "." for an empty one, with a line for each row, so that both checks work on strings. The
 * rest covers a text that is too long and the width of the finished picture.
 */
using System.Text;
using ZorvPlugin.QR;
using ZorvPlugin.Security;

namespace Tests;

/// <summary>The expected symbols were drawn by another encoder.</summary>
public class QRCodeTests
{
    [Fact]
    public void A_small_symbol() => Assert.Equal("""
        #######..#.##.#######
        #.....#..###..#.....#
        #.###.#.##.##.#.###.#
        #.###.#..#.#..#.###.#
        #.###.#...#.#.#.###.#
        #.....#.....#.#.....#
        #######.#.#.#.#######
        ........##.##........
        ###.########.##...#..
        .#..##..#.....##.##.#
        #..##.##....#...##..#
        ....##.#......##.....
        ..#.#.###.#.#.#.#..##
        ........#.##.#.##.###
        #######.#..#.##..#...
        #.....#.#..###.#####.
        #.###.#.#.##.##..####
        #.###.#..##...#....#.
        #.###.#.##..#..###..#
        #.....#.#.....##..###
        #######.###.#.#####.#

        """.ReplaceLineEndings("\n"), Symbol("DAWN BELL", ErrorCorrectionLevel.L));

    [Theory]
    [InlineData("晓钟录 https://example.org/?t=晓", 1, ErrorCorrectionLevel.L, 3, "e085855f7624df66e0a9deeb85c4432b")]
    [InlineData("晓钟录", 60, ErrorCorrectionLevel.H, 26, "bb2fe982561e30ff6ae3b48bad7bab6c")]
    [InlineData("AC-42 $%*+./:", 150, ErrorCorrectionLevel.L, 26, "1dd78f65106d70aaea3e95534aa4a5df")]
    [InlineData("7", 7000, ErrorCorrectionLevel.L, 40, "3a57cac758221dfb2d8bae3f58ccc621")]
    public void Large_symbols(string text, int times, ErrorCorrectionLevel level, int version, string digest)
    {
        var symbol = Symbol(new StringBuilder().Insert(0, text, times).ToString(), level);

        // The first line break stands at the side length, which is version * 4 + 17: 29 for
        // version 3 and 177 for version 40.
        Assert.Equal(version * 4 + 17, symbol.IndexOf('\n'));
        Assert.Equal(digest, MD5Util.GetMD5(symbol));
    }

    /// <summary>
    /// Version 40 at level L holds 7089 digits, one less than here.
    /// </summary>
    [Fact]
    public void A_text_beyond_the_largest_symbol_is_an_error() =>
        Assert.Throws<ArgumentException>(() => QRGenerator.EncodeString(new string('7', 7090)));

    /// <summary>
    /// A symbol of 21 modules with a margin of 4 on each side is 29 wide, and 29 * 20 pixels are
    /// 580.
    /// </summary>
    [Fact]
    public void The_picture_has_a_quiet_zone() => Assert.Equal(580, QRGenerator.EncodeString("ABCDEFGHIJKLMNOPQRSTUVWXY").Width);

    static string Symbol(string text, ErrorCorrectionLevel level)
    {
        var modules = QRCodeGenerator.Encode(text, level);
        var drawn = new StringBuilder();
        for (var y = 0; y < modules.GetLength(1); y++, drawn.Append('\n'))
            for (var x = 0; x < modules.GetLength(0); x++)
                drawn.Append(modules[x, y] ? '#' : '.');
        return drawn.ToString();
    }
}
