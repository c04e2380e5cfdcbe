/*
 * Checks when coroutines and delayed calls of scene objects run, in which frame, and what ends
 * them. Bodies write notes stamped with the frame number, Frames moves the game on, and the list
 * of notes is then compared whole, so a step that comes too early, too late or twice fails the
 * test. The expected numbers rest on a default frame of 1/60 second. xUnit makes a new instance
 * for each test, so notes, object and probe start fresh.
 */
using System.Collections;

namespace Tests.Objects;

public class RoutineTests : GameTest
{
    readonly List<string> notes = [];
    readonly SceneObject o = new("o");
    readonly Probe probe;

    public RoutineTests() => probe = o.Add<Probe>();

    void Note(string what) => notes.Add($"{what}@{Time.Frame}");

    /// <summary>
    /// Note "i@f" says that wait i was over in frame f. An iterator's body does not run before its
    /// first MoveNext, so "begin" also shows when the routine was really started, not just created.
    /// </summary>
    IEnumerator Steps(params object?[] waits)
    {
        Note("begin");
        for (var i = 0; i < waits.Length; i++)
        {
            yield return waits[i];
            Note($"{i}");
        }
    }

    [Fact]
    public void A_routine_runs_to_its_first_wait_at_once_and_on_when_each_wait_is_over()
    {
        var done = false;
        // At 60 frames a second .1 s takes 6 frames (1 to 7) and .05 s takes 3 (7 to 10). The
        // condition turns true after frame 20 and is seen in 21. The first wait for the end of the
        // frame is over in that same frame, but one begun at the end of a frame lasts until the
        // end of the next, 22.
        probe.StartRoutine(Steps(Wait.Frame, Wait.Seconds(.1f), Wait.RealSeconds(.05f), Wait.Until(() => done), Wait.EndOfFrame, Wait.EndOfFrame));
        Assert.Equal(["begin@0"], notes);
        Frames(20);
        done = true;
        Frames(3);
        Assert.Equal(["begin@0", "0@1", "1@7", "2@10", "3@21", "4@21", "5@22"], notes);
    }

    [Fact]
    public void Game_waits_follow_the_time_scale_and_real_ones_do_not()
    {
        probe.StartRoutine(Steps(Wait.RealSeconds(.1f)));
        probe.StartRoutine(Steps(Wait.Seconds(.1f)));
        // With the scale at 0 the real wait still ends in frame 6, while the game wait stands
        // still for 10 frames. At scale 2 its .1 s then passes in 3 frames, hence 13.
        Time.Scale = 0;
        Frames(10);
        Time.Scale = 2;
        Frames(10);
        Assert.Equal(["begin@0", "begin@0", "0@6", "0@13"], notes);
    }

    [Fact]
    public void A_routine_waits_for_another_one_and_goes_on_in_the_frame_in_which_that_ends()
    {
        IEnumerator Outer()
        {
            // Waits on the handle of a routine that already runs by itself. Its last step and the
            // note "outer" both fall in frame 2, so no frame is lost in passing on.
            yield return probe.StartRoutine(Steps(null, null));
            Note("outer");
            // A bare enumerator is run as a nested routine and begins in the same frame. The
            // brackets matter: Steps(null) would pass a null array instead of one null wait, and
            // the loop would throw.
            yield return Steps([null]);
            Note("end");
        }
        probe.StartRoutine(Outer());
        Frames(5);
        Assert.Equal(["begin@0", "0@1", "1@2", "outer@2", "begin@2", "0@3", "end@3"], notes);
    }

    [Fact]
    public void Routines_end_by_handle_all_together_and_with_the_object_but_not_with_the_component()
    {
        Routine a = probe.StartRoutine(Steps(null, null, null)), b = probe.StartRoutine(Steps(null, null, null));
        probe.StopRoutine(a);
        // Switching the component off does not hold up b, which still writes "0@1"; a was stopped
        // by its handle and writes nothing.
        probe.Active = false;
        Frames();
        Assert.Equal(["begin@0", "begin@0", "0@1"], notes);
        Assert.Equal((true, false), (a.Done, b.Done));
        probe.StopRoutine();
        Assert.True(b.Done);

        var parent = new SceneObject("parent");
        o.Place.Parent = parent.Place;
        var c = probe.StartRoutine(Steps(null, null));
        // Hiding a parent is enough to end the routine, and showing it again does not bring it
        // back: the fourth note is c's "begin", and no other follows.
        parent.Active = false;
        parent.Active = true;
        Frames(3);
        Assert.True(c.Done);
        Assert.Equal(4, notes.Count);
    }

    [Fact]
    public void On_a_hidden_object_nothing_runs_and_an_error_is_logged()
    {
        o.Active = false;
        // Steps() without waits would be done at once in any case, so it is the empty list of
        // notes that proves that the body was not even begun.
        Assert.True(probe.StartRoutine(Steps()).Done);
        Assert.Empty(notes);
        Assert.Contains("o is not active", TakeError());
    }

