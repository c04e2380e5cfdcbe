/*
 * Checks how XML templates become objects: filling fields, reading values, placing rectangles,
 * wiring events, building on other templates, reporting mistakes and copying. Small templates go
 * through Read and Mistake, which wrap the given lines in a SampleBoard. Those that refer to each
 * other are written as files and loaded through Resources. Most results are then read from the
 * board's fields or from its list Calls.
 */
namespace Tests;

public class TemplateTests : ContentTest
{
    static SampleBoard Read(string inside, string attributes = "") =>
        Template.Read($"<SampleBoard {attributes}>\n<SampleTimer field='title'/>\n{inside}\n</SampleBoard>", "board.xml").Get<SampleBoard>()!;

    /// <summary>
    /// Returns the message and fails the test if the template is read without a mistake.
    /// </summary>
    static string Mistake(string inside, string attributes = "") =>
        Assert.Throws<TemplateException>(() => Read(inside, attributes)).Message;

    [Fact]
    public void Hands_parts_to_the_fields_above()
    {
        // One element may fill several fields, each with the part of it that fits: the object, its
        // RectPlace or its Place. What stands in "also" goes onto the same object instead of below
        // it.
        var board = Read("""
            <Image field="box frame anywhere">
                <SampleItem field="items row"/>
                <SampleItem name="b" field="items"><also><SampleTimer field="timer" seconds="2"/></also></SampleItem>
                <SampleItem><also><SampleTimer/></also><SampleItem field="item"/></SampleItem>
            </Image>
            """);
        // An element without a name is called after the first field it fills.
        Assert.Equal("title", board.title.Object.Name);
        Assert.Same(board.box!.Place, board.frame);
        Assert.Same(board.frame, board.anywhere);
        Assert.Equal(["items", "b"], board.items.Select(item => item.Object.Name));
        Assert.Same(board.items[0], Assert.Single(board.row));
        Assert.Equal(2, board.timer!.Seconds);
        // The timers come in template order: title, the one on "b", then the one on the last item.
        // The inner item's field goes to the nearest object above that has it, here this timer and
        // not the board.
        Assert.Equal("item", board.Object.GetAllBelow<SampleTimer>()[2].item!.Object.Name);
    }

    [Fact]
    public void Reads_values()
    {
        // "#far" is used before the object of that name appears, so references are settled after
        // the whole template has been read. Member names match in any letter case.
        var board = Read("""
            <SampleBoard.layers><SampleLayer Speed=".5" Layer="#far"/><SampleLayer><SampleLayer.Steps><Item>1</Item><Item>2</Item></SampleLayer.Steps></SampleLayer></SampleBoard.layers>
            <SampleBoard.pair second="fancy"/>
            <SampleBoard.gradient>0 #000000, 1 #FFFFFF .5</SampleBoard.gradient>
            <SampleBoard.curve after="Loop">0 0, 1 2</SampleBoard.curve>
            <SampleBoard.record title="inline"/>
            <Object name="far"/>
            <SampleItem name="x"/>
            """, "kind='fancy' color='#FF0000' number='7' words='one two, three' other='#x' b='2' a='1' rayMask='3'");
        Assert.Equal(SampleKind.Fancy, board.kind);
        Assert.Equal(SampleKind.Fancy, board.pair.Second);
        Assert.Equal((.5f, "far"), (board.layers[0].Speed, board.layers[0].Layer!.Name));
        Assert.Equal([1, 2], board.layers[1].Steps);
        Assert.Equal(.5f, board.gradient!.Alphas[1].Alpha);
        Assert.Equal((2f, CurveWrap.Loop), (board.curve!.Keys[1].Value, board.curve.After));
        // OnRead also runs, once, for a record written inside a template.
        Assert.Equal(("inline", 1), (board.record!.Title, board.record.Read));
        Assert.Equal(Color.Red, board.color);
        Assert.Equal(7, board.number);
        // The comma separates entries, so a space may stand within one.
        Assert.Equal(["one two", "three"], board.words);
        Assert.Equal("x", board.other!.Object.Name);
        Assert.Equal((1, 2, 3), (board.a, board.b, board.rayMask));
    }

