/*
 * Keeps named JSON texts in one SQLite table, Document. The constructor opens the file, tests it
 * and creates the table if it is missing, so an instance exists only if the file has passed the
 * tests. Ask and Execute run the statements through Command, which binds values as parameters.
 * Write changes the texts and the file's user_version in one transaction, and Version mirrors that
 * number in memory.
 */
using Microsoft.Data.Sqlite;

namespace Server;

/// <summary>A file of named texts. <see cref="Write"/> changes all or nothing, whenever the program ends.</summary>
sealed class Database : IDisposable
{
    readonly SqliteConnection connection;

    /// <param name="isCopy">A copy need not wait for the disk, nor for long when another program holds it.</param>
    /// <exception cref="InvalidDataException">The file is damaged.</exception>
    /// <exception cref="SqliteException">It can't be opened now.</exception>
    public Database(string file, bool isCopy = false)
    {
        SQLitePCL.Batteries_V2.Init();
        connection = new(new SqliteConnectionStringBuilder { DataSource = file, Pooling = false, DefaultTimeout = isCopy ? 1 : 30 }.ToString());
        try
        {
            connection.Open();
            // Comes before the statements that may write, so a file that fails is refused first. A
            // sound file gives the single row "ok"; otherwise the first fault found is in the
            // exception.
            Check("pragma quick_check", "ok");
            // In WAL mode "full" syncs the log at each commit; with "normal" a power cut can lose
            // the last commits but leaves the database consistent.
            Execute($"pragma journal_mode = wal; pragma synchronous = {(isCopy ? "normal" : "full")}");
            Execute("create table if not exists Document (Name text primary key, Json text not null) without rowid");
            // SQLite's integers arrive as long, so a plain 0 would never equal the boxed result.
            Check("select count(*) from Document where not json_valid(Json)", 0L);
            Version = (long)Ask("pragma user_version")!;
        }
        catch (Exception e)
        {
            // The caller gets no object to dispose when a constructor throws, so the connection is
            // released here.
            connection.Dispose();
            if (IsDamage(e))
                throw new InvalidDataException($"{file} is damaged: {e.Message}", e);
            throw;
        }
    }

    /// <summary>Grows with each <see cref="Write"/>.</summary>
    public long Version { get; private set; }

    public string? Read(string name) => Ask("select Json from Document where Name = $name", ("$name", name)) as string;

    /// <summary>The names that begin like this.</summary>
    public List<string> Names(string start)
    {
        // Unlike LIKE, this compares case and takes % and _ literally. An empty start matches all
        // names.
        using var command = Command("select Name from Document where substr(Name, 1, length($start)) = $start", ("$start", start));
        using var reader = command.ExecuteReader();
        var names = new List<string>();
        while (reader.Read())
            names.Add(reader.GetString(0));
        return names;
    }

    /// <summary>Replaces texts, or deletes those that are null.</summary>
    public void Write(IReadOnlyCollection<(string Name, string? Json)> texts)
    {
        // If a statement throws, disposing the uncommitted transaction rolls all of it back.
        using var transaction = connection.BeginTransaction();
        foreach (var (name, json) in texts)
        {
            if (json is null)
                Execute("delete from Document where Name = $name", ("$name", name));
            else
                Execute("insert into Document values ($name, $json) on conflict do update set Json = $json", ("$name", name), ("$json", json));
        }
        Execute($"pragma user_version = {Version + 1}");
        transaction.Commit();
        Version++;
    }

    /// <summary>Makes the other database the same as this one.</summary>
    public void CopyTo(Database other)
    {
        connection.BackupDatabase(other.connection);
        // The backup carries user_version along, but the other object read its own only when it
        // was opened.
        other.Version = Version;
    }

    public void Dispose() => connection.Dispose();

    static bool IsDamage(Exception e)
    {
        // The last two are extended codes: 266 and 522 both have 10, the general I/O error, in
        // their low byte. Testing that alone would take other disk errors for damage.
        const int corrupt = 11, notADatabase = 26, unreadable = 266, tooShort = 522;
        return e is InvalidDataException or SqliteException { SqliteErrorCode: corrupt or notADatabase } or SqliteException { SqliteExtendedErrorCode: unreadable or tooShort };
    }

    void Check(string sql, object expected)
    {
        if (Ask(sql) is var found && !expected.Equals(found))
            throw new InvalidDataException($"{sql}: {found}");
    }

    object? Ask(string sql, params (string, object)[] values)
    {
        using var command = Command(sql, values);
        return command.ExecuteScalar();
    }

    void Execute(string sql, params (string, object)[] values)
    {
        using var command = Command(sql, values);
        command.ExecuteNonQuery();
    }

    SqliteCommand Command(string sql, params (string, object)[] values)
    {
        var command = connection.CreateCommand();
        command.CommandText = sql;
        foreach (var (name, value) in values)
            command.Parameters.AddWithValue(name, value);
        return command;
    }
}
