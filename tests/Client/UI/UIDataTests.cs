/*
 * Checks how UIData reads bracket codes and converts between colours and hex text. ParseSymbol
 * reports through its reference arguments: it moves index past a code it accepts, adds to the
 * colour list and sets the style flags, and it returns false with index unmoved for anything else.
 */
using GameClient;

namespace Tests;

public class UIDataTests
{
    /// <summary>
    /// Here end is the index after the call, and 0 means refused. Eight digits are consumed like
    /// six, and an unclosed url code runs to the end of the text.
    /// </summary>
    [Theory]
    [InlineData("[1fA0ff]x", 8, "white 1FA0FF")]
    [InlineData("[12345G]", 0, "white")]
    [InlineData("[11223380]x", 10, "white 112233")]
    [InlineData("[-]x", 3, "white")] // The text's own colour stays.
    [InlineData("[b]", 3, "white bold")]
    [InlineData("[sup]", 5, "white sub2")]
    [InlineData("[7F]", 4, "white")]
    [InlineData("[url=https://a]link[/url]", 15, "white")]
    [InlineData("[url=https://a", 14, "white")]
    [InlineData("[/url]", 6, "white")]
    [InlineData("[b", 0, "white")]
    [InlineData("[open]", 0, "white")]
    [InlineData("text", 0, "white")]
    public void Codes_in_brackets(string text, int end, string expected)
    {
        List<Color> colors = [Color.White];
        int index = 0, sub = 0;
        bool bold = false, italic = false, underline = false, strike = false, ignoreColor = false;
        Assert.Equal(end > 0, UIData.ParseSymbol(text, ref index, colors, false, ref sub, ref bold, ref italic, ref underline, ref strike, ref ignoreColor));

        Assert.Equal(end, index);
        var found = string.Join(' ', colors.Skip(1).Select(UIData.EncodeColor24).Prepend("white"));
        Assert.Equal(expected, found + (bold ? " bold" : "") + (sub > 0 ? $" sub{sub}" : ""));
        Assert.False(italic || underline || strike || ignoreColor);
    }

    [Fact]
    public void A_colour_fades_with_the_text_around_it()
    {
        List<Color> colors = [new(1, 1, 1, .5f)];
        int index = 0, sub = 0;
        var no = false;
        UIData.ParseSymbol("[FF0000]", ref index, colors, true, ref sub, ref no, ref no, ref no, ref no, ref no);
        // The new colour inherits the alpha of .5 and is then multiplied by it: red 1 × .5 = .5,
        // alpha .5 × .5 = .25.
        Assert.Equal(new Color(.5f, 0, 0, .25f), colors[1]);
    }

    [Fact]
    public void Colours_as_texts()
    {
        Assert.Equal("<color=\"#00FF00\">好</color>", UIData.ColorText("好", UIData.ComGreen));
        Assert.Equal("0102FE", UIData.Get16Color(new(1, 2, 254, 7)));
        Assert.Equal("FF804000", UIData.EncodeColor32(UIData.ParseColor32("ff804000", 0)));
        // A character that is no hex digit still gives 15, so only IsHex can tell it from F.
        Assert.Equal((15, false), (UIData.HexToDecimal('g'), UIData.IsHex('g')));
    }
}
