/*
 * Holds a colour of three bytes and works out lighter, darker and outline tones from it. The tones
 * come from two steps: Times scales each channel, and Mix moves towards another colour by a share
 * from 0 to 1. Both end in Channel, which rounds and clamps to a byte. Saturation and Hue instead
 * measure the colour by its lowest and highest channel.
 */
using System.Globalization;

namespace ContentBuilder.Sprites;

/// <summary>A colour and the tones that drawings derive from it, so that data needs one colour for each part.</summary>
readonly record struct Rgb(byte R, byte G, byte B)
{
    static readonly Rgb Cream = Parse("#FFF3D6");
    static readonly Rgb Plum = Parse("#2A1626");
    static readonly Rgb RosePlum = Parse("#3A1A22");

    public static Rgb Parse(string text)
    {
        var hex = text.AsSpan().TrimStart('#');
        if (hex.Length != 6 || !int.TryParse(hex, NumberStyles.HexNumber, CultureInfo.InvariantCulture, out var value))
            throw new FormatException($"'{text}' is no colour; write it as #RRGGBB");
        return new((byte)(value >> 16), (byte)(value >> 8), (byte)value);
    }

    public Rgb Lit => Mix(Cream, .42);

    public Rgb Shade
    {
        get
        {
            // Bright colours are darkened less: black takes the whole violet tone, while white has
            // light 1 and goes half way, to (214, 204, 227).
            var light = (.3 * R + .59 * G + .11 * B) / 255;
            return Mix(Times(.68, .60, .78), 1 - .5 * light * light);
        }
    }

    public Rgb Line => Times(.34, .27, .38).Mix(Plum, .45);

    /// <summary>Violet shade makes skin look ill, so it turns to rose.</summary>
    public Rgb SkinShade => Times(.90, .70, .66);

    public Rgb SkinLine => Times(.55, .32, .30).Mix(RosePlum, .25);

    public Rgb Mix(Rgb other, double share) => new(
        Channel(R + (other.R - R) * share), Channel(G + (other.G - G) * share), Channel(B + (other.B - B) * share));

    public Rgb Times(double red, double green, double blue) => new(Channel(R * red), Channel(G * green), Channel(B * blue));

    public double Saturation
    {
        get
        {
            var (low, high) = Range;
            var sum = (low + high) / 255.0;
            // Greys, black and white leave here with 0, which also keeps the divisor from being
            // zero.
            return high == low ? 0 : (high - low) / 255.0 / (1 - Math.Abs(sum - 1));
        }
    }

    /// <summary>Degrees on the colour wheel; red is 0.</summary>
    public double Hue
    {
        get
        {
            var (low, high) = Range;
            double span = high - low;
            if (span == 0)
                return 0;
            // With red highest and more blue than green the sixth is negative; #FF0080 gives about
            // -30 degrees, which the next line turns into 330.
            var sixth = high == R ? (G - B) / span : high == G ? 2 + (B - R) / span : 4 + (R - G) / span;
            return (sixth * 60 + 360) % 360;
        }
    }

    (byte Low, byte High) Range => (Math.Min(R, Math.Min(G, B)), Math.Max(R, Math.Max(G, B)));

    static byte Channel(double value) => (byte)Math.Clamp(Math.Round(value, MidpointRounding.AwayFromZero), 0, 255);

    public override string ToString() => $"#{R:X2}{G:X2}{B:X2}";
}
