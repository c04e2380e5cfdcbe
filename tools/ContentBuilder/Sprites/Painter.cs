/*
 * Parses a line of text into layers, makes a picture for each by its word, and stacks them on the
 * first. A picture here is a size and a drawing action: files are read and symbols composed at
 * once, but the strokes run later, perhaps repeatedly and at another scale, so whatever an action
 * captures must stay undisposed. An action may also leave the canvas moved or clipped, so code
 * that draws something after it has to save and restore around it. Files that cannot be found and
 * unknown words end in a FormatException.
 */
using System.Collections.Concurrent;
using System.Globalization;
using System.Text.Json;
using SkiaSharp;
using Svg.Skia;

namespace ContentBuilder.Sprites;

/// <summary>
/// Turns the words of <c>atlases.tsv</c> into pictures: <c>kit panel-paper</c>, <c>item 聚灵丹 id=9 grade=5</c>,
/// <c>kit medal-1 + text 1 height=34</c>. The head of that file explains them.
/// </summary>
sealed class Painter(string folder)
{
    /// <summary>
    /// Side of an item's square; the factors in Item and Seal are fractions of it, and Bust scales
    /// its edge by it.
    /// </summary>
    const float Cell = 144;
    /// <summary>
    /// The box leaves 8 beyond the radius on each side: 7 for the gold rim and 1 for the outer half
    /// of its edge line.
    /// </summary>
    const float SkillRadius = 68, SkillBox = 152;

    readonly Composer composer = new(Path.Combine(folder, "parts.json"));
    readonly JsonElement slices = JsonDocument.Parse(File.ReadAllBytes(Path.Combine(folder, "kit", "slices.json"))).RootElement;
    /// <summary>
    /// Filled by SvgFile under keys such as "kit/panel-paper". Pictures are immutable records, so
    /// users derive their own with "with", and the stored one stays as it was.
    /// </summary>
    readonly ConcurrentDictionary<string, Picture> files = [];

    static readonly SKTypeface Sans = Typeface("Noto Sans CJK SC");
    static readonly SKTypeface Serif = Typeface("Noto Serif CJK SC");

    /// <summary>Layers are joined by " + "; the first gives the size, the others lie in its middle unless they say where.</summary>
    public Picture Paint(string drawing)
    {
        var picture = PaintLayers(drawing);
        // Item, Seal and Skill set keys that describe the result, so that different names can
        // share a picture. Where no key is left, as after resizing or stacking, the whole text
        // serves instead.
        return picture.Key == "" ? picture with { Key = drawing } : picture;
    }

    Picture PaintLayers(string drawing)
    {
        var layers = drawing.Split(" + ").Select(Layer.Parse).ToArray();
        var pictures = layers.Select(Paint).ToArray();
        // A lone layer without placement skips the stacking below, which would lose its key.
        if (layers.Length == 1 && !layers[0].IsPlaced)
            return pictures[0] with { Coarse = layers[0].Has("coarse") };

        var ground = pictures[0];
        // Padding is read from the first layer only and counts on both sides: a ground 100 wide
        // with pad=5 becomes 110 wide.
        var pad = layers[0].Number("pad", 0);
        return new(ground.Width + 2 * pad, ground.Height + 2 * pad, canvas =>
        {
            // Shifting everything by the padding keeps "at" coordinates relative to the ground's
            // corner, not to the padded edge.
            canvas.Translate(pad, pad);
            for (var i = 0; i < layers.Length; i++)
                Place(canvas, layers[i], pictures[i], ground);
        })
        {
            Slices = layers.Length == 1 ? ground.Slices : default, // What lies on the middle must not be cut or stretched alone.
        };
    }

