using System.Text;
using SDL;
using static SDL.SDL_EventType;
using static SDL.SDL_GamepadButton;
using static SDL.SDL_Keycode;
using static SDL.SDL_Keymod;

namespace Engine;

/// <summary>Turns the window's events into input.</summary>
static unsafe class WindowInput
{
    static readonly Dictionary<SDL_Keycode, Key> keys = new()
    {
        [SDLK_BACKSPACE] = Key.Backspace, [SDLK_TAB] = Key.Tab, [SDLK_RETURN] = Key.Return, [SDLK_SELECT] = Key.Return, [SDLK_PAUSE] = Key.Pause,
        [SDLK_ESCAPE] = Key.Escape, [SDLK_AC_BACK] = Key.Escape, [SDLK_SPACE] = Key.Space, [SDLK_A] = Key.A, [SDLK_C] = Key.C, [SDLK_V] = Key.V,
        [SDLK_X] = Key.X, [SDLK_DELETE] = Key.Delete, [SDLK_UP] = Key.Up, [SDLK_DOWN] = Key.Down, [SDLK_RIGHT] = Key.Right, [SDLK_LEFT] = Key.Left,
        [SDLK_HOME] = Key.Home, [SDLK_END] = Key.End, [SDLK_F1] = Key.F1, [SDLK_F2] = Key.F2, [SDLK_F3] = Key.F3,
        [SDLK_RSHIFT] = Key.RightShift, [SDLK_LSHIFT] = Key.LeftShift, [SDLK_RCTRL] = Key.RightControl,
        [OperatingSystem.IsMacOS() ? SDLK_LGUI : SDLK_LCTRL] = Key.LeftControl, // A Mac copies and pastes with the Command key.
        [SDLK_APPLICATION] = Key.Menu, [SDLK_MENU] = Key.Menu,
    };

    static readonly Dictionary<SDL_GamepadButton, Key> buttons = new()
    {
        [SDL_GAMEPAD_BUTTON_SOUTH] = Key.Pad0, [SDL_GAMEPAD_BUTTON_EAST] = Key.Pad1, [SDL_GAMEPAD_BUTTON_BACK] = Key.Pad11, [SDL_GAMEPAD_BUTTON_START] = Key.Menu,
        [SDL_GAMEPAD_BUTTON_DPAD_UP] = Key.Up, [SDL_GAMEPAD_BUTTON_DPAD_DOWN] = Key.Down,
        [SDL_GAMEPAD_BUTTON_DPAD_LEFT] = Key.Left, [SDL_GAMEPAD_BUTTON_DPAD_RIGHT] = Key.Right,
    };

    /// <summary>An event of ours that says whether the keys behind it are text. Its number is the last that may overtake clicks, as keys may.</summary>
    const SDL_EventType Mark = SDL_EVENT_MOUSE_MOTION - 1;

    /// <summary>Whether the events that are being read come from a time when the system made text of the keys.</summary>
    static bool hadText;

    static TextInput? written;
    static bool isButtonDown;

    /// <summary>
    /// SDL takes the button for held although it was let go over another window, and will keep the next press to itself. Its end still comes.
    /// </summary>
    static bool missesPress;

    /// <summary>
    /// The field in which the system's input method may write until the next frame. Without one each key gives its own character, as in
    /// a password, where nobody would see what an input method makes of it.
    /// </summary>
    public static TextInput? Field { get; set; }

    public static int Fingers { get; private set; }

    /// <summary>
    /// Reads as many events as one frame can tell apart: typed characters, or one key or button that goes down or up. The others wait,
    /// so that a slow frame neither loses nor reorders any.
    /// </summary>
    public static void Read()
    {
        FollowField();
        // Clicks wait until the letters before them have come back from the input method.
        var last = (uint)(InputMethod.IsBusy ? Mark : SDL_EVENT_LAST);
        var isStroke = false;
        SDL_Event e;
        while (!isStroke && SDL3.SDL_PeepEvents(&e, 1, SDL_EventAction.SDL_PEEKEVENT, 0, last) > 0)
        {
            isStroke = IsStroke(e);
            if (isStroke && Input.HasText)
                return;
            SDL3.SDL_PeepEvents(&e, 1, SDL_EventAction.SDL_GETEVENT, 0, last);
            Feed(e);
        }
    }

    static bool IsStroke(in SDL_Event e) => e.Type switch
    {
        SDL_EVENT_KEY_DOWN or SDL_EVENT_KEY_UP => !e.key.repeat && keys.ContainsKey(e.key.key) && !IsForText(e.key),
        SDL_EVENT_MOUSE_BUTTON_DOWN or SDL_EVENT_MOUSE_BUTTON_UP or SDL_EVENT_GAMEPAD_BUTTON_DOWN or SDL_EVENT_GAMEPAD_BUTTON_UP => true,
        _ => false,
    };

    /// <summary>A key that comes back late from the input method no longer knows what was held with it.</summary>
    static bool IsForText(SDL_KeyboardEvent key) => key.key is SDLK_LSHIFT or SDLK_RSHIFT or >= SDLK_SPACE and < SDLK_DELETE
        && !Input.Held(Key.LeftControl) && !Input.Held(Key.RightControl);

