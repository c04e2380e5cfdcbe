/*
 * Checks that NumberConverter writes a number in digits of shift bits, from binary at 1 to base 64
 * at 6, and reads it back. Negative numbers and the shifts 0 and 7 are refused with an exception.
 */
using GameClient;

namespace Tests;

public class NumberConverterTests
{
    /// <summary>
    /// 255 is 3 * 64 + 63, hence "3/" at shift 6, where "/" is the digit 63.
    /// </summary>
    [Theory]
    [InlineData(255, 4, "ff")]
    [InlineData(255, 6, "3/")]
    [InlineData(100, 1, "1100100")]
    [InlineData(0, 3, "0")]
    [InlineData(long.MaxValue, 6, "7//////////")]
    public void Numbers_become_short_texts(long number, int shift, string text)
    {
        Assert.Equal(text, NumberConverter.CompressNumber(number, shift));
        Assert.Equal(number, NumberConverter.UnCompressNumber(text, shift));
    }

    [Fact]
    public void Every_number_comes_back()
    {
        // The inner loop ends when the product overflows and wraps to a value that is not
        // positive.
        for (var shift = 1; shift <= 6; shift++)
            for (var number = 1L; number > 0; number = number * 3 + shift)
                Assert.Equal(number, NumberConverter.UnCompressNumber(NumberConverter.CompressNumber(number, shift), shift));
    }

    [Fact]
    public void What_is_no_digit_counts_as_0()
    {
        Assert.Equal((64, 0), (NumberConverter.UnCompressNumber("1?", 6), NumberConverter.UnCompressNumber("", 6)));
        Assert.ThrowsAny<ArgumentException>(() => NumberConverter.CompressNumber(-1, 6));
        Assert.ThrowsAny<ArgumentException>(() => NumberConverter.CompressNumber(1, 0));
        Assert.ThrowsAny<ArgumentException>(() => NumberConverter.CompressNumber(1, 7));
    }
}