    static void Place(SKCanvas canvas, Layer layer, Picture picture, Picture ground)
    {
        // The point is where the layer's middle goes, not its corner. Without "at" this is the
        // middle of the ground, which also puts the ground itself in place.
        var (x, y) = layer.Point("at", (ground.Width / 2, ground.Height / 2));
        using var paint = new SKPaint { Color = SKColors.White.WithAlpha((byte)(255 * layer.Number("alpha", 1))) };
        // Each row weighs red, green and blue into one output channel. The blue row adds up to
        // 1.06 instead of 1, so a grey of 100 becomes 100, 100, 106, slightly cool; opacity is
        // kept.
        if (layer.Has("grey"))
            paint.ColorFilter = SKColorFilter.CreateColorMatrix(
            [
                .30f, .55f, .15f, 0, 0,
                .30f, .55f, .15f, 0, 0,
                .32f, .57f, .17f, 0, 0,
                0, 0, 0, 1, 0,
            ]);
        canvas.Save();
        // Transformations apply to the drawing in reverse: its middle moves to the origin, then it
        // turns, then it goes to its point. In another order it would swing round a corner.
        canvas.Translate(x, y);
        canvas.RotateDegrees(layer.Number("turn", 0));
        canvas.Translate(-picture.Width / 2, -picture.Height / 2);
        // The picture is drawn into a layer of its own, and opacity and grey apply to the finished
        // result. Overlapping shapes therefore don't show through each other when alpha is below
        // 1.
        canvas.SaveLayer(paint);
        picture.Draw(canvas);
        // The first Restore blends the layer in with the paint, the second undoes the
        // transformations.
        canvas.Restore();
        canvas.Restore();
    }

    Picture Paint(Layer layer)
    {
        var picture = layer.Word switch
        {
            "kit" => Kit(layer.Name),
            "scene" or "effect" or "emoji" => SvgFile(layer.Word, layer.Name),
            "burst" => Blaze.Burst(SvgFile("effect", layer.Name)),
            "backdrop" => Blaze.Backdrop(SvgFile("effect", layer.Name)),
            "symbol" => Svg(composer.Symbol(layer.Name, layer.Colours)),
            "item" => Item(layer.Name, (int)layer.Number("id", 0), (int)layer.Number("grade", 1)),
            "skill" => Skill(layer.Name, (int)layer.Number("count", 1)),
            "bust" => Bust(Svg(composer.Hero(Look(layer), bust: true))),
            "portrait" => Bust(Photo(layer.Name)),
            "avatar" => Avatar(Look(layer)),
            "doll" => Svg(composer.Hero(Look(layer))),
            "blink" => Blink(Look(layer)),
            "laugh" => Laugh(Look(layer)),
            "text" => Text(layer),
            "disc" => Disc(Rgb.Parse(layer.Name)),
            "dot" => Dot(Rgb.Parse(layer.Name)),
            "ring" => Ring(composer.Grade(int.Parse(layer.Name, CultureInfo.InvariantCulture))),
            _ => throw new FormatException($"nobody knows how to draw '{layer.Word}'"),
        };
        // Height comes first because it scales the margins that the width then keeps. A picture of
        // 100 × 50 with side margins of 10, given height=100 width=300, becomes 200 × 100 with
        // margins of 20, and its middle stretches from 160 to 260.
        if (layer.Has("height"))
            picture = picture.Resized(layer.Number("height", 0));
        return layer.Has("width") ? picture.Stretched(layer.Number("width", 0)) : picture;
    }

    /// <summary>
    /// The four numbers are left, top, right and bottom in the drawing's own pixels. A name without
    /// an entry gets zero margins, so a width setting stretches it as a whole.
    /// </summary>
    Picture Kit(string name) => SvgFile("kit", name) with
    {
        Slices = slices.TryGetProperty(name, out var slice)
            ? new(slice[0].GetSingle(), slice[1].GetSingle(), slice[2].GetSingle(), slice[3].GetSingle())
            : default,
    };

    /// <summary>
    /// A missing file throws inside the factory, so nothing is stored for it. Simultaneous first
    /// calls may both read the file, but they get the same stored picture.
    /// </summary>
    Picture SvgFile(string kind, string name) => files.GetOrAdd($"{kind}/{name}", key =>
    {
        var file = Path.Combine(folder, key + ".svg");
        return File.Exists(file) ? Svg(File.ReadAllText(file)) : throw new FormatException($"there is no drawing '{key}.svg'");
    });

