/*
 * Turns template text into typed values. Parse picks a branch by the requested type; number groups
 * go through Numbers and Float, colours through Color, and the list-like Curve and Gradient first
 * cut their text with Items and then parse each key. Text that these helpers reject ends in a
 * FormatException quoting it, while a null result means that the type itself is not supported. No
 * state is kept between calls, and the optional style sheet only supplies named colours.
 */
using System.Globalization;

namespace Engine;

/// <summary>Parses the values written in templates.</summary>
static class TemplateValues
{
    const NumberStyles Number = NumberStyles.Float;
    /// <summary>
    /// Invariant, so that ".5" reads the same whatever the language settings of the player's
    /// machine are.
    /// </summary>
    static readonly CultureInfo culture = CultureInfo.InvariantCulture;

    /// <summary>Returns null for a type that has no text form.</summary>
    /// <exception cref="FormatException">The text is not a value of this type.</exception>
    public static object? Parse(string text, Type type, StyleSheet? styles)
    {
        if (type == typeof(string))
            return text.Contains('\\') ? text.Replace("\\n", "\n") : text;
        // A boxed nullable is the same as its boxed inner value, so the result for the inner type
        // fits the nullable one too.
        if (Nullable.GetUnderlyingType(type) is { } inner)
            return Parse(text, inner, styles);
        if (type == typeof(float))
            return Float(text);
        // The Float style also lets through "1e3" as 1000 and "2.0" as 2, but "2.5" is refused.
        if (type == typeof(int))
            return int.TryParse(text, Number, culture, out var i) ? i : throw Wrong(text, "whole number");
        if (type == typeof(bool))
            return bool.TryParse(text, out var b) ? b : throw new FormatException($"\"{text}\" is neither true nor false");
        // Case is ignored. The second attempt turns spaces into the commas that Enum.TryParse
        // expects between flags, so "A B" is read as "A,B" and gives both combined.
        if (type.IsEnum)
            return Enum.TryParse(type, text, true, out var value) ? value
                : Enum.TryParse(type, text.Replace(' ', ','), true, out value) ? value
                : throw new FormatException($"\"{text}\" is no {type.Name}: {string.Join(", ", Enum.GetNames(type))}");
        if (type == typeof(Color))
            return Color(text, styles);
        if (type == typeof(Color32))
            return (Color32)Color(text, styles);
        // Here and below, "is var" matches any value and only names the array; a wrong count has
        // already thrown in Numbers.
        if (type == typeof(Vector2))
            return Numbers(text, 2) is var v ? new Vector2(v[0], v[1]) : null;
        if (type == typeof(Vector3))
            return Numbers(text, 2, 3) is var v ? new Vector3(v[0], v[1], v.Length > 2 ? v[2] : 0) : null;
        if (type == typeof(Vector4))
            return Numbers(text, 4) is var v ? new Vector4(v[0], v[1], v[2], v[3]) : null;
        if (type == typeof(Quaternion))
            return Numbers(text, 3) is var v ? Quaternion.FromAngles(v[0], v[1], v[2]) : null;
        if (type == typeof(Rect))
            return Numbers(text, 4) is var v ? new Rect(v[0], v[1], v[2], v[3]) : null;
        if (type == typeof(CurveKey))
            return Numbers(text, 2, 4) is var v ? new CurveKey(v[0], v[1], v.Length > 2 ? v[2] : 0, v.Length > 3 ? v[3] : 0) : null;
        if (type == typeof(Curve))
            return Curve(text);
        if (type == typeof(Gradient))
            return Gradient(text, styles);
        // Must follow the branches for float, int and bool, which are primitive too but have their
        // own rules. Overflow, such as "300" for a byte, is reported as a FormatException like
        // other bad text.
        if (type.IsPrimitive || type == typeof(decimal))
        {
            try
            {
                return Convert.ChangeType(text, type, culture);
            }
            catch (Exception e) when (e is FormatException or OverflowException)
            {
                throw Wrong(text, type.Name);
            }
        }
        if (type.IsAssignableTo(typeof(ITemplateValue)))
        {
            // Needs a parameterless constructor. A struct is boxed by the cast, so Read changes
            // the very box that is returned.
            var value = (ITemplateValue)Activator.CreateInstance(type)!;
            value.Read(text);
            return value;
        }
        return null;
    }

    /// <summary>Items are separated by commas; single-word items may be separated by spaces.</summary>
    public static string[] Items(string text, Type itemType)
    {
        const StringSplitOptions options = StringSplitOptions.TrimEntries | StringSplitOptions.RemoveEmptyEntries;
        var isWord = itemType.IsPrimitive || itemType.IsEnum || itemType.IsAssignableTo(typeof(EngineObject));
        // One comma anywhere makes commas the only separator: for int, "1 2 3" gives three items
        // but "1 2, 3" gives "1 2" and "3".
        return text.Split(text.Contains(',') || !isWord ? ',' : ' ', options);
    }

    public static float Float(string text) => float.TryParse(text, Number, culture, out var f) ? f : throw Wrong(text, "number");

    public static float[] Numbers(string text, int least, int most = 0)
    {
        // Splitting at both characters lets "1 2", "1,2" and "1, 2" all give two numbers. With
        // most left at 0, exactly the least count is required.
        var words = text.Split([' ', ','], StringSplitOptions.RemoveEmptyEntries);
        if (words.Length < least || words.Length > Math.Max(least, most))
            throw new FormatException($"\"{text}\" should be {(most > least ? $"{least} to {most}" : least)} numbers");
        return Array.ConvertAll(words, Float);
    }

    /// <summary>Parses "gold" or "#FFCC00", optionally followed by an alpha: "gold .5".</summary>
    static Color Color(string text, StyleSheet? styles)
    {
        if (styles is not null && styles.TryGetColor(text, out var color) || Engine.Color.TryParse(text, out color))
            return color;
        // The whole text was tried first, so names containing spaces win over a trailing alpha.
        // Each recursion drops the last word, so it ends, and an error quotes what remained: "dark
        // red" complains about "dark".
        var space = text.LastIndexOf(' ');
        return space > 0 ? Color(text[..space], styles).WithAlpha(Float(text[(space + 1)..])) : throw Wrong(text, "colour");
    }

    /// <summary>Parses "eased", "linear" or keys made of a time, a value and optional in and out slopes.</summary>
    static Curve Curve(string text) => text switch
    {
        "eased" => Engine.Curve.Eased(0, 0, 1, 1),
        "linear" => Engine.Curve.Linear(0, 0, 1, 1),
        _ => new Curve(Array.ConvertAll(Items(text, typeof(CurveKey)), key => (CurveKey)Parse(key, typeof(CurveKey), null)!)),
    };

    /// <summary>Each key is a position from 0 to 1 and a colour.</summary>
    static Gradient Gradient(string text, StyleSheet? styles)
    {
        var gradient = new Gradient();
        foreach (var key in Items(text, typeof(Gradient)))
        {
            // Cut at the first space, because the colour may have an alpha of its own: ".5 gold
            // .3" is place .5 and colour "gold .3".
            var space = key.IndexOf(' ');
            if (space < 0)
                throw Wrong(key, "place with its colour");
            var at = Float(key[..space]);
            var color = Color(key[(space + 1)..].Trim(), styles);
            gradient.Colors.Add((at, color));
            gradient.Alphas.Add((at, color.A));
        }
        return gradient;
    }

    static FormatException Wrong(string text, string wanted) => new($"\"{text}\" is no {wanted}");
}
