namespace GameClient;

/// <summary>Reads table cells that hold several numbers, such as "450|0.5".</summary>
static class Columns
{
    public static int Whole(string text) => int.Parse(text);
    public static float Decimal(string text) => float.Parse(text);

    /// <summary>Reads the three numbers of a formula from a cell.</summary>
    /// <exception cref="FormatException">There are fewer than three, or one is not a number.</exception>
    public static (float A, float B, float C) GetFormula(this SqliteDataReader reader, string columnName) =>
        reader.GetValue<string>(columnName).Split('|') is [var a, var b, var c, ..]
            ? (Decimal(a), Decimal(b), Decimal(c))
            : throw new FormatException($"\"{columnName}\" needs three numbers");

    /// <summary>The values of numbered columns, from 1 on, without the empty ones.</summary>
    /// <param name="format">The name of a column, with {0} in place of the number.</param>
    public static IEnumerable<(int Number, int Value)> GetNumbered(this SqliteDataReader reader, string format, int count)
    {
        for (var i = 1; i <= count; i++)
            if (reader.GetNullable<int>(string.Format(format, i)) is { } value)
                yield return (i, value);
    }
}
