/*
 * Converts between non-negative numbers and digit strings whose base is a power of two, highest
 * digit first. Both directions share one digit table and must be given the same shift.
 */
namespace GameClient;

/// <summary>Writes numbers as short texts. A digit holds <c>shift</c> bits, 1 to 6: with 6 the texts are shortest.</summary>
public static class NumberConverter
{
    const string digits = "0123456789abcdefghijklmnopqrstuvwxyzABCDEFGHIJKLMNOPQRSTUVWXYZ+/";

    public static string CompressNumber(long number, int shift)
    {
        ArgumentOutOfRangeException.ThrowIfNegative(number);
        ArgumentOutOfRangeException.ThrowIfLessThan(shift, 1);
        ArgumentOutOfRangeException.ThrowIfGreaterThan(shift, 6);

        Span<char> text = stackalloc char[64];
        var start = text.Length;
        do
        {
            // Takes the lowest digit and fills the buffer from its end: 100 with shift 4 gives
            // '4', then 6 gives '6', so "64". The cast drops only high bits that the mask ignores.
            text[--start] = digits[(int)number & (1 << shift) - 1];
            number >>= shift;
        }
        while (number != 0);
        return new(text[start..]);
    }

    /// <summary>Invalid digits count as 0.</summary>
    public static long UnCompressNumber(string decompStr, int shift)
    {
        var number = 0L;
        for (var place = 0; place < decompStr.Length; place++)
            number += (long)getCharIndexNum(decompStr[^(place + 1)]) << shift * place;
        return number;
    }

    public static int getCharIndexNum(char ch) => Math.Max(digits.IndexOf(ch), 0);
}