    [Fact]
    public void A_routine_that_hides_its_own_object_ends_there_and_lets_go_what_it_held()
    {
        IEnumerator Hide()
        {
            try
            {
                yield return null;
                // The code after this line still runs up to the next yield, which gives
                // "hidden@1". Only then is the iterator disposed, which runs the finally block in
                // the same frame.
                o.Active = false;
                Note("hidden");
                yield return null;
                Note("never");
            }
            finally { Note("released"); }
        }
        probe.StartRoutine(Hide());
        Frames();
        o.Active = true;
        Frames(3);
        Assert.Equal(["hidden@1", "released@1"], notes);
    }

    [Fact]
    public void An_error_ends_only_its_own_routine()
    {
        IEnumerator Fail()
        {
            yield return null;
            throw new("broken");
        }
        var failed = probe.StartRoutine(Fail());
        // Waits for the routine that fails in frame 1. A failed routine counts as ended, so this
        // one goes on in frame 1 and is not left hanging.
        probe.StartRoutine(Steps(failed, null));
        Frames(3);
        Assert.Contains("broken", TakeError());
        Assert.Equal(["begin@0", "0@1", "1@2"], notes);
    }

    [Fact]
    public void Delayed_calls_come_later_in_order_of_time_also_on_hidden_objects()
    {
        // Ordered with the later time first, so that "a" before "b" shows sorting by due time,
        // even when one long frame of .2 s makes both due together. A delay of 0 means the next
        // frame, not at once.
        o.CallLater(() => Note("b"), .1f);
        probe.CallLater(() => Note("a"), .09f);
        probe.CallLater(() => Note("next"), 0);
        o.CallLater(probe, nameof(Probe.Poke), .1f);
        o.Active = false;
        Frames(1);
        Assert.Equal(["next@1"], notes);
        Assert.True(o.IsCallPending(probe, nameof(Probe.Poke)));
        Frames(1, .2f);
        Assert.Equal(["next@1", "a@2", "b@2"], notes);
        Assert.False(o.IsCallPending(probe, nameof(Probe.Poke)));
    }

    [Theory]
    [InlineData(1 / 60f)]
    [InlineData(1 / 20f)]
    [InlineData(1 / 4f)]
    public void Repeated_calls_keep_their_rate_at_any_frame_rate(float frame)
    {
        var calls = 0;
        // The first call is due after 1 s and the others follow each .01 s, so 2 s give about 100
        // calls. At 1/4 s a frame that is some 25 calls in one frame, so missed ones must be made
        // up for. The range leaves room for rounding at both ends.
        var call = o.CallLater(() => calls++, 1, every: .01f);
        Frames((int)(2 / frame), frame);
        Assert.InRange(calls, 99, 102);
        call.Cancel();
        Frames(10, frame);
        Assert.InRange(calls, 99, 102);
        Assert.False(call.Pending);
    }

    [Fact]
    public void Delayed_calls_end_by_cancelling_or_with_their_owner()
    {
        var other = o.Add<Probe>();
        var calls = 0;
        void Count() => calls++;
        DelayedCall a = probe.CallLater(Count, 0), b = other.CallLater(Count, 0), c = o.CallLater(Count, 0), d = new SceneObject("d").CallLater(Count, 0);
        // Cancels by owner, from narrow to wide: first the calls made through probe, then those of
        // the removed component, then what is left on o. The call of the separate object d
        // outlives them and is the one that is counted.
        o.CancelCalls(probe);
        Assert.Equal((false, true, true, true), (a.Pending, b.Pending, c.Pending, d.Pending));
        o.Remove(other, now: true);
        Assert.Equal((false, true, true), (b.Pending, c.Pending, d.Pending));
        o.CancelCalls();
        Assert.Equal((false, true), (c.Pending, d.Pending));
        Frames();
        Assert.Equal(1, calls);
    }

    [Fact]
    public void No_call_comes_in_a_scene_that_was_halted()
    {
        // Sits on a child of o, so the halt has to reach calls below the top objects too. The
        // object marked as surviving keeps its call.
        new SceneObject("below", o.Place).Add<Probe>().CallLater(() => Note("never"), 0);
        new SceneObject("survivor") { SurvivesScenes = true }.CallLater(() => Note("comes"), 0);
        Scenes.Halt();
        Frames(2);
        Assert.Equal(["comes@1"], notes);
    }

    [Fact]
    public void A_call_may_order_itself_again()
    {
        var calls = 0;
        void Again()
        {
            // A call ordered from within a call waits for the next frame, otherwise the three
            // would run in one frame and the first count would be 3. The scale of 0 shows that
            // calls without delay do not need game time.
            if (++calls < 3)
                o.CallLater(Again, 0);
        }
        o.CallLater(Again, 0);
        Time.Scale = 0;
        Frames(1);
        Assert.Equal(1, calls);
        Frames(5);
        Assert.Equal(3, calls);
    }
}
