using GameClient;

namespace Tests;

/// <summary>The key of another server is typed into an editor.</summary>
public class KeyFileTests : DownloadTest
{
    [Theory]
    [InlineData("key\nvector\n")]
    [InlineData("key\r\nvector\r\n\r\n")]
    public void Line_ends_are_no_part_of_a_key(string text)
    {
        Write("PackKey.txt", text);
        Assert.Equal(("key", "vector"), BuiltContent.Cipher("PackKey"));
    }
}
