namespace ZorvPlugin.Data.SQLite;

/// <summary>
/// A column of a query. SQLite itself knows only one integer and one floating-point type; the declared type says which
/// type the game reads. A value that does not fit comes as it is, so that the typed read fails.
/// </summary>
sealed class DbColumn(int index, string declared)
{
    readonly Type? type = declared switch
    {
        "int" => typeof(int),
        "long" => typeof(long),
        "float" => typeof(float),
        "double" => typeof(double),
        "bool" => typeof(bool),
        "text" => typeof(string),
        _ => null,
    };

    public int Index => index;

    /// <param name="asked">What the column gives if its type has another name, such as INTEGER in the tables of another server.</param>
    public object Value(SqliteDataReader reader, Type? asked) => (reader.GetValue(index), Type.GetTypeCode(TypeFor(asked))) switch
    {
        (long value, TypeCode.Int32) when value == (int)value => (int)value,
        (long value, TypeCode.Boolean) => value != 0,
        (long value, TypeCode.Single) => (float)value,
        (long value, TypeCode.Double) => (double)value,
        (double value, TypeCode.Single) => (float)value,
        (var value, _) => value,
    };

    /// <summary>The tables of another server may call every whole number int.</summary>
    Type? TypeFor(Type? asked) => type is null || type == typeof(int) && (asked == typeof(bool) || asked == typeof(long)) ? asked : type;
}
