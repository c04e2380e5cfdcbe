/*
 * Checks how TextLayout.Place breaks, colours, shrinks, cuts and aligns text by reading back the
 * quads it leaves behind. Many tests go through the Place helper, which fills the layout field and
 * turns its quads into a string with bars for line breaks. Tests about colour, size or position
 * read Vertices, Lines or Size of the same layout after placing. Each test varies the static plain
 * settings through a with expression, which leaves the shared value as it is.
 */
namespace Tests;

public class TextLayoutTests : GameTest
{
    /// <summary>
    /// At size 30 a width of 125 holds four Chinese characters (120), and a line is 30 * 1.4 = 42
    /// high, hence the heights 42 and 84 below.
    /// </summary>
    static readonly TextSettings plain = new()
    {
        Font = Font.Default, Size = 30, Color = Color.White, Align = Align.TopLeft, LineHeight = 1.4f, Wraps = true, Rich = true, PixelsPerUnit = 1,
    };

    readonly TextLayout layout = new();

    /// <summary>Returns the visible text, with "|" at each line break.</summary>
    string Place(string text, in TextSettings settings)
    {
        layout.Place(text, settings);
        plain.Font.TryGetGlyph('…', settings.Size, settings.Style, out var dots);
        var shown = "";
        var last = float.MinValue;
        for (var i = 0; i < text.Length; i++)
        {
            var quad = layout.Vertices.GetRange(i * 4, 4);
            // Tags and line breaks keep their four vertices but collapse to a point, so they add
            // nothing to the result.
            if (quad[0].Position == quad[2].Position)
                continue;
            // A new line is noticed only by a step to the left, so with left-aligned text the line
            // before it needs at least two visible characters.
            if (quad[0].Position.X < last)
                shown += '|';
            // The dots take over the quad of a character that was cut, so their UV must be checked
            // before text[i] is believed.
            shown += quad[0].UV == dots.UpperLeft ? '…' : text[i];
            last = quad[0].Position.X;
        }
        return shown;
    }

    /// <summary>
    /// Four characters fit, unless a rule moves the break: a comma may not begin a line and takes 的
    /// along, an opening bracket may not end one, a double dash and "+100" stay whole, and a
    /// no-break space ties 三 to 四. An empty line gives one bar, since it has no visible quad.
    /// </summary>
    [Theory]
    [InlineData("晓钟录的故事开始了", "晓钟录的|故事开始|了")]
    [InlineData("晓钟录的，故事", "晓钟录|的，故事")]
    [InlineData("晓钟录（故事）", "晓钟录|（故事）")]
    [InlineData("晓钟—录——晓钟", "晓钟—录|——晓钟")]
    [InlineData("金币 +100 Gold", "金币|+100|Gold")]
    [InlineData("战力共520万", "战力共|520万")]
    [InlineData("一二三 四五", "一二三|四五")]
    [InlineData("一二三\u00A0四五", "一二|三四五")]
    [InlineData("一二\n\n三四五六七", "一二|三四五六|七")]
    public void Lines_end_where_Chinese_typesetting_allows_it(string text, string expected) =>
        Assert.Equal(expected, Place(text, plain with { Area = new Vector2(125, 0) }));

    [Fact]
    public void A_word_longer_than_the_line_is_broken()
    {
        Place("Incomprehensibilities", plain with { Area = new Vector2(125, 0) });
        Assert.True(layout.Lines > 1);
        // One unit beyond the width is allowed for rounding.
        Assert.All(layout.Vertices, vertex => Assert.InRange(vertex.Position.X, 0, 126));
    }

    [Theory]
    [InlineData("a<color=red>b</color>", "ab")]
    [InlineData("<COLOR=\"#00ff00\">晓钟\n</Color>录", "晓钟|录")]
    [InlineData("<size=20><color='#ff000080'>a</color>b</size>", "ab")]
    [InlineData("<b>a</b>", "<b>a</b>")]
    [InlineData("<color=nothing>a", "<color=nothing>a")]
    [InlineData("<color=red", "<color=red")]
    [InlineData("1<2，<color=red>3</color>>2", "1<2，3>2")]
    public void Known_tags_are_hidden_and_others_show_as_typed(string text, string expected) => Assert.Equal(expected, Place(text, plain));

    /// <summary>
    /// The last value is the sign of drawn green minus the tag's green: -1 is darkened, 0
    /// untouched, 1 lightened. A dark label darkens a bright tag, and a light label lightens a dark
    /// one.
    /// </summary>
    [Theory]
    [InlineData("#4D3325", "#00FF00", -1)]
    [InlineData("#4D3325", "#1F7030", 0)]
    [InlineData("#FFF3D6", "#00680F", 1)]
    [InlineData("#FFF3D6", "#00FF00", 0)]
    public void A_tags_colour_is_darkened_or_lightened_only_where_it_could_not_be_read(string label, string tag, int change)
    {
        Place($"<color={tag}>晓</color>", plain with { Color = Color.Parse(label), AdaptsColors = true });
        var drawn = layout.Vertices.Chunk(4).Single(quad => quad[0].Position != quad[2].Position)[0].Color;
        Assert.Equal(change, Math.Sign(drawn.G - ((Color32)Color.Parse(tag)).G));
    }

