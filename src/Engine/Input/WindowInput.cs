using System.Text;
using Raylib_cs;

namespace Engine;

/// <summary>Reads keys and typed characters from the window.</summary>
static class WindowInput
{
    static readonly (Key Key, KeyboardKey Source)[] keys =
    [
        (Key.Backspace, KeyboardKey.Backspace), (Key.Tab, KeyboardKey.Tab), (Key.Return, KeyboardKey.Enter), (Key.Return, KeyboardKey.KpEnter),
        (Key.Pause, KeyboardKey.Pause), (Key.Escape, KeyboardKey.Escape), (Key.Space, KeyboardKey.Space),
        (Key.A, KeyboardKey.A), (Key.C, KeyboardKey.C), (Key.V, KeyboardKey.V), (Key.X, KeyboardKey.X), (Key.Delete, KeyboardKey.Delete),
        (Key.Up, KeyboardKey.Up), (Key.Down, KeyboardKey.Down), (Key.Right, KeyboardKey.Right), (Key.Left, KeyboardKey.Left),
        (Key.Home, KeyboardKey.Home), (Key.End, KeyboardKey.End), (Key.F1, KeyboardKey.F1), (Key.F2, KeyboardKey.F2), (Key.F3, KeyboardKey.F3),
        (Key.RightShift, KeyboardKey.RightShift), (Key.LeftShift, KeyboardKey.LeftShift),
        (Key.RightControl, KeyboardKey.RightControl), (Key.LeftControl, KeyboardKey.LeftControl), (Key.Menu, KeyboardKey.KeyboardMenu),
    ];

    static readonly (Key Key, GamepadButton Source)[] buttons =
        [(Key.Pad0, GamepadButton.RightFaceDown), (Key.Pad1, GamepadButton.RightFaceRight), (Key.Pad11, GamepadButton.MiddleLeft)];

    /// <summary>Keys that the input method consumed; they are ignored until released.</summary>
    static readonly bool[] taken = new bool[keys.Length];
    static readonly List<KeyboardKey> pressed = [];
    static readonly StringBuilder typed = new();
    static Composing composing;

    /// <summary>In design pixels.</summary>
    public static Vector2 Pointer
    {
        get
        {
            var point = Raylib.GetMousePosition();
            return Window.ToDesign(new(point.X, point.Y));
        }
    }

    /// <summary>Fills the two key tables and returns the typed text.</summary>
    public static string Read(bool[] held, bool[] repeated)
    {
        for (var character = Raylib.GetCharPressed(); character > 0; character = Raylib.GetCharPressed())
            if (Rune.IsValid(character))
                typed.Append(new Rune(character).ToString());

        var letters = 0;
        var shortcut = Raylib.IsKeyDown(KeyboardKey.LeftControl) || Raylib.IsKeyDown(KeyboardKey.RightControl)
            || Raylib.IsKeyDown(KeyboardKey.LeftAlt) || Raylib.IsKeyDown(KeyboardKey.LeftSuper);
        pressed.Clear();
        for (var key = (KeyboardKey)Raylib.GetKeyPressed(); key > 0; key = (KeyboardKey)Raylib.GetKeyPressed())
        {
            pressed.Add(key);
            if (!shortcut && key is >= KeyboardKey.A and <= KeyboardKey.Z)
                letters++;
        }
        var takes = composing.Takes(letters, typed.Length > 0, pressed.Contains(KeyboardKey.Backspace), pressed.Contains(KeyboardKey.Escape));

        for (var i = 0; i < keys.Length; i++)
        {
            var (key, source) = keys[i];
            // A key that went down and up again since the last frame counts as held for this one.
            var isNew = pressed.Contains(source);
            var isDown = isNew || Raylib.IsKeyDown(source);
            taken[i] = isDown && (taken[i] || takes && isNew);
            held[(int)key] |= isDown && !taken[i];
            repeated[(int)key] |= Raylib.IsKeyPressedRepeat(source) && !taken[i];
        }
        foreach (var (key, source) in buttons)
            held[(int)key] |= Raylib.IsGamepadButtonDown(0, source);

        if (typed.Length == 0)
            return "";
        var text = typed.ToString();
        typed.Clear();
        return text;
    }
}
