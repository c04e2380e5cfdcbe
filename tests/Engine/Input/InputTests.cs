/*
 * Feeds keys, pointer and text to Input and checks what it reports, frame by frame. Feed only
 * gathers what happened; Update makes it visible, so each test feeds, updates and then asserts.
 * Input is static, which is why it is reset both before and after a test.
 */
namespace Tests;

public sealed class InputTests : IDisposable
{
    public InputTests() => Input.Reset();
    public void Dispose() => Input.Reset();

    [Fact]
    public void Fed_input_is_pressed_held_and_released_for_a_frame_each()
    {
        Input.Feed(new Vector2(40, 50), true);
        Input.Feed(Key.Escape, true);
        // Two texts fed before one Update are joined in the order they came.
        Input.Feed("晓");
        Input.Feed("钟");
        Input.Update();
        Assert.Equal((true, true, false, 1, "晓钟"), (Input.PointerPressed, Input.PointerHeld, Input.PointerReleased, Input.Touches, Input.Typed));
        Assert.Equal((true, true, false), (Input.Pressed(Key.Escape), Input.Held(Key.Escape), Input.Released(Key.Escape)));

        Input.Update();
        Assert.Equal((false, true, false, ""), (Input.PointerPressed, Input.PointerHeld, Input.PointerReleased, Input.Typed));
        Assert.Equal((false, true, false), (Input.Pressed(Key.Escape), Input.Held(Key.Escape), Input.Released(Key.Escape)));

        Input.Feed(new Vector2(60, 50), false);
        Input.Feed(Key.Escape, false);
        Input.Update();
        Assert.Equal((false, false, true, 0), (Input.PointerPressed, Input.PointerHeld, Input.PointerReleased, Input.Touches));
        Assert.Equal((false, false, true), (Input.Pressed(Key.Escape), Input.Held(Key.Escape), Input.Released(Key.Escape)));
        // The release was fed at a new place, so the pointer must move along with it.
        Assert.True(Input.Pointer == new Vector2(60, 50));
    }

    [Fact]
    public void A_press_that_is_ignored_stays_so_until_it_is_released()
    {
        // Return is held before the ignoring starts, while Escape and the pointer go down during
        // it. Both kinds must stay silent.
        Input.Feed(Key.Return, true);
        Input.Update();
        Input.IgnorePresses(.3f);
        Assert.True(Input.IgnoresPresses);
        Input.Feed(Key.Escape, true);
        Input.Feed(new Vector2(40, 50), true);
        // The steps add up to 0, .2 and .4 seconds, so the last pass lies beyond the .3 and the
        // keys still down must not come to life.
        foreach (var seconds in (float[])[0, .2f, .2f])
        {
            Time.Advance(seconds);
            Input.Update();
            Assert.False(Input.Held(Key.Return) || Input.Released(Key.Return) || Input.Held(Key.Escape) || Input.PointerHeld);
        }
        Assert.False(Input.IgnoresPresses);
        // Letting go of an ignored press tells nothing either; only the next press counts.
        Input.Feed(Key.Escape, false);
        Input.Feed(new Vector2(40, 50), false);
        Input.Update();
        Assert.False(Input.Released(Key.Escape) || Input.PointerReleased);

        Input.Feed(Key.Escape, true);
        Input.Update();
        Assert.True(Input.Pressed(Key.Escape));
    }
}
