using Microsoft.Data.Sqlite;

namespace Server;

/// <summary>Reads the saves of older builds, which are databases.</summary>
static class OldSave
{
    /// <summary>For the last one that was taken over. To play on with another save, players move away all files whose names begin with "Server.".</summary>
    public const string KeptName = "OldServer.db";

    public static bool Is(ReadOnlySpan<byte> file) => file.StartsWith("SQLite format 3\0"u8);

    /// <summary>Returns the version.</summary>
    /// <exception cref="InvalidDataException">The file is damaged.</exception>
    /// <exception cref="IOException">It can't be opened now.</exception>
    public static long Read(string file, IDictionary<string, string> texts)
    {
        SQLitePCL.Batteries_V2.Init();
        try
        {
            using var connection = new SqliteConnection(new SqliteConnectionStringBuilder { DataSource = file, Pooling = false }.ToString());
            connection.Open();
            if (Ask(connection, "pragma quick_check") is not "ok" || Ask(connection, "select count(*) from Document where not json_valid(Json)") is not 0L)
                throw new InvalidDataException($"{file} is damaged.");
            using var command = connection.CreateCommand();
            command.CommandText = "select Name, Json from Document";
            using var reader = command.ExecuteReader();
            while (reader.Read())
                texts[reader.GetString(0)] = reader.GetString(1);
            return (long)Ask(connection, "pragma user_version")!;
        }
        catch (SqliteException e)
        {
            throw IsDamage(e) ? new InvalidDataException($"{file} is damaged: {e.Message}", e) : new IOException(e.Message, e);
        }
    }

    static bool IsDamage(SqliteException e)
    {
        const int error = 1, corrupt = 11, notADatabase = 26, unreadable = 266, tooShort = 522;
        return e.SqliteErrorCode is error or corrupt or notADatabase || e.SqliteExtendedErrorCode is unreadable or tooShort;
    }

    static object? Ask(SqliteConnection connection, string sql)
    {
        using var command = connection.CreateCommand();
        command.CommandText = sql;
        return command.ExecuteScalar();
    }
}