    /// <summary>
    /// The expected x and y are measured from the lower left corner of a 400 by 300 parent. An area
    /// gives the margins left, top, right and bottom: '10 20 30 40' leaves a width of 400 - 10 - 30
    /// = 360 and a height of 300 - 20 - 40 = 240, starting at 10, 40. A "-" frees that side and
    /// lets size decide: a height of 50 under a top margin of 20 puts y at 300 - 20 - 50 = 230.
    /// </summary>
    [Theory]
    [InlineData("", 0, 0, 400, 300)]
    [InlineData("area='10 20 30 40'", 10, 40, 360, 240)]
    [InlineData("area='10 20 30 -' size='0 50'", 10, 230, 360, 50)]
    [InlineData("at='top' size='100 40'", 150, 260, 100, 40)]
    [InlineData("at='topleft' size='100 40' offset='10 20'", 10, 240, 100, 40)]
    [InlineData("at='topleft' size='100 40' offset='60 50' pivot='center'", 10, 230, 100, 40)]
    [InlineData("size='100 40'", 150, 130, 100, 40)]
    [InlineData("at='fill'", 0, 0, 400, 300)]
    public void Places_rectangles(string words, float x, float y, float width, float height)
    {
        var rect = Read($"<Image name='image' {words}/>", "size='400 300'").Object.Child("image")!.Rect!;
        var corners = new Vector3[4];
        rect.WorldCorners(corners);
        // The parent is centred on the origin, so half its size is taken off to compare with world
        // corners. The first corner is the lower left one.
        Assert.Equal((x - 200, y - 150, width, height), (corners[0].X, corners[0].Y, rect.Width, rect.Height));
    }

    [Fact]
    public void Places_objects_of_the_world()
    {
        var o = Template.Read("<Object at='1 2 3' scale='2' turn='0 90 0' tag='enemy' layer='5' active='false'/>", "stone.xml");
        Assert.Null(o.Rect);
        // The root has no name attribute and is called after its file.
        Assert.Equal(("stone", "enemy", 5, false), (o.Name, o.Tag, o.Layer, o.Active));
        Assert.Equal(new Vector3(1, 2, 3), o.Place.LocalPosition);
        // A single number scales all three axes.
        Assert.Equal(new Vector3(2, 2, 2), o.Place.LocalScale);
        Assert.Equal(90, o.Place.LocalAngles.Y, .01f);
    }

    [Fact]
    public void Television_has_its_own_values()
    {
        // A value with ".tv" replaces the plain one when App.Television is on at the time of
        // reading. Here the area also takes over from at='top', as the anchors stretched to the
        // full parent show.
        const string text = "<SampleTimer field='title'/><Image name='image' at='top' size='10 10' area.tv='1 1 1 1' active.tv='false'/>";
        Assert.True(Template.Read($"<SampleBoard a='1' a.tv='2'>{text}</SampleBoard>", "x").Child("image")!.Active);
        App.Television = true;
        var board = Template.Read($"<SampleBoard a='1' a.tv='2'>{text}</SampleBoard>", "x");
        Assert.Equal(2, board.Get<SampleBoard>()!.a);
        Assert.False(board.Child("image")!.Active);
        Assert.Equal(Vector2.One, board.Child("image")!.Rect!.AnchorMax);
    }

    [Theory]
    [InlineData("pressed='Close'", "close")]
    [InlineData("pressed='OnTab(2); Close'", "tab 2", "close")]
    [InlineData("pressed='Choose(#it)'", "item it")]
    [InlineData("slid='OnValue'", "value 5")]
    [InlineData("slid='Close'", "close")]
    public void Events_call_methods(string attribute, params string[] calls)
    {
        var board = Read($"<SampleItem name='it' {attribute}/>");
        var item = board.Object.GetBelow<SampleItem>()!;
        item.Pressed.Raise();
        // OnValue takes the event's value of 5, while Close has no parameter and is called without
        // it.
        item.Slid.Raise(5);
        Assert.Equal(calls, board.Calls);
    }