    static Picture Svg(string text)
    {
        var svg = new SKSvg();
        var picture = svg.FromSvg(text) ?? throw new FormatException("the drawing is empty");
        var box = picture.CullRect;
        // The bounds need not start at zero, so the drawing is shifted to put its upper left
        // corner at the origin, as Picture demands.
        return new(box.Width, box.Height, canvas => canvas.DrawPicture(picture, -box.Left, -box.Top));
    }

    /// <summary>Draws an item's picture, which goes between a cell's background and its frame.</summary>
    Picture Item(string name, int id, int grade)
    {
        if (composer.SymbolFor(name) is not { } symbol)
            return Seal(name, grade);
        var colours = new Dictionary<string, string> { ["A"] = composer.NaturalColour(symbol, grade, id).ToString() };
        // This comes to about 98.8 of the cell's 144. The height is fixed, and the width follows
        // from the symbol's proportions.
        var picture = Svg(composer.Symbol(symbol, colours)).Resized(104 * .0066f * Cell);
        return new(Cell, Cell, canvas =>
        {
            canvas.Translate(.50f * Cell - picture.Width / 2, .49f * Cell - picture.Height / 2);
            picture.Draw(canvas);
        })
        {
            // Name, id and grade matter only through symbol and colour, so items that agree in
            // both share one picture.
            Key = $"item {symbol} {colours["A"]}",
        };
    }

    /// <summary>A slip of paper with the name's first character, for things that no symbol fits.</summary>
    Picture Seal(string name, int grade) => new(Cell, Cell, canvas =>
    {
        const float Q = .62f * Cell;
        var (_, main, deep) = composer.Grade(grade);
        canvas.Translate(.50f * Cell, .49f * Cell);

        // A rectangle with its two upper corners cut off, measured from the translated origin.
        using var paper = Polygon(new(-.42f * Q, -.30f * Q), new(-.30f * Q, -.46f * Q), new(.30f * Q, -.46f * Q), new(.42f * Q, -.30f * Q), new(.42f * Q, .42f * Q), new(-.42f * Q, .42f * Q));
        using var fill = Fill(Downwards(-.46f * Q, .42f * Q, Rgb.Parse("#FFF9EA"), Rgb.Parse("#E8D3A0")));
        canvas.DrawPath(paper, fill);
        using var line = Line(Rgb.Parse("#4A2A16"), .028f * Cell);
        canvas.DrawPath(paper, line);

        using var colour = Fill(Downwards(-.24f * Q, .34f * Q, main.Mix(deep, .3), deep));
        canvas.DrawRoundRect(-.33f * Q, -.24f * Q, .66f * Q, .58f * Q, .04f * Cell, .04f * Cell, colour);
        // A character outside the basic plane takes two chars, and cutting between them would
        // leave half a character. Layer.Parse drops empty words, so there is a first char.
        using var letter = Glyphs(name[..(char.IsSurrogate(name[0]) ? 2 : 1)], Serif, .46f * Q);
        canvas.Translate(0, .05f * Q);
        using var cream = Fill(Rgb.Parse("#FFF6DC"));
        canvas.DrawPath(letter, cream);
    })
    {
        Key = $"seal {name[0]} {grade}",
    };

