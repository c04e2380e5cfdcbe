namespace ZorvPlugin.Data.SQLite;

/// <summary>
/// A column of a query. SQLite itself knows only one integer and one floating-point type; the declared type says which
/// type the game reads. A value that does not fit comes as it is, so that the typed read fails.
/// </summary>
sealed class DbColumn(int index, string declared)
{
    public int Index => index;

    public object Value(SqliteDataReader reader) => (reader.GetValue(index), declared) switch
    {
        (long value, "int") when value == (int)value => (int)value,
        (long value, "bool") => value != 0,
        (double value, "float") => (float)value,
        (var value, _) => value,
    };
}
