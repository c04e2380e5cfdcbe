using SkiaSharp;

namespace ContentBuilder.Sprites;

/// <summary>
/// Turns flat grey drawings, as broad as high, into light. Rays stream through them from a middle, and their grain lets the light tear when the game dissolves its dim parts first.
/// Middle grey takes a colour in the game, white stays white-hot, and what is darker than grey is a deep shade.
/// </summary>
sealed class Blaze
{
    const int Size = 512;

    readonly float middle;

    /// <summary>Where something is drawn, and how bright it is there.</summary>
    readonly float[] shape = new float[Size * Size], light = new float[Size * Size];

    /// <param name="middle">How far below its upper edge the light streams from.</param>
    /// <param name="faintest">What is more transparent is left away.</param>
    Blaze(Picture drawing, float middle, float faintest)
    {
        this.middle = middle * Size;
        using var bitmap = drawing.Resized(Size).Rasterise(1);
        var pixels = bitmap.Bytes;
        for (var i = 0; i < shape.Length; i++)
        {
            shape[i] = Step(faintest, 1, pixels[4 * i + 3] / 255f);
            light[i] = shape[i] * pixels[4 * i] / 255f;
        }
    }

    /// <summary>What bursts behind whom a blow meets: a white-hot core that runs into the colour, and a glow with sparks instead of an outline.</summary>
    public static Picture Burst(Picture drawing)
    {
        const float foot = .66f, soft = .8f;
        var blaze = new Blaze(drawing, foot, soft);
        var (edge, deep, glow) = (Blurred(blaze.shape, 4), Blurred(blaze.shape, 9), Blurred(blaze.shape, 20));
        var (core, rays) = (Blurred(blaze.light, 2), blaze.Streaming(blaze.light, .3f));
        return blaze.Paint(drawing, (i, far, angle) =>
        {
            var grain = Grain(angle, 26, far * 5) * .6f + Grain(angle, 75, far * 9) * .4f;
            var (near, outer) = (1 - Step(.1f, .62f, far), Step(.15f, .6f, far));
            var heat = MathF.Max(Step(.3f, 1, core[i]), .7f * Step(.7f, 1, deep[i]) * Step(.3f, .8f, grain));
            var body = edge[i] * (.4f + .6f * MathF.Max(heat, deep[i] * deep[i])) * (1 - .85f * outer * (1 - grain) * (1 - heat));
            var spark = Spark(angle, far, 34) * Step(.22f, .4f, far);
            var alpha = MathF.Max(body, .6f * glow[i] * (.4f + .6f * grain) + .4f * rays[i] * grain);
            var white = heat * (.3f + .7f * near) * (.35f + .85f * grain) + .25f * near * edge[i] + .3f * rays[i] * grain;
            return (MathF.Max(alpha, spark), MathF.Max(white, spark * .8f));
        });
    }

    /// <summary>What stands behind the last blow of a fight: the shape twice, near and far, in a deep shade that is darkest round the picture, and speed lines.</summary>
    public static Picture Backdrop(Picture drawing)
    {
        var blaze = new Blaze(drawing, .5f, 0);
        var (near, far, rays) = (Blurred(blaze.light, 2), Blurred(blaze.Streaming(blaze.light, -.35f), 8), blaze.Streaming(blaze.light, .4f));
        var soft = Blurred(blaze.light, 9);
        return blaze.Paint(drawing, (i, away, angle) =>
        {
            var grain = Grain(angle, 40, away * 3) * .5f + Grain(angle, 110, away * 4) * .5f;
            var rim = MathF.Max(near[i] - soft[i], 0);
            var line = Step(.74f, .95f, Grain(angle, 90, away * 1.2f)) * Step(.1f, .3f, away);
            var glow = 1 - Step(0, .3f, away);
            var bright = .1f + .2f * near[i] * (.4f + grain) + .12f * far[i] + .22f * rays[i] * grain + 2 * rim + .2f * line + .22f * glow;
            var dark = Step(.16f, .42f, away);
            return (.8f + .2f * dark, 2 * bright * (1 - .6f * dark) - 1);
        });
    }

