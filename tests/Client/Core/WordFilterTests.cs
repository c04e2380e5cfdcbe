/*
 * Feeds the word filter one word list and one input per case and compares the masked text and the
 * reported flag with what is expected.
 */
using ZorvPlugin.Security;

namespace Tests;

public class WordFilterTests
{
    /// <summary>The filter never forgets a word, so each case has letters of its own.</summary>
    [Theory]
    [InlineData("qz,CD", "xxQZxx cD", "xx*xx *")]
    [InlineData("efg", "efefg", "ef*")]
    [InlineData("hi\r\nj", "hj", "h*")]
    [InlineData("klm,ln", "kln", "kln")]
    [InlineData("op,opq", "opq", "*q")]
    [InlineData(" Foo , ,", "FOO foo", "* *")]
    [InlineData("晓钟", "晓钟录晓", "*录晓")]
    [InlineData("丙乙,丙丁,丙甲,甲丙", "丙甲丙乙甲丙丙丁丙", "****丙")]
    public void Words_become_one_sign(string words, string input, string output)
    {
        DFAUtil.Init(words);

        Assert.Equal(output, DFAUtil.FilterWords(input, out var isLimit));
        // The flag is expected exactly when a sign stands in the output, so "kln" must come back
        // with false.
        Assert.Equal(output.Contains('*'), isLimit);
    }
}
