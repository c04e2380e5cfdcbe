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
    public bool Active { get => throw new NotImplementedException(); set => throw new NotImplementedException(); }

    /// <summary>Runs <paramref name="steps"/> up to its first wait at once, the rest as its waits end.</summary>
    public Routine StartRoutine(IEnumerator steps) => throw new NotImplementedException();
    public void StopRoutine(Routine? routine) => throw new NotImplementedException();

    /// <summary>Stops all routines that this component has started.</summary>
    public void StopRoutine() => throw new NotImplementedException();

    /// <summary>Calls after some game seconds, also while the object is hidden; with <paramref name="every"/> again and again.</summary>
    public DelayedCall CallLater(Action call, float seconds, float every = 0) => throw new NotImplementedException();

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
}
