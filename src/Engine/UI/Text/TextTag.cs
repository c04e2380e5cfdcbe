/*
 * Recognises the tags of rich text and parses their values. TextLayout.Read calls TryRead at each
 * '<' and, on success, skips as many chars as Length says. Colours go through a cache that all
 * texts share.
 */
using System.Globalization;

namespace Engine;

/// <summary>A tag of rich text: its kind, its length in the text and its value.</summary>
readonly record struct TextTag(TextTag.Kinds Kind, int Length, Color32 Color = default, float Size = 0)
{
    public enum Kinds
    {
        Color,
        ColorEnd,
        Size,
        SizeEnd,

        /// <summary>A square that stands for a picture.</summary>
        Quad,
    }

    /// <summary>
    /// Null marks a text that is no colour, so that it is not parsed again either.
    /// </summary>
    static readonly Dictionary<string, Color?> colors = [];
    static readonly Dictionary<string, Color?>.AlternateLookup<ReadOnlySpan<char>> colorsBySpan = colors.GetAlternateLookup<ReadOnlySpan<char>>();

    /// <summary>Reads the tag at the start of the text. Anything that is not a valid tag is shown literally.</summary>
    public static bool TryRead(ReadOnlySpan<char> text, out TextTag tag)
    {
        tag = default;
        // Rejects "<>" and anything with a second '<' before the '>': in "a < b <size=20>" the
        // first '<' stays literal and the tag is still found.
        if (text is not ['<', ..] || text.IndexOf('>') is not (> 1 and var end) || text[1..end].Contains('<'))
            return false;
        var inner = text[1..end].Trim();
        var length = end + 1;
        if (inner.Equals("/color", StringComparison.OrdinalIgnoreCase))
            tag = new TextTag(Kinds.ColorEnd, length);
        else if (inner.Equals("/size", StringComparison.OrdinalIgnoreCase))
            tag = new TextTag(Kinds.SizeEnd, length);
        else if (inner.StartsWith("color=", StringComparison.OrdinalIgnoreCase) && TryReadColor(Unquoted(inner[6..]), out var color))
            tag = new TextTag(Kinds.Color, length, color);
        else if (inner.StartsWith("size=", StringComparison.OrdinalIgnoreCase) && TryReadSize(Unquoted(inner[5..]), out var size))
            tag = new TextTag(Kinds.Size, length, Size: size);
        else if (inner.StartsWith("quad size=", StringComparison.OrdinalIgnoreCase) && TryReadSize(Unquoted(FirstWord(inner[10..])), out size))
            tag = new TextTag(Kinds.Quad, length, Size: size);
        // Every recognised tag has a length, so 0 means that no branch matched.
        return tag.Length > 0;
    }

    static ReadOnlySpan<char> Unquoted(ReadOnlySpan<char> value) => value.Trim().Trim("\"'").Trim();

    /// <summary>
    /// Ignores further attributes and the closing slash: "40 width=1/" gives "40".
    /// </summary>
    static ReadOnlySpan<char> FirstWord(ReadOnlySpan<char> text) => text.IndexOfAny(' ', '/') is >= 0 and var end ? text[..end] : text;

    /// <summary>
    /// Allows digits and a decimal point only, so "1.5" is valid but "-5", "1e3" and "20%" are not.
    /// </summary>
    static bool TryReadSize(ReadOnlySpan<char> text, out float size) =>
        float.TryParse(text, NumberStyles.AllowDecimalPoint, CultureInfo.InvariantCulture, out size) && size is > 0 and < 1000;

    static bool TryReadColor(ReadOnlySpan<char> text, out Color32 color)
    {
        // Looking up by span creates a string only for a colour that is not yet known.
        if (!colorsBySpan.TryGetValue(text, out var found))
        {
            var name = text.ToString();
            colors[name] = found = Engine.Color.TryParse(name, out var parsed) ? parsed : null;
        }
        color = found ?? default(Color);
        return found is not null;
    }
}
