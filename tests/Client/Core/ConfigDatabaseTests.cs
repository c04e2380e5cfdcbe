/*
 * Checks how the database layer opens an enciphered SQLite file and hands out typed column values.
 * SmallDatabase writes the given rows to a file, DBUtil opens it by name, and its dbAccess returns
 * the readers. The tests also require that no file remains in App.DataFolder after Close, even
 * when opening has failed.
 */
using Microsoft.Data.Sqlite;
using ZorvPlugin.Data.SQLite;

namespace Tests;

public class ConfigDatabaseTests : GameTest
{
    /// <summary>
    /// The first row fits its declared types, the second is all null, and the third puts text into
    /// an int column and a number beyond int into a bigint one.
    /// </summary>
    const string Rows = """
        create table A (Id int, Big long, Rate float, Exact double, Open bool, Name text);
        insert into A values (7, 7, 1, 1, 1, 'seven'), (null, null, null, null, null, null), ('x', 5000000000, 0.1, 0.1, 0, '');
        create table B (Id int);
        insert into B values (1);
        """;

    [Fact]
    public void Each_column_comes_as_the_type_it_declares()
    {
        using var small = new SmallDatabase(Rows, "secret");
        var database = new DBUtil(SmallDatabase.Name, "secret", false);
        Assert.True(database.Open());
        var reader = database.dbAccess.ReadFullTable("A");

        Assert.True(reader.Read());
        Assert.Equal([7, 7L, 1f, 1d, true, "seven"],
            new[] { "Id", "Big", "Rate", "Exact", "Open", "Name" }.Select(reader.GetValue));
        // The fallback's type has to match the column, even though this row holds a value.
        Assert.Throws<InvalidCastException>(() => reader.OptValue("Id", 0f));
        Assert.Contains("colume \"id\" not found!", Assert.Throws<KeyNotFoundException>(() => reader.GetValue("id")).Message);

        Assert.True(reader.Read());
        Assert.Equal((3, null, null), (reader.OptValue("Id", 3), reader.GetNullable<int>("Id"), reader.GetNullableString("Name")));
        // Null is an error for GetValue, while OptValue gives its fallback and the nullable
        // getters give null.
        Assert.Throws<InvalidCastException>(() => reader.GetValue<int>("Id"));

        Assert.True(reader.Read());
        // A fallback covers null only: text in an int column still throws, and the message names
        // the column.
        Assert.Contains("\"Id\"", Assert.Throws<InvalidCastException>(() => reader.OptValue("Id", 0)).Message);
        Assert.Equal(5_000_000_000, reader.GetValue<long>("Big"));

        Assert.True(database.dbAccess.ReadFullTable("B").Read());
        // Reading table B has ended the earlier reader, so one reader has to be finished before
        // the next table is read.
        Assert.Throws<InvalidOperationException>(() => reader.Read());
        Assert.Equal(-1, DbAccess.GetColumnIndex(reader, "Id"));
        // OptionalRows treats the missing table C as one without rows.
        Assert.Equal((1, 0), (database.dbAccess.OptionalRows("B").Count(), database.dbAccess.OptionalRows("C").Count()));
        database.Close();
        Assert.Empty(Directory.GetFiles(App.DataFolder));
    }

    [Theory]
    [InlineData("wrong password", 26)]
    [InlineData("no database", 26)]
    [InlineData("cut", 11)]
    public void A_file_that_can_not_be_read_is_not_opened(string fault, int code)
    {
        using var small = new SmallDatabase(Rows, "secret");
        if (fault == "no database")
            File.WriteAllBytes(small.File, [.. Enumerable.Repeat((byte)7, 9000)]);
        // The first 4096 bytes stay intact, so the password still fits and SQLite reports a
        // corrupt file (11) instead of one that is not a database (26).
        if (fault == "cut")
            File.WriteAllBytes(small.File, File.ReadAllBytes(small.File)[..4096]);

        var database = new DBUtil(SmallDatabase.Name, fault == "wrong password" ? "guess" : "secret", false);
        Assert.False(database.Open());
        Assert.Contains("SqliteException", TakeError());
        Assert.Equal(code, Assert.IsType<SqliteException>(database.dbAccess.Failure).SqliteErrorCode);
        Assert.False(database.IsOpen);
        database.Close();
        Assert.Empty(Directory.GetFiles(App.DataFolder));
    }

    [Fact]
    public void A_missing_database_is_an_error()
    {
        using var small = new SmallDatabase(Rows);
        File.Delete(small.File);
        var database = new DBUtil(SmallDatabase.Name, null, false);
        // A missing file throws, whereas an unreadable one makes Open return false and keeps the
        // exception in Failure.
        Assert.Equal("没有找到数据库资源", Assert.Throws<FileNotFoundException>(() => database.Open()).Message);
        database.Close();
    }
}
