/*
 * Takes components from creation through enabling and starting to destruction, and logs what a
 * callback throws so that the others still get theirs. Wake and Sleep first mark a branch and
 * collect its components on a shared stack, then make the calls in separate passes. Switch
 * compares a component's effective state with the last one reported. Enabled components may wait
 * in a queue until StartNew makes their start calls and hands them to GameLoop. Doom queues
 * destruction, which DestroySteppers and DestroyDoomed carry out later.
 */
namespace Engine;

/// <summary>Makes the life-cycle calls of components.</summary>
static class LifeCycle
{
    /// <summary>A stack of components waiting for their callback. Nested calls push their own and pop them again.</summary>
    static readonly List<Component> turns = [];
    static readonly List<SceneObject> ending = [];
    static readonly List<Component> starting = [];
    static readonly List<EngineObject> doomed = [];
    /// <summary>
    /// Components are numbered from 1, so a CreatedAs of 0 means not created yet; started is the
    /// index of the next waiting entry in starting.
    /// </summary>
    static int created, started;

    /// <summary>While everything is being destroyed, nothing wakes any more.</summary>
    public static bool IsClosing { get; set; }

    /// <summary>Called when the branch has become active in the tree.</summary>
    public static void Wake(SceneObject top)
    {
        var first = turns.Count;
        Awaken(top);
        var end = turns.Count;
        // The created calls get a pass of their own ahead of the enabled calls, so that OnEnabled
        // can use other components of the branch.
        for (var i = first; i < end; i++)
            Create(turns[i]);
        for (var i = first; i < end; i++)
        {
            // Until its turn here, this flag makes Switch ignore requests to enable the component,
            // such as one raised from another's OnCreated.
            turns[i].AwaitsEnabling = false;
            Switch(turns[i]);
        }
        turns.RemoveRange(first, end - first);
    }

    /// <summary>
    /// No callback runs during this walk, so the lists of components and children cannot change
    /// while they are enumerated.
    /// </summary>
    static void Awaken(SceneObject o)
    {
        o.ActiveInTree = true;
        foreach (var component in o.All)
        {
            component.AwaitsEnabling = true;
            turns.Add(component);
        }
        foreach (var child in o.Place.Children)
            if (child.Object.Active)
                Awaken(child.Object);
    }

    /// <summary>Called when the branch is no longer active in the tree.</summary>
    public static void Sleep(SceneObject top)
    {
        var first = turns.Count;
        PutToSleep(top);
        var end = turns.Count;
        for (var i = first; i < end; i++)
            Routine.StopAll(turns[i]);
        for (var i = first; i < end; i++)
            Switch(turns[i]);
        turns.RemoveRange(first, end - first);
    }

    static void PutToSleep(SceneObject o)
    {
        o.ActiveInTree = false;
        // A component that is not enabled is taken too if it has routines, because Sleep must stop
        // those even where Switch has nothing to report.
        foreach (var component in o.All)
            if (component.IsEnabled || component.FirstRoutine is not null)
                turns.Add(component);
        foreach (var child in o.Place.Children)
            if (child.Object.ActiveInTree)
                PutToSleep(child.Object);
    }

    public static void Added(Component component)
    {
        if (!component.Object.ActiveInTree)
            return;
        Create(component);
        Switch(component);
    }

    static void Create(Component component)
    {
        // Tested at the component's own turn, since an earlier OnCreated may have deactivated the
        // object. The number is set before the call, so nested calls cannot create it twice.
        if (component.CreatedAs != 0 || component.IsEnding || !component.Object.ActiveInTree)
            return;
        component.CreatedAs = ++created;
        Call(component, Moments.Created);
    }

    /// <summary>Makes the enabled or disabled call if the component's effective state has changed.</summary>
    public static void Switch(Component component)
    {
        var on = component.Active && component.Object.ActiveInTree && !component.IsEnding;
        // Turning on needs a created component that is not waiting for its turn in Wake; turning
        // off has no such condition. IsEnabled changes before the callbacks, so a nested Switch
        // compares with the new state.
        if (on == component.IsEnabled || on && (component.CreatedAs == 0 || component.AwaitsEnabling))
            return;
        component.IsEnabled = on;
        if (on)
        {
            // After its start call a component rejoins the game loop at once. Before it, the
            // component queues, unless its Moments hold neither the start call nor a running call.
            if (component.IsStarted)
                GameLoop.Join(component);
            else if ((component.Kind.Moments & (Moments.Running | Moments.Started)) != 0)
                AwaitStart(component);
            Call(component, Moments.Switched);
            Call(component, Moments.Enabled);
        }
        else
        {
            End(component, ref component.AtDisabling);
            Call(component, Moments.Disabled);
            Call(component, Moments.Switched);
        }
    }

    static void Call(Component component, Moments moment)
    {
        if ((component.Kind.Moments & moment) == 0)
            return;
        try
        {
            switch (moment)
            {
                case Moments.Created: component.OnCreated(); break;
                case Moments.Enabled: component.OnEnabled(); break;
                case Moments.Started: component.OnStarted(); break;
                case Moments.Disabled: component.OnDisabled(); break;
                case Moments.Destroyed: component.OnDestroyed(); break;
                case Moments.Paused: component.OnPaused(App.Paused); break;
                case Moments.Switched: component.OnSwitched(component.IsEnabled); break;
            }
        }
        catch (Exception e) { Log.Exception(e, component); }
    }

