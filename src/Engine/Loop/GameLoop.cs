using System.Collections.Concurrent;

namespace Engine;

/// <summary>Runs frames in their fixed order. A window's loop and tests with a fixed clock call the same method.</summary>
public static class GameLoop
{
    static readonly StepList physicsSteps = new(Moments.Physics, c => c.OnPhysicsStep()), frameSteps = new(Moments.Frame, c => c.OnFrame()),
        motionSteps = new(Moments.Motion, c => c.OnMotion()), lateSteps = new(Moments.Late, c => c.OnLateFrame()),
        evenSteps = new(Moments.Frame, c => c.OnFrame()), evenLateSteps = new(Moments.Late, c => c.OnLateFrame()),
        animatorSteps = new(Moments.Step, c => c.OnStep()),
        overlaySteps = new(Moments.Overlay, Overlay.Run);

    static readonly ConcurrentQueue<Action> posted = [];
    static double physicsTime, stepTime;
    static bool running;

    /// <summary>One whole frame after <paramref name="seconds"/> of real time. Drawing takes part only when a window is open.</summary>
    public static void RunFrame(float seconds)
    {
        if (running)
            throw new InvalidOperationException("A frame can't run inside another one.");
        running = true;
        try
        {
            Time.Advance(seconds);
            Run(Input.Update);
            if (!App.Paused)
                RunSteps();
            if (App.QuitAsked)
                End();
        }
        finally { running = false; }
    }

    static void RunSteps()
    {
        Run(Resources.Update);
        Run(Scenes.Update);
        RunPosted();
        Run(Pointers.Update);
        LifeCycle.StartNew();
        RunEvenSteps();
        frameSteps.Run();
        Routine.RunDue(evenly: false);
        DelayedCall.RunDue(evenly: false);
        motionSteps.Run();
        lateSteps.Run();
        LifeCycle.DestroyDoomed();
        Run(Layout.UpdateAll);
        Run(Window.Draw);
        Run(Overlay.Run);
        Run(Speaker.Update);
        Routine.RunEndOfFrame();
    }

    /// <summary>The steps of each scene begin with it, so that a fight goes the same whenever it is loaded.</summary>
    internal static void AlignPhysics() => physicsTime = stepTime = Time.Now;

    static void RunEvenSteps()
    {
        var (now, frame) = (Time.Now, Time.Delta);
        SteppedPlace.TakeAllBack();
        while (stepTime + Time.EvenStep <= now)
        {
            Time.Now = stepTime += Time.EvenStep;
            Time.Step++;
            SteppedPlace.NoteAll();
            RunPhysics();
            Time.Delta = Time.EvenStep;
            evenSteps.Run();
            Routine.RunDue(evenly: true);
            DelayedCall.RunDue(evenly: true);
            Run(Navigation.Update);
            animatorSteps.Run();
            evenLateSteps.Run();
            LifeCycle.DestroySteppers();
            LifeCycle.StartNew();
        }
        (Time.Now, Time.Delta) = (now, frame);
        SteppedPlace.ShowAll(SinceStep / Time.EvenStep);
    }

    static void RunPhysics()
    {
        Time.Delta = Time.PhysicsStep;
        while (physicsTime + Time.PhysicsStep <= Time.Now)
        {
            physicsTime += Time.PhysicsStep;
            physicsSteps.Run();
            Run(Physics.Step);
        }
    }

    /// <summary>The game seconds that have passed since the last even step.</summary>
    internal static float SinceStep => (float)Math.Clamp(Time.Now - stepTime, 0, Time.EvenStep);

    /// <summary>Calls <see cref="Component.OnOverlay"/> on all that have it.</summary>
    internal static void RunOverlays() => overlaySteps.Run();

    /// <summary>Runs an action on the game's thread at the start of the next frame; callable from any thread.</summary>
    public static void Post(Action action) => posted.Enqueue(action);

    static void RunPosted()
    {
        for (var left = posted.Count; left > 0 && posted.TryDequeue(out var action); left--)
            Run(action);
    }

    /// <summary>Runs a callback and logs any exception instead of passing it on.</summary>
    internal static void Run(Action action)
    {
        try { action(); }
        catch (Exception e) { Log.Exception(e); }
    }

    /// <summary>Calls every handler; an exception in one does not stop the others.</summary>
    internal static void Run<T>(Action<T>? calls, T value)
    {
        foreach (var call in Delegate.EnumerateInvocationList(calls))
            try { call(value); }
            catch (Exception e) { Log.Exception(e, call.Target); }
    }

    /// <summary>Registers a started component for the per-frame calls.</summary>
    internal static void Join(Component component)
    {
        if ((component.Kind.Moments & Moments.Running) == 0)
            return;
        physicsSteps.Add(component);
        (component.Kind.StepsEvenly ? evenSteps : frameSteps).Add(component);
        motionSteps.Add(component);
        animatorSteps.Add(component);
        (component.Kind.StepsEvenly ? evenLateSteps : lateSteps).Add(component);
        overlaySteps.Add(component);
    }

    /// <summary>Everything is disabled and destroyed, then the preferences are saved.</summary>
    static void End()
    {
        DestroyAll();
        Run(Preferences.Save);
        Preferences.Finish();
    }

    /// <summary>Destroys the newest objects first, as they may depend on older ones. Objects created meanwhile never wake.</summary>
    static void DestroyAll()
    {
        LifeCycle.IsClosing = true;
        while (Scenes.Roots.Count > 0)
            Scenes.Roots[^1].Object.DestroyNow();
        LifeCycle.IsClosing = false;
    }

    /// <summary>Destroys everything and resets the engine's static state.</summary>
    public static void Reset()
    {
        DestroyAll();
        StartFunctions.Reset();
        LifeCycle.Reset();
        Routine.Reset();
        DelayedCall.Reset();
        foreach (var steps in (ReadOnlySpan<StepList>)[physicsSteps, evenSteps, evenLateSteps, animatorSteps, frameSteps, motionSteps, lateSteps, overlaySteps])
            steps.Clear();
        posted.Clear();
        physicsTime = stepTime = 0;
        Time.Reset();
        App.Reset();
        Hosts.Reset();
        Preferences.Reset();
        Notifications.Reset();
        PhoneServices.Reset();
        Speaker.Reset();
        Input.Reset();
        Resources.Reset();
        Scenes.Reset();
        Pointers.Reset();
        Physics.Reset();
        Navigation.Reset();
        SteppedPlace.Reset();
        Layout.Reset();
        Font.Reset();
        Window.Reset();
        Overlay.Reset();
        Log.Reset();
        running = false;
    }
}
