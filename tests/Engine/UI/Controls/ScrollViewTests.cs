/*
 * Checks dragging, sliding, the wheel, nesting and the scroll bar of a scroll view. The usual view
 * is 400 high with content of 1000, so the content can travel 600: Offset runs from 0 at the top
 * to 600 at the bottom, while Position.Y runs from 1 to 0, that is Offset = (1 - Y) * 600. Pointer
 * heights grow upwards, so a rising pointer pulls the content up. The first 10 units of a drag are
 * used up before the content follows.
 */
namespace Tests;

public sealed class ScrollViewTests : InterfaceTest
{
    readonly ScrollView view;

    public ScrollViewTests() => view = Make(0, 0, 200, 400, 200, 1000);

    ScrollView Make(float x, float y, float width, float height, float contentWidth, float contentHeight, SceneObject? parent = null)
    {
        var o = Solid(x, y, width, height, parent);
        var made = o.Add<ScrollView>();
        made.Content = Box(0, 0, contentWidth, contentHeight, o).Rect;
        Frames(60);
        return made;
    }

    /// <summary>How far the content has been pulled up.</summary>
    float Offset => view.Content!.AnchoredPosition.Y;

    /// <summary>
    /// The pointer stays down after the last height; a test lets go with Hover, or calls Pull again
    /// to go on with the same drag.
    /// </summary>
    void Pull(params float[] heights)
    {
        foreach (var y in heights)
            Hold(100, y);
    }

    [Fact]
    public void Content_starts_at_the_top()
    {
        Assert.Equal(0, Offset, .01f);
        Assert.Equal(1, view.Position.Y);
    }

    [Fact]
    public void Follows_the_pointer_slides_on_and_comes_to_rest()
    {
        // The pointer rises by 110, of which the first 10 only begin the drag. The steps in
        // between give the view a speed to slide on with.
        Pull(100, 120, 150, 180, 210);
        Assert.Equal(100, Offset, .01f);
        Hover(100, 210);
        Frames(10);
        Assert.InRange(Offset, 150, 600);
        Frames(300);
        var rest = Offset;
        Frames(10);
        // Compared without tolerance, as the view must really stop and not creep on by ever
        // smaller steps.
        Assert.Equal(rest, Offset);
        Assert.Equal(Vector2.Zero, view.Speed);
    }