    /// <summary>A gold-rimmed disc in the colours of the skill's element.</summary>
    /// <param name="count">One to three symbols tell skills of one hero apart.</param>
    Picture Skill(string name, int count)
    {
        (float X, float Y)[] places = count switch
        {
            1 => [(0, 0)],
            2 => [(-.34f, -.26f), (.34f, .26f)],
            _ => [(0, -.42f), (-.42f, .27f), (.42f, .27f)],
        };
        var (symbol, element) = composer.SkillFor(name);
        var (light, main, deep) = composer.Element(element);
        var colours = new Dictionary<string, string> { ["A"] = light.Mix(Rgb.Parse("#FFFFFF"), .4).ToString(), ["M"] = "#FFE08A" };
        // A single symbol is about 95 high; two or three shrink to about 63 each to fit side by
        // side.
        var picture = Svg(composer.Symbol(symbol, colours)).Resized(104 * .0134f * SkillRadius * (count > 1 ? .67f : 1));
        return new(SkillBox, SkillBox, canvas =>
        {
            canvas.Translate(SkillBox / 2, SkillBox / 2);
            GoldRing(canvas, SkillRadius + 7);
            using var glow = Fill(SKShader.CreateRadialGradient(new(-.2f * SkillRadius, -.32f * SkillRadius), 1.6f * SkillRadius, [Sk(light), Sk(main), Sk(deep)], [0, .5f, 1], SKShaderTileMode.Clamp));
            canvas.DrawCircle(0, 0, SkillRadius, glow);

            canvas.Save();
            // The rays reach 1.2 times the radius, so this clip, a square rounded into a circle,
            // ends them at the disc's edge.
            canvas.ClipRoundRect(new(new(-SkillRadius, -SkillRadius, SkillRadius, SkillRadius), SkillRadius), antialias: true);
            using var ray = Polygon(new(0, 0), new(1.2f * SkillRadius, -7.3f), new(1.2f * SkillRadius, 7.3f));
            using var pale = Fill(light);
            pale.Color = pale.Color.WithAlpha(56);
            // Ten rays at steps of 36 degrees fill the circle; each is about 10 degrees wide.
            for (var i = 0; i < 10; i++)
            {
                canvas.DrawPath(ray, pale);
                canvas.RotateDegrees(36);
            }
            canvas.Restore();

            using var rim = Line(Rgb.Parse("#6B3F16"), 2.5f);
            canvas.DrawCircle(0, 0, SkillRadius, rim);
            foreach (var (x, y) in places)
            {
                // Each symbol starts again from the disc's middle; without the restore, the
                // offsets would add up.
                canvas.Save();
                canvas.Translate(x * SkillRadius - picture.Width / 2, y * SkillRadius - picture.Height / 2);
                picture.Draw(canvas);
                canvas.Restore();
            }
        })
        {
            Key = $"skill {symbol} {element} {count}",
        };
    }

    /// <summary>
    /// Fills a whole disc round the origin, so callers move the origin first and then cover the
    /// middle. Skill and Disc both leave 7 of the gold showing.
    /// </summary>
    static void GoldRing(SKCanvas canvas, float radius)
    {
        using var gold = Fill(SKShader.CreateLinearGradient(new(0, -radius), new(0, radius),
            [Sk(Rgb.Parse("#FFF0B8")), Sk(Rgb.Parse("#EDBB58")), Sk(Rgb.Parse("#B67A2C"))], [0, .45f, 1], SKShaderTileMode.Clamp));
        canvas.DrawCircle(0, 0, radius, gold);
        using var edge = Line(Rgb.Parse("#6B3F16"), 2);
        canvas.DrawCircle(0, 0, radius, edge);
    }

    /// <summary>A monster's portrait, rendered from its figure.</summary>
    Picture Photo(string name)
    {
        var file = Path.Combine(folder, "portraits", name + ".webp");
        var photo = SKImage.FromEncodedData(file) ?? throw new FormatException(
            $"there is no portrait '{name}'. Take this line out, run ./play --portrait {name} content/sprites/portraits/{name}.webp, and put it back");
        return new(photo.Width, photo.Height, canvas => canvas.DrawImage(photo, 0, 0, new SKSamplingOptions(SKCubicResampler.Mitchell)));
    }

    /// <summary>A hero as cells show them, clipped to the cell's rounded inside.</summary>
    static Picture Bust(Picture figure)
    {
        const float Size = 192;
        var hero = figure.Resized(Size);
        return new(Size, Size, canvas =>
        {
            // Two pixels of a 144 cell, scaled to this size: about 2.7.
            const float Edge = 2 * Size / Cell;
            canvas.ClipRoundRect(new(new(Edge, Edge, Size - Edge, Size - Edge), .13f * Size), antialias: true);
            hero.Draw(canvas);
        });
    }

