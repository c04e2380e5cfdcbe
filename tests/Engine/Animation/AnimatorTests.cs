/*
 * Drives an Animator through a small state machine and compares the clip events it calls, its
 * state and its time with what the clips' lengths predict. The constructor parses States, puts a
 * clip into each slot and adds a Diary to the same object, whose Note method receives the events.
 * Tests move time either directly with Advance or through whole frames with Frames and Seconds.
 * Diary.Read empties the diary, so each expectation covers what happened since the last read.
 */
namespace Tests.Stage;

public class AnimatorTests : GameTest
{
    /// <summary>
    /// A way marked "when" follows a flag, or its absence with "!", and one marked "on" follows a
    /// trigger. The swings fall back to stand while "swing" is off, so tests that stay in them set
    /// that flag before time moves.
    /// </summary>
    const string States = """
        state stand
        state run
        state swing0
        state swing1
        state cast
        state fall

        any -> fall on fall fade .1
        any -> cast when cast
        any -> run when run fade .1
        run -> stand when !run
        cast -> stand when !cast
        swing0 swing1 -> stand when !swing
        swing0 -> swing1 on next
        """;

    /// <summary>
    /// An event holds its time in seconds, the method to call and the text to pass. The run clip
    /// has one at 0 and swing0 has one exactly at its end, the two places where a call is easily
    /// lost or doubled.
    /// </summary>
    static readonly Dictionary<string, AnimationClip> clips = new()
    {
        ["stand"] = Clip("stand", 1, true),
        ["run"] = Clip("run", .5f, true, new(0, "Note", "left"), new(.25f, "Note", "right")),
        ["swing0"] = Clip("swing0", .8f, false, new(.3f, "Note", "hit0"), new(.8f, "Note", "end0")),
        ["swing1"] = Clip("swing1", .8f, false, new ClipEvent(.3f, "Note", "hit1")),
        ["cast"] = Clip("cast", 1.2f, false, new ClipEvent(.7f, "Note", "cast")),
        ["fall"] = Clip("fall", 1, false, new ClipEvent(1, "Note", "fallen")),
    };

    readonly Diary diary;
    readonly Animator animator;

    public AnimatorTests()
    {
        var o = new SceneObject("Model");
        animator = o.Add<Animator>();
        animator.Machine = StateMachine.Parse(States, "test.states");
        foreach (var (slot, clip) in clips)
            animator.Replace(slot, clip);
        diary = o.Add<Diary>();
    }

    static AnimationClip Clip(string name, float length, bool loops, params ClipEvent[] events)
    {
        var clip = new AnimationClip { Name = name, Length = length, Loops = loops };
        clip.Events.AddRange(events);
        return clip;
    }

    [Fact]
    public void Each_pass_calls_each_event_once_and_in_order_however_long_a_frame_is()
    {
        animator.Set("run", true);
        animator.Advance(.1f);
        Assert.Equal("left", diary.Read());
        animator.Advance(1.2f);
        // The run clip lasts .5 s, so the 1.2 s after the first .1 s pass .25, .5, .75, 1 and
        // 1.25: five calls within one step. In total 1.3 s / .5 s makes 2.6 passes.
        Assert.Equal("right left right left right", diary.Read());
        Assert.Equal(2.6f, animator.NormalizedTime, .001f);

        animator.Play("swing0");
        animator.Set("swing", true);
        animator.Set("run", false);
        animator.Advance(.3f);
        Assert.Equal("hit0", diary.Read());
        // Time now stands exactly on hit0, so an empty step must not call it again. The long steps
        // then reach the end of a clip that does not loop, where end0 is called once and the time
        // stays at 1.
        animator.Advance(0);
        animator.Advance(5);
        animator.Advance(5);
        Assert.Equal("end0", diary.Read());
        Assert.Equal(1, animator.NormalizedTime);
    }

    [Fact]
    public void A_clip_that_fades_in_calls_and_one_that_fades_out_is_silent()
    {
        animator.Fade("swing0", 0);
        animator.Set("swing", true);
        // Stops just short of hit0 at .3, so that swing0 would pass it during the fade if it were
        // not silent.
        animator.Advance(.29f);
        animator.Fade("swing1", .5f);
        animator.Advance(.31f);
        Assert.Equal("hit1", diary.Read());
        Assert.Equal(("swing1", clips["swing1"], clips["swing0"]), (animator.State, animator.CurrentClip, animator.LeftClip));
        // .31 s into a fade of .5 s gives a weight of about .62. Another .3 s ends the fade, and
        // the clip that was left is let go.
        Assert.InRange(animator.Weight, .5f, .9f);
        animator.Advance(.3f);
        Assert.Null(animator.LeftClip);
    }

