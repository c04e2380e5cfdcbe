namespace Engine;

/// <summary>
/// Keeps the colours of tags readable. Tables and servers choose them without knowing the panel, so the label's own colour
/// tells the ground: dark letters stand on a light one, light letters on a dark one. Outlined letters count as light.
/// </summary>
public static class Legibility
{
    // These two give a contrast of about 4.5 : 1 on a light and on a dark panel.
    const float BrightestOnLight = .13f, DarkestOnDark = .32f;

    const float DarkLabel = .2f, LightLabel = .4f;
    const int Steps = 10;

    static readonly Color Shade = new Color32(0x2A, 0x16, 0x26, 0xFF);

    public static Color Adapt(Color color, in TextSettings label) => Luminance(label.Outline > 0 ? Color.White : label.Color) switch
    {
        < DarkLabel => MixInto(color, Shade, 0, BrightestOnLight),
        > LightLabel => MixInto(color, Color.White, DarkestOnDark, float.MaxValue),
        _ => color,
    };

    static Color MixInto(Color color, Color towards, float lowest, float highest)
    {
        var mixed = color;
        for (var step = 1; step <= Steps && Luminance(mixed) is var luminance && (luminance < lowest || luminance > highest); step++)
            mixed = color + (towards - color) * ((float)step / Steps);
        return mixed.WithAlpha(color.A);
    }

    static float Luminance(Color color) => .2126f * Linear(color.R) + .7152f * Linear(color.G) + .0722f * Linear(color.B);

    static float Linear(float channel) => MathF.Pow(channel, 2.2f);
}
