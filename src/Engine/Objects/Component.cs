using System.Collections;

namespace Engine;

/// <summary>
/// A piece of behaviour on a scene object. Override the moments you need; the engine calls only those. Everything
/// else hangs on <see cref="Object"/>, so that deriving classes may use names such as Name, Enabled or Position.
/// </summary>
public abstract class Component : EngineObject
{
    public SceneObject Object { get; internal set; }

    /// <summary>Where the object stands in its parent and in the world.</summary>
    public Place Place => Object.Place;

    /// <summary>The component's own switch. Off stops frame calls and pointer events; direct calls and delayed calls still arrive.</summary>
    public bool Active
    {
        get => active;
        set
        {
            if (active == value)
                return;
            active = value;
            if (!Object) // A constructor may choose, too.
                return;
            Object.Place.BranchChanged();
            LifeCycle.Switch(this);
        }
    }

    /// <summary>Runs <paramref name="steps"/> up to its first wait at once, the rest as its waits end.</summary>
    public Routine StartRoutine(IEnumerator steps) => Routine.Start(this, steps);
    public void StopRoutine(Routine? routine) => routine?.Stop();

    /// <summary>Stops all routines that this component has started.</summary>
    public void StopRoutine() => Routine.StopAll(this);

    /// <summary>Calls after some game seconds, also while the object is hidden; with <paramref name="every"/> again and again.</summary>
    public DelayedCall CallLater(Action call, float seconds, float every = 0) => new(this, call, null, seconds, every);

    protected internal virtual void OnCreated() { }
    protected internal virtual void OnEnabled() { }
    protected internal virtual void OnStarted() { }
    protected internal virtual void OnPhysicsStep() { }
    protected internal virtual void OnFrame() { }
    protected internal virtual void OnLateFrame() { }
    protected internal virtual void OnDisabled() { }
    protected internal virtual void OnDestroyed() { }

    /// <summary>The program was put aside (minimised) or is back.</summary>
    protected internal virtual void OnPaused(bool paused) { }

    protected internal virtual void OnTriggerEntered(Collider other) { }
    protected internal virtual void OnTriggerStays(Collider other) { }
    protected internal virtual void OnTriggerLeft(Collider other) { }

    /// <summary>Draws above everything with <see cref="Overlay"/>, once a frame.</summary>
    protected internal virtual void OnOverlay() { }

    /// <summary>
    /// For the engine's own classes: before each <see cref="OnEnabled"/> and after each <see cref="OnDisabled"/>, whatever
    /// deriving classes do with those.
    /// </summary>
    internal virtual void OnSwitched(bool on) { }

    /// <summary>For agents, animators and particles: between the frame steps and the late ones.</summary>
    internal virtual void OnMotion() { }

    internal ComponentKind Kind;
    internal Routine? FirstRoutine;

    /// <summary>Counts the created calls of the program; 0 before this component's own.</summary>
    internal int CreatedAs;
    internal Moments Listed;
    internal bool IsEnabled, IsStarted, AwaitsStart, AwaitsEnabling;

    bool active = true;
}
