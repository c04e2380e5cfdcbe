/*
 * Checks how layout groups place and size their children. With builds a group and its child boxes,
 * a frame or Layout.Update carries out the layout, and Places writes the result as one line of
 * text with left, top, width and height per child. Several tests then change a size, a text or the
 * tree and run one more frame, which shows that the change is noticed and reaches parents and
 * neighbours in that frame.
 */
namespace Tests;

public sealed class LayoutTests : InterfaceTest
{
    /// <summary>Left, top, width and height of each child, counted from the parent's upper left corner.</summary>
    static string Places(SceneObject parent) => string.Join(' ', Enumerable.Range(0, parent.Place.ChildCount).Select(i =>
    {
        // A child's position is that of its pivot, so its area is added to get the edges. Heights
        // are counted up from below, so the top is subtracted from the parent's top to count
        // downwards. Inactive children are listed too.
        var rect = (RectPlace)parent.Place.Child(i);
        Rect area = rect.Area, room = parent.Rect!.Area;
        var at = rect.LocalPosition;
        return FormattableString.Invariant($"{at.X + area.X - room.X:0.##},{room.Top - at.Y - area.Top:0.##},{area.Width:0.##},{area.Height:0.##}");
    }));

    /// <summary>
    /// The group is set up before it has children; they are added afterwards in the order given,
    /// which is the order of Places.
    /// </summary>
    SceneObject With<T>(float width, float height, Action<T> set, params (float Width, float Height)[] children) where T : LayoutGroup
    {
        var o = Box(0, 0, width, height);
        set(o.Add<T>());
        foreach (var child in children)
            Box(0, 0, child.Width, child.Height, o);
        return o;
    }

    /// <summary>
    /// The children need 50 + 5 + 100 = 155 of the 270 units between the margins, so 115 are free.
    /// Centred, the row starts at 10 + 57.5 = 67.5; on the right, at 10 + 115 = 125. Each child is
    /// aligned by its own height within the 150 units from 20 to 170.
    /// </summary>
    [Theory]
    [InlineData(Align.TopLeft, "10,20,50,50 65,20,100,30")]
    [InlineData(Align.Center, "67.5,70,50,50 122.5,80,100,30")]
    [InlineData(Align.BottomRight, "125,120,50,50 180,140,100,30")]
    public void A_row_places_children_side_by_side(Align align, string expected)
    {
        var o = With<Row>(300, 200, row => (row.Left, row.Top, row.Right, row.Bottom, row.Spacing, row.Align) = (10, 20, 20, 30, 5, align), (50, 50), (100, 30));
        Frames();
        Assert.Equal(expected, Places(o));
    }

    sealed class Broken : Component, ILayoutSize
    {
        public float MinWidth => throw new("broken");
        public float MinHeight => 0;
        public float PreferredWidth => 0;
        public float PreferredHeight => 0;
        public float FlexibleWidth => 0;
        public float FlexibleHeight => 0;
    }

    [Fact]
    public void A_mistake_in_one_group_leaves_the_others_in_order()
    {
        // SizeWidth makes the row ask its children for their widths, which brings out the
        // exception.
        var broken = With<Row>(300, 200, row => row.SizeWidth = true, (50, 50));
        broken.Place.Child(0).Object.Add<Broken>();
        var o = With<Row>(300, 200, _ => { }, (50, 50), (100, 30));
        Frames();
        Assert.Equal("0,0,50,50 50,0,100,30", Places(o));
        Assert.Contains("broken", TakeError());
    }

    /// <summary>
    /// The weights are 1 and 2, so 300 is split into 100 and 200, and 150 into 50 and 100. The
    /// boxes' own height of 50 plays no part.
    /// </summary>
    [Fact]
    public void A_column_shares_free_room_by_weight()
    {
        var o = With<Column>(100, 300, column => (column.FillWidth, column.FillHeight) = (true, true), (50, 50), (50, 50));
        o.Place.Child(1).Object.Add<LayoutSize>().FlexibleHeight = 2;
        Frames();
        Assert.Equal("0,0,100,100 0,100,100,200", Places(o));
        o.Rect!.Height = 150;
        Frames();
        Assert.Equal("0,0,100,50 0,50,100,100", Places(o));
    }

    /// <summary>
    /// Wanted are 60 + 60 + 30 = 150, the least is 0 + 50 + 30 = 80, and there is room for 100. The
    /// 20 above the least are shared by how far each child can shrink, 60 to 10: 17.14 and 2.86.
    /// The third has no LayoutSize and keeps its 30.
    /// </summary>
    [Fact]
    public void Wanted_sizes_shrink_towards_the_least_when_there_is_no_room()
    {
        var o = With<Row>(100, 50, row => row.SizeWidth = true, (1, 10), (1, 10), (30, 10));
        for (var i = 0; i < 2; i++)
            o.Place.Child(i).Object.Add<LayoutSize>().PreferredWidth = 60;
        o.Place.Child(1).Object.Get<LayoutSize>()!.MinWidth = 50;
        Frames();
        Assert.Equal("0,0,17.14,10 17.14,0,52.86,10 70,0,30,10", Places(o));
    }

