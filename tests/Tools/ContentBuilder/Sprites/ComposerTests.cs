/*
 * Checks the drawn sprites: which symbol and colours a name or grade gives, and whether figures
 * wear and hold what their data says. The tests share one Composer, read from the repository's
 * parts.json. Composer returns SVG text; Draw turns it into a bitmap, and AssertColour looks at
 * single points of it.
 */
using ContentBuilder.Sprites;
using SkiaSharp;
using Svg.Skia;

namespace Tests.Look;

public class ComposerTests
{
    static readonly Composer Composer = new(Path.Combine(Repository.Root, "content", "sprites", "parts.json"));

    [Fact]
    public void A_things_name_decides_its_picture_and_its_grade_the_colour()
    {
        Assert.Equal("book", Composer.SymbolFor("天书残页"));
        Assert.Equal("#2F6A8A", Composer.NaturalColour("book", grade: 5, id: 9).ToString());
        Assert.Equal("#9A3B2C", Composer.NaturalColour("book", grade: 1, id: 9).ToString());

        using var book = Draw(Composer.Symbol("book", new Dictionary<string, string> { ["A"] = "#2F6A8A" }));
        AssertColour("#FFF6E3", book, 52 + 3.2f, 52 + 27.8f);
        AssertColour("#D8432F", book, 52 - 3.2f, 52 - 6.9f);
    }

    /// <summary>
    /// Null is expected where no character of the name is known.
    /// </summary>
    [Theory]
    [InlineData("聚灵丹", "pill")]
    [InlineData("银票", "ingot")]
    [InlineData("引路香", null)]
    public void The_last_known_character_decides(string name, string? symbol) => Assert.Equal(symbol, Composer.SymbolFor(name));

    [Fact]
    public void Tones_follow_from_one_colour()
    {
        var colour = Rgb.Parse("#2F6A8A");
        // Lit is lighter than the colour in all three channels (2F to 86, 6A to A4, 8A to AA);
        // Shade and Line are darker in all three.
        Assert.Equal(("#86A4AA", "#21436E", "#1C1A2E"), (colour.Lit.ToString(), colour.Shade.ToString(), colour.Line.ToString()));
    }

    [Fact]
    public void A_figure_wears_its_parts_in_its_colours()
    {
        var look = new ContentBuilder.Sprites.Look
        {
            Back = "bob", Front = "part", Mouth = "smirk", Hat = "horns", Lock = "short", Ear = "point", Mark = "dot", Turn = -.3f,
            Pal = new() { ["E"] = "#7A5A2E", ["H"] = "#E9ECF2", ["J"] = "#D3402E", ["S"] = "#A9C27A" },
        };

        // Light in the eye, mark on the forehead, tip of the ear, hair behind the neck.
        using var bust = Draw(Composer.Hero(look, bust: true));
        // Mark and ear show the palette's J and S unchanged, while the hair behind the neck is
        // darker than H.
        AssertColour("#FFFFFF", bust, 195 + 41.5f, 220 + 11.2f);
        AssertColour("#D3402E", bust, 195 - 4.9f, 220 - 49.8f);
        AssertColour("#A9C27A", bust, 195 - 151.2f, 220 - 18);
        AssertColour("#BEB6D4", bust, 195 - 95.1f, 220 + 111.2f);
    }

    [Fact]
    public void Every_hero_and_symbol_finds_its_colours()
    {
        // A $ left in the SVG is a colour that was never filled in. Joining both views checks them
        // at once.
        foreach (var name in Composer.Looks)
            Assert.DoesNotContain('$', Composer.Hero(Composer.Read(name)) + Composer.Hero(Composer.Read(name), bust: true));
        foreach (var name in Composer.Symbols)
            Assert.DoesNotContain('$', Composer.Symbol(name));
    }

    [Fact]
    public void Drawn_heroes_hold_the_weapons_of_their_figures()
    {
        foreach (var line in File.ReadLines(Path.Combine(Repository.Root, "content", "figures", "looks", "heroes.txt")))
        {
            var words = line.Split(' ');
            // Takes what stands between the first = and the next / or =, so "wp=a/b" would give
            // "a".
            var weapons = words.Where(word => word.StartsWith("wp")).Select(word => word.Split('=', '/')[1]);
            var drawn = Composer.Read(words[0]);
            // An empty left hand reads "none" and is cut off, so one weapon compares as one word.
            // The name stands on both sides only to show in a failure.
            Assert.Equal((words[0], string.Join(' ', weapons)), (words[0], $"{drawn.Weapon} {drawn.Left}".Replace(" none", "")));
        }
    }

    /// <summary>
    /// Pixels per SVG unit, which makes fractions count: x = 52 + 3.2 is read at pixel 220.
    /// </summary>
    const int Scale = 4;

    static void AssertColour(string expected, SKBitmap bitmap, float x, float y)
    {
        var wanted = SKColor.Parse(expected);
        var colour = bitmap.GetPixel((int)(x * Scale), (int)(y * Scale));
        // The three channel differences are added up, so being off by 4 in each makes 12 and
        // fails.
        Assert.True(Math.Abs(wanted.Red - colour.Red) + Math.Abs(wanted.Green - colour.Green) + Math.Abs(wanted.Blue - colour.Blue) < 12,
            $"expected {expected}, found {colour} at {x},{y}");
    }

    static SKBitmap Draw(string svg)
    {
        var picture = new SKSvg().FromSvg(svg)!;
        var bitmap = new SKBitmap((int)picture.CullRect.Width * Scale, (int)picture.CullRect.Height * Scale);
        using var canvas = new SKCanvas(bitmap);
        canvas.Scale(Scale);
        // Moves the picture's upper left corner to 0, 0, so the points tested count from there.
        // The caller disposes the bitmap.
        canvas.DrawPicture(picture, -picture.CullRect.Left, -picture.CullRect.Top);
        return bitmap;
    }
}
