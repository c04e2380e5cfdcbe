namespace Game;

/// <summary>
/// Chooses where the fighters of a <see cref="Crowd"/> are shown if nobody is in another's way: the player's side nearer to the viewer, or at
/// the left of a wide picture, and the other side opposite. Without it they are shown on their spots.
/// </summary>
public class Formation : Component
{
    /// <summary>
    /// The arc in which heroes are shown before a boss: how far it reaches to each side of him and towards the viewer. In a wide picture they stand on
    /// both sides of him, at the same places everywhere. Without one they are shown as in other fights.
    /// </summary>
    public Vector2 Arc;

    /// <summary>
    /// The way from the middle between both sides to the foremost foes, from side to side and in depth, so long that blows are seen. In a high
    /// picture the sides stand one behind the other, and in a wide one beside each other.
    /// </summary>
    public Vector2 Foes = App.Television ? new(1.4f, 0) : new(0, 1.4f);

    /// <summary>
    /// How far the outer rows of a team and a wave lie from the middle one in a wide picture, where a flatter view needs more, and how far the outermost of the team
    /// stand from its middle in a high one.
    /// </summary>
    public float Rows = App.Television ? 2.1f : 2.5f;

    /// <summary>Half the width that each keeps free of the picture's edges, for a height of 1: that of hair and arms.</summary>
    internal const float WithArms = .65f;

    /// <summary>
    /// The middle in the world between two sides, and how fast it follows a fight that leaps carry away, in a second. Otherwise all would change their places with
    /// each leap. The court glides along with it.
    /// </summary>
    Vector3? meeting;
    const float Following = .7f;

    /// <summary>Whether two teams stand in their ranks, in which nobody hides another, with free ground between them.</summary>
    internal bool TeamsMeet => meeting is { } && !theirs.IsBow;

    /// <summary>The middle of that ground, where two are seen best: a little nearer to the viewer, because heads rise over the ground.</summary>
    internal Vector3? Lane => meeting is { } middle ? middle + Crowd.InWorld(new(0, !App.Television ? -.35f : TeamsMeet ? -1.3f : -.9f)) : null;

    /// <summary>Between the two ranks in which each of two teams stands in a wide picture: there one passes without hiding anybody.</summary>
    internal Vector3? Aisle => App.Television && TeamsMeet ? meeting + Crowd.InWorld(new(0, .2f)) : null;

    readonly BossArc arc;
    private protected Crowd Crowd { get; private set; } = null!;
    readonly BattleLine ours = new(isOurs: true), theirs = new(isOurs: false);

    public Formation() => arc = new(ours);

    protected override void OnStarted() => Crowd = Object.Get<Crowd>()!;

    internal virtual void Arrange(Span<CrowdMember> all)
    {
        (meeting, var met) = (null, meeting);
        var near = ours.Gather(all);
        if (Arc.X > 0)
            foreach (ref var member in all)
                if (member.Body.Object.Get<BossGestures>())
                {
                    arc.Form(all, ref member, Arc);
                    if (App.Television)
                        Crowd.LayInColumns(all, member.Home);
                    return;
                }
        var far = theirs.Gather(all);
        if ((near ?? far) is not { } own)
            return;
        var middle = (own + (far ?? own)) / 2;
        if (!GameManager.ins.NotInBattle && far is { })
        {
            var wanted = Crowd.InWorld(middle);
            meeting = met is { } was ? Maths.MoveTowards(was, wanted, Following * Time.Delta) : wanted;
            middle = Crowd.OnGround(meeting.Value);
        }
        ours.Form(all, middle, Foes, Rows);
        theirs.Form(all, middle, Foes, Rows);
        Crowd.LayInColumns(all, middle);
    }
}
