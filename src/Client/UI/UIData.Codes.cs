/*
 * Reads bracket codes out of a text and converts colours to and from hexadecimal digits. A caller
 * walks through its text and calls ParseSymbol at each position: true means that a code was
 * consumed, false that ordinary text stands there. The formatting state belongs to the caller and
 * is passed by reference, so it carries over from one code to the next. On false, neither the
 * index nor that state has changed.
 */
namespace GameClient;

/// <summary>The codes in brackets: [FF0000] begins a colour, [-] ends it, [b] … [/b] is bold.</summary>
partial class UIData
{
    static readonly Color mInvisible = Color.Clear;

    public static bool IsHex(char ch) => char.IsAsciiHexDigit(ch);

    /// <summary>Returns 15 for a character that is not a hexadecimal digit.</summary>
    public static int HexToDecimal(char ch) => ch switch
    {
        >= '0' and <= '9' => ch - '0',
        >= 'a' and <= 'f' => ch - 'a' + 10,
        >= 'A' and <= 'F' => ch - 'A' + 10,
        _ => 15,
    };

    /// <summary>
    /// The offset is that of the first digit, not of the bracket. ParseSymbol checks the digits
    /// before it calls this.
    /// </summary>
    public static Color ParseColor24(string text, int offset) => new(Channel(text, offset), Channel(text, offset + 2), Channel(text, offset + 4));
    public static Color ParseColor32(string text, int offset) => ParseColor24(text, offset).WithAlpha(Channel(text, offset + 6));

    /// <summary>
    /// Two digits make one channel: "80" is 8 * 16 + 0 = 128, and 128 / 255 is about 0.5.
    /// </summary>
    static float Channel(string text, int offset) => (HexToDecimal(text[offset]) * 16 + HexToDecimal(text[offset + 1])) / 255f;

    /// <summary>
    /// Packs red into the highest byte and alpha into the lowest. Channels must lie within 0 to 1,
    /// since a larger one would carry into its neighbour.
    /// </summary>
    public static int ColorToInt(Color color) => (Byte(color.R) << 24) + (Byte(color.G) << 16) + (Byte(color.B) << 8) + Byte(color.A);

    static int Byte(float channel) => (int)MathF.Round(channel * 255);

    /// <summary>
    /// Shifting out the alpha byte turns opaque red, FF0000FF, into FF0000.
    /// </summary>
    public static string EncodeColor24(Color color) => DecimalToHex24(ColorToInt(color) >>> 8);
    public static string EncodeColor32(Color color) => DecimalToHex32(ColorToInt(color));

    public static string DecimalToHex8(int n) => (n & 0xFF).ToString("X2");
    public static string DecimalToHex24(int n) => (n & 0xFFFFFF).ToString("X6");
    public static string DecimalToHex32(int n) => n.ToString("X8");

    /// <summary>Returns whether a code starts at the index, and moves the index past it.</summary>
    public static bool ParseSymbol(string text, ref int index)
    {
        int sub = 0;
        bool bold = false, italic = false, underline = false, strike = false, ignoreColor = false;
        return ParseSymbol(text, ref index, null, false, ref sub, ref bold, ref italic, ref underline, ref strike, ref ignoreColor);
    }

    /// <summary>Applies the code at the index and moves the index past it. Returns false when no code starts there.</summary>
    /// <param name="colors">The stack of colours, starting with the text's own. The last one applies.</param>
    /// <param name="sub">1 below the line, 2 above it.</param>
    public static bool ParseSymbol(string text, ref int index, List<Color>? colors, bool premultiply, ref int sub,
        ref bool bold, ref bool italic, ref bool underline, ref bool strike, ref bool ignoreColor)
    {
        var rest = text.AsSpan(index);
        if (rest is not ['[', .. var code])
            return false;
        var end = code.IndexOf(']');
        // Comes before the test for a missing bracket, because an unclosed link counts as a code
        // that reaches to the end of the text.
        if (code.StartsWith("url=") && code.Length > 4)
        {
            index = end < 0 ? text.Length : index + end + 2;
            return true;
        }
        if (end < 0)
            return false;

        code = code[..end];
        switch (code)
        {
            case "-":
                // The text's own colour stays at the bottom of the stack; a surplus [-] is
                // consumed without effect.
                if (colors is { Count: > 1 })
                    colors.RemoveAt(colors.Count - 1);
                break;
            case "b" or "/b":
                // The opening form has one character, the closing form two.
                bold = code.Length == 1;
                break;
            case "i" or "/i":
                italic = code.Length == 1;
                break;
            case "u" or "/u":
                underline = code.Length == 1;
                break;
            case "s" or "/s":
                strike = code.Length == 1;
                break;
            case "c" or "/c":
                ignoreColor = code.Length == 1;
                break;
            case "sub":
                sub = 1;
                break;
            case "sup":
                sub = 2;
                break;
            case "/sub" or "/sup":
                sub = 0;
                break;
            case "/url":
                break;
            default:
                // Two digits, as in [80], are skipped without changing anything. Six take over the
                // alpha of the current colour, or 1 without a stack; eight bring their own.
                if (code.Length is not (2 or 6 or 8) || !IsHex(code))
                    return false;
                if (code.Length == 8)
                    AddColor(colors, ParseColor32(text, index + 1), premultiply);
                else if (code.Length == 6)
                    AddColor(colors, ParseColor24(text, index + 1).WithAlpha(colors is [.., var last] ? last.A : 1), premultiply);
                break;
        }
        // The end is counted from behind the '[', so 2 more pass both brackets: [-] has end 1 and
        // moves the index by 3.
        index += end + 2;
        return true;
    }

    static bool IsHex(ReadOnlySpan<char> digits)
    {
        foreach (var digit in digits)
            if (!IsHex(digit))
                return false;
        return true;
    }

    static void AddColor(List<Color>? colors, Color color, bool premultiply) =>
        colors?.Add(premultiply ? Maths.Blend(mInvisible, color, color.A) : color);
}
