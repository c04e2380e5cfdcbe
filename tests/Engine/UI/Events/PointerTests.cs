/*
 * Checks how the pointer turns a position and a held button into down, up, click, drag, drop,
 * enter and leave calls. A test builds rectangles, puts recording components on them with Give,
 * and drives the pointer frame by frame with Hold, Hover and Tap. The recorders write into one
 * shared list in the order they are called. Expect compares that list with a line of text and
 * empties it, so the next step sees only newer events.
 */
namespace Tests;

public sealed class PointerTests : InterfaceTest
{
    readonly List<string> calls = [];

    /// <summary>Records the events that reach it.</summary>
    abstract class Noting : Component
    {
        /// <summary>
        /// Give sets this right after adding the component; without it the first Note would throw.
        /// </summary>
        public List<string> Calls;
        protected void Note(string call) => Calls.Add($"{Object.Name} {call}");
    }

    sealed class Press : Noting, IPointerDown, IPointerUp, IPointerClick
    {
        public Action? Clicked;
        public void OnPointerDown(PointerEvent e) => Note("down");
        public void OnPointerUp(PointerEvent e) => Note("up");
        public void OnPointerClick(PointerEvent e)
        {
            Note("click");
            Clicked?.Invoke();
        }
    }

    sealed class Drag : Noting, IDragStart, IDrag, IDragEnd
    {
        public void OnDragStart(PointerEvent e) => Note("start");
        public void OnDrag(PointerEvent e) => Note("drag");
        public void OnDragEnd(PointerEvent e) => Note("end");
    }

    sealed class Drop : Noting, IDrop
    {
        public void OnDrop(PointerEvent e) => Note($"drop {e.Dragged}");
    }

    sealed class Cross : Noting, IPointerEnter, IPointerLeave
    {
        public void OnPointerEnter(PointerEvent e) => Note("enter");
        public void OnPointerLeave(PointerEvent e) => Note("leave");
    }

    /// <summary>
    /// Refuses the point (40, 40) used by the theory on obstacles, as 40 is not above 50.
    /// </summary>
    sealed class Refusing : Widget
    {
        protected internal override void Fill(WidgetMesh mesh) { }
        public override bool IsHit(Vector2 screenPoint, Camera? camera) => screenPoint.X > 50;
    }

    sealed class Filter : Component, IHitFilter
    {
        public bool IsHit(Vector2 screenPoint, Camera? camera) => screenPoint.X > 50;
    }

    /// <summary>
    /// Throws during the search for a target, before any event handler is involved.
    /// </summary>
    sealed class Broken : Component, IHitFilter
    {
        public bool IsHit(Vector2 screenPoint, Camera? camera) => throw new("broken");
    }

    T Give<T>(SceneObject to) where T : Noting
    {
        var added = to.Add<T>();
        added.Calls = calls;
        return added;
    }

    void Expect(string expected)
    {
        Assert.Equal(expected, string.Join(", ", calls));
        calls.Clear();
    }

    /// <summary>
    /// At (25, 25) b is on top but has no press handler, so the press climbs to its parent a. The
    /// object behind covers the point too and gets nothing: events climb the tree and don't fall
    /// through to what lies below.
    /// </summary>
    [Fact]
    public void The_nearest_handler_above_the_topmost_hit_gets_each_event()
    {
        Give<Press>(Solid(0, 0, 200, 200, name: "behind"));
        var a = Solid(0, 0, 100, 100, name: "a");
        Give<Press>(a);
        Give<Cross>(Solid(0, 0, 50, 50, a, "b"));
        Frames();
        Tap(25, 25);
        Expect("b enter, a down, a click, a up");
        Tap(75, 75);
        Expect("b leave, a down, a click, a up");
        Tap(150, 150);
        Expect("behind down, behind click, behind up");
        Tap(300, 300);
        Expect("");
    }

    /// <summary>
    /// The failing widget lies in front of a. It counts as not hit, so the search goes on to a, and
    /// the error is still reported.
    /// </summary>
    [Fact]
    public void A_mistake_in_one_widget_leaves_the_others_their_events()
    {
        Give<Press>(Solid(0, 0, 100, 100, name: "a"));
        Solid(0, 0, 100, 100).Add<Broken>();
        Frames();
        Tap(50, 50);
        Expect("a down, a click, a up");
        Assert.Contains("broken", TakeError());
        IgnoreErrors();
    }

    [Fact]
    public void All_enabled_components_of_the_object_get_it()
    {
        var a = Solid(0, 0, 100, 100, name: "a");
        var off = Give<Press>(a);
        Give<Press>(a);
        Give<Press>(a);
        off.Active = false;
        Frames();
        Hold(50, 50);
        Expect("a down, a down");
    }