    /// <summary>
    /// With no count set, two cells of 40 and a gap of 5 fit into 100, and the third child wraps. A
    /// fixed count of columns wins over the width and may run past it: three need 130. Fixed rows
    /// fill downwards.
    /// </summary>
    [Theory]
    [InlineData(0, 0, "0,0,40,30 45,0,40,30 0,35,40,30")]
    [InlineData(3, 0, "0,0,40,30 45,0,40,30 90,0,40,30")]
    [InlineData(0, 3, "0,0,40,30 0,35,40,30 0,70,40,30")]
    public void A_grid_has_cells_of_one_size(int columns, int rows, string expected)
    {
        var o = With<Grid>(100, 200, grid => (grid.Cell, grid.Spacing, grid.Columns, grid.Rows) = (new(40, 30), new(5, 5), columns, rows), (1, 1), (1, 1), (1, 1));
        Frames();
        Assert.Equal(expected, Places(o));
    }

    /// <summary>
    /// Places still lists the hidden and the ignored child, so the checks look only at the end or
    /// the start of the line. The last step shows that the order of siblings decides the places.
    /// </summary>
    [Fact]
    public void Hidden_and_ignored_children_leave_no_gap()
    {
        var o = With<Column>(100, 100, _ => { }, (10, 10), (10, 20), (10, 30));
        o.Place.Child(0).Object.Active = false;
        Frames();
        Assert.EndsWith("0,0,10,20 0,20,10,30", Places(o));
        o.Place.Child(1).Object.Add<LayoutSize>().Ignored = true;
        o.Place.Child(0).Object.Active = true;
        Frames();
        Assert.EndsWith("0,10,10,30", Places(o));
        o.Place.Child(2).Index = 0;
        Frames();
        Assert.StartsWith("0,0,10,30 0,30,10,10", Places(o));
    }

    /// <summary>
    /// The inner box is stretched by its anchors and follows its parent without a frame. The column
    /// owns the width of the child, so the 30 set by hand lasts only until the next frame.
    /// </summary>
    [Fact]
    public void Sizes_of_groups_are_known_after_the_frame_those_of_anchors_at_once()
    {
        var o = With<Column>(100, 100, column => column.FillWidth = true, (10, 10));
        var child = (RectPlace)o.Place.Child(0);
        var inside = Box(0, 0, 0, 0, child.Object).Rect!;
        inside.AnchorMax = Vector2.One;
        Assert.Equal(10, inside.Width);
        Frames();
        Assert.Equal(100, inside.Width);
        child.Width = 30;
        Assert.Equal(30, inside.Width);
        Frames();
        Assert.Equal(100, inside.Width);
    }

    /// <summary>
    /// The inner column is 30 + 5 = 35 high, and the neighbour starts after the gap at 45. Later it
    /// is 60 + 40 + 5 = 105, and the neighbour moves to 115, in a single frame through both levels.
    /// </summary>
    [Fact]
    public void Boxes_grow_with_their_children_and_push_their_neighbours()
    {
        var o = With<Column>(200, 1000, column => column.Spacing = 10, (100, 50), (100, 20));
        var box = o.Place.Child(0).Object;
        box.Add<Column>().Bottom = 5;
        box.Add<FitContent>().Height = true;
        var item = Box(0, 0, 30, 30, box);
        Frames();
        Assert.Equal("0,0,100,35 0,45,100,20", Places(o));
        Box(0, 0, 30, 40, box);
        item.Rect!.Height = 60;
        Frames();
        Assert.Equal("0,0,100,105 0,115,100,20", Places(o));
    }

    /// <summary>
    /// The column must settle the width of 200 first, because the height of the text depends on
    /// where its lines break. A shorter value lowers the height and pulls the next child up.
    /// </summary>
    [Fact]
    public void A_wrapped_text_decides_its_height_by_its_width()
    {
        var o = With<Column>(200, 1000, column => (column.FillWidth, column.SizeHeight) = (true, true), (10, 10), (10, 10));
        var text = o.Place.Child(0).Object.Add<Text>();
        text.Value = "晓钟一响，百家门开，灯火照着长长的石阶。";
        Frames();
        var height = text.Rect.Height;
        Assert.Equal(text.HeightFor(200), height);
        Assert.Equal($"0,0,200,{height} 0,{height},200,10", Places(o));
        text.Value = "晓钟";
        Frames();
        Assert.True(text.Rect.Height < height / 2);
        Assert.Equal($"0,0,200,{text.Rect.Height} 0,{text.Rect.Height},200,10", Places(o));
    }

    [Fact]
    public void An_update_by_hand_need_not_wait_for_the_end_of_the_frame()
    {
        var o = With<Row>(200, 100, _ => { }, (10, 10), (10, 10));
        Layout.Update(o.Rect!);
        Assert.Equal("0,0,10,10 10,0,10,10", Places(o));
    }

    /// <summary>
    /// The height set by the tween reaches the column in the same frame: at 50, halfway from 0 to
    /// 100, the next child already starts at 50.
    /// </summary>
    [Fact]
    public void A_layout_height_driven_every_frame_moves_what_follows()
    {
        var o = With<Column>(100, 500, column => column.SizeHeight = true, (10, 10), (10, 10));
        var tween = o.Place.Child(0).Object.Add<TweenLayoutHeight>();
        (tween.From, tween.To) = (0, 100);
        Frames(1, 0);
        Frames(1, .5f);
        Assert.Equal("0,0,10,50 0,50,10,10", Places(o));
    }
}
