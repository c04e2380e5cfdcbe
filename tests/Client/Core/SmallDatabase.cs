/*
 * Builds a throwaway SQLite file from a SQL script and points the App folders at it for the length
 * of a test. The constructor makes both folders and then the file, Access opens that file on first
 * use and hands out the same connection while it stays open, and Dispose undoes it all in turn.
 */
using Microsoft.Data.Sqlite;
using ZorvPlugin.Data.SQLite;

namespace Tests;

/// <summary>A config database built from SQL, in temporary folders.</summary>
sealed class SmallDatabase : IDisposable
{
    public const string Name = "Small.db";
    readonly string folder = Directory.CreateTempSubdirectory("tables").FullName;
    readonly (string Content, string Data) before = (App.ContentFolder, App.DataFolder);
    readonly DbAccess access = new();

    public SmallDatabase(string sql, string? password = null)
    {
        SQLitePCL.Batteries_V2.Init();
        (App.ContentFolder, App.DataFolder) = (Path.Combine(folder, "content"), Path.Combine(folder, "data"));
        Directory.CreateDirectory(App.ContentFolder);
        Directory.CreateDirectory(App.DataFolder);

        // Without pooling, disposing the connection lets go of the file, so it can be opened again
        // and finally deleted.
        var address = new SqliteConnectionStringBuilder { DataSource = File, Pooling = false };
        if (password != null)
            address.Password = password;
        using var database = new SqliteConnection(address.ConnectionString);
        database.Open();
        using var command = database.CreateCommand();
        command.CommandText = sql;
        command.ExecuteNonQuery();
    }

    public string File => Path.Combine(folder, "content", Name);

    /// <summary>Opened for a module's data pass.</summary>
    public DbAccess Access
    {
        get
        {
            if (!access.IsOpen)
                Assert.True(access.OpenFromFile(File, null));
            return access;
        }
    }

    public void Dispose()
    {
        // Closed before the delete, because Windows refuses to delete an open file.
        access.CloseDB();
        (App.ContentFolder, App.DataFolder) = before;
        Directory.Delete(folder, recursive: true);
    }
}