    /// <summary>
    /// Released over b, the press gives a its up without a click, and b gets nothing. Leaving does
    /// not end the press: in the second part the pointer stays away for 100 frames, comes back and
    /// still clicks.
    /// </summary>
    [Fact]
    public void Up_follows_the_pressed_object_click_needs_the_pointer_on_it()
    {
        Give<Press>(Solid(0, 0, 100, 100, name: "a"));
        Give<Press>(Solid(100, 0, 100, 100, name: "b"));
        Frames();
        Hold(50, 50);
        Hold(150, 50);
        Hover(150, 50);
        Expect("a down, a up");
        Hold(50, 50);
        Hold(150, 50);
        Frames(100);
        Hold(60, 50);
        Hover(60, 50);
        Expect("a down, a click, a up");
    }

    /// <summary>
    /// The flag takes the click from the current press only; the next tap clicks without a reset
    /// here.
    /// </summary>
    [Fact]
    public void A_press_that_has_acted_while_it_was_held_is_no_click()
    {
        Give<Press>(Solid(0, 0, 100, 100, name: "a"));
        Frames();
        Hold(50, 50);
        Pointers.HasActed = true;
        Hover(50, 50);
        Expect("a down, a up");
        Tap(50, 50);
        Expect("a down, a click, a up");
    }

    /// <summary>
    /// The first click puts a new object over the opener. The second tap hits it two frames later
    /// and gives down and up but no click, so a quick double click can't trigger what has just
    /// appeared. After 30 more frames a tap clicks again.
    /// </summary>
    [Fact]
    public void The_second_press_of_a_double_click_spares_what_the_first_has_opened()
    {
        var opener = Give<Press>(Solid(0, 0, 100, 100, name: "opener"));
        opener.Clicked = () => Give<Press>(Solid(0, 0, 100, 100, name: "opened"));
        Frames();
        Tap(50, 50);
        Frames(2);
        Tap(50, 50);
        Expect("opener down, opener click, opener up, opened down, opened up");
        Frames(30);
        Tap(50, 50);
        Expect("opened down, opened click, opened up");
    }

    /// <summary>
    /// A first tap that hits no widget counts as half of a double click too.
    /// </summary>
    [Fact]
    public void A_double_click_on_the_scene_behind_spares_what_it_has_opened()
    {
        Frames();
        Tap(50, 50);
        Give<Press>(Solid(0, 0, 100, 100, name: "opened"));
        Frames(2);
        Tap(50, 50);
        Expect("opened down, opened up");
        Frames(30);
        Tap(50, 50);
        Expect("opened down, opened click, opened up");
    }

    /// <summary>
    /// A drag starts 10 units from the press: 59 is 9 away and does nothing, 60 starts it. A frame
    /// without movement sends no drag, and going back to 55 does not end it. The dragged object is
    /// also the pressed one, so the press survives and still clicks.
    /// </summary>
    [Fact]
    public void A_release_comes_as_click_up_drop_drag_end()
    {
        var a = Solid(0, 0, 100, 100, name: "a");
        Give<Press>(a);
        Give<Drag>(a);
        Give<Drop>(a);
        Frames();
        Hold(50, 50);
        Hold(50, 59);
        Expect("a down");
        Hold(50, 60);
        Expect("a start, a drag");
        Hold(50, 60);
        Expect("");
        Hold(50, 55);
        Hover(50, 55);
        Expect("a drag, a click, a up, a drop a, a end");
    }

    /// <summary>
    /// The press belongs to cell, the drag to its parent. When the drag starts, cell gets its up at
    /// once, and the release brings no click although the pointer is still inside cell.
    /// </summary>
    [Fact]
    public void A_drag_of_something_above_ends_the_press()
    {
        var list = Solid(0, 0, 500, 500, name: "list");
        Give<Drag>(list);
        Give<Press>(Solid(0, 0, 100, 100, list, "cell"));
        Frames();
        Hold(50, 50);
        Hold(50, 80);
        Expect("cell down, cell up, list start, list drag");
        Hover(50, 80);
        Expect("list end");
    }

    /// <summary>
    /// The target gets its drop before the dragged object gets its end.
    /// </summary>
    [Fact]
    public void A_drop_reaches_what_lies_under_the_pointer()
    {
        var icon = Solid(0, 0, 100, 100, name: "icon");
        Give<Drag>(icon);
        Give<Drop>(Solid(200, 0, 100, 100, name: "slot"));
        Frames();
        Hold(50, 50);
        Hold(250, 50);
        Hover(250, 50);
        Expect("icon start, icon drag, slot drop icon, icon end");
    }

    [Fact]
    public void Enter_and_leave_go_on_while_the_button_is_held()
    {
        Give<Cross>(Solid(0, 0, 100, 100, name: "a"));
        Frames();
        Hold(50, 50);
        Hold(150, 50);
        Hold(50, 50);
        Hover(150, 50);
        Expect("a enter, a leave, a enter, a leave");
    }

    [Fact]
    public void Switched_off_during_a_press_gives_up_and_no_click()
    {
        var a = Solid(0, 0, 100, 100, name: "a");
        Give<Press>(a);
        Give<Drag>(a);
        Frames();
        Hold(50, 50);
        Hold(50, 70);
        calls.Clear();
        // Works inside the setter: up and end are expected before another frame runs.
        Pointers.Active = false;
        Expect("a up, a end");
        Hover(50, 70);
        Tap(50, 50);
        // This press begins while the pointer is off and is still held when it comes back on. It
        // stays without events until the button is released.
        Hold(50, 50);
        Pointers.Active = true;
        Hold(50, 50);
        Hover(50, 50);
        Expect("");
        Tap(50, 50);
        Expect("a down, a click, a up");
    }

