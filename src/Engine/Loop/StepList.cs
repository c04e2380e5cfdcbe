namespace Engine;

/// <summary>
/// The components that override one per-frame call. They are added when enabled and removed by the first pass that finds them
/// disabled.
/// </summary>
sealed class StepList
{
    readonly WalkList<Component> components = new();
    readonly Moments moment;
    readonly Func<Component, bool> step;

    public StepList(Moments moment, Action<Component> call)
    {
        this.moment = moment;
        step = component =>
        {
            if (!component.IsEnabled)
            {
                component.Listed &= ~moment;
                return false;
            }
            try { call(component); }
            catch (Exception e) { Log.Exception(e, component); }
            return true;
        };
    }

    public void Add(Component component)
    {
        if ((component.Kind.Moments & ~component.Listed & moment) == 0)
            return;
        component.Listed |= moment;
        components.Add(component);
    }

    public void Run() => components.Walk(step);
    public void Clear() => components.Clear();
}
