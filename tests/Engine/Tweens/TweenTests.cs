/*
 * Checks how tweens move a value over time, when they switch themselves off and when they call
 * their finish actions. Make gives a tween of X from 0 to 100 that stands still until Play, so
 * with a duration of 1 second X reads as percent of the way. Frames takes the length of a frame,
 * which lets a test jump to an exact point. Each finish writes the X it finds into calls.
 */
namespace Tests;

public sealed class TweenTests : GameTest
{
    readonly SceneObject o;
    readonly List<string> calls = [];

    public TweenTests() => o = new SceneObject("o");

    TweenPosition Make(float duration = 1)
    {
        var tween = o.Add<TweenPosition>();
        // A tween plays by itself once its object is shown, so it is switched off before the first
        // frame and each test starts it with Play.
        tween.Active = false;
        tween.To = new Vector3(100, 0);
        tween.Duration = duration;
        // This action is added first and so runs before those that the tests add.
        tween.Finished.Add(() => calls.Add($"{X:0}"));
        return tween;
    }

    float X => o.Place.LocalPosition.X;

    [Fact]
    public void Runs_to_its_end_switches_itself_off_and_then_calls()
    {
        var tween = Make();
        // The tween must already be off when its actions run. If it were switched off afterwards,
        // an action that plays it again would be undone.
        tween.Finished.Add(() => calls.Add(tween.Active ? "on" : "off"));
        tween.Play();
        Frames(1, .25f);
        Assert.Equal(25, X, .01f);
        Frames(3, .25f);
        Assert.Equal(["100", "off"], calls);
        Frames(3, .25f);
        Assert.Equal(2, calls.Count);
    }

    [Fact]
    public void Reversed_midway_it_goes_back_from_where_it_stands()
    {
        var tween = Make();
        tween.Play();
        Frames(1, .75f);
        // Turning round keeps the place: X stays at 75 and half a second back leads to 25, not
        // from 100 to 50.
        tween.Play(false);
        Assert.Equal(75, X, .01f);
        Frames(1, .5f);
        Assert.Equal(25, X, .01f);
        Assert.False(tween.IsForward);
    }

    [Theory]
    [InlineData(true, 0, 40)]
    [InlineData(false, 100, 60)]
    public void After_a_reset_each_direction_starts_at_its_own_beginning(bool forward, float first, float later)
    {
        var tween = Make();
        tween.Play();
        Frames(1, .3f);
        // Reset sets X to 0, but the start of the next run is settled by Play: forward begins at 0
        // and reaches 40 after .4 s, backward jumps to 100 and reaches 60.
        tween.Reset();
        Assert.Equal(0, X, .01f);
        tween.Play(forward);
        Assert.Equal(first, X, .01f);
        Frames(1, .4f);
        Assert.Equal(later, X, .01f);
    }

    [Fact]
    public void Never_calls_finish_actions_inside_play()
    {
        var tween = Make();
        tween.Play();
        Frames(1, 1);
        calls.Clear();
        // The tween already stands at its end, so this run has nothing left to do. Its actions
        // still wait for the next frame, which gives the caller time to replace them after Play,
        // as the next two lines do.
        tween.Play();
        tween.Finished.Clear();
        tween.Finished.Add(() => calls.Add("mine"));
        Assert.Empty(calls);
        Frames();
        Assert.Equal(["mine"], calls);
    }

    [Fact]
    public void A_finish_action_may_play_it_again()
    {
        var tween = Make();
        tween.Finished.Add(() =>
        {
            if (calls.Count > 3)
                return;
            // Each run takes two frames of .5 s, so 8 frames hold exactly four runs. The action
            // from Make has counted the current run before this one looks, and the fourth is not
            // repeated.
            tween.Reset();
            tween.Play();
        });
        tween.Play();
        Frames(8, .5f);
        Assert.Equal(4, calls.Count);
        Assert.False(tween.Active);
    }

