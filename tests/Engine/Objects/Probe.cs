namespace Tests.Objects;

/// <summary>Records its calls, each prefixed with its object's name and a full stop if the object has a name.</summary>
public class Probe : Component
{
    static readonly List<string> calls = [];

    /// <summary>Actions to run during a call, keyed by the call's recorded text.</summary>
    static readonly Dictionary<string, Action> actions = [];

    /// <summary>The calls since this property was last read.</summary>
    public static string Calls
    {
        get
        {
            var text = string.Join(' ', calls);
            calls.Clear();
            return text;
        }
    }

    public static void On(string call, Action action) => actions[call] = action;

    public static void Forget()
    {
        calls.Clear();
        actions.Clear();
    }

    void Note(string call)
    {
        if (Object.Name != "")
            call = $"{Object.Name}.{call}";
        calls.Add(call);
        if (actions.Remove(call, out var action))
            action();
    }

    protected internal override void OnCreated() => Note("created");
    protected internal override void OnEnabled() => Note("enabled");
    protected internal override void OnStarted() => Note("started");
    protected internal override void OnPhysicsStep() => Note("physics");
    protected internal override void OnFrame() => Note("frame");
    protected internal override void OnLateFrame() => Note("late");
    protected internal override void OnDisabled() => Note("disabled");
    protected internal override void OnDestroyed() => Note("destroyed");
    protected internal override void OnPaused(bool paused) => Note(paused ? "paused" : "back");
    protected internal override void OnOverlay() => Note("overlay");
    public void Poke() => Note("poked");
}
