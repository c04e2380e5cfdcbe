/*
 * Pushes hand-made events into SDL's own queue, runs frames and reads from Input what became of
 * them. The constructor opens a hidden window and empties the queue, and Dispose closes the window
 * before the base class cleans up. Click and Strike send a down and an up through Send, so a test
 * can queue many of them before the first frame runs.
 */
using SDL;
using static SDL.SDL_EventType;

namespace Tests;

[Collection("window")]
public sealed unsafe class WindowInputTests : GameTest
{
    public WindowInputTests()
    {
        // This has to come before Open: where no window can be had the test is skipped, with the
        // reason as its message.
        Assert.SkipWhen(Window.WhyNot() != null, Window.WhyNot() ?? "");
        Window.Open("Test", hidden: true);
        SDL3.SDL_FlushEvents((uint)SDL_EVENT_FIRST, (uint)SDL_EVENT_LAST); // The gamepad of an earlier test has let go of its button.
    }

    public override void Dispose()
    {
        Window.Close();
        base.Dispose();
    }

    [Fact]
    public void Clicks_and_keys_of_one_slow_frame_are_told_in_their_order()
    {
        Click(100);
        Click(200);
        Strike(SDL_Scancode.SDL_SCANCODE_A, SDL_Keycode.SDLK_A);
        Strike(SDL_Scancode.SDL_SCANCODE_B, SDL_Keycode.SDLK_B);
        Strike(SDL_Scancode.SDL_SCANCODE_BACKSPACE, SDL_Keycode.SDLK_BACKSPACE);
        Strike(SDL_Scancode.SDL_SCANCODE_C, SDL_Keycode.SDLK_C);
        Click(300);

        var told = "";
        // A frame adds either an opening or a closing bracket, so each click needs two frames at
        // least and the three clicks six of the twelve.
        for (var i = 0; i < 12; i++)
        {
            Frames();
            told += Input.PointerPressed ? $"({Input.Pointer.X}" : Input.PointerReleased ? ")" : "";
            // Strike sends no text events, yet its letters are expected in Typed, in order with
            // the clicks.
            told += Input.Typed + (Input.Pressed(Key.Backspace) ? "<" : "");
        }
        Assert.Equal("(100)(200)ab<c(300)", told);
    }

    [Fact]
    public void A_press_ends_without_a_click_when_another_window_takes_the_focus()
    {
        Send(new() { button = new() { type = SDL_EVENT_MOUSE_BUTTON_DOWN, button = 1, down = true, x = 100 } });
        Frames();
        Assert.True(Input.PointerHeld);
        Send(new() { window = new() { type = SDL_EVENT_WINDOW_FOCUS_LOST } });
        // The motion still reports the left button as down. It must move the pointer to 200
        // without reviving the press that the lost focus ended.
        Send(new() { motion = new() { type = SDL_EVENT_MOUSE_MOTION, state = SDL_MouseButtonFlags.SDL_BUTTON_LMASK, x = 200 } });
        Frames();
        Assert.Equal((false, 200, true), (Input.PointerHeld, Input.Pointer.X, Pointers.IsStray));
    }

    [Fact]
    public void A_gamepad_can_be_plugged_in_later()
    {
        // A hidden window has no focus, and without this hint SDL holds back gamepad events from
        // it.
        SDL3.SDL_SetHint(SDL3.SDL_HINT_JOYSTICK_ALLOW_BACKGROUND_EVENTS, "1");
        SDL3.SDL_InitSubSystem(SDL_InitFlags.SDL_INIT_GAMEPAD);
        // SDL tells the layout of the struct by its size in version. Fifteen buttons are numbers 0
        // to 14, which takes in the D-pad.
        var pad = new SDL_VirtualJoystickDesc { version = (uint)sizeof(SDL_VirtualJoystickDesc), type = (ushort)SDL_JoystickType.SDL_JOYSTICK_TYPE_GAMEPAD, nbuttons = 15 };
        var stick = SDL3.SDL_OpenJoystick(SDL3.SDL_AttachVirtualJoystick(&pad));
        SDL3.SDL_PumpEvents();
        // This frame lets the new pad be noticed before its button goes down.
        Frames();
        SDL3.SDL_SetJoystickVirtualButton(stick, (int)SDL_GamepadButton.SDL_GAMEPAD_BUTTON_DPAD_DOWN, true);
        SDL3.SDL_PumpEvents();
        Frames();
        Assert.True(Input.Pressed(Key.Down));
        SDL3.SDL_QuitSubSystem(SDL_InitFlags.SDL_INIT_GAMEPAD);
    }

    static void Click(float x)
    {
        foreach (var isDown in (bool[])[true, false])
            Send(new() { button = new() { type = isDown ? SDL_EVENT_MOUSE_BUTTON_DOWN : SDL_EVENT_MOUSE_BUTTON_UP, button = 1, down = isDown, x = x } });
    }

    static void Strike(SDL_Scancode place, SDL_Keycode key)
    {
        foreach (var isDown in (bool[])[true, false])
            Send(new() { key = new() { type = isDown ? SDL_EVENT_KEY_DOWN : SDL_EVENT_KEY_UP, scancode = place, key = key, down = isDown } });
    }

    /// <summary>
    /// SDL copies the event into its queue, so the address need only hold during the call.
    /// </summary>
    static void Send(SDL_Event e) => SDL3.SDL_PushEvent(&e);
}
