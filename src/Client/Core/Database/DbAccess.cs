using System.Data;

namespace ZorvPlugin.Data.SQLite;

/// <summary>The open config database. A table is read to its end before the next one is asked for.</summary>
public sealed class DbAccess
{
    static readonly Dictionary<SqliteDataReader, Dictionary<string, DbColumn>> columnCache = [];

    SqliteConnection? dbConnection;
    SqliteCommand? dbCommand;
    SqliteDataReader? dbReader;

    static DbAccess() => SQLitePCL.Batteries_V2.Init();

    public bool IsOpen => dbConnection?.State == ConnectionState.Open;

    /// <summary>Why the file could not be opened.</summary>
    public Exception? Failure { get; private set; }

    /// <summary>Returns false when the file is no database, is damaged or has another password.</summary>
    public bool OpenFromFile(string path, string? password)
    {
        try
        {
            var address = new SqliteConnectionStringBuilder { DataSource = path, Mode = SqliteOpenMode.ReadOnly, Pooling = false };
            if (!string.IsNullOrEmpty(password))
                address.Password = password;
            dbConnection = new SqliteConnection(address.ConnectionString);
            dbConnection.Open();
            Failure = null;
            return true;
        }
        catch (Exception e)
        {
            Failure = e;
            Log.Exception(e);
            return false;
        }
    }

    /// <summary>The rows of a table in their order. A row can be read only until the next one is asked for.</summary>
    public IEnumerable<SqliteDataReader> Rows(string tableName)
    {
        var reader = ReadFullTable(tableName);
        while (reader.Read())
            yield return reader;
    }

    /// <summary>The same for a table that another server may not have.</summary>
    public IEnumerable<SqliteDataReader> OptionalRows(string tableName)
    {
        EndQuery();
        using var command = dbConnection!.CreateCommand();
        command.CommandText = "SELECT 1 FROM sqlite_master WHERE name = $name";
        command.Parameters.AddWithValue("$name", tableName);
        return command.ExecuteScalar() is null ? [] : Rows(tableName);
    }

    /// <summary>Reads a table into a map.</summary>
    /// <param name="key">The column that is the key.</param>
    public void Read<TKey, TRow>(string tableName, IDictionary<TKey, TRow> rows, Func<SqliteDataReader, TRow> read, string key = "ID") where TKey : notnull
    {
        foreach (var row in Rows(tableName))
            rows.Add(row.GetValue<TKey>(key), read(row));
    }

    /// <summary>Returns a reader that stands before the table's first row, and closes the previous reader.</summary>
    public SqliteDataReader ReadFullTable(string tableName)
    {
        EndQuery();
        if (dbConnection is null)
            throw new InvalidOperationException($"{tableName} can't be read: no database is open");
        dbCommand = dbConnection.CreateCommand();
        dbCommand.CommandText = "SELECT * FROM " + tableName;
        dbReader = dbCommand.ExecuteReader();

        var columns = new Dictionary<string, DbColumn>(dbReader.FieldCount, StringComparer.Ordinal);
        for (var i = 0; i < dbReader.FieldCount; i++)
            columns.TryAdd(dbReader.GetName(i), new(i, dbReader.GetDataTypeName(i).ToLowerInvariant()));
        columnCache.Add(dbReader, columns);
        return dbReader;
    }

    public void CloseDB()
    {
        EndQuery();
        dbConnection?.Dispose();
        dbConnection = null;
    }

    /// <summary>-1 when there is no such column.</summary>
    public static int GetColumnIndex(SqliteDataReader reader, string name) => Column(reader, name)?.Index ?? -1;

    internal static DbColumn? Column(SqliteDataReader reader, string name) => columnCache.GetValueOrDefault(reader)?.GetValueOrDefault(name);

    void EndQuery()
    {
        if (dbReader != null)
            columnCache.Remove(dbReader);
        dbReader?.Dispose();
        dbCommand?.Dispose();
        (dbReader, dbCommand) = (null, null);
    }
}
