using GameUI;

namespace ZorvPlugin.Focus;

/// <summary>Turns the keys of a remote control or a keyboard into events. It is silent while the player types in a field.</summary>
public class FocusInputListener : Component
{
    /// <summary>Seconds between two clicks.</summary>
    public const float PointerDownDelay = .5f;

    static readonly Key[] ok = [Key.Return, Key.Pad0, Key.Raw10], back = [Key.Escape, Key.Pause, Key.Pad11, Key.Pad1], menu = [Key.Menu, Key.RightControl];

    public static FocusInputListener? Ins { get; private set; }

    /// <summary>What a player without a keyboard presses to leave a text field.</summary>
    static readonly Key[] leave = [Key.Up, Key.Down, Key.Pause, Key.Pad0, Key.Pad1, Key.Pad11, Key.Raw10];

    float delayTime;
    bool wasTyping;

    public event Action? OnLeft, OnRight, OnUp, OnDown, OnPointerDown, OnPointerUp, OnBackDown, OnBackUp, OnMenu, OnHome;

    public static bool IsOkHeld => Any(ok, Input.Held);

    protected override void OnCreated() => Ins = this;

    protected override void OnDestroyed()
    {
        if (Ins == this)
            Ins = null;
    }

    /// <summary>The next OK counts as hasty for a moment, as if one had just been pressed.</summary>
    internal void AwaitOk() => delayTime = 0;

    protected override void OnFrame()
    {
        delayTime = Math.Min(delayTime + Time.RealDelta, PointerDownDelay);
        if (!IsListening())
            return;
        if (Input.Released(Key.Right))
            OnRight?.Invoke();
        if (Input.Released(Key.Up))
            OnUp?.Invoke();
        if (Input.Released(Key.Left))
            OnLeft?.Invoke();
        if (Input.Released(Key.Down))
            OnDown?.Invoke();
        if (Any(ok, Input.Pressed))
            OnPointerDown?.Invoke();
        if (Any(ok, Input.Released) && delayTime >= PointerDownDelay)
        {
            delayTime = 0;
            OnPointerUp?.Invoke();
        }
        if (Any(back, Input.Pressed))
            OnBackDown?.Invoke();
        if (Any(back, Input.Released))
            OnBackUp?.Invoke();
        if (Any(menu, Input.Released))
            OnMenu?.Invoke();
        if (Input.Released(Key.Home))
            OnHome?.Invoke();
    }

    /// <summary>Returns whether keys go to the interface rather than to a text field. It must be called every frame.</summary>
    internal bool IsListening() => !IsTyping() && Pointers.Active;

    /// <summary>The key that ended the typing counts as typing until it is released.</summary>
    bool IsTyping()
    {
        if (Pointers.Selected is var selected && selected && selected.Get<TextInput>() is { } field && field.Editing)
        {
            if (App.Television && !field.SeveralLines && Any(leave, Input.Pressed))
                field.EndEdit();
            return wasTyping = true;
        }
        return wasTyping = wasTyping && (IsDown(ok) || IsDown(back));
    }

    static bool IsDown(Key[] keys) => Any(keys, Input.Held) || Any(keys, Input.Released);

    static bool Any(Key[] keys, Func<Key, bool> test)
    {
        foreach (var key in keys)
            if (test(key))
                return true;
        return false;
    }
}
