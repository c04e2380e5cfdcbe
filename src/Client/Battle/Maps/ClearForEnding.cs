namespace Game;

/// <summary>
/// Takes a page's controls out of the picture while the last blow and the winners are shown, so that the fight has all the room. Nothing can be
/// pressed meanwhile. It stands beside the page's <see cref="Group"/>.
/// </summary>
public sealed class ClearForEnding : Component
{
    /// <summary>Real seconds in which the controls come back.</summary>
    const float Returning = .3f;

    static ClearForEnding? shown;

    Group group = null!;
    float away;

    /// <summary>How far the controls of the open page are away, from 0 to 1.</summary>
    internal static float Away => shown is var page && page ? page.away : 0;

    /// <summary>Whether a control belongs to a page that has just left the picture.</summary>
    internal static bool Hides(Component control) => Away > 0 && control.Place.IsBelow(shown!.Place);

    protected override void OnCreated() => group = Object.Get<Group>()!;

    protected override void OnEnabled() => shown = this;

    protected override void OnDisabled()
    {
        Put(0);
        if (ReferenceEquals(shown, this))
            shown = null;
    }

    /// <summary>The controls go in the very frame of the last blow, because heroes may stand behind them.</summary>
    protected override void OnLateFrame()
    {
        // A page that stays open until the result appears has no use for them either.
        var leaves = GameManager.ins is var fight && fight && fight.IsShow && (fight.IsEnding || away > 0 && fight.NotInBattle);
        var next = leaves ? 1 : Maths.MoveTowards(away, 0, Time.RealDelta / Returning);
        if (next != away)
            Put(next);
    }

    void Put(float share)
    {
        away = share;
        group.Alpha = 1 - share;
        group.TakesHits = group.Usable = share == 0;
    }
}