    /// <summary>
    /// The handler switches the pointer off in the middle of a release, before up is sent. Both the
    /// switch and the release could send it, and a must get it once.
    /// </summary>
    [Fact]
    public void Switched_off_by_a_click_still_gives_up_once()
    {
        var press = Give<Press>(Solid(0, 0, 100, 100, name: "a"));
        press.Clicked = () => Pointers.Active = false;
        Frames();
        Tap(50, 50);
        Expect("a down, a click, a up");
    }

    /// <summary>
    /// Both boxes cover (40, 40) and front is drawn later, so it wins unless the obstacle removes
    /// it. A group of alpha 0 and a bare HitArea don't: they still take hits.
    /// </summary>
    [Theory]
    [InlineData("a widget without hits")]
    [InlineData("a group without hits")]
    [InlineData("a group of alpha 0", "front")]
    [InlineData("a clip area")]
    [InlineData("a refused point")]
    [InlineData("a filter")]
    [InlineData("a corner outside the polygon")]
    [InlineData("a canvas without hits")]
    [InlineData("a lower canvas")]
    [InlineData("an invisible area", "front")]
    public void The_front_takes_hits_unless_there_is(string obstacle, string expected = "back")
    {
        Solid(0, 0, 100, 100, name: "back");
        var holder = Box(0, 0, 100, 100);
        var front = Box(0, 0, 100, 100, holder, "front");
        switch (obstacle)
        {
            case "a widget without hits": front.Add<Image>().TakesHits = false; break;
            case "a group without hits": front.Add<Image>(); holder.Add<Group>().TakesHits = false; break;
            case "a group of alpha 0": front.Add<Image>(); holder.Add<Group>().Alpha = 0; break;
            // The clip area ends at x = 20, so the point at 40 is cut off.
            case "a clip area": front.Add<Image>(); holder.Rect!.Width = 20; holder.Add<ClipArea>(); break;
            case "a refused point": front.Add<Refusing>(); break;
            case "a filter": front.Add<Image>(); front.Add<Filter>(); break;
            // The corners form the upper right triangle, where x + y is at least 100; the point
            // gives only 80.
            case "a corner outside the polygon": front.Add<HitArea>().Corners = [new(0, 100), new(100, 100), new(100, 0)]; break;
            case "a canvas without hits": front.Add<Image>(); (holder.Add<Canvas>().OwnOrder, holder.Get<Canvas>()!.TakesHits) = (true, false); break;
            case "a lower canvas": front.Add<Image>(); (holder.Add<Canvas>().OwnOrder, holder.Get<Canvas>()!.Order) = (true, -1); break;
            case "an invisible area": front.Add<HitArea>(); break;
        }
        Frames();
        List<Widget> under = [];
        Pointers.Under(new Vector2(40, 40), under);
        Assert.Equal(expected, under[0].Object.Name);
    }

    /// <summary>
    /// Turned by 60°, the card looks half as wide: 50 × cos 60° = 25 on either side of x = 150,
    /// about 125 to 175. So 130 hits and 120 misses, though the unturned card covers both.
    /// </summary>
    [Fact]
    public void Finds_widgets_turned_in_space()
    {
        var card = Solid(100, 100, 100, 100, name: "card");
        card.Rect!.Pivot = new Vector2(.5f, .5f);
        card.Place.LocalAngles = new Vector3(0, 60, 0);
        Frames();
        List<Widget> under = [];
        Pointers.Under(new Vector2(130, 150), under);
        Assert.Single(under);
        Pointers.Under(new Vector2(120, 150), under);
        Assert.Empty(under);
    }

    /// <summary>
    /// Send needs no pointer and no frame. It returns whether the object had a handler of that
    /// kind, and null gives false.
    /// </summary>
    [Fact]
    public void Code_can_send_any_kind_to_an_object()
    {
        var a = Solid(0, 0, 100, 100, name: "a");
        Assert.False(Pointers.Send<IPointerClick>(a));
        Assert.False(Pointers.Send<IPointerClick>(null));
        Give<Press>(a);
        Assert.True(Pointers.Send<IPointerClick>(a));
        Assert.False(Pointers.Send<IDrop>(a));
        Expect("a click");
    }

    /// <summary>
    /// The first recorder notes its click and then throws; the second still gets the click, and
    /// both get the up.
    /// </summary>
    [Fact]
    public void An_exception_ends_only_its_own_call()
    {
        var a = Solid(0, 0, 100, 100, name: "a");
        Give<Press>(a).Clicked = () => throw new InvalidOperationException("broken");
        Give<Press>(a);
        Frames();
        Tap(50, 50);
        Expect("a down, a down, a click, a click, a up, a up");
        Assert.Contains("broken", TakeError());
    }
}
