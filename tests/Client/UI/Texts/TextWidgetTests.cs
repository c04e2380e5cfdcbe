/*
 * Checks the components that act on texts and buttons over time: TextEx turns bracket codes into
 * coloured and underlined quads, TextLoopPlay scrolls a long line, AutoShowText reveals texts in
 * turn and CommonTimeSendMsg clicks a target after a wait. The tests build boxes, run frames and
 * then read the mesh, the position, the active flags or a click count.
 */
using GameUI;

namespace Tests;

public class TextWidgetTests : InterfaceTest
{
    /// <summary>Returns each drawn character with its colour, and underlines as "_".</summary>
    string Drawn(string content)
    {
        var text = Box(0, 0, 600, 60).Add<Text>();
        text.Color = Color.Black;
        text.Object.Add<TextEx>().mContent = content;
        Frames();
        // Six vertices make one quad, and its first vertex gives the colour. An underline is a
        // quad without a character in Value, so "[u]AB[/u]C" yields three characters but five
        // colours.
        return text.Value + " " + string.Join(' ', text.Mesh.Vertices.Chunk(6).Select(quad => GameClient.UIData.Get16Color(quad[0].Color)));
    }

    /// <summary>
    /// A surplus [-] does no harm, and it does not end an underline: C keeps its line in the fourth
    /// case. An unclosed bracket swallows the rest of the text.
    /// </summary>
    [Theory]
    [InlineData("[FF0000]A[-]B", "AB FF0000 000000")]
    [InlineData("[ff0000]A[-][-]B", "AB FF0000 000000")]
    [InlineData("[u]AB[/u]C", "ABC 000000 000000 000000 000000 000000")]
    [InlineData("[u]]AB[-]C", "C 000000 000000")]
    [InlineData("A[no end", "A 000000")]
    [InlineData("[12345G]A", "A 000000")]
    public void Codes_colour_and_underline(string content, string expected) => Assert.Equal(expected, Drawn(content));

    [Fact]
    public void Lines_lie_below_their_characters()
    {
        var text = Box(0, 0, 600, 60).Add<Text>();
        text.Object.Add<TextEx>().mContent = "[u]钟g[/u]";
        Frames();
        // The quads alternate between a character and its line, so 0 and 2 are characters, 1 and 3
        // their lines. Y grows downwards.
        var quads = text.Mesh.Vertices.Chunk(6).Select(quad => (Left: quad[0].Position.X, Right: quad[1].Position.X, Top: quad[0].Position.Y)).ToList();
        Assert.Equal((quads[1].Left, quads[1].Right), (quads[0].Left, quads[0].Right));
        Assert.Equal((quads[3].Left, quads[3].Right), (quads[2].Left, quads[2].Right));
        Assert.Equal(quads[0].Top, quads[2].Top);
        Assert.True(quads[0].Top < quads[1].Top);
    }

    [Fact]
    public void Long_texts_run_for_ever_without_growing()
    {
        var text = Box(0, 0, 200, 40, Box(0, 0, 200, 40)).Add<Text>();
        text.Wraps = false;
        text.Value = "一二三四五六七八九十";
        var loop = text.Object.Add<TextLoopPlay>();
        loop.rectParent = (RectPlace)text.Place.Parent!;

        Seconds(.95f);
        // The text rests for about the first second; at two seconds it has moved some 125 to the
        // left.
        Assert.Equal(0, text.Rect.AnchoredPosition.X);
        Seconds(1.05f);
        Assert.Equal(-125, text.Rect.AnchoredPosition.X, 5f);

        var farthest = 0f;
        var length = 0;
        for (var i = 0; i < 1200; i++)
        {
            Frames();
            farthest = Math.Min(farthest, text.Rect.AnchoredPosition.X);
            length = Math.Max(length, text.Value.Length);
        }
        // Value grows beyond its ten characters to fill the loop, but 1200 frames must not take it
        // past 36.
        Assert.Equal(36, length);
        Assert.True(farthest + text.PreferredWidth > 200); // The area is never empty.

        text.Value = "短";
        loop.Reset();
        Seconds(3);
        Assert.Equal(0, text.Rect.AnchoredPosition.X);
    }

    [Fact]
    public void Texts_show_one_after_the_other()
    {
        var row = Box(0, 0, 600, 60);
        // Inactive until texts is filled, because activation shows the first one at once.
        row.Active = false;
        var show = row.Add<AutoShowText>();
        show.texts = [.. Enumerable.Range(0, 3).Select(i => Box(0, 0, 60, 60, row).Add<TweenScale>())];
        string Shown() => string.Concat(show.texts.Select(text => text.Object.Active ? '1' : '0'));

        row.Active = true;
        Assert.Equal("100", Shown());
        foreach (var shown in (string[])["110", "111", "111", "100", "110"])
        {
            Frames(4, .1f);
            // The tiny extra frame makes each round .401 seconds, just past the step, so rounding
            // cannot delay it. The full row lasts two rounds before it starts over.
            Frames(1, .001f);
            Assert.Equal(shown, Shown());
        }
    }

    [Fact]
    public void A_click_comes_by_itself_unless_the_player_clicks()
    {
        var clicks = 0;
        var target = Solid(0, 0, 10, 10);
        target.Add<Button>().Click.Add(() => clicks++);
        var late = Solid(100, 0, 10, 10).Add<CommonTimeSendMsg>();
        late.target = target;

        late.LateSendMsg();
        Seconds(5);
        // This hits the waiting object itself, not the target, and cancels the pending click.
        Tap(105, 5);
        Seconds(11);
        Assert.Equal(0, clicks);
        late.LateSendMsg();
        Seconds(11);
        Assert.Equal(1, clicks);
    }
}
