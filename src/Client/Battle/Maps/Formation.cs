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

    /// <summary>Whether all its places lie on free ground, also those beside the court.</summary>
    internal virtual bool IsOnFreeGround => false;

    /// <summary>How far before the foremost foes the first of those who arrive stops.</summary>
    static float Air => App.Television ? 2.6f : 3.2f;

    /// <summary>The line at which they stop, and the way that leads there.</summary>
    (Vector2 Line, Vector2 Ahead)? halt;

    /// <summary>
    /// The middle in the world between two sides, and how fast it follows a fight that leaps carry away, in a second. Otherwise all would change their places with
    /// each leap. The court glides along with it.
    /// </summary>
    Vector3? meeting;
    const float Following = .7f;

    /// <summary>Whether two teams stand in their ranks, in which nobody hides another, with free ground between them.</summary>
    internal bool TeamsMeet => meeting is { } && !theirs.IsBow;

    /// <summary>The middle of that ground, where two are seen best: a little nearer to the viewer, because heads rise over the ground.</summary>
    internal Vector3? Lane => meeting is { } middle ? middle + Crowd.InWorld(moved - new Vector2(0, !App.Television ? .35f : TeamsMeet ? 1.3f : .9f)) : null;

    /// <summary>Between the two ranks in which each of two teams stands in a wide picture: there one passes without hiding anybody.</summary>
    internal Vector3? Aisle => App.Television && TeamsMeet ? meeting + Crowd.InWorld(new(0, .2f)) : null;

    /// <summary>How far all places have been moved onto the court.</summary>
    Vector2 moved;

    readonly BossArc arc;
    private protected Crowd Crowd { get; private set; } = null!;
    readonly BattleLine ours = new(isOurs: true), theirs = new(isOurs: false);

    public Formation() => arc = new(ours);

    protected override void OnStarted() => Crowd = Object.Get<Crowd>()!;

    internal virtual void Arrange(Span<CrowdMember> all)
    {
        var marches = MarchMode.IsMarching;
        (halt, meeting, var met) = (null, null, meeting);
        var near = ours.Gather(all);
        if (Arc.X > 0 && !marches)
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
        if (marches)
            March(all, own, far);
        else
        {
            var middle = BeforeScenery((own + (far ?? own)) / 2);
            if (!GameManager.ins.NotInBattle && far is { })
            {
                var wanted = Crowd.InWorld(middle);
                meeting = met is { } was ? Maths.MoveTowards(was, wanted, Following * Time.Delta) : wanted;
                middle = Crowd.OnGround(meeting.Value);
            }
            ours.Form(all, middle, Foes, Rows, marches);
            theirs.Form(all, middle, Foes, Rows, marches);
            own = middle;
        }
        Crowd.LayInColumns(all, own);
    }

    /// <summary>Who waits stands where he will fight, so that the heroes come up before him and not into the wave's midst.</summary>
    void March(Span<CrowdMember> all, Vector2 own, Vector2? waiting)
    {
        const float coming = 7, met = 2;
        ours.Form(all, own, Foes, Rows, marches: true);
        var court = MarchMode.NextCourt;
        if (waiting is not { } spots || !court)
            return;
        var (next, foes) = (BeforeScenery((Crowd.OnGround(court!.Position) + spots) / 2), Crowd.OnGround(court.Forward) * Foes.Length);
        if (App.Television) // Both come up to the line on which they will fight.
            next.Y = Maths.Blend(next.Y, (own.Y + spots.Y) / 2, Maths.Step(coming, met, ((MarchMode)GameManager.ins.gameModeBase).WayLeft));
        theirs.Form(all, next, foes, Rows, marches: true);
        halt = (next + foes - foes.Normalized * Air, foes.Normalized);
    }

    /// <summary>
    /// In a high picture the foes stand before the scenery behind their court. So that they don't stand in it, the middle of the fight never lies
    /// beyond the heroes' place.
    /// </summary>
    Vector2 BeforeScenery(Vector2 middle)
    {
        if (App.Television || MarchMode.Court is var court && !court)
            return middle;
        var ahead = Crowd.OnGround(court.Forward);
        return middle - ahead * Math.Max(0, Vector2.Dot(middle - Crowd.OnGround(court.Position), ahead));
    }

    /// <summary>The team that arrives slows down together and stops before those who wait, instead of walking in among them.</summary>
    /// <param name="moved">How far those who wait have been moved from their places.</param>
    internal void Halt(Span<CrowdMember> all, Vector2 moved)
    {
        this.moved = moved;
        if (halt is not var (line, ahead))
            return;
        line += moved;
        // They are shown ahead of their places by what they walk while they return there.
        var braking = MarchMode.TeamPace is { } pace ? Math.Max(0, Vector2.Dot(Crowd.OnGround(pace), ahead)) / Crowd.Returning : 0;
        var past = 0f;
        foreach (var member in all)
            if (member.Body.IsOurs)
                past = Math.Max(past, Vector2.Dot(member.Home - line, ahead) + braking);
        foreach (ref var member in all)
            if (member.Body.IsOurs) // Who has come past the line, because others push him on, is drawn back to it.
                member.Home -= ahead * (past + Math.Max(0, Vector2.Dot(Crowd.OnGround(member.Body.Standing) - line, ahead)));
    }
}
