/*
 * Checks which calls a component gets, and in what order, as objects are made, shown, hidden,
 * moved, copied and destroyed. New and Tree build objects that carry a Probe, which records its
 * calls under the object's name and can run an action at a chosen one through Probe.On. Reading
 * Probe.Calls also empties the record, so each assert sees only what came since the last reading.
 * The record is static, and the constructor clears it for each test.
 */
namespace Tests.Objects;

public class LifeCycleTests : GameTest
{
    public LifeCycleTests() => Probe.Forget();

    static SceneObject New(string name, SceneObject? parent = null, bool active = true)
    {
        // Active is set before the Probe is added, so a probe on a hidden object is not even
        // created yet.
        var o = new SceneObject(name, parent ? parent.Place : null) { Active = active };
        o.Add<Probe>();
        return o;
    }

    /// <summary>A template: a with children b (with c below) and d.</summary>
    static SceneObject Tree()
    {
        var a = SceneObject.NewTemplate("a", false);
        a.Add<Probe>();
        New("c", New("b", a));
        New("d", a);
        return a;
    }

    [Fact]
    public void A_component_gets_its_calls_in_their_order()
    {
        // With an empty name the calls are recorded without a prefix.
        var o = New("");
        Assert.Equal("created enabled", Probe.Calls);
        Frames();
        // Physics is first stepped in the second frame.
        Assert.Equal("started frame late overlay", Probe.Calls);
        Frames();
        Assert.Equal("physics frame late overlay", Probe.Calls);
        o.Active = false;
        o.Active = true;
        Assert.Equal("disabled enabled", Probe.Calls);
        o.Destroy();
        // Destroy only marks the object. It counts as existing until the frame's late step is
        // over, and goes before the overlay.
        Assert.True(o);
        Frames();
        Assert.Equal("physics frame late disabled destroyed", Probe.Calls);
        Assert.False(o);
    }

    [Fact]
    public void A_copy_is_created_parents_first_and_then_enabled()
    {
        var copy = Tree().Clone();
        Assert.Equal("a.created b.created c.created d.created a.enabled b.enabled c.enabled d.enabled", Probe.Calls);
        copy.Active = false;
        Assert.Equal("a.disabled b.disabled c.disabled d.disabled", Probe.Calls);
        copy.DestroyNow();
        // The copy was already hidden, so no second disabled comes before destroyed.
        Assert.Equal("a.destroyed b.destroyed c.destroyed d.destroyed", Probe.Calls);
    }

    [Fact]
    public void What_is_hidden_is_created_when_it_is_first_shown_and_never_destroyed_before()
    {
        SceneObject top = new("top") { Active = false }, shown = New("a", top), never = New("b", top, active: false);
        Frames();
        Assert.Equal("", Probe.Calls);
        top.Active = true;
        Assert.Equal("a.created a.enabled", Probe.Calls);
        Assert.Equal((true, false, true), (shown.ActiveInTree, never.ActiveInTree, top.ActiveInTree));
        top.DestroyNow();
        // The hidden b was never created, so it gets no destroyed either.
        Assert.Equal("a.disabled a.destroyed", Probe.Calls);
    }

    [Fact]
    public void A_component_that_is_off_is_created_but_gets_no_other_calls()
    {
        var template = SceneObject.NewTemplate("", false);
        template.Add<Probe>().Active = false;
        var probe = template.Clone().Get<Probe>()!;
        Frames(2);
        Assert.Equal("created", Probe.Calls);
        // Send reaches a component that is off, and poked is recorded before enabled.
        probe.Object.Send("Poke");
        probe.Active = true;
        Assert.Equal("poked enabled", Probe.Calls);
        Frames();
        // Started waits for the first frame in which the component is on.
        Assert.StartsWith("started", Probe.Calls);
        probe.Active = false;
        Frames();
        Assert.Equal("disabled", Probe.Calls);
    }

    /// <summary>
    /// Creation goes through the whole tree before anything is enabled. With only b's component
    /// off, c goes on as usual; with b's object off, c below it is not created; with the root off,
    /// creation stops after b. A destroyed b gets no disabled, as it was never enabled.
    /// </summary>
    [Theory]
    [InlineData("the component", "a.created b.created c.created d.created a.enabled c.enabled d.enabled")]
    [InlineData("its object", "a.created b.created d.created a.enabled d.enabled")]
    [InlineData("the root", "a.created b.created")]
    [InlineData("itself for good", "a.created b.created b.destroyed d.created a.enabled d.enabled")]
    public void What_is_switched_off_while_being_created_is_not_enabled(string what, string calls)
    {
        Probe.On("b.created", () =>
        {
            var b = Scenes.FindObject("b")!;
            switch (what)
            {
                case "the component": b.Get<Probe>()!.Active = false; break;
                case "its object": b.Active = false; break;
                case "the root": b.Place.Root.Object.Active = false; break;
                case "itself for good": b.DestroyNow(); break;
            }
        });
        Tree().Clone();
        Assert.Equal(calls, Probe.Calls);
    }

