using ZorvPlugin.Security;

namespace Tests;

/// <summary>The key of another server is typed into an editor, and stays as it is during play.</summary>
public class KeyFileTests : DownloadTest
{
    [Theory]
    [InlineData("key\nvector\n")]
    [InlineData("key\r\nvector\r\n\r\n")]
    public void Line_ends_are_no_part_of_a_key_and_a_newer_build_changes_none(string text)
    {
        Write("PackKey.txt", text);
        Assert.Equal(("key", "vector"), (AESKey.Key("PackKey"), AESKey.IV("PackKey")));
        Write("PackKey.txt", "another\nbuild");
        Assert.Equal(("key", "vector"), (AESKey.Key("PackKey"), AESKey.IV("PackKey")));
    }
}
