namespace Engine;

/// <summary>Makes the calls by which components come to life, rest and end.</summary>
static class LifeCycle
{
    /// <summary>Components whose turn comes. Calls that cause others put theirs on top and take them off again.</summary>
    static readonly List<Component> turns = [];
    static readonly List<SceneObject> ending = [];
    static readonly List<Component> starting = [];
    static readonly List<EngineObject> doomed = [];
    static int created, started;

    /// <summary>The branch has become active in the tree.</summary>
    public static void Wake(SceneObject top)
    {
        var first = turns.Count;
        Awaken(top);
        var end = turns.Count;
        for (var i = first; i < end; i++)
            Create(turns[i]);
        for (var i = first; i < end; i++)
        {
            turns[i].AwaitsEnabling = false;
            Switch(turns[i]);
        }
        turns.RemoveRange(first, end - first);
    }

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

    /// <summary>The branch is no longer active in the tree.</summary>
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
        if (component.CreatedAs != 0 || component.IsEnding || !component.Object.ActiveInTree)
            return;
        component.CreatedAs = ++created;
        if ((component.Kind.Moments & Moments.Created) != 0)
            try { component.OnCreated(); }
            catch (Exception e) { Log.Exception(e, component); }
    }

    /// <summary>Makes the enabled or disabled call when component and object have come to differ from the last one.</summary>
    public static void Switch(Component component)
    {
        var on = component.Active && component.Object.ActiveInTree && !component.IsEnding;
        if (on == component.IsEnabled || on && (component.CreatedAs == 0 || component.AwaitsEnabling))
            return;
        component.IsEnabled = on;
        var moments = component.Kind.Moments;
        if (on && (moments & (Moments.Running | Moments.Started)) != 0)
            if (component.IsStarted)
                GameLoop.Join(component);
            else
                AwaitStart(component);
        try
        {
            if (on && (moments & Moments.Switched) != 0)
                component.OnSwitched(true);
            if (on && (moments & Moments.Enabled) != 0)
                component.OnEnabled();
            else if (!on && (moments & Moments.Disabled) != 0)
                component.OnDisabled();
        }
        catch (Exception e) { Log.Exception(e, component); }
        if (!on && (moments & Moments.Switched) != 0)
            component.OnSwitched(false);
    }

    static void AwaitStart(Component component)
    {
        if (component.AwaitsStart)
            return;
        component.AwaitsStart = true;
        var at = starting.Count;
        while (at > started && starting[at - 1].CreatedAs > component.CreatedAs)
            at--;
        starting.Insert(at, component);
    }

    /// <summary>Start calls in the order of creation, those included that they cause themselves.</summary>
    public static void StartNew()
    {
        while (started < starting.Count)
        {
            var component = starting[started++];
            component.AwaitsStart = false;
            if (!component.IsEnabled)
                continue;
            component.IsStarted = true;
            if ((component.Kind.Moments & Moments.Started) != 0)
                try { component.OnStarted(); }
                catch (Exception e) { Log.Exception(e, component); }
            if (component.IsEnabled)
                GameLoop.Join(component);
        }
        starting.Clear();
        started = 0;
    }

    public static void Doom(EngineObject x) => doomed.Add(x);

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
        if (component.IsEnding)
            return;
        Routine.StopAll(component);
        component.Active = false;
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

        // What these calls take out of the branch before its own turn lives on.
        var first = ending.Count;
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
        if (component.IsEnding)
            return;
        component.IsEnding = true;
        if (component.CreatedAs != 0 && (component.Kind.Moments & Moments.Destroyed) != 0)
            try { component.OnDestroyed(); }
            catch (Exception e) { Log.Exception(e, component); }
    }

    static void Bury(SceneObject o)
    {
        o.IsEnding = o.Destroyed = true;
        foreach (var component in o.All)
            component.IsEnding = component.Destroyed = true;
        foreach (var child in o.Place.Children)
            Bury(child.Object);
    }

    /// <summary>Tells every active component that the program was put aside or is back.</summary>
    public static void TellPaused(bool paused)
    {
        foreach (var component in Scenes.FindAll<Component>())
            if (component.IsEnabled && (component.Kind.Moments & Moments.Paused) != 0)
                try { component.OnPaused(paused); }
                catch (Exception e) { Log.Exception(e, component); }
    }

    public static void Reset()
    {
        starting.Clear();
        doomed.Clear();
        created = started = 0;
    }
}