    [Fact]
    public void Tags_nest_and_fade_with_the_label()
    {
        Place("晓<color=red>晓<color=#00FF0080><size=60>晓</color>晓</size></color>晓", plain with { Color = new Color(1, 1, 1, .5f) });
        var drawn = layout.Vertices.Chunk(4).Where(quad => quad[0].Position != quad[2].Position).ToArray();
        // The inner colour's alpha 0x80 times the label's half gives 64. The first closing colour
        // tag ends only the green, while the size opened after it lasts for one more character.
        Assert.Equal([new(255, 255, 255, 128), new(255, 0, 0, 128), new(0, 255, 0, 64), new(255, 0, 0, 128), new(255, 255, 255, 128)], drawn.Select(quad => quad[0].Color));
        Assert.Equal([false, false, true, true, false], drawn.Select(quad => quad[0].Position.Y - quad[3].Position.Y > 40));
    }

    [Theory]
    [InlineData("晓钟录的故事", 0, false, "晓钟录…")]
    [InlineData("晓钟录的", 0, false, "晓钟录的")]
    [InlineData("晓钟录的故事", 84, true, "晓钟录的|故事")]
    [InlineData("晓钟<color=red>录的</color>故事开始", 42, true, "晓钟录…")]
    [InlineData("晓钟录的\n故事\n开始", 84, true, "晓钟录的|故事…")]
    [InlineData("晓钟 <color=red>开始的故事</color>", 42, true, "晓钟…")]
    public void What_does_not_fit_ends_with_dots(string text, float height, bool wraps, string expected) =>
        Assert.Equal(expected, Place(text, plain with { Area = new Vector2(125, height), Wraps = wraps, CutsOff = true }));

    [Fact]
    public void A_text_shrinks_before_it_is_cut()
    {
        var settings = plain with { Area = new Vector2(125, 42), Wraps = false, SmallestSize = 22, CutsOff = true };
        Assert.True(layout.Place("晓钟录故事", settings));
        // Five characters fit at 24 (120 of 125). Nine do not fit even at the smallest size, so
        // Place returns false and five places of 22 remain, dots included.
        Assert.Equal(5 * 24, layout.Size.X, 1f);
        Assert.False(layout.Place("晓钟录的故事开始了", settings));
        Assert.Equal(5 * 22, layout.Size.X, 1f);
    }

    [Fact]
    public void Each_character_has_a_quad_clockwise_from_the_upper_left_and_one_closes()
    {
        // The character in the size tag is a surrogate pair, so it counts twice in Length and has
        // two quads.
        const string text = "a<quad size=36 width=1 hight=1/>b <size=20>𠮷</size>\n";
        Place(text, plain);
        Assert.Equal((text.Length + 1) * 4, layout.Vertices.Count);
        var quads = layout.Vertices.Chunk(4).ToArray();
        Assert.All(quads, quad =>
        {
            Assert.Equal((quad[0].Position.Y, quad[2].Position.Y), (quad[1].Position.Y, quad[3].Position.Y));
            Assert.Equal((quad[0].Position.X, quad[1].Position.X), (quad[3].Position.X, quad[2].Position.X));
            Assert.True(quad[0].Position.X <= quad[1].Position.X && quad[0].Position.Y >= quad[3].Position.Y);
            Assert.Equal(quad[0].Position.X, MathF.Round(quad[0].Position.X));
        });
        // The picture is drawn by the quad of the tag's first character, at index 1; the tag's
        // next character already stands at its right edge.
        var picture = quads[1];
        Assert.Equal(new Vector2(36, 36), (Vector2)(picture[1].Position - picture[3].Position));
        Assert.Equal(picture[1].Position.X, quads[2][0].Position.X);
        Assert.True(quads[2][3].Position.Y >= picture[3].Position.Y);
    }

    [Theory]
    [InlineData(Align.TopLeft, 1, 0)]
    [InlineData(Align.Center, 1, 0)]
    [InlineData(Align.BottomRight, 2, .5f)]
    public void Lines_stand_in_the_middle_of_their_height_and_sharp_at_any_scale(Align align, float scale, float pivot)
    {
        layout.Place("口", plain with { Align = align, Area = new Vector2(100, 100), Pivot = new Vector2(pivot, pivot), PixelsPerUnit = scale });
        var (upperLeft, lowerRight) = ((Vector2)layout.Vertices[0].Position / scale, (Vector2)layout.Vertices[2].Position / scale);
        // Adding the pivot's share of the area measures from its lower left corner.
        var middle = (upperLeft + lowerRight) / 2 + new Vector2(pivot, pivot) * 100;
        var (column, row) = ((int)align % 3, (int)align / 3);
        // Half a character is 15, and a column step is (100 - 30) / 2 = 35. Likewise half a line
        // is 21 and a row step (100 - 42) / 2 = 29, so Center gives 50, 50.
        Assert.Equal(15 + column * 35, middle.X, 1f);
        Assert.Equal(100 - 21 - row * 29, middle.Y, 1.5f);
    }

    [Fact]
    public void Placing_again_allocates_nothing()
    {
        var text = string.Concat(Enumerable.Repeat("晓钟录的<color=#FF0000>故事</color>，", 20));
        var settings = plain with { Area = new Vector2(500, 0), Outline = 3 };
        // The first placing may still grow lists and load glyphs, so it stays outside the
        // measurement.
        layout.Place(text, settings);
        Assert.Equal(0, Allocations.Of(() =>
        {
            for (var i = 0; i < 100; i++)
                layout.Place(text, settings);
        }));
    }
}