    /// <summary>A player's round portrait; the ring around it is a sprite of its own.</summary>
    Picture Avatar(Look look)
    {
        const float Radius = 72;
        var hero = Svg(composer.Hero(look, bust: true)).Resized(390 * .0058f * Radius);
        return new(2 * Radius, 2 * Radius, canvas =>
        {
            canvas.ClipRoundRect(new(new(0, 0, 2 * Radius, 2 * Radius), Radius), antialias: true);
            using var glow = Fill(SKShader.CreateRadialGradient(new(.8f * Radius, .6f * Radius), 1.6f * Radius,
                [Sk(Rgb.Parse("#8FD0C4")), Sk(Rgb.Parse("#2F7F86")), Sk(Rgb.Parse("#12303C"))], [0, .5f, 1], SKShaderTileMode.Clamp));
            canvas.DrawPaint(glow);
            // Centres the hero sideways and puts the point 220/390 down its height at 1.19 radii,
            // a little below the middle. The hero's top then lies about 6 above the circle and is
            // clipped.
            canvas.Translate(Radius - hero.Width / 2, 1.19f * Radius - hero.Height * 220 / 390);
            hero.Draw(canvas);
        });
    }

    /// <summary>The part of a figure's face that changes when it closes its eyes: 250 × 130 round a point 365 below the figure's upper edge.</summary>
    Picture Blink(Look look) => Face(look with { Eye = "closed", Brow = look.Brow ?? look.Eye }, 130);

    /// <summary>The same when it laughs, with the mouth.</summary>
    Picture Laugh(Look look) => Face(look with { Eye = "laughing", Mouth = "laughing" }, 180);

    Picture Face(Look look, int height)
    {
        var doll = Svg(composer.Hero(look));
        return new(250, height, canvas =>
        {
            canvas.ClipRect(new(0, 0, 250, height));
            // Moves the doll's point (375, 365) to (125, 65), so the window shows x from 250 to
            // 500 and y from 300 down. Blink and Laugh share that corner and differ only in
            // height.
            canvas.Translate(125 - 375, 65 - 365);
            doll.Draw(canvas);
        });
    }

    Look Look(Layer layer)
    {
        var look = composer.Read(layer.Name);
        // The copy empties both hands and leaves the look from the composer untouched.
        return layer.Has("unarmed") ? look with { Weapon = "none", Left = "none" } : look;
    }

    /// <summary>
    /// The text is the layer's name, and Layer.Parse splits at spaces, so it can't contain one.
    /// </summary>
    static Picture Text(Layer layer)
    {
        var size = layer.Number("size", 30);
        var outline = layer.Has("outline") ? size < 26 ? 5 : 6f : 0;
        var path = Glyphs(layer.Name, layer.Has("serif") ? Serif : Sans, size);
        // The outline is centred on the glyphs' edge, so half of it sticks out at each side; the
        // extra 2 leave 1 per side for smoothed edges. The height depends on the size alone: 36
        // for size 30.
        return new(path.TightBounds.Width + outline + 2, size * 1.2f, canvas =>
        {
            canvas.Translate(path.TightBounds.Width / 2 + outline / 2 + 1, size * .6f);
            if (outline > 0)
            {
                // The outline goes first, and the fill then covers its inner half: of a width of
                // 6, only 3 stay visible.
                using var line = Line(layer.Colour("outline", "#0B1F29"), outline);
                canvas.DrawPath(path, line);
            }
            using var fill = Fill(layer.Colour("colour", "#FFF3D6"));
            canvas.DrawPath(path, fill);
        });
    }

    /// <summary>A gold-rimmed plate for a letter or a small symbol.</summary>
    static Picture Disc(Rgb colour) => new(76, 76, canvas =>
    {
        canvas.Translate(38, 38);
        GoldRing(canvas, 36);
        using var glow = Fill(SKShader.CreateRadialGradient(new(-6, -10), 44, [Sk(colour.Lit), Sk(colour), Sk(colour.Shade)], [0, .5f, 1], SKShaderTileMode.Clamp));
        canvas.DrawCircle(0, 0, 29, glow);
    });