    [Fact]
    public void Follows_real_time_unless_told_otherwise()
    {
        Time.Scale = 0;
        var tween = Make();
        tween.Play();
        Frames(1, .5f);
        Assert.Equal(50, X, .01f);
        // With the time scale at 0 a tween in real time has moved to 50; switched to game time it
        // stays there.
        tween.GameTime = true;
        Frames(1, .5f);
        Assert.Equal(50, X, .01f);
    }

    [Fact]
    public void Follows_a_curve_beyond_its_end()
    {
        var tween = Make();
        // The curve is 1.1 at .7 of the time, so X must pass its goal and reach 110. Limiting the
        // curve's value to 0..1 would stop it at 100.
        tween.Curve = new Curve(new(0, 0, 0, 1), new(.7f, 1.1f), new(1, 1));
        tween.Play();
        Frames(1, .7f);
        Assert.Equal(110, X, .01f);
    }

    [Theory]
    [InlineData(TweenMode.Loop, 50, 0, 50)]
    [InlineData(TweenMode.BackAndForth, 50, 100, 50)]
    public void Goes_on_when_it_repeats(TweenMode mode, float first, float second, float third)
    {
        var tween = Make();
        tween.Mode = mode;
        tween.Play();
        var seen = new float[3];
        for (var i = 0; i < 3; i++)
        {
            Frames(1, .5f);
            // After exactly one second a loop may stand at its end or at its beginning again,
            // which is the same moment, so 100 is taken as 0.
            seen[i] = X == 100 && mode == TweenMode.Loop ? 0 : X;
        }
        Assert.Equal([first, second, third], seen);
        // A repeating tween has no end, so its finish actions are not called.
        Assert.Empty(calls);
    }

    [Fact]
    public void Waits_for_its_delay_at_its_first_value()
    {
        var tween = Make();
        tween.Delay = .5f;
        // A place other than the start value, to show that Play sets X to 0 at once and not only
        // after the delay.
        o.Place.LocalPosition = new Vector3(7, 0);
        tween.Play();
        Assert.Equal(0, X);
        Frames(1, .25f);
        Assert.Equal(0, X);
        Frames(1, .5f);
        // After .75 s in all, .5 s of them delay, .25 s count as movement: the rest of the frame
        // in which the delay ends is not lost.
        Assert.Equal(25, X, .01f);
    }

    [Fact]
    public void An_authored_one_plays_when_first_shown()
    {
        o.Active = false;
        var tween = o.Add<TweenPosition>();
        (tween.From, tween.To) = (new Vector3(10, 0), new Vector3(20, 0));
        // Time that passes while the object is hidden does not count. Showing it puts X at 10 at
        // once, and half of the default duration leads to 15.
        Frames(3, .5f);
        Assert.Equal(0, X);
        o.Active = true;
        Assert.Equal(10, X);
        Frames(1, .5f);
        Assert.Equal(15, X, .01f);
    }

    [Fact]
    public void Begins_from_the_current_value()
    {
        o.Place.LocalPosition = new Vector3(40, 0);
        var tween = Tween.Begin<TweenPosition>(o, 1);
        // Begin has taken 40 as the start; the goal may still be set before the next frame. Half
        // the time gives 40 + 40 / 2 = 60.
        tween.To = new Vector3(80, 0);
        Assert.Equal(40, X);
        Frames(1, .5f);
        Assert.Equal(60, X, .01f);
        // A second Begin on the same object takes the tween that is there and adds no other.
        Assert.Same(tween, Tween.Begin<TweenPosition>(o, 2));
    }

    [Fact]
    public void A_wobble_stands_straight_when_stopped()
    {
        var wobble = o.Add<Wobble>();
        Frames(5);
        Assert.NotEqual(Vector3.Zero, o.Place.LocalAngles);
        wobble.Active = false;
        Assert.Equal(Vector3.Zero, o.Place.LocalAngles);
    }
}
