using System.Collections;

namespace Engine;

/// <summary>
/// A behaviour on a scene object. The engine calls only the callbacks that a class overrides. Other members live on
/// <see cref="Object"/>, so that subclasses are free to use names such as Name, Enabled or Position.
/// </summary>
public abstract class Component : EngineObject
{
    public SceneObject Object { get; internal set; }

    /// <summary>Where the object stands in its parent and in the world.</summary>
    public Place Place => Object.Place;

    /// <summary>Whether the component is enabled. Disabling stops frame calls and pointer events, but not delayed calls.</summary>
    public bool Active
    {
        get => active;
        set
        {
            if (active == value)
                return;
            active = value;
            if (!Object) // A constructor may set this before the component has an object.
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

    /// <summary>
    /// Calls back after a delay in game seconds, even while the object is hidden. <paramref name="every"/> repeats the call.
    /// </summary>
    public DelayedCall CallLater(Action call, float seconds, float every = 0) => new(this, call, null, seconds, every);

    /// <summary>
    /// Calls back when what begins now has to end: what begins while the component is enabled lasts until it is disabled, all else, such as
    /// what begins in <see cref="OnCreated"/>, as long as the component.
    /// </summary>
    public void AtEnd(Action end)
    {
        if (IsEnabled)
            AtDisabling += end;
        else
            AtDestruction += end;
    }

    protected internal virtual void OnCreated() { }
    protected internal virtual void OnEnabled() { }
    protected internal virtual void OnStarted() { }
    protected internal virtual void OnPhysicsStep() { }
    protected internal virtual void OnFrame() { }
    protected internal virtual void OnLateFrame() { }
    protected internal virtual void OnDisabled() { }
    protected internal virtual void OnDestroyed() { }

    /// <summary>Called when the window is minimised or restored.</summary>
    protected internal virtual void OnPaused(bool paused) { }

    protected internal virtual void OnTriggerEntered(Collider other) { }
    protected internal virtual void OnTriggerStays(Collider other) { }
    protected internal virtual void OnTriggerLeft(Collider other) { }

    /// <summary>Draws above everything with <see cref="Overlay"/>, once a frame.</summary>
    protected internal virtual void OnOverlay() { }

    /// <summary>
    /// Called for engine classes before <see cref="OnEnabled"/> and after <see cref="OnDisabled"/>, whatever subclasses override.
    /// </summary>
    internal virtual void OnSwitched(bool on) { }

    /// <summary>Called between the frame steps and the late steps, for agents, animators and particles.</summary>
    internal virtual void OnMotion() { }

    /// <summary>The same for what goes on in even steps of game time.</summary>
    internal virtual void OnStep() { }

    internal ComponentKind Kind;
    internal Routine? FirstRoutine;
    internal Action? AtDisabling, AtDestruction;

    /// <summary>The component's position in the order of creation; 0 until it has been created.</summary>
    internal int CreatedAs;
    internal Moments Listed;
    internal bool IsEnabled, IsStarted, AwaitsStart, AwaitsEnabling;

    bool active = true;
}