    [Fact]
    public void Added_shown_and_copied_things_are_ready_when_the_call_returns_also_inside_other_calls()
    {
        var template = SceneObject.NewTemplate("item", false);
        template.Add<Probe>();
        Probe.On("b.created", () =>
        {
            var b = Scenes.FindObject("b")!;
            template.Clone(b.Place);
            Probe.On("b.poked", () => { });
            b.Get<Probe>()!.Poke();
        });
        Tree().Clone();
        // The item is cloned while the tree is still being created, yet is created and enabled in
        // full before c gets its turn. Only the tree's own enabling waits.
        Assert.Equal("a.created b.created item.created item.enabled b.poked c.created d.created a.enabled b.enabled c.enabled d.enabled", Probe.Calls);
    }

    [Fact]
    public void Starts_come_in_the_order_of_creation_and_what_a_frame_spawns_starts_in_the_next_one()
    {
        SceneObject a = New("a"), b = New("b");
        a.Active = false;
        // Hiding and showing a again must not move its start behind that of b.
        a.Active = true;
        Probe.On("b.started", () => New("c"));
        Probe.On("b.frame", () => New("d"));
        // Read only to empty the record.
        _ = Probe.Calls;
        Frames();
        // What a start spawns, c, is started in the same frame and gets its steps. What a frame
        // step spawns, d, is enabled at once but waits for the next frame to start.
        Assert.Equal(
            "a.started b.started c.created c.enabled c.started a.frame b.frame d.created d.enabled c.frame a.late b.late c.late a.overlay b.overlay c.overlay", Probe.Calls);
        Frames();
        Assert.StartsWith("d.started ", Probe.Calls);
    }

    [Fact]
    public void What_is_hidden_or_destroyed_in_a_frame_step_gets_no_further_steps()
    {
        SceneObject a = New("a"), b = New("b"), c = New("c"), d = New("d");
        Frames();
        // Runs in the middle of the frame step: a gets no late any more, b goes before its turn,
        // and c, off and on again, keeps its turn.
        Probe.On("a.frame", () =>
        {
            a.Active = false;
            b.DestroyNow();
            c.Active = false;
            c.Active = true;
        });
        _ = Probe.Calls;
        Frames();
        Assert.Equal(
            "a.physics b.physics c.physics d.physics a.frame a.disabled b.disabled b.destroyed c.disabled c.enabled c.frame d.frame c.late d.late c.overlay d.overlay", Probe.Calls);
    }

    [Fact]
    public void What_is_taken_out_of_a_dying_branch_lives_on()
    {
        SceneObject a = New("a"), b = New("b", a), c = New("c", a), pool = new("pool");
        // At this moment b has not been disabled yet, so it leaves without a single call. c is
        // moved out only after its disabled and is therefore enabled again instead of destroyed.
        Probe.On("a.disabled", () => b.Place.Parent = pool.Place);
        Probe.On("a.destroyed", () => c.Place.Parent = pool.Place);
        _ = Probe.Calls;
        a.DestroyNow();
        Assert.Equal("a.disabled c.disabled a.destroyed c.enabled", Probe.Calls);
        Assert.Equal((false, true, true, 2), ((bool)a, (bool)b, (bool)c, pool.Place.ChildCount));
    }

    [Fact]
    public void Marked_objects_count_until_the_frame_ends_also_those_marked_by_others_that_go()
    {
        SceneObject a = New("a"), b = New("b", a), c = New("c");
        a.DestroyChildren();
        // c is marked while the marked objects are being destroyed, and must still go in the same
        // frame.
        Probe.On("b.destroyed", () => c.Destroy());
        Assert.Equal((1, true), (a.Place.ChildCount, (bool)b));
        Frames();
        Assert.Equal((0, false, false, true), (a.Place.ChildCount, (bool)b, (bool)c, (bool)a));
        a.Destroy(after: .5f);
        // .4 seconds are short of the .5 and .6 are past it.
        Seconds(.4f);
        Assert.True(a);
        Seconds(.2f);
        Assert.False(a);
    }

