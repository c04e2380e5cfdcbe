/*
 * Checks what a canvas works out for its widgets: its own size and scale, the list of what it
 * draws and in which order, group alpha, clip rectangles, and when a mesh is filled again. Tests
 * change the tree and run a frame before reading Drawn, since that list is brought up to date by
 * the frame. Some values, such as the canvas size or the canvas of a moved widget, are read at
 * once to show that they need no frame.
 */
namespace Tests;

public sealed class CanvasTests : InterfaceTest
{
    static string Names(Canvas canvas) => string.Join(' ', canvas.Drawn.Select(widget => widget.Object.Name));

    /// <summary>
    /// The box starts at the middle of the canvas, which is the world's origin. Its 100 × 50 pixels
    /// end at (10, 5); corner 0 is the lower left and corner 2 the upper right.
    /// </summary>
    [Fact]
    public void A_canvas_pixel_is_a_tenth_of_a_world_unit()
    {
        var box = Solid(540, 960, 100, 50);
        Assert.Equal(new Vector2(1080, 1920), Root.Object.Rect!.Size);
        Span<Vector3> corners = stackalloc Vector3[4];
        box.Rect!.WorldCorners(corners);
        Assert.Equal(new Vector3(0, 0), corners[0]);
        Assert.Equal(new Vector3(10, 5), corners[2]);
    }

    /// <summary>
    /// By width, 540 is kept and the height is 540 × 1920 / 1080 = 960. By height, 1000 is kept and
    /// the width is 1000 × 1080 / 1920 = 562.5. The scale makes up for it, so the canvas stays 192
    /// world units high.
    /// </summary>
    [Theory]
    [InlineData(0, 540, 960)]
    [InlineData(1, 562.5f, 1000)]
    public void Fits_its_reference_by_width_or_height(float match, float width, float height)
    {
        (Root.Reference, Root.MatchHeight) = (new Vector2(540, 1000), match);
        Assert.Equal(new Vector2(width, height), Root.Object.Rect!.Size);
        Assert.Equal(192, Root.Object.Rect!.Size.Y * Root.Object.Place.LocalScale.Y, .001f);
    }

    /// <summary>
    /// Parents come before their children and earlier siblings before later ones. ToFront makes a
    /// the last sibling and takes its child b along.
    /// </summary>
    [Fact]
    public void Lists_what_is_visible_in_the_order_of_the_tree()
    {
        var a = Solid(0, 0, 10, 10, name: "a");
        var b = Solid(0, 0, 10, 10, a, "b");
        var c = Solid(0, 0, 10, 10, name: "c");
        Frames();
        Assert.Equal("a b c", Names(Root));
        a.Place.ToFront();
        Frames();
        Assert.Equal("c a b", Names(Root));
        b.Place.SetParent(c.Place);
        a.Active = false;
        Frames();
        Assert.Equal("c b", Names(Root));
        b.Get<Image>()!.Active = false;
        a.Active = true;
        c.Destroy();
        Frames();
        Assert.Equal("a", Names(Root));
    }

    /// <summary>
    /// A nested canvas without its own order leaves its widgets to the root, so plain is in the
    /// root's list and has an empty one itself. Canvas.All follows Order, and the filter leaves out
    /// the empty lists.
    /// </summary>
    [Fact]
    public void Nested_canvases_with_their_own_order_are_drawn_in_it()
    {
        Solid(0, 0, 10, 10, name: "a");
        var high = Solid(0, 0, 10, 10, name: "high").Add<Canvas>();
        (high.OwnOrder, high.Order) = (true, 100);
        var low = Solid(0, 0, 10, 10, name: "low").Add<Canvas>();
        (low.OwnOrder, low.Order) = (true, 50);
        var plain = Solid(0, 0, 10, 10, name: "plain").Add<Canvas>();
        Frames();
        Assert.Equal("a plain", Names(Root));
        Assert.Equal([Root, low, high], Canvas.All.Where(canvas => canvas.Drawn.Count > 0));
        low.Order = 200;
        Frames();
        Assert.Equal([Root, high, low], Canvas.All.Where(canvas => canvas.Drawn.Count > 0));

        var moved = Solid(0, 0, 10, 10, name: "moved");
        moved.Place.SetParent(low.Place);
        // The widget knows its new canvas at once, while the list of that canvas waits for the
        // frame.
        Assert.Equal(low, moved.Get<Image>()!.Canvas);
        Frames();
        Assert.Equal("low moved", Names(low));
        Assert.True(plain.Root == Root && !plain.IsRoot);
    }