    [Fact]
    public void A_press_stops_it()
    {
        Pull(100, 150, 200, 250);
        Hover(100, 250);
        Frames(2);
        Hold(100, 100);
        // Taken after the press, which lands in another place than the last one: the content must
        // neither slide on nor jump to the new pointer.
        var held = Offset;
        Frames(5);
        Assert.Equal(held, Offset);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Gives_way_beyond_its_ends_only_when_elastic(bool elastic)
    {
        view.Elastic = elastic;
        // Pulls down by 300 at the top end. An elastic view follows only in part, by 50 to 150,
        // and returns after release; a stiff one does not move.
        Pull(350, 300, 200, 50);
        if (elastic)
            Assert.InRange(Offset, -150, -50);
        else
            Assert.Equal(0, Offset);
        Hover(100, 50);
        Frames(100);
        Assert.Equal(0, Offset, .01f);
    }

    [Fact]
    public void Positions_can_be_written_in_both_ways()
    {
        view.Position = new Vector2(0, 0);
        Assert.Equal(600, Offset, .01f);
        view.Position = new Vector2(0, .5f);
        Frames(10);
        Assert.Equal(300, Offset, .01f);
        // Moving the content directly counts as well: 300 + 150 = 450, and 1 - 450 / 600 = .25.
        view.Content!.LocalPosition += new Vector3(0, 150);
        Frames(10);
        Assert.Equal(.25f, view.Position.Y, .001f);
        // Beyond the end by a tenth of 600. It is taken as written, and the elastic view then
        // draws it back to 600.
        view.Position = new Vector2(0, -.1f);
        Assert.Equal(660, Offset, .01f);
        Frames(100);
        Assert.Equal(600, Offset, .01f);
    }

    [Fact]
    public void A_drag_goes_on_from_where_code_puts_the_content()
    {
        Pull(100, 150);
        // The drag has moved 40 so far. With 200 from code and 20 more from the pointer it must
        // reach 260; measuring from the start of the drag alone would lose the 200.
        view.Content!.LocalPosition += new Vector3(0, 200);
        Pull(160, 170);
        Assert.Equal(260, Offset, .01f);
    }

    [Fact]
    public void Raises_its_event_for_any_movement_once_a_frame()
    {
        List<float> seen = [];
        view.Scrolled.Add(position => seen.Add(position.Y));
        view.Position = new Vector2(0, .5f);
        // Two writes within one frame give one event, with the last position.
        view.Position = new Vector2(0, .75f);
        Frames(3);
        Assert.Equal([.75f], seen);
    }

    [Fact]
    public void The_wheel_stays_inside_the_ends()
    {
        // The pointer has to be over the view, as the wheel goes to what lies under it.
        Hover(100, 100);
        Input.FeedWheel(-1);
        Frames(30);
        Assert.Equal(120, Offset, .01f);
        Input.FeedWheel(50);
        Frames(30);
        Assert.Equal(0, Offset, .01f);
    }

    [Fact]
    public void Nested_views_pass_on_the_other_axis()
    {
        // At 700 in content whose lower end lies 600 below the view, the inner view covers heights
        // 100 to 300 on the screen, so the presses at 200 land on it.
        var inner = Make(0, 700, 200, 200, 600, 200, view.Content!.Object);
        (inner.Horizontal, inner.Vertical) = (true, false);
        Hold(150, 200);
        // Mostly sideways, 50 against 5, so the inner view takes the drag and the outer one stays
        // exactly at 0.
        Hold(100, 205);
        Assert.Equal(-40, inner.Content!.AnchoredPosition.X, .1f);
        Assert.Equal(0, Offset);
        Hover(100, 205);
        // Ends the slide left from the first drag before the next one begins. The second drag goes
        // mostly upwards and reaches the outer view, although it starts on the inner one.
        inner.Stop();
        Hold(100, 200);
        Hold(105, 250);
        Assert.Equal(40, Offset, .1f);
        Hover(105, 250);
        // Without this the view would still be sliding and its way would mix with the 120 of the
        // wheel.
        view.Stop();
        var before = Offset;
        Input.FeedWheel(-1);
        Frames(30);
        Assert.Equal(before + 120, Offset, .1f);
    }

    [Fact]
    public void Finds_its_content_and_clips_it()
    {
        var o = Box(0, 0, 100, 100);
        Solid(0, 0, 100, 100, o);
        var list = Box(0, 0, 100, 500, o);
        var cell = Solid(0, 0, 100, 100, list);
        var made = o.Add<ScrollView>();
        Frames();
        // Content was not set. Of the two children, the one as large as the view is passed over
        // and the higher list is taken.
        Assert.Equal(list.Rect, made.Content);
        Assert.Equal(10, cell.Get<Image>()!.Clip!.Value.Height, .001f);
    }

    [Fact]
    public void A_bar_shows_and_sets_the_position()
    {
        var bar = Solid(300, 0, 20, 400).Add<ScrollBar>();
        bar.Handle = Box(0, 0, 0, 0, bar.Object).Rect;
        bar.Handle!.AnchorMax = new Vector2(1, 0);
        view.Bar = bar;
        Frames();
        // The length is the visible share, 400 / 1000 = .4, which makes the handle .4 * 400 = 160
        // high.
        Assert.Equal((1, .4f), (bar.Value, bar.Length));
        Assert.Equal(160, bar.Handle.Height, .01f);
        Tap(310, 200);
        Frames();
        Assert.Equal(.5f, view.Position.Y, .001f);
        // Content lower than the view leaves nothing to scroll, so the handle goes away.
        view.Content!.Height = 300;
        Frames();
        Assert.False(bar.Handle.Object.Active);
    }
}