    [Fact]
    public void A_call_may_lead_to_another_state_or_freeze_the_pose()
    {
        // Runs inside the event call, so the animator is changed in the middle of its own Advance.
        diary.Then = text =>
        {
            if (text == "hit0")
                animator.Fade("fall", .1f);
            else if (text == "fallen")
                animator.Speed = 0;
        };
        animator.Set("swing", true);
        animator.Play("swing0");
        animator.Advance(.5f);
        // The step of .5 s is split: .3 s lead to hit0, and the remaining .2 s are spent in fall,
        // whose length is 1, hence .2.
        Assert.Equal(("hit0", "fall", .2f), (diary.Read(), animator.State, MathF.Round(animator.NormalizedTime, 3)));
        // The event at the end of fall sets the speed to 0. The second step shows that a frozen
        // pose does not call it again.
        animator.Advance(3);
        animator.Advance(3);
        Assert.Equal("fallen", diary.Read());
    }

    [Fact]
    public void Flags_lead_from_state_to_state_and_triggers_do_so_once()
    {
        animator.Set("run", true);
        Frames();
        Assert.Equal("run", animator.State);

        // Off and on again between two frames: a loop goes on, a clip that has an end plays anew.
        Frames(5);
        var passes = animator.NormalizedTime;
        animator.Set("run", false);
        animator.Set("run", true);
        Frames();
        Assert.True(animator.NormalizedTime > passes);
        animator.Set("cast", true);
        // Brings the cast clip, 1.2 s long, close to its end, so that a time near 0 afterwards can
        // come from a new start and not from going on.
        Seconds(1.1f);
        animator.Set("cast", false);
        animator.Set("cast", true);
        Frames();
        Assert.Equal("cast", animator.State);
        Assert.InRange(animator.NormalizedTime, 0, .05f);

        animator.Set("cast", false);
        animator.Set("run", false);
        animator.Trigger("fall");
        Frames();
        Assert.Equal("fall", animator.State);
        animator.Play("stand");
        // The trigger was used up by the way into fall. If it were still set, these frames would
        // lead back there from stand.
        Frames(3);
        Assert.Equal("stand", animator.State);

        // Playing a state by name clears earlier triggers.
        animator.Trigger("next");
        animator.Set("swing", true);
        animator.Fade("swing0", .08f);
        // A trigger "next" that outlived the Fade would have led on to swing1 by now.
        Frames(3);
        Assert.Equal("swing0", animator.State);
        animator.Trigger("fall");
        // Taken back before a frame has seen it, so the way to fall stays closed.
        animator.ResetTrigger("fall");
        Frames();
        Assert.Equal("swing0", animator.State);
    }

    [Fact]
    public void A_slot_takes_another_clip_for_one_character()
    {
        var template = SceneObject.NewTemplate("Model", rect: false);
        template.Add<Animator>().Machine = animator.Machine;
        // The clone shares the machine but was given no clips, so its slot must stay empty when
        // the first animator's is replaced.
        var other = template.Clone().Get<Animator>()!;
        var own = Clip("attack.heavy", 2, false, new ClipEvent(1, "Note", "heavy"));
        animator.Replace("swing0", own);
        Assert.Equal((own, null), (animator.ClipIn("swing0"), other.ClipIn("swing0")));

        animator.Set("swing", true);
        // The start is a share of the clip and not seconds: .25 of 2 s is .5 s, and .6 s more
        // reach 1.1 s, past the event at 1. Counted in seconds it would end at .85 and call
        // nothing.
        animator.Play("swing0", .25f);
        animator.Advance(.6f);
        Assert.Equal(("heavy", own), (diary.Read(), animator.CurrentClip));
        animator.Replace("swing0", null);
        Assert.Null(animator.CurrentClip);
    }

    [Fact]
    public void Time_stands_still_rests_or_runs_on_as_each_animator_wants()
    {
        Time.Scale = 0;
        // Six frames of .1 s are .6 s, which is also .6 of the stand clip, as that lasts 1 s.
        Frames(6, .1f);
        Assert.Equal(0, animator.NormalizedTime);
        animator.GameTime = false;
        Frames(6, .1f);
        Assert.Equal(.6f, animator.NormalizedTime, .001f);

        // Switching off the component keeps its time, while switching off the whole object further
        // down resets both the time and the flags.
        animator.Active = false;
        Frames(6, .1f);
        animator.Active = true;
        Assert.Equal(.6f, animator.NormalizedTime, .001f);
        animator.Set("run", true);
        animator.Object.Active = false;
        animator.Object.Active = true;
        Assert.Equal((0, false), (animator.NormalizedTime, animator.GetBool("run")));
    }

    [Theory]
    [InlineData("state stand\nstand -> run when run", "test.states(2): There is no state run above")]
    [InlineData("state stand\n\nstand run", "test.states(3): This is neither a slot, a state nor a way from one to another")]
    [InlineData("slot stand nothing", "test.states(1): There is no clip nothing")]
    public void Mistakes_are_told_with_their_line(string text, string mistake) =>
        Assert.Equal(mistake, Assert.Throws<TemplateException>(() => StateMachine.Parse(text, "test.states")).Message);
}
