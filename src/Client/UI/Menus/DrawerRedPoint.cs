namespace GameUI;

/// <summary>The red dot on a drawer's button. It shows while an unlocked entry inside the drawer has its own dot.</summary>
public sealed class DrawerRedPoint : Component
{
    const float CheckInterval = .5f;

    public SceneObject drawer;
    public SceneObject dot;

    readonly List<FunctionName> entries = [];
    float untilCheck;

    protected override void OnCreated() => entries.AddRange(drawer.GetAllBelow<FunctionName>(hidden: true));

    protected override void OnEnabled() => untilCheck = 0;

    // The entries of a closed drawer are switched off and their marks can be replaced, so they are asked rather than listened to.
    protected override void OnFrame()
    {
        untilCheck -= Time.RealDelta;
        if (untilCheck > 0 || !Client.IsInited)
            return;
        untilCheck = CheckInterval;
        dot.Active = entries.Exists(static entry => entry.GetSystemFunc() is not { Unlocked: false } && entry.GetNotifyMark());
    }
}
