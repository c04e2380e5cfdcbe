using Game;

namespace GameUI;

/// <summary>
/// Lets controls over a fight fade while a great skill darkens the land or its name lies over them, so that its light and everybody round it are seen. They can still be pressed
/// and keep the focus. A part of them that has a <see cref="StepBack"/> of its own may stay clearer. Nothing fades while somebody talks over the fight or
/// a hand points at one of the controls.
/// </summary>
public sealed class StepBack : Component
{
    /// <summary>Real seconds in which they fade, and come back.</summary>
    const float Leaving = .12f, Returning = .3f;

    /// <summary>The opacity that is left.</summary>
    public float Left = .02f;

    /// <summary>Whether they only fade while the caster is filmed from near, and stay where he is seen among all.</summary>
    public bool OnlyNear;

    static int lastAway;

    Group? group;
    StepBack? outer;
    float away;

    /// <summary>Whether controls are faded or on their way back. A lesson on one of them has to wait.</summary>
    public static bool IsAnyAway => Time.Frame - lastAway is 0 or 1;

    float Opacity => Maths.Blend(1, Left, Maths.Step(0, 1, away));

    protected override void OnStarted()
    {
        group = Object.GetOrAdd<Group>();
        outer = Place.Parent is var parent && parent ? parent.Object.GetAbove<StepBack>(hidden: true) : null;
    }

    protected override void OnDisabled() => Show(0);

    protected override void OnLateFrame()
    {
        var leaves = (FightShow.instance is { IsAlone: true } || !OnlyNear && HUDSpace.IsNameOverControls) && GameManager.ins.IsShow && UI.Help.CurrentHelp == UIType.None;
        var next = Maths.MoveTowards(away, leaves ? 1 : 0, Time.RealDelta / (leaves ? Leaving : Returning));
        if (next != away || outer)
            Show(next);
        if (away > 0)
            lastAway = Time.Frame;
    }

    void Show(float share)
    {
        away = share;
        if (group)
            group.Alpha = Opacity / (outer ? outer.Opacity : 1); // What the whole loses comes on top.
    }
}
