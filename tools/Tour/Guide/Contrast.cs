using System.Runtime.InteropServices;
using GameUI;
using SkiaSharp;

namespace Tour;

/// <summary>
/// Compares the letters with what is really drawn behind them, by two pictures of the same frame: with and without its texts.
/// Whatever tints, fades or veils a text is thereby in the measure.
/// </summary>
static class Contrast
{
    const float Lowest = 3;

    /// <summary>The share of a text's characters that may be harder to read, so that a pattern or a passing light is no fault.</summary>
    const float Tolerated = .25f;

    /// <summary>The contrast of a character that does not show.</summary>
    const float Hidden = 0;

    /// <summary>The height in pixels from which a character is a letter.</summary>
    const float LowestLetter = 8;

    /// <summary>Only every other pixel of every other line is read.</summary>
    const int Step = 2;

    /// <summary>The difference in a colour's channels from which a pixel belongs to a letter.</summary>
    const int Trace = 6;

    static readonly float[] linear = [.. Enumerable.Range(0, 256).Select(value => Linear(value / 255f))];

    /// <param name="drawn">The present frame if it was just drawn, to spare another drawing.</param>
    public static List<Checks.Fault> Run(SKBitmap? drawn)
    {
        var sight = new Sight();
        var texts = sight.Texts.Where(text => !Checks.IsExempt(text.Object) && !IsQuiet(text) && sight.IsInFront(text) && Sight.LayerOf(text) >= Checks.MenuLayer
            && !sight.PanelsOver(text).Any(panel => Sight.DialogOf(panel) != Sight.DialogOf(text) || panel.Color.A * panel.GroupAlpha > .99f)).ToList();
        using var redrawn = drawn is null ? Window.DrawPicture().Read() : null;
        using var ground = DrawWithoutTexts(sight);
        return [.. texts.Select(text => Judge(text, sight, drawn ?? redrawn!, ground)).OfType<Checks.Fault>()];
    }

    /// <summary>What is seldom needed in a fight is faint while the player watches, and clear as soon as he reaches for it.</summary>
    static bool IsQuiet(Text text) => FocusFingerTip.PlayerWatches && text.Object.GetAbove<QuietButton>();

    static SKBitmap DrawWithoutTexts(Sight sight)
    {
        var texts = sight.Widgets.OfType<Text>().Select(text => (Text: text, text.Fade)).ToList();
        texts.ForEach(shown => shown.Text.Fade = 0);
        var ground = Window.DrawPicture().Read();
        texts.ForEach(shown => shown.Text.Fade = shown.Fade);
        return ground;
    }

    static Checks.Fault? Judge(Text text, Sight sight, SKBitmap picture, SKBitmap ground)
    {
        var outline = text.SettingsFor(default).Outline;
        var clip = Sight.ClipOf(text);
        var byColor = new Dictionary<Color32, List<float>>();
        foreach (var (area, color) in Sight.ColoredGlyphsOf(text, clipped: false))
        {
            // Dashes and underlines say nothing about the letters.
            if (area.Height < LowestLetter || clip is { } seen && (!seen.Contains(new(area.X, area.Y)) || !seen.Contains(new(area.Right, area.Top))))
                continue;
            var contrast = Of(area, outline, picture, ground);
            if (contrast == Hidden && sight.IsUnderFocus(area))
                continue;
            if (!byColor.TryGetValue(color, out var contrasts))
                byColor.Add(color, contrasts = []);
            contrasts.Add(contrast);
        }

        // A text of which nothing shows is hidden on purpose, as by the picture of an open book.
        if (byColor.Values.All(contrasts => contrasts.TrueForAll(contrast => contrast == Hidden)))
            return null;
        foreach (var contrasts in byColor.Values)
        {
            contrasts.Sort();
            var contrast = contrasts[(int)(contrasts.Count * Tolerated)];
            if (contrast < Lowest)
                return Checks.At(text.Object, "contrast", contrast == Hidden ? $"{Sight.Quote(text.Value)} is partly hidden. Move what lies over it."
                    : $"{Sight.Quote(text.Value)} has a contrast of {contrast:0.0} : 1. Give it at least {Lowest}.");
        }
        return null;
    }

    /// <summary>The contrast of one character: between its letter and the ground, or its outline.</summary>
    static float Of(Rect area, float outline, SKBitmap picture, SKBitmap ground)
    {
        var drawn = MemoryMarshal.Cast<byte, Color32>(picture.GetPixelSpan());
        var behind = MemoryMarshal.Cast<byte, Color32>(ground.GetPixelSpan());
        List<float> contrasts = [], inks = [];
        for (var y = (int)(area.Y - outline); y < area.Top + outline; y += Step)
            for (var x = (int)(area.X - outline); x < area.Right + outline; x += Step)
            {
                if (!Sight.Picture.Contains(new(x, y)))
                    continue;
                var at = (App.Height - 1 - y) * App.Width + x;
                if (!Differ(drawn[at], behind[at]))
                    continue;
                var ink = Luminance(drawn[at]);
                inks.Add(ink);
                contrasts.Add(Between(ink, Luminance(behind[at])));
            }
        if (contrasts.Count == 0)
            return Hidden;
        contrasts.Sort();
        inks.Sort();
        var contrast = contrasts[contrasts.Count * 9 / 10];
        return outline > 0 ? Math.Max(contrast, Between(inks[inks.Count / 20], inks[inks.Count * 19 / 20])) : contrast;
    }

    static bool Differ(Color32 a, Color32 b) => Math.Abs(a.R - b.R) > Trace || Math.Abs(a.G - b.G) > Trace || Math.Abs(a.B - b.B) > Trace;

    static float Between(float a, float b) => (Math.Max(a, b) + .05f) / (Math.Min(a, b) + .05f);

    static float Luminance(Color32 color) => .2126f * linear[color.R] + .7152f * linear[color.G] + .0722f * linear[color.B];

    static float Linear(float channel) => channel <= .04045f ? channel / 12.92f : MathF.Pow((channel + .055f) / 1.055f, 2.4f);
}
