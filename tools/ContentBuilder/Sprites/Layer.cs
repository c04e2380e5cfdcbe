/*
 * Splits one layer of a drawing into word, name and settings, and reads those settings as numbers,
 * points or colours. Names of settings are checked while parsing, but values only when they are
 * asked for, so a malformed number throws later, during painting.
 */
using System.Globalization;

namespace ContentBuilder.Sprites;

/// <summary>One layer of a drawing as written: a word, a name, and settings such as <c>height=96</c>.</summary>
sealed record Layer(string Word, string Name, IReadOnlyDictionary<string, string> Settings)
{
    /// <summary>
    /// Parse rejects what is neither listed here nor a single capital letter, so a new setting must
    /// be added before a drawing can use it.
    /// </summary>
    static readonly string[] Known =
        ["height", "width", "at", "turn", "alpha", "grey", "pad", "coarse", "count", "id", "grade", "kin", "calling", "unarmed", "size", "colour", "outline", "serif"];

    public static Layer Parse(string text)
    {
        var words = text.Split(' ', StringSplitOptions.RemoveEmptyEntries);
        if (words.Length < 2)
            throw new FormatException($"'{text}' needs a word and a name");
        var settings = new Dictionary<string, string>();
        foreach (var word in words.Skip(2))
        {
            var pair = word.Split('=', 2);
            if (!Known.Contains(pair[0]) && !IsLetter(pair[0]))
                throw new FormatException($"nobody knows the setting '{pair[0]}'");
            // A repeated setting overwrites the earlier one. A bare word such as "serif" gets an
            // empty value, which is enough for Has.
            settings[pair[0]] = pair.Length > 1 ? pair[1] : "";
        }
        return new(words[0], words[1], settings);
    }

    /// <summary>Whether the layer needs positioning or post-processing.</summary>
    public bool IsPlaced => Has("at") || Has("turn") || Has("alpha") || Has("grey") || Has("pad");

    /// <summary>Settings of one capital letter colour the parts that carry this mark.</summary>
    public IReadOnlyDictionary<string, string> Colours => Settings.Where(pair => IsLetter(pair.Key)).ToDictionary();

    public bool Has(string setting) => Settings.ContainsKey(setting);

    /// <summary>
    /// Only a missing setting gives the fallback; a bare one, with its empty value, throws.
    /// </summary>
    public float Number(string setting, float otherwise) =>
        Settings.TryGetValue(setting, out var text) ? Number(text) : otherwise;

    /// <summary>
    /// Unlike Number, a bare setting counts as missing here: "outline" alone takes the fallback
    /// colour.
    /// </summary>
    public Rgb Colour(string setting, string otherwise) =>
        Rgb.Parse(Settings.TryGetValue(setting, out var text) && text != "" ? text : otherwise);

    /// <summary>
    /// Anything but two parts round one comma gives the fallback: "at=5" does, while "at=5,x"
    /// throws.
    /// </summary>
    public (float X, float Y) Point(string setting, (float, float) otherwise) =>
        Settings.TryGetValue(setting, out var text) && text.Split(',') is [var x, var y] ? (Number(x), Number(y)) : otherwise;

    static bool IsLetter(string setting) => setting is [>= 'A' and <= 'Z'];

    static float Number(string text) => float.TryParse(text, CultureInfo.InvariantCulture, out var number)
        ? number
        : throw new FormatException($"'{text}' is no number");
}
