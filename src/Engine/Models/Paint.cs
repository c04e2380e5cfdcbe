/*
 * Reads a shape's colour settings once and then answers colour queries for points on it. The
 * constructor resolves names through the palette into bands, a fade and tints. At picks a colour
 * from u and v, and Tinted changes a colour that its caller passes in, by the point's height.
 * Nothing changes after construction, so the two hold no order between calls.
 */
namespace Engine;

/// <summary>The colours of one shape: plain or in crisp bands, round it (u) and along it (v), then blended by height.</summary>
sealed class Paint
{
    /// <summary>
    /// Size counts only relative to the sum of its row; a null colour lets the one beneath show.
    /// </summary>
    readonly record struct Band(float Size, Color? Color);
    /// <summary>
    /// A null colour deepens what is there instead of blending towards another.
    /// </summary>
    readonly record struct Tint(Color? Color, float From, float To, float Amount);

    readonly Color plain;
    readonly Band[]? around, along;
    readonly float times;
    readonly (Color Color, float From, float To)? fade;
    readonly List<Tint> tints = [];

    public Paint(Func<string, string[]?> value, Palette palette, int copy)
    {
        // Odd copies take "alt" and fall back to "col"; with neither, plain keeps its default
        // value.
        var color = copy % 2 == 1 ? value("alt") ?? value("col") : value("col");
        if (color is not null)
            plain = palette.Find(color[0]);
        around = Bands(value("around"), palette);
        along = Bands(value("cols"), palette);
        times = value("times") is { } repeated ? DataLine.Number(repeated[0]) : 1;
        if (value("fade") is { } f)
            fade = (palette.Find(f[0]), DataLine.Number(f[1]), DataLine.Number(f[2]));
        // The order matters, as "tint2" works on the result of "tint".
        foreach (var key in (ReadOnlySpan<string>)["tint", "tint2"])
            if (value(key) is { } t)
                tints.Add(new(t[0] == "deep" ? null : palette.Find(t[0]), DataLine.Number(t[1]), DataLine.Number(t[2]), DataLine.Number(t[3])));
    }

    public Paint(Color color) => plain = color;

    /// <summary>Whether colours end at sharp borders: then each face has one colour.</summary>
    public bool IsBanded => around is not null || along is not null;

    public Color At(float u, float v)
    {
        var color = plain;
        if (around is not null)
            color = Find(around, u * times % 1) ?? color;
        // Bands along the shape win over those round it, except where theirs is "-".
        if (along is not null)
            color = Find(along, v) ?? color;
        return fade is var (end, from, to) ? Maths.Blend(color, end, Maths.Step(from, to, v)) : color;
    }

    /// <summary>Applies the tints that depend on position.</summary>
    public Color Tinted(Color color, Vector3 point)
    {
        foreach (var tint in tints)
        {
            var amount = Maths.Step(tint.From, tint.To, point.Y) * tint.Amount;
            color = tint.Color is { } other ? Maths.Blend(color, other, amount) : Palette.Deeper(color, amount);
        }
        return color;
    }

    /// <summary>"6xmain/trim": six parts main, one part trim; "-" leaves the colour as it is.</summary>
    static Band[]? Bands(string[]? texts, Palette palette) => texts is null ? null : Array.ConvertAll(texts, text =>
    {
        var (size, color) = text.IndexOf('x') is > 0 and var sign ? (DataLine.Number(text[..sign]), text[(sign + 1)..]) : (1, text);
        return new Band(size, color == "-" ? null : palette.Find(color));
    });

    /// <summary>
    /// Scales place by the sum of sizes, then subtracts band by band until below 0. For sizes 6 and
    /// 1, place .9 gives 6.3, then .3, then -.7: the second band.
    /// </summary>
    static Color? Find(Band[] bands, float place)
    {
        var left = 0f;
        foreach (var band in bands)
            left += band.Size;
        left *= place;
        foreach (var band in bands)
            if ((left -= band.Size) < 0)
                return band.Color;
        // Reached when place is 1, as nothing then falls below 0.
        return bands[^1].Color;
    }
}