    /// <summary>A small status light.</summary>
    static Picture Dot(Rgb colour) => new(36, 36, canvas =>
    {
        using var halo = Fill(colour);
        // A quarter of full opacity makes the halo faint round the solid light.
        halo.Color = halo.Color.WithAlpha(64);
        canvas.DrawCircle(18, 18, 17, halo);
        using var fill = Fill(SKShader.CreateRadialGradient(new(14, 13), 14, [Sk(colour.Lit), Sk(colour)], SKShaderTileMode.Clamp));
        canvas.DrawCircle(18, 18, 11, fill);
        using var rim = Line(colour.Shade, 1.5f);
        canvas.DrawCircle(18, 18, 11, rim);
    });

    /// <summary>A ring in a grade's colours that lies on a skill's own one.</summary>
    static Picture Ring((Rgb Light, Rgb Main, Rgb Deep) grade) => new(SkillBox, SkillBox, canvas =>
    {
        canvas.Translate(SkillBox / 2, SkillBox / 2);
        // The edge spans radii 65.25 to 75.75 and the band over it 67 to 74, so 1.75 of dark line
        // shows on both sides. The box is the skill's own, so a centred ring covers its gold rim.
        using var edge = Line(grade.Deep.Line, 10.5f);
        canvas.DrawCircle(0, 0, SkillRadius + 2.5f, edge);
        using var band = Fill(SKShader.CreateLinearGradient(new(0, -SkillRadius), new(0, SkillRadius), [Sk(grade.Light), Sk(grade.Main), Sk(grade.Deep)], SKShaderTileMode.Clamp));
        // Fill supplies the gradient; the style is switched to draw a band instead of a disc.
        band.Style = SKPaintStyle.Stroke;
        band.StrokeWidth = 7;
        canvas.DrawCircle(0, 0, SkillRadius + 2.5f, band);
    });

    /// <summary>The outlines of a line of text with its middle at the origin.</summary>
    static SKPath Glyphs(string text, SKTypeface typeface, float size)
    {
        using var font = new SKFont(typeface, size) { Hinting = SKFontHinting.None };
        var path = font.GetTextPath(text);
        var box = path.TightBounds;
        // Sideways the glyphs are centred by their bounds, but the baseline always lies .36 of the
        // size below the origin. Texts of one size thus line up whatever their letters' shapes.
        path.Transform(SKMatrix.CreateTranslation(-box.MidX, .36f * size));
        return path;
    }

    /// <summary>
    /// Falls back from the family to a font that has the given Chinese character, then to the
    /// default one.
    /// </summary>
    static SKTypeface Typeface(string family) =>
        SKFontManager.Default.MatchFamily(family, SKFontStyle.Bold) ?? SKFontManager.Default.MatchCharacter(null, SKFontStyle.Bold, ["zh-Hans"], '晓') ?? SKTypeface.Default;

    /// <summary>
    /// The caller owns the returned path and disposes it; only the builder ends here.
    /// </summary>
    static SKPath Polygon(params SKPoint[] corners)
    {
        using var path = new SKPathBuilder();
        path.AddPoly(corners, true);
        return path.Detach();
    }

    static SKShader Downwards(float top, float bottom, Rgb from, Rgb to) =>
        SKShader.CreateLinearGradient(new(0, top), new(0, bottom), [Sk(from), Sk(to)], SKShaderTileMode.Clamp);

    static SKPaint Fill(SKShader shader) => new() { IsAntialias = true, Shader = shader };

    static SKPaint Fill(Rgb colour) => new() { IsAntialias = true, Color = Sk(colour) };

    /// <summary>
    /// Round joins keep wide outlines from growing spikes at sharp corners of glyphs.
    /// </summary>
    static SKPaint Line(Rgb colour, float width) => new()
    {
        IsAntialias = true,
        Color = Sk(colour),
        Style = SKPaintStyle.Stroke,
        StrokeWidth = width,
        StrokeJoin = SKStrokeJoin.Round,
        StrokeCap = SKStrokeCap.Round,
    };

    /// <summary>
    /// The result is opaque; callers that want transparency set it on the paint afterwards.
    /// </summary>
    static SKColor Sk(Rgb colour) => new(colour.R, colour.G, colour.B);
}
