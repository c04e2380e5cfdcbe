namespace GameClient;

static class AttributeColumn
{
    /// <summary>The number before the first "|" of a text column; 0 when it is empty.</summary>
    /// <exception cref="FormatException">The text does not begin with a number.</exception>
    public static float GetAttribute(this SqliteDataReader reader, string columnName) =>
        reader.GetNullableString(columnName) is { } text ? float.Parse(text.Split('|')[0]) : 0;
}
