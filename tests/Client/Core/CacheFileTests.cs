/*
 * Checks that CacheFile finds files only under the current RootDir, a static path which the
 * constructor sets to a fresh folder and Dispose resets.
 */
using GameClient;

namespace Tests;

public class CacheFileTests : GameTest
{
    readonly string folder = Directory.CreateTempSubdirectory().FullName;

    public CacheFileTests()
    {
        App.DataFolder = folder;
        CacheFile.RootDir = folder + "/first_1/";
    }

    [Fact]
    public void Files_belong_to_their_root()
    {
        Assert.True(CacheFile.Save("Notice/New/7", "晓钟"));
        Assert.True(CacheFile.Read("Notice/New/7", out var text));
        Assert.Equal("晓钟", text);

        CacheFile.RootDir = folder + "/second_1/";
        Assert.False(CacheFile.Read("Notice/New/7", out text));
        Assert.Null(text);
    }

    [Fact]
    public void Deleting()
    {
        // Nothing has been saved yet, so Clear has to cope with a missing root and must not create
        // it.
        CacheFile.Clear();
        Assert.False(CacheFile.IsDirExist(""));

        CacheFile.Save("Notice/7", "");
        // Deleting a missing file counts as success, but deleting a missing directory, as two
        // lines below, does not.
        Assert.True(CacheFile.DeleteFile("Notice/8"));
        Assert.True(CacheFile.DeleteDir("Notice"));
        Assert.False(CacheFile.DeleteDir("Notice"));

        CacheFile.Save("LocalSetting", "{}");
        CacheFile.Clear();
        // Clear empties an existing root but keeps the directory itself.
        Assert.True(CacheFile.IsDirExist(""));
        Assert.False(CacheFile.IsFileExist("LocalSetting"));
    }

    public override void Dispose()
    {
        CacheFile.RootDir = null!;
        App.DataFolder = "";
        Directory.Delete(folder, recursive: true);
        base.Dispose();
    }
}