    /// <param name="at">Tells opacity and whiteness, which is -1 for black, at a pixel, its distance from the middle and its angle in turns.</param>
    Picture Paint(Picture drawing, Func<int, float, float, (float Alpha, float White)> at)
    {
        const float faint = .03f; // What nobody would see takes time to draw.
        var pixels = new byte[4 * Size * Size];
        Parallel.For(0, Size, y =>
        {
            for (var x = 0; x < Size; x++)
            {
                var (i, right, down) = (y * Size + x, x - Size / 2f, y - middle);
                var (alpha, white) = at(i, MathF.Sqrt(right * right + down * down) / Size, MathF.Atan2(down, right) / MathF.Tau + .5f);
                alpha = Math.Clamp(alpha * (1 + faint) - faint, 0, 1) * Step(0, .04f, MathF.Min(MathF.Min(x, Size - 1 - x), MathF.Min(y, Size - 1 - y)) / Size);
                var tone = (byte)(255 * alpha * (.5f + .5f * Math.Clamp(white, -1, 1)));
                (pixels[4 * i], pixels[4 * i + 1], pixels[4 * i + 2], pixels[4 * i + 3]) = (tone, tone, tone, (byte)(255 * alpha));
            }
        });
        var image = SKImage.FromPixelCopy(new SKImageInfo(Size, Size, SKColorType.Rgba8888, SKAlphaType.Premul), pixels);
        return new(drawing.Width, drawing.Height, canvas => canvas.DrawImage(image, new SKRect(0, 0, drawing.Width, drawing.Height), new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear)));
    }

    /// <summary>Smears it away from the middle, or towards it if the length is negative.</summary>
    float[] Streaming(float[] from, float length)
    {
        const int steps = 32;
        var smeared = new float[from.Length];
        Parallel.For(0, Size, y =>
        {
            for (var x = 0; x < Size; x++)
                for (var step = 0; step < steps; step++)
                {
                    var share = 1 - length * step / steps;
                    var (column, row) = ((int)(Size / 2 + (x - Size / 2) * share), (int)(middle + (y - middle) * share));
                    if (column is >= 0 and < Size && row is >= 0 and < Size)
                        smeared[y * Size + x] += from[row * Size + column] / steps;
                }
        });
        return smeared;
    }

    static float[] Blurred(float[] from, int radius)
    {
        for (var round = 0; round < 4; round++) // Twice in each direction.
        {
            var (last, next, along) = (from, new float[from.Length], round % 2 == 0 ? 1 : Size);
            Parallel.For(0, Size, line =>
            {
                var start = along == 1 ? line * Size : line;
                for (var i = 0; i < Size; i++)
                {
                    var sum = 0f;
                    for (var beside = Math.Max(i - radius, 0); beside <= Math.Min(i + radius, Size - 1); beside++)
                        sum += last[start + beside * along];
                    next[start + i * along] = sum / (2 * radius + 1);
                }
            });
            from = next;
        }
        return from;
    }

    /// <summary>A few short bright lines on their way outwards, one in each of so many sectors.</summary>
    static float Spark(float angle, float far, int sectors)
    {
        const float thin = .0035f, length = .05f;
        var sector = (int)(angle * sectors);
        var (at, start) = ((sector + .2f + .6f * Chance(sector, 1)) / sectors, .3f + .26f * Chance(sector, 2));
        var along = (far - start) / (length * (.4f + Chance(sector, 3)));
        return along is < 0 or > 1 ? 0 : 1 - Step(.3f, 1, MathF.Abs(angle - at) * MathF.Tau * far / (thin * MathF.Sin(MathF.PI * along) + .0001f));
    }

    /// <summary>Smooth noise from 0 to 1, with so many columns round the middle.</summary>
    static float Grain(float angle, int columns, float y)
    {
        var (column, row) = ((int)(angle * columns), (int)y);
        var (next, right, down) = ((column + 1) % columns, Step(0, 1, angle * columns - column), Step(0, 1, y - row));
        return float.Lerp(float.Lerp(Chance(column, row), Chance(next, row), right), float.Lerp(Chance(column, row + 1), Chance(next, row + 1), right), down);
    }

    static float Chance(int x, int y)
    {
        var mixed = (uint)(x * 374761393 + y * 668265263);
        mixed = (mixed ^ mixed >> 13) * 1274126177;
        return (mixed ^ mixed >> 16) % 1024 / 1023f;
    }

    static float Step(float from, float to, float value)
    {
        var share = Math.Clamp((value - from) / (to - from), 0, 1);
        return share * share * (3 - 2 * share);
    }
}
