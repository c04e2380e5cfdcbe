namespace Engine;

/// <summary>
/// Resolves the colours that a part names. 1, 2 and 3 are the values after the part's name in the look; other names are slots of the
/// look or plain rrggbb. Suffixes are *f (lighter or darker), ^f (deeper) and >other:f (mixed with another colour).
/// </summary>
sealed class Palette(ModelParts parts, DataLine look, string key, string[]? otherwise)
{
    static readonly char[] operations = ['*', '^', '>'];

    public Color Find(string text)
    {
        var at = text.IndexOfAny(operations);
        var color = Slot(at < 0 ? text : text[..at]);
        while (at >= 0)
        {
            var end = text.IndexOfAny(operations, at + 1);
            var argument = text[(at + 1)..(end < 0 ? text.Length : end)];
            color = text[at] switch
            {
                '*' => Lighter(color, DataLine.Number(argument)),
                '^' => Deeper(color, DataLine.Number(argument)),
                _ => Mixed(color, argument.Split(':')),
            };
            at = end;
        }
        return color;
    }

    public static Color Deeper(Color color, float amount) => Maths.Blend(color, color * color * new Color(.8f, .7f, .95f), amount);

    static Color Lighter(Color c, float factor) => new(MathF.Min(c.R * factor, 1), MathF.Min(c.G * factor, 1), MathF.Min(c.B * factor, 1));

    Color Mixed(Color color, string[] with) =>
        Maths.Blend(color, Slot(with[0]), look.Has(with[1]) ? look.Number(with[1], 0) : DataLine.Number(with[1]));

    Color Slot(string name)
    {
        if (name is [>= '0' and <= '9'])
            return look.Text(key, name[0] - '0') is { } own ? Hex(own) : Slot(otherwise![name[0] - '0']);
        if (parts.Slots[name] is [var from, var place, var other])
            return look.Text(from, int.Parse(place)) is { } value ? Hex(value) : Slot(other);
        return Hex(look.Text(name) ?? name);
    }

    static Color Hex(string digits) => Color.Parse("#" + digits);
}