    [Fact]
    public void Events_reach_other_objects()
    {
        var board = Read("<Toggle changed='#page.Active'/><SampleItem name='page'><Object name='hint'/></SampleItem><SampleItem pressed='#hint.Active(false)'/>").Object;
        var page = board.Child("page")!;
        // Without brackets the member receives the event's own value, here false; with brackets it
        // receives the one written there. Both targets are found by name, even when they come
        // later or lie deeper.
        board.GetBelow<Toggle>()!.Changed.Raise(false);
        Assert.False(page.Active);
        board.GetAllBelow<SampleItem>()[^1].Pressed.Raise();
        Assert.False(page.Child("hint")!.Active);
    }

    [Fact]
    public void Events_call_static_methods()
    {
        // The counter is static and may have been raised elsewhere, so the difference is tested: 1
        // by default and 3 as given.
        var before = SampleBoard.Shown;
        var board = Read("<SampleItem pressed='SampleBoard.Show; SampleBoard.Show(3)'/>");
        board.Object.GetBelow<SampleItem>()!.Pressed.Raise();
        Assert.Equal(before + 4, SampleBoard.Shown);
    }

    [Fact]
    public void Places_and_changes_other_templates()
    {
        Write("UI/Item/Cell.xml", "<SampleItem label='cell' next='#inner'><Image name='face' color='#FF0000'/><SampleItem name='inner'/></SampleItem>");
        Write("UI/Base.xml", "<SampleBoard a='1' b='1'><SampleTimer field='title'/><SampleItem name='one' label='old'><Object name='deep'/></SampleItem></SampleBoard>");
        // An element whose name exists in the base changes that object and adds its children after
        // the old ones. The board has an object "inner" of its own, to tempt the "#inner" inside
        // each cell.
        Write("UI/Board.xml", """
            <SampleBoard from="ui/base" b="2">
                <Object name="one" label="new"><Object name="added"/></Object>
                <SampleItem name="inner"/>
                <use path="UI/Item/Cell" name="first" field="items" label="changed"><Object name="more"/></use>
                <use path="cell" field="items"/>
            </SampleBoard>
            """);
        var board = Resources.Load<SampleBoard>("UI/Board")!;
        // The value a is kept from the base, and b is overridden.
        Assert.Equal((1, 2), (board.a, board.b));
        var one = board.Object.Child("one")!;
        Assert.Equal("new", one.Get<SampleItem>()!.Label);
        Assert.Equal(["deep", "added"], [one.Place.Child(0).Object.Name, one.Place.Child(1).Object.Name]);
        Assert.Equal(["changed", "cell"], board.items.Select(item => item.Label));
        Assert.Equal("first", board.items[0].Object.Name);
        Assert.NotNull(board.items[0].Object.Child("more"));
        // Each cell's reference must lead to the "inner" right below that cell, not to the board's
        // or the other cell's.
        Assert.All(board.items, item => Assert.Same(item.Object.Place, item.next!.Place.Parent));
    }

    [Theory]
    [InlineData("label", "caption")]
    [InlineData("caption", "label")]
    public void A_member_can_have_two_names(string before, string after)
    {
        // The base uses one name and the derived template the other. Both must reach the same
        // member, or the old value would survive in the second.
        Write("UI/Base.xml", $"<SampleItem {before}='old'/>");
        Write("UI/Changed.xml", $"<SampleItem from='UI/Base' {after}='new'/>");
        Assert.Equal(("old", "new"), (Resources.Load<SampleItem>("UI/Base")!.Label, Resources.Load<SampleItem>("UI/Changed")!.Label));
    }

    [Fact]
    public void Reads_records()
    {
        Write("data/one.xml", "<SampleRecord title='t' points='1 2 3, 4 5 6'><SampleRecord.Inner speed='3'/></SampleRecord>");
        var record = Resources.Load<SampleRecord>("Data/One")!;
        Assert.Equal(("one", "t", 1), (record.Name, record.Title, record.Read));
        Assert.Equal(new Vector3(4, 5, 6), record.Points[1]);
        Assert.Equal(3, record.Inner!.Speed);
        // Asking for the base type must give the record already loaded, not a second one.
        Assert.Same(record, Resources.Load<Engine.Record>("DATA/ONE"));
    }