    static void AwaitStart(Component component)
    {
        if (component.AwaitsStart)
            return;
        component.AwaitsStart = true;
        // Keeps the waiting part sorted by creation: with 3 and 7 waiting, 5 steps back past 7 and
        // lands between them. The search stops at started, because earlier entries have already
        // been taken.
        var at = starting.Count;
        while (at > started && starting[at - 1].CreatedAs > component.CreatedAs)
            at--;
        starting.Insert(at, component);
    }

    /// <summary>Makes the start calls in the order of creation, including those for components created meanwhile.</summary>
    public static void StartNew()
    {
        while (started < starting.Count)
        {
            var component = starting[started++];
            component.AwaitsStart = false;
            // A component disabled while it waited loses its place; AwaitsStart is already
            // cleared, so enabling it later queues it again.
            if (!component.IsEnabled)
                continue;
            component.IsStarted = true;
            Call(component, Moments.Started);
            if (component.IsEnabled)
                GameLoop.Join(component);
        }
        starting.Clear();
        started = 0;
    }

    /// <summary>Marks for destruction at the end of the frame, or after some game seconds.</summary>
    public static void Doom(EngineObject x, float after = 0)
    {
        if (x is Place)
            throw new ArgumentException("An object keeps its place to the end.");
        if (after > 0)
            _ = new DelayedCall(null, () => doomed.Add(x), null, after, 0);
        else
            doomed.Add(x);
    }

    /// <summary>Destroys what goes in even steps and was marked in this one.</summary>
    public static void DestroySteppers()
    {
        // One component in even steps is enough to take its whole object. The entries stay in the
        // list, and DestroyDoomed passes over them because Destroy returns at once for what is
        // ending.
        for (var i = 0; i < doomed.Count; i++)
            if (doomed[i] is SceneObject o ? o.All.Exists(static part => part.Kind.StepsEvenly) : ((Component)doomed[i]).Kind.StepsEvenly)
                Destroy(doomed[i]);
    }

    /// <summary>Destroys what was marked, also what is marked meanwhile.</summary>
    public static void DestroyDoomed()
    {
        for (var i = 0; i < doomed.Count; i++)
            Destroy(doomed[i]);
        doomed.Clear();
    }

    public static void Destroy(EngineObject x)
    {
        if (x is SceneObject o)
            Destroy(o);
        else
            Destroy((Component)x);
    }

    static void Destroy(Component component)
    {
        if (component is Place)
            throw new ArgumentException("An object keeps its place to the end.");
        if (component.IsEnding)
            return;
        Routine.StopAll(component);
        component.Active = false;
        // The component is marked destroyed and leaves All only after its end calls, so in
        // OnDestroyed it can still be found on its object.
        End(component);
        component.Destroyed = true;
        component.Object.All.Remove(component);
        component.Object.Place.BranchChanged();
    }

    static void Destroy(SceneObject top)
    {
        if (top.IsEnding)
            return;
        top.IsEnding = true;
        if (top.ActiveInTree)
            Sleep(top);

        // Objects that these callbacks move out of the branch in time survive.
        var first = ending.Count;
        // Collected after Sleep, so objects that its callbacks moved elsewhere are not in the
        // list. Parents come before their children.
        Collect(top);
        var end = ending.Count;
        for (var i = first; i < end; i++)
        {
            var o = ending[i];
            if (o != top && !o.Place.IsBelow(top.Place))
                continue;
            o.IsEnding = true;
            for (var c = 0; c < o.All.Count; c++)
                End(o.All[c]);
        }
        for (var i = first; i < end; i++)
            if (ending[i] is { IsEnding: true, Destroyed: false } o)
            {
                o.Place.Leave();
                Bury(o);
            }
        ending.RemoveRange(first, end - first);
    }

    static void Collect(SceneObject o)
    {
        ending.Add(o);
        foreach (var child in o.Place.Children)
            Collect(child.Object);
    }

    static void End(Component component)
    {
        // Lets the end calls run once per component. Without a created call there is no destroyed
        // call, but the AtDestruction handlers still run.
        if (component.IsEnding)
            return;
        component.IsEnding = true;
        End(component, ref component.AtDestruction);
        if (component.CreatedAs != 0)
            Call(component, Moments.Destroyed);
    }

    static void End(Component component, ref Action? lasting)
    {
        // The field is emptied before the handlers run, so a nested end cannot run them twice, and
        // what they add is kept apart.
        var ends = lasting;
        lasting = null;
        foreach (var end in Delegate.EnumerateInvocationList(ends))
        {
            try
            {
                end();
            }
            catch (Exception e) { Log.Exception(e, component); }
        }
    }

    static void Bury(SceneObject o)
    {
        o.IsEnding = o.Destroyed = true;
        foreach (var component in o.All)
            component.IsEnding = component.Destroyed = true;
        foreach (var child in o.Place.Children)
            Bury(child.Object);
    }

    /// <summary>Tells every active component that the program was paused or resumed.</summary>
    public static void TellPaused()
    {
        foreach (var component in Scenes.FindAll<Component>())
            if (component.IsEnabled)
                Call(component, Moments.Paused);
    }

    public static void Reset()
    {
        // Drops waiting starts and pending destruction without making any calls; creation numbers
        // begin at 1 again.
        starting.Clear();
        doomed.Clear();
        created = started = 0;
    }
}