    [Fact]
    public void One_component_can_go_alone()
    {
        var a = New("a");
        var probe = a.Get<Probe>()!;
        _ = Probe.Calls;
        a.Remove(probe);
        Assert.True(probe);
        Frames();
        // The component goes at the end of the frame like a marked object, but its object stays.
        Assert.EndsWith("a.late a.disabled a.destroyed", Probe.Calls);
        Assert.False(probe);
        Assert.Null(a.Get<Probe>());
        Frames();
        Assert.Equal("", Probe.Calls);
        // The place is part of each object and can't be removed.
        Assert.Throws<ArgumentException>(() => a.Remove(a.Place));
    }

    [Fact]
    public void A_reference_to_something_destroyed_tests_as_none()
    {
        SceneObject? a = new("a"), b = new("b");
        // Typed as object, the comparison with null would only test the reference, so Exists has
        // to answer for it.
        object untyped = a;
        Assert.True(a != null && a.Exists() && untyped.Exists());
        a.DestroyNow();
        Assert.True(a == null && !a && !untyped.Exists() && a != b && b != a);
        b.DestroyNow();
        // Both are destroyed and count as none, so they are equal, while a destroyed a differs
        // from a living b.
        Assert.True(a == b);
    }

    [Fact]
    public void Errors_end_only_their_own_call()
    {
        Probe.On("a.created", () => throw new("one"));
        Probe.On("a.enabled", () => throw new("two"));
        Probe.On("a.frame", () => throw new("three"));
        Probe.On("a.destroyed", () => throw new("four"));
        SceneObject a = New("a"), b = New("b", a);
        Frames();
        var probe = b.Get<Probe>()!;
        // What is handed to AtEnd runs when the component ends, before its disabled. The first
        // action throws, and the second must still poke.
        probe.AtEnd(() => throw new("five"));
        probe.AtEnd(probe.Poke);
        a.DestroyNow();
        Assert.Equal(
            "a.created a.enabled b.created b.enabled a.started b.started a.frame b.frame a.late b.late a.overlay b.overlay a.disabled b.poked b.disabled a.destroyed b.destroyed", Probe.Calls);
        // The errors are taken in the order they came: five is thrown as b goes down, before
        // a.destroyed throws four.
        foreach (var error in (string[])["one", "two", "three", "five", "four"])
            Assert.Contains(error, TakeError());
    }

    [Fact]
    public void Moving_to_a_hidden_parent_hides_and_moving_below_itself_is_refused()
    {
        SceneObject a = New("a"), b = New("b"), hidden = new("hidden") { Active = false };
        _ = Probe.Calls;
        a.Place.Parent = b.Place;
        a.Place.Parent = hidden.Place;
        a.Place.Parent = null;
        // The move below the visible b made no call; only going under the hidden parent and out
        // again did.
        Assert.Equal("a.disabled a.enabled", Probe.Calls);
        a.Place.Parent = b.Place;
        Assert.Throws<InvalidOperationException>(() => b.Place.Parent = a.Place);
        hidden.DestroyNow();
        // A destroyed parent counts as none, so a ends up at the top instead of below b.
        a.Place.Parent = hidden.Place;
        Assert.Null(a.Place.Parent);
    }

    [Fact]
    public void Quitting_ends_everything_once_and_nothing_comes_to_life_any_more()
    {
        SceneObject a = New("a");
        Probe.On("a.destroyed", () => New("b"));
        Frames();
        _ = Probe.Calls;
        // Quitting lets the running frame finish, overlay included, before everything is ended. An
        // object made during that end gets no calls and is not found.
        App.Quit();
        Frames();
        Assert.Equal("a.physics a.frame a.late a.overlay a.disabled a.destroyed", Probe.Calls);
        Assert.Null(Scenes.FindObject("b"));
    }

    [Fact]
    public void A_pause_is_told_and_stops_the_frames()
    {
        New("a");
        New("b", active: false);
        Frames();
        _ = Probe.Calls;
        App.Paused = true;
        Frames(10);
        App.Paused = false;
        Frames();
        // The hidden b is not told of the pause.
        Assert.Equal("a.paused a.back a.physics a.frame a.late a.overlay", Probe.Calls);
        // 1 + 10 + 1 frames of real time have passed, but the game's own time and frame count
        // stood still for the ten in between.
        Assert.Equal(12, Math.Round(Time.RealNow * 60));
        Assert.Equal((2, 2), (Time.Frame, (int)Math.Round(Time.Now * 60)));
    }
}