    [Theory]
    [InlineData("<Imagee/>", "board.xml(3): There is no Component of the name Imagee")]
    [InlineData("<Widget/>", "board.xml(3): There is no Component of the name Widget")]
    [InlineData("<SampleItem>x</SampleItem>", "board.xml(3): SampleItem holds text")]
    [InlineData("<SampleItem labl='x'/>", "board.xml(3): SampleItem has no labl")]
    [InlineData("<Object labl='x'/>", "board.xml(3): Object has no labl")]
    [InlineData("\n<SampleTimer seconds='x'/>", "board.xml(4): \"x\" is no number")]
    [InlineData("<SampleItem field='nothing'/>", "board.xml(3): Nothing above has a public field nothing")]
    [InlineData("<SampleItem field='timer'/>", "board.xml(3): The field timer of SampleBoard takes no SampleItem")]
    [InlineData("<SampleTimer field='title'/>", "board.xml(3): The field title of SampleBoard is filled already")]
    [InlineData("<SampleItem pressed='Nothing'/>", "board.xml(3): There is no public method for Nothing")]
    [InlineData("<SampleItem next='#a'/>", "board.xml(3): There is no object #a in this template")]
    [InlineData("<SampleItem name='a'/><SampleItem name='a' next='#a'/>", "board.xml(3): Several objects have the name #a")]
    [InlineData("<Image at='middle'/>", "board.xml(3): \"middle\" is none of topleft")]
    [InlineData("<use path='none'/>", "board.xml(3): There is no template none")]
    [InlineData("<SampleItem labl='x'/>\n<Image at='middle'/>", "board.xml(3): SampleItem has no labl", "board.xml(4): \"middle\" is none")]
    [InlineData("<a><b></a>", "board.xml(3): ")]
    public void Names_file_and_line_of_each_mistake(string inside, params string[] expected)
    {
        var lines = Mistake(inside).Split('\n');
        // The count is compared too, so a mistake that causes a follow-up message would fail here.
        Assert.Equal(expected.Length, lines.Length);
        Assert.All(expected, text => Assert.Contains(lines, line => line.StartsWith(text, StringComparison.Ordinal)));
    }

    [Fact]
    public void A_reference_that_may_not_be_absent_must_be_filled()
    {
        var e = Assert.Throws<TemplateException>(() => Template.Read("<Object>\n<SampleBoard/></Object>", "x.xml"));
        Assert.StartsWith("x.xml(2): SampleBoard.title is not filled", e.Message);
        // The exception carries the place as values as well, so a caller need not take the message
        // apart.
        Assert.Equal(("x.xml", 2), (e.File, e.Line));
    }

    [Fact]
    public void Templates_may_name_each_other()
    {
        Write("a.xml", "<SampleItem next='b'/>");
        Write("b.xml", "<SampleItem next='a'/>");
        // Reading a needs b, which needs a again. The a that is still being read must be handed
        // out, or the two would load each other without end.
        var a = Resources.Load<SampleItem>("a")!;
        Assert.Same(a, a.next!.next);
    }

    [Fact]
    public void A_copy_refers_to_its_own_parts()
    {
        // The template refers to its own parts in each way that a copy has to redirect: a plain
        // field, a list, an object inside a nested layer and an event's target and argument.
        var board = Read("""
            <SampleItem name="x" field="items" pressed="Choose(#x)"/>
            <SampleBoard.layers><SampleLayer Speed="2" Layer="#x"/></SampleBoard.layers>
            """, "other='#x' a='3'");
        var copy = board.Object.Clone().Get<SampleBoard>()!;
        var item = copy.Object.Child("x")!.Get<SampleItem>()!;
        Assert.Equal((3, 2), (copy.a, copy.layers[0].Speed));
        Assert.Same(item, copy.other);
        Assert.Same(item, Assert.Single(copy.items));
        // Layers are not components, so this shows that the copy also follows references held by
        // plain nested objects.
        Assert.Same(item.Object, copy.layers[0].Layer);
        Assert.NotSame(board.title, copy.title);
        item.Pressed.Raise();
        Assert.Equal(["item x"], copy.Calls);
        // If the copied event still pointed to the first board, the call would be noted here.
        Assert.Empty(board.Calls);
    }
}