    /// <summary>
    /// Own order changes when the canvas is drawn, not what it inherits. Under outer the alpha
    /// becomes .5 × .5 = .25, and the clip is outer's 50 pixels, 5 world units.
    /// </summary>
    [Fact]
    public void A_nested_canvas_keeps_to_the_groups_and_clip_areas_around_it()
    {
        var outer = Solid(0, 0, 50, 50);
        outer.Add<Group>().Alpha = .5f;
        var holder = Solid(0, 0, 100, 100);
        holder.Add<Group>().Alpha = .5f;
        holder.Add<Canvas>().OwnOrder = true;
        var image = Solid(0, 0, 10, 10, holder).Get<Image>()!;
        Frames();
        Assert.Equal((.5f, null), (image.GroupAlpha, image.Clip));
        holder.Place.SetParent(outer.Place);
        outer.Add<ClipArea>();
        Frames();
        Assert.Equal((.25f, 5), (image.GroupAlpha, image.Clip!.Value.Width));
    }

    /// <summary>
    /// Both later results are .5 for different reasons: first the inner group ignores the outer
    /// one, then it is off and only the outer one counts.
    /// </summary>
    [Fact]
    public void Group_alphas_multiply_down_the_branch()
    {
        var outer = Solid(0, 0, 10, 10);
        var inner = Solid(0, 0, 10, 10, outer);
        var image = Solid(0, 0, 10, 10, inner).Get<Image>()!;
        outer.Add<Group>().Alpha = .5f;
        var group = inner.Add<Group>();
        group.Alpha = .5f;
        Frames();
        Assert.Equal(.25f, image.GroupAlpha);
        group.IgnoreParents = true;
        Assert.Equal(.5f, image.GroupAlpha);
        group.Active = false;
        Frames();
        Assert.Equal(.5f, image.GroupAlpha);
    }

    /// <summary>
    /// In world units outer covers 0 to 10 and inner 5 to 15, so their overlap runs from 5 to 10.
    /// An area does not clip the widget on its own object, only what lies below it.
    /// </summary>
    [Fact]
    public void Clip_areas_cut_each_other()
    {
        var outer = Solid(540, 960, 100, 100);
        var inner = Solid(50, 50, 100, 100, outer);
        var image = Solid(0, 0, 10, 10, inner).Get<Image>()!;
        outer.Add<ClipArea>();
        inner.Add<ClipArea>();
        Frames();
        Assert.Null(outer.Get<Image>()!.Clip);
        Assert.Equal(new Rect(0, 0, 10, 10), inner.Get<Image>()!.Clip);
        Assert.Equal(new Rect(5, 5, 5, 5), image.Clip);
    }

    sealed class Counting : Widget
    {
        public int Fills;
        protected internal override void Fill(WidgetMesh mesh) => Fills++;
    }

    /// <summary>
    /// Two changes before one frame cost one fill. Moving costs none, a new size costs one, and a
    /// change made while the object is off waits until it is on again.
    /// </summary>
    [Fact]
    public void A_widget_is_filled_once_after_each_change()
    {
        var widget = Box(0, 0, 10, 10).Add<Counting>();
        Frames(3);
        Assert.Equal(1, widget.Fills);
        widget.Color = Color.Red;
        widget.MarkChanged();
        Frames(3);
        Assert.Equal(2, widget.Fills);
        widget.Object.Place.LocalPosition += new Vector3(5, 5);
        Frames(3);
        Assert.Equal(2, widget.Fills);
        widget.Object.Rect!.Width = 20;
        Frames(3);
        Assert.Equal(3, widget.Fills);
        widget.Object.Active = false;
        widget.MarkChanged();
        Frames();
        Assert.Equal(3, widget.Fills);
        widget.Object.Active = true;
        Frames();
        Assert.Equal(4, widget.Fills);
    }

    /// <summary>
    /// The 10 rows hold 15 pairs of images, hence 300 drawn widgets. A row needs 15 × 60 + 14 × 4 =
    /// 956 of its 1000 units, so its content fits.
    /// </summary>
    [Fact]
    public void A_steady_frame_allocates_nothing()
    {
        for (var row = 0; row < 10; row++)
        {
            var line = Box(0, row * 100, 1000, 100);
            line.Add<Row>().Spacing = 4;
            line.Add<ClipArea>();
            for (var i = 0; i < 15; i++)
                Solid(0, 0, 50, 50, Solid(0, 0, 60, 60, line)).Add<Button>();
        }
        // Runs in first, so that one-time allocations are not counted.
        Frames(100);
        Assert.Equal(300, Root.Drawn.Count);
        Assert.Equal(0, Allocations.Of(() =>
        {
            for (var i = 0; i < 20; i++)
            {
                Pointers.Update();
                Layout.UpdateAll();
            }
        }));
    }
}
