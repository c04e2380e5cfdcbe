/*
 * Checks preferences, files and the device id on a real disk. The constructor points
 * App.DataFolder, which is shared by the whole process, to a "data" folder inside a new temporary
 * one, and Dispose puts the old value back. Preferences are static as well, so the tests call
 * Reset to drop what is in memory and read the file again.
 */
namespace Tests;

public sealed class StorageTests : IDisposable
{
    readonly string before = App.DataFolder;
    /// <summary>
    /// The data folder lies one level below this one, so tests can put files of "others" beside it
    /// and still have them removed at the end.
    /// </summary>
    readonly string folder = Directory.CreateTempSubdirectory("storage").FullName;

    public StorageTests() => App.DataFolder = Path.Combine(folder, "data");

    public void Dispose()
    {
        App.DataFolder = before;
        Directory.Delete(folder, recursive: true);
    }

    [Fact]
    public void Preferences_outlive_the_program_and_an_interrupted_write()
    {
        Preferences.Set("name", "晓 \"钟\"\n录");
        Preferences.Set("count", -5);
        Preferences.Set("volume", .25f);
        Preferences.Save();
        // Finish comes before the test touches the folder itself, so that the saved file is
        // complete. The half-written file beside it must then be ignored.
        Preferences.Finish();
        File.WriteAllText(Path.Combine(App.DataFolder, "preferences.json.unfinished"), "{ \"name\": \"ha");
        // This is not saved, so after Reset the count is -5 again.
        Preferences.Set("count", 6);

        Preferences.Reset();
        Assert.Equal("晓 \"钟\"\n录", Preferences.GetText("name"));
        Assert.Equal(-5, Preferences.GetInt("count"));
        Assert.Equal(.25f, Preferences.GetFloat("volume"));
        // A text asked for as a number gives the fallback. The next line shows that names differ
        // by upper and lower case.
        Assert.Equal(3, Preferences.GetInt("name", 3));
        Assert.False(Preferences.Has("Name"));

        Preferences.Remove("name");
        Preferences.Save();
        Preferences.Reset();
        Assert.False(Preferences.Has("name"));
        Assert.True(Preferences.Has("count"));
    }

    [Fact]
    public void Damaged_preferences_start_empty()
    {
        Files.WriteText("preferences.json", "{ \"name\": ");
        Assert.Equal("none", Preferences.GetText("name", "none"));
        Preferences.Set("name", "new");
        Preferences.Save();
        Preferences.Reset();
        Assert.Equal("new", Preferences.GetText("name"));
    }

    [Fact]
    public void Preferences_that_can_not_be_written_now_go_with_the_next()
    {
        var file = Path.Combine(App.DataFolder, "preferences.json");
        // A directory under the file's name makes the write fail. Finish lets that attempt pass
        // before the directory goes, and the second Save must write the value although nothing was
        // set in between.
        Directory.CreateDirectory(file);
        Preferences.Set("name", "new");
        Preferences.Save();
        Preferences.Finish();
        Directory.Delete(file);
        Preferences.Save();
        Preferences.Reset();
        Assert.Equal("new", Preferences.GetText("name"));
    }

    [Theory]
    [InlineData("../secret")]
    [InlineData("a/../../secret")]
    [InlineData("/etc/passwd")]
    [InlineData("../data-of-others/x")]
    [InlineData("pictures/../Server.db-wal")]
    public void Files_of_others_can_not_be_named(string path)
    {
        Directory.CreateDirectory(folder + "/data-of-others");
        File.WriteAllText(folder + "/secret", "secret");
        Assert.Throws<ArgumentException>(() => Files.ReadText(path));
        Assert.Throws<ArgumentException>(() => Files.WriteText(path, "changed"));
        Assert.Throws<ArgumentException>(() => Files.Delete(path));
        Assert.Throws<ArgumentException>(() => Files.DeleteFolder(path));
        Assert.Equal("secret", File.ReadAllText(folder + "/secret"));
    }

    [Fact]
    public void Files_are_written_listed_and_deleted_below_their_folder()
    {
        // Written before a.png, so the expected list is not simply the order of writing.
        Files.WriteText("pictures/b.png", "b");
        Files.WriteText("pictures/a/../a.png", "a");
        Assert.Equal(["pictures/a.png", "pictures/b.png"], Files.List("pictures"));
        // A full path is accepted as long as it leads into the data folder.
        Assert.Equal("a", Files.ReadText(Path.Combine(App.DataFolder, "pictures/a.png")));
        Files.Delete("pictures/a.png");
        // Deleting a file that is gone is no error, and reading it gives null.
        Files.Delete("pictures/a.png");
        Assert.Null(Files.Read("pictures/a.png"));
        // This path leads to the data folder itself, which must not be deleted as a whole.
        Assert.Throws<ArgumentException>(() => Files.DeleteFolder("pictures/../"));
        Files.DeleteFolder("pictures/");
        Assert.Empty(Files.List("pictures"));
    }

    /// <summary>
    /// .NET seeds string.GetHashCode anew in each process, so a hash that has to last is pinned to
    /// a fixed number here. The constant is larger than int.MaxValue and needs the unchecked cast.
    /// </summary>
    [Fact]
    public void A_text_has_the_same_hash_in_every_run() => Assert.Equal(unchecked((int)0xE40C292C), Files.StableHash("a"));

    [Fact]
    public void The_device_keeps_its_id()
    {
        var id = Device.Id;
        Assert.Equal(id, Device.Id);
        // The id belongs to the data folder: another folder gives another id.
        App.DataFolder = Path.Combine(folder, "other");
        Assert.NotEqual(id, Device.Id);
        // Puts bytes in place that are not hex digits when read as text; the id must still consist
        // of hex digits.
        Files.Write("device-id", new byte[32]);
        Assert.All(Device.Id, letter => Assert.True(char.IsAsciiHexDigit(letter)));
    }
}
