/*
 * Checks the way from CSV text to the encrypted database: reading cells, naming mistakes, storing
 * types and folding child tables into their parent. Build writes the given tables and the password
 * file into a temporary folder and runs TableStep there. The mistakes come back in its report,
 * while Open and Next read the database that was made. Each test has its own folder, deleted by
 * Dispose.
 */
using ContentBuilder;
using ContentBuilder.Tables;
using Microsoft.Data.Sqlite;

namespace Tests;

public sealed class TableTests : IDisposable
{
    readonly string root = Directory.CreateTempSubdirectory("tables").FullName;

    public void Dispose() => Directory.Delete(root, true);

    [Fact]
    public void Cells_may_hold_commas_quotes_and_line_breaks()
    {
        var rows = Csv.Read("\uFEFF1,\"春, 夏\",\"他说「\"\"走\"\"」\"\r\n\n2,\"第一行\r\n第二行\",\n3,,末").ToArray();

        Assert.Equal([1, 3, 5], rows.Select(row => row.Line));
        Assert.Equal(["1", "春, 夏", "他说「\"走\"」"], rows[0].Cells);
        Assert.Equal(["2", "第一行\n第二行", ""], rows[1].Cells);
        Assert.Equal(["3", "", "末"], rows[2].Cells);
    }

    [Theory]
    [InlineData("ID:int!,Name:text\n1,\"甲", 2, "a quote is not closed")]
    [InlineData("ID:int!,Name:text\n1,\"甲\"乙", 2, "text behind a closing quote")]
    [InlineData("ID:int!,Name", 1, "'Name' is no column like Name:int")]
    [InlineData("ID:int!,Name:text\n1", 2, "1 cells for 2 columns")]
    [InlineData("ID:int!,Name:text\n1,\"甲\n乙\"\n2.5,丙", 4, "ID is int, not '2.5'")]
    [InlineData("ID:int!,Name:text\n,甲", 2, "ID is int, not empty")]
    [InlineData("ID:int!,Name:text\n7,甲\n7,乙", 3, "ID 7 stands in Hero.csv(2) already")]
    [InlineData("ID:int!,Item:int>Item.ID\n1,10\n2,11", 3, "Item: there is no Item with ID 11")]
    [InlineData("ID:int!,Item:int>Thing.ID", 1, "Item refers to Thing.ID, which does not exist")]
    public void Mistakes_are_named_with_file_and_line(string hero, int line, string text)
    {
        var report = Build(("Hero", hero), ("Item", "ID:int!\n10"));

        Assert.Equal([$"{Path.Combine(root, "content", "tables", "Hero.csv")}({line}): error: {text}"], report.Errors);
    }

    [Fact]
    public void The_database_holds_every_value_in_its_type_and_opens_only_with_the_password()
    {
        // Two files, All and All.more, fill one table. An empty cell becomes null only where the
        // type ends in ?; in the plain text column T it stays an empty text.
        var report = Build(
            ("All", "I:int,L:long,F:float,D:double,B:bool,T:text,N:int?,E:text?\n-5,5000000000,.25,1,true,钟,,\n"),
            ("All.more", "I:int,L:long,F:float,D:double,B:bool,T:text,N:int?,E:text?\n6,7,8,9,false,,10,有\n"));
        Assert.Empty(report.Errors);

        using var database = Open("geheim");
        using var command = database.CreateCommand();
        command.CommandText = "select * from \"All\"";
        using var reader = command.ExecuteReader();
        Assert.Equal(["int", "long", "float", "double", "bool", "text", "int", "text"],
            Enumerable.Range(0, 8).Select(reader.GetDataTypeName), StringComparer.OrdinalIgnoreCase);
        // SQLite hands back whole numbers as long and fractions as double, and a bool is stored as
        // 1 or 0.
        Assert.Equal([-5L, 5000000000, .25, 1.0, 1L, "钟", DBNull.Value, DBNull.Value], Next(reader));
        Assert.Equal([6L, 7L, 8.0, 9.0, 0L, "", 10L, "有"], Next(reader));

        Assert.Throws<SqliteException>(() => Open("falsch"));
    }

    [Fact]
    public void Enemies_and_rewards_of_a_stage_become_cells_of_it()
    {
        (string, string)[] tables =
        [
            ("Trial", "ID:int!\n7\n"),
            ("TrialEnemy", "TrialID:int>Trial.ID,Wave:int,ID:int,IsShow:bool?\n7,1,21,\n7,2,22,true\n7,2,23,\n"),
            ("TrialReward", "TrialID:int>Trial.ID,WaveCount:int,ID:int\n7,1,10\n7,1,11\n7,3,12\n"),
        ];
        Assert.Empty(Build(tables).Errors);

        using var database = Open("geheim");
        using var command = database.CreateCommand();
        // Without a condition each row of Trial is paired with each entry of sqlite_master. Trial
        // has one row, so a single result row means a single entry in the schema.
        command.CommandText = "select LevelData, Rewards from Trial, sqlite_master";
        using var reader = command.ExecuteReader();
        // Enemies are grouped by Wave and rewards by WaveCount, in the order of their rows. An
        // empty IsShow is left out of the text instead of being written as null.
        Assert.Equal(
        [
            """{"EnemyGroups":[{"Enemys":[{"ID":21}]},{"Enemys":[{"ID":22,"IsShow":true},{"ID":23}]}]}""",
            """[{"WaveCount":1,"Rewards":[{"ID":10},{"ID":11}]},{"WaveCount":3,"Rewards":[{"ID":12}]}]""",
        ], Next(reader));
        Assert.False(reader.Read()); // Trial is the only table.

        tables[0].Item2 += "8\n";
        Assert.EndsWith("Trial.csv(3): error: TrialEnemy has no row for 8", Build(tables).Errors[0]);
    }

    /// <summary>
    /// Steps to the next row and fails if there is none, so successive calls give successive rows.
    /// </summary>
    static object[] Next(SqliteDataReader reader)
    {
        Assert.True(reader.Read());
        var values = new object[reader.FieldCount];
        reader.GetValues(values);
        return values;
    }

    SqliteConnection Open(string password)
    {
        // Without pooling, closing the connection lets go of the file, so that Dispose can delete
        // the folder.
        var database = new SqliteConnection($"Data Source={Path.Combine(root, "Tables.db")};Password={password};Pooling=False");
        database.Open();
        return database;
    }

    /// <summary>
    /// The output goes straight to root, where Open looks for Tables.db. Tables from an earlier
    /// call in the same test stay unless they are written again.
    /// </summary>
    Report Build(params (string Name, string Text)[] tables)
    {
        Directory.CreateDirectory(Path.Combine(root, "content", "tables"));
        Directory.CreateDirectory(Path.Combine(root, ".keys"));
        File.WriteAllText(Path.Combine(root, ".keys", "SQLitePassword.txt"), "geheim");
        foreach (var (name, text) in tables)
            File.WriteAllText(Path.Combine(root, "content", "tables", name + ".csv"), text);
        var report = new Report();
        new TableStep().Run(Path.Combine(root, "content"), root, report);
        return report;
    }
}
