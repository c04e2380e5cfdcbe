/*
 * Checks that SaveFiles gives back the last value written after its files were overwritten,
 * swapped, linked, set back or taken from an older build. Play writes ten rising numbers, and
 * AssertPlayed opens the folder anew and expects the latest. Each test closes its SaveFiles before
 * that, so the value has to come from the files.
 */
using Microsoft.Data.Sqlite;
using Server;

namespace Tests;

/// <summary>What other programs and players do to the files of the save.</summary>
public sealed class SaveTests : IDisposable
{
    readonly string folder = Directory.CreateTempSubdirectory("dawnbell").FullName;
    /// <summary>
    /// The last number written. It rises over all calls of Play in a test, so a file that was set
    /// back shows a smaller one.
    /// </summary>
    int played;

    string Save => Path.Combine(folder, "Server.db");

    public void Dispose() => Directory.Delete(folder, recursive: true);

    SaveFiles Open() => new(folder, _ => { });

    void Play(SaveFiles files)
    {
        for (var i = 0; i < 10; i++)
            files.Write([("played", $"{++played}")]);
    }

    void AssertPlayed()
    {
        using var files = Open();
        Assert.Equal($"{played}", files.Read("played"));
    }

    [Theory]
    [InlineData(1, true)]
    [InlineData(1, false)]
    [InlineData(.5, false)]
    [InlineData(2, false)]
    public void The_open_files_may_be_replaced_or_written_to(double length, bool isNewFile)
    {
        using (var files = Open())
        {
            Play(files);
            foreach (var file in Directory.GetFiles(folder))
            {
                var bytes = File.ReadAllBytes(file);
                var other = isNewFile ? file + ".sync" : file;
                // Sharing is allowed because the save is still open at this point.
                using (var stream = new FileStream(other, FileMode.OpenOrCreate, FileAccess.Write, FileShare.ReadWrite))
                {
                    stream.SetLength(0);
                    // Twice the content, cut to length: of 100 bytes, 1 writes the same 100, .5
                    // the first 50 and 2 all 200.
                    stream.Write([.. bytes, .. bytes], 0, (int)(bytes.Length * length));
                }
                // The move puts another file under the name, while the other cases change the file
                // in place.
                if (isNewFile)
                    File.Move(other, file, overwrite: true);
            }
            // These ten go through the SaveFiles that was open all the while, and must not be
            // lost.
            Play(files);
        }
        AssertPlayed();
    }

    [Fact]
    public void A_save_behind_a_link_stays_there()
    {
        var elsewhere = Directory.CreateDirectory(Path.Combine(folder, "elsewhere")).FullName;
        // The target is relative to the link's folder and does not exist until the save is first
        // opened.
        File.CreateSymbolicLink(Save, Path.Combine("elsewhere", "Mine.db"));
        using (var files = Open())
            Play(files);
        // Writing follows the link, so the rubbish lands in Mine.db and the link remains.
        File.WriteAllText(Save, "rubbish");
        Assert.Throws<DamagedSaveException>(Open);
        SaveFiles.TakeCopy(folder);
        AssertPlayed();
        // LinkTarget is null for an ordinary file, so this fails if the copy took the place of the
        // link.
        Assert.NotNull(new FileInfo(Save).LinkTarget);
        Assert.Equal(["Mine.db", "Mine.replaced.db"], Directory.GetFiles(elsewhere).Select(Path.GetFileName).Order());
    }

    [Fact]
    public void An_older_save_is_not_called_damaged_and_gives_way_to_its_copy_only_when_asked()
    {
        byte[] older;
        using (var files = Open())
        {
            Play(files);
            older = File.ReadAllBytes(Save);
            Play(files);
        }
        // The file now ends at 10 although 20 were played.
        File.WriteAllBytes(Save, older);
        Assert.True(Assert.Throws<DamagedSaveException>(Open).IsOlder);
        Assert.Equal(older, File.ReadAllBytes(Save));

        // The second press of a button whose first one found the disk full.
        SaveFiles.TakeCopy(folder);
        File.Delete(Save);
        // With the save gone, this call must still bring the copy back and must leave the older
        // file that the first call put aside.
        SaveFiles.TakeCopy(folder);
        AssertPlayed();
        Assert.Equal(older, File.ReadAllBytes(Path.Combine(folder, "Server.replaced.db")));
    }

    [Fact]
    public void The_database_of_an_older_build_is_taken_over_and_kept()
    {
        SQLitePCL.Batteries_V2.Init();
        // A pooled connection would keep the file open after its disposal, while the test goes on
        // to read it and have it taken over.
        using (var database = new SqliteConnection($"Data Source={Save};Pooling=False"))
        {
            database.Open();
            using var command = database.CreateCommand();
            command.CommandText = "create table Document (Name text, Json text); insert into Document values ('played', '0')";
            command.ExecuteNonQuery();
        }
        var old = File.ReadAllBytes(Save);
        using (var files = Open())
            Play(files);
        AssertPlayed();
        Assert.Equal(old, File.ReadAllBytes(Path.Combine(folder, "OldServer.db")));
    }
}
