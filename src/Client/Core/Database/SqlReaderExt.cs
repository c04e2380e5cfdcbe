namespace ZorvPlugin.Data.SQLite;

/// <summary>
/// Reads the current row by column names, which are matched exactly. A column comes as the type that its table declares: int,
/// long, float, double, bool or string. Reading it as another one is an error.
/// </summary>
public static class SqlReaderExt
{
    /// <summary>The value, or <see cref="DBNull"/>.</summary>
    /// <exception cref="KeyNotFoundException">There is no such column.</exception>
    public static object GetValue(this SqliteDataReader reader, string columnName) => Read(reader, columnName, null);

    /// <summary>For columns that are never empty, and for texts: the tables of another server may have nothing for an empty one.</summary>
    /// <exception cref="InvalidCastException">The value has another type, or there is none.</exception>
    public static T GetValue<T>(this SqliteDataReader reader, string columnName) where T : notnull =>
        As<T>(Read(reader, columnName, typeof(T)) switch { DBNull when typeof(T) == typeof(string) => "", var value => value }, columnName);

    /// <exception cref="InvalidCastException">The value has another type.</exception>
    public static T OptValue<T>(this SqliteDataReader reader, string columnName, T def) =>
        Read(reader, columnName, typeof(T)) is var value and not DBNull ? As<T>(value, columnName) : def;

    /// <exception cref="InvalidCastException">The value has another type.</exception>
    public static T? GetNullable<T>(this SqliteDataReader reader, string columnName) where T : struct =>
        Read(reader, columnName, typeof(T)) is var value and not DBNull ? As<T>(value, columnName) : null;

    /// <exception cref="InvalidCastException">The value is not a string.</exception>
    public static string? GetNullableString(this SqliteDataReader reader, string columnName) =>
        reader.OptValue<string?>(columnName, null);

    static object Read(SqliteDataReader reader, string columnName, Type? type) =>
        DbAccess.Column(reader, columnName)?.Value(reader, type)
            ?? throw new KeyNotFoundException($"SqliteDataReader:GetValue() colume \"{columnName}\" not found!");

    static T As<T>(object value, string columnName) => value is T typed
        ? typed
        : throw new InvalidCastException($"The column \"{columnName}\" holds {value.GetType().Name}, not {typeof(T).Name}");
}
