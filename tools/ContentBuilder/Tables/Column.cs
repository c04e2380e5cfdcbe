using System.Globalization;
using System.Text.RegularExpressions;

namespace ContentBuilder.Tables;

/// <summary>
/// What a table's first line says of a column: <c>Name:type</c>, then <c>?</c> when cells may be empty, <c>!</c> when no
/// value may come twice, and <c>&gt;Item.ID</c> when each must stand in that column of another table.
/// </summary>
sealed partial record Column(string Name, string Type, bool Optional, bool Unique, string? Table, string? Key)
{
    [GeneratedRegex(@"^(\w+):(int|long|float|double|bool|text)(\??)(!?)(?:>(\w+)\.(\w+))?$")]
    private static partial Regex Form { get; }

    public static Column? Read(string text)
    {
        var form = Form.Match(text);
        return !form.Success ? null : new(
            form.Groups[1].Value, form.Groups[2].Value, form.Groups[3].Length > 0, form.Groups[4].Length > 0,
            form.Groups[5].Success ? form.Groups[5].Value : null, form.Groups[6].Success ? form.Groups[6].Value : null);
    }

    /// <summary>Returns the value for the database, or null if the cell does not fit the type.</summary>
    public object? Value(string cell)
    {
        if (cell == "")
            return Optional ? DBNull.Value : Type == "text" ? "" : null;
        var culture = CultureInfo.InvariantCulture;
        return Type switch
        {
            "int" => int.TryParse(cell, NumberStyles.AllowLeadingSign, culture, out var number) ? (long)number : null,
            "long" => long.TryParse(cell, NumberStyles.AllowLeadingSign, culture, out var number) ? number : null,
            "float" => float.TryParse(cell, NumberStyles.Float, culture, out var number) ? (double)number : null,
            "double" => double.TryParse(cell, NumberStyles.Float, culture, out var number) ? number : null,
            "bool" => cell switch { "true" or "1" => 1L, "false" or "0" => 0L, _ => null },
            _ => cell,
        };
    }
}