    static void Feed(in SDL_Event e)
    {
        switch (e.Type)
        {
            case SDL_EVENT_KEY_DOWN or SDL_EVENT_KEY_UP:
                Feed(e.key);
                break;
            case SDL_EVENT_TEXT_INPUT:
                var text = e.text.GetText() ?? InputMethod.TakePhrase();
                if ((SDL3.SDL_GetModState() & SDL_KMOD_GUI) == 0)
                    Input.Feed(text);
                break;
            case SDL_EVENT_TEXT_EDITING:
                Input.Composed = e.edit.GetText() ?? "";
                break;
            case Mark:
                hadText = e.user.code == 1;
                break;
            case SDL_EVENT_MOUSE_MOTION:
                if (missesPress && IsLeft(SDL3.SDL_GetGlobalMouseState(null, null)))
                    (isButtonDown, missesPress) = (true, false); // The player drags.
                Input.Feed(Window.ToDesign(new(e.motion.x, e.motion.y)), isButtonDown);
                break;
            case SDL_EVENT_MOUSE_BUTTON_DOWN or SDL_EVENT_MOUSE_BUTTON_UP when e.button.Button == SDLButton.SDL_BUTTON_LEFT:
                isButtonDown = e.button.down || missesPress;
                Input.Feed(Window.ToDesign(new(e.button.x, e.button.y)), isButtonDown);
                if (missesPress && !e.button.down)
                    Again(e);
                missesPress = false;
                break;
            case SDL_EVENT_WINDOW_FOCUS_LOST:
                if (isButtonDown)
                    Pointers.BreakOff();
                isButtonDown = false; // Nobody would tell that it is let go over another window.
                Input.Feed(Input.Pointer, isButtonDown);
                break;
            case SDL_EVENT_WINDOW_FOCUS_GAINED or SDL_EVENT_WINDOW_MOUSE_ENTER:
                missesPress |= !isButtonDown && IsLeft(SDL3.SDL_GetMouseState(null, null)) && !IsLeft(SDL3.SDL_GetGlobalMouseState(null, null));
                break;
            case SDL_EVENT_DISPLAY_REMOVED or SDL_EVENT_DISPLAY_MOVED or SDL_EVENT_DISPLAY_DESKTOP_MODE_CHANGED:
                Window.FollowMonitors();
                break;
            case SDL_EVENT_MOUSE_WHEEL:
                Input.FeedWheel(MathF.Abs(e.wheel.x) > MathF.Abs(e.wheel.y) ? -e.wheel.x : e.wheel.y);
                break;
            case SDL_EVENT_FINGER_DOWN:
                Fingers++;
                break;
            case SDL_EVENT_FINGER_UP or SDL_EVENT_FINGER_CANCELED:
                Fingers--;
                break;
            case SDL_EVENT_AUDIO_DEVICE_REMOVED when !e.adevice.recording:
                Speaker.Lose();
                break;
            case SDL_EVENT_GAMEPAD_ADDED:
                SDL3.SDL_OpenGamepad(e.gdevice.which);
                break;
            case SDL_EVENT_GAMEPAD_REMOVED:
                SDL3.SDL_CloseGamepad(SDL3.SDL_GetGamepadFromID(e.gdevice.which));
                break;
            case SDL_EVENT_GAMEPAD_BUTTON_DOWN or SDL_EVENT_GAMEPAD_BUTTON_UP when buttons.TryGetValue(e.gbutton.Button, out var button):
                Input.Feed(button, e.gbutton.down);
                break;
        }
    }

    static bool IsLeft(SDL_MouseButtonFlags held) => (held & SDL_MouseButtonFlags.SDL_BUTTON_LMASK) != 0;

    /// <summary>Tells an event once more in the next frame.</summary>
    static void Again(SDL_Event e) => SDL3.SDL_PushEvent(&e);

    static void Feed(SDL_KeyboardEvent key)
    {
        if (key.down && !hadText)
            Input.Feed(CharacterOf(key));
        if (key.key == SDLK_F11 && key.down && !key.repeat)
            Window.ToggleFullScreen();
        if (!keys.TryGetValue(key.key, out var known))
            return;
        Input.Feed(known, key.down);
        if (key.repeat)
            Input.Repeat(known);
    }

    static string CharacterOf(SDL_KeyboardEvent key)
    {
        var altGr = (key.mod & SDL_KMOD_RALT) == 0 ? SDL_KMOD_NONE : SDL_KMOD_MODE;
        var code = SDL3.SDL_GetKeyFromScancode(key.scancode, key.mod | altGr, false);
        if (code > SDLK_SCANCODE_MASK)
            code = key.key; // On the number pad.
        return (key.mod & (SDL_KMOD_CTRL | SDL_KMOD_GUI)) == 0 && Rune.TryCreate((uint)code, out var rune) && !Rune.IsControl(rune) ? rune.ToString() : "";
    }

    static void FollowField()
    {
        if (Field != written && !InputMethod.IsBusy)
        {
            // What was being composed for another field ends.
            SDL3.SDL_StopTextInput(Window.Handle);
            InputMethod.Write(false);
            Input.Composed = "";
            if (Field)
            {
                SDL3.SDL_StartTextInput(Window.Handle);
                InputMethod.Write(true);
            }
            written = Field;
            // It stands behind the keys that are still waiting.
            var mark = new SDL_Event { user = new() { type = (uint)Mark, code = written ? 1 : 0 } };
            SDL3.SDL_PushEvent(&mark);
        }
        Field = null;
    }

    /// <summary>Tells the input method between which design points the caret stands, so that its list opens beside it.</summary>
    public static void ShowCaret(Vector2 low, Vector2 high)
    {
        var (from, to) = (Window.FromDesign(new(low.X, high.Y)), Window.FromDesign(new(high.X, low.Y)));
        var area = new SDL_Rect { x = (int)from.X, y = (int)from.Y, w = (int)(to.X - from.X), h = (int)(to.Y - from.Y) };
        SDL3.SDL_SetTextInputArea(Window.Handle, &area, 0);
    }
}
