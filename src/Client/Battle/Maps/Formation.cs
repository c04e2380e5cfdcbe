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

    /// <summary>Whether waves without a boss are shown as if there were no arc.</summary>
    public bool OnlyRoundBosses;

    /// <summary>
    /// The way from the middle between both sides to the foremost foes, from side to side and in depth, so long that blows are seen. In a high
    /// picture the sides stand one behind the other, and in a wide one beside each other.
    /// </summary>
    public Vector2 Foes = App.Television ? new(1.4f, 0) : new(0, 1.4f);

    /// <summary>Whether the heroes stand in narrow ranks in a high picture, so that it shows them from near.</summary>
    public bool InRanks;

    /// <summary>Half the width that each keeps free of the picture's edges, for a height of 1: that of hair and arms.</summary>
    internal virtual float HalfWidth => WithArms;
    internal const float WithArms = .65f;

    /// <summary>The same for somebody who has grown so much for a great skill.</summary>
    internal virtual float HalfWidthOf(float growth) => HalfWidth;

    /// <summary>Whether all its places lie on free ground, also those beside the court.</summary>
    internal virtual bool IsOnFreeGround => false;

    /// <summary>How far before the foremost foes the first of those who arrive stops.</summary>
    static float Air => App.Television ? 2.6f : 3.2f;

    /// <summary>
    /// The seconds from one hero on the march who overtakes another to the next. In a wide picture they hide one another meanwhile.
    /// </summary>
    static (float Least, float Most) Overtaking => App.Television ? (3, 5) : (1.2f, 2.2f);

    double overtaking;

    /// <summary>The line at which they stop, and the way that leads there.</summary>
    (Vector2 Line, Vector2 Ahead)? halt;

    /// <summary>
    /// The middle and half the breadth of the strip on which two teams are shown in a high picture. Its width decides how near the view comes, so they make
    /// room for one another in depth.
    /// </summary>
    internal (Vector2 Middle, float HalfWidth)? Strip { get; private set; }

    /// <summary>
    /// The middle in the world between two teams that meet, and how fast it follows a fight that leaps carry away, in a second. Otherwise all would change
    /// their places with each leap. The court glides along with it.
    /// </summary>
    Vector3? meeting;

    /// <summary>Whether two teams stand in their ranks, in which nobody hides another.</summary>
    internal bool TeamsMeet => meeting is { } && !theirs.IsBow;

    const float Following = .7f;

    /// <summary>How far apart the foremost of both teams stand at least, so that two can fight between them.</summary>
    static float Lane => App.Television ? 3 : 2.4f;

    readonly BossArc arc;
    BossActs? acts;
    private protected Crowd Crowd { get; private set; } = null!;
    readonly BattleLine ours = new(isOurs: true), theirs = new(isOurs: false);
    readonly Encirclement encirclement = new();

    /// <summary>Degrees by which the court has turned under the fighters.</summary>
    internal virtual float CourtTurn => 0;

    public Formation() => arc = new(ours);

    protected override void OnStarted() => (acts, Crowd) = (Object.Get<BossActs>(), Object.Get<Crowd>()!);

    internal virtual void Arrange(Span<CrowdMember> all)
    {
        const float coming = 7, met = 2;
        var marches = MarchMode.IsMarching;
        (halt, Strip) = (null, null);
        var near = ours.Gather(all);
        if (Arc.X > 0 && !marches)
            foreach (ref var member in all)
                if (member.Body.Object.Get<BossGestures>())
                {
                    arc.Form(all, ref member, Arc * (acts ? acts.Reach : 1));
                    if (App.Television)
                        Crowd.LayInColumns(all, member.Home);
                    return;
                }
        var far = theirs.Gather(all);
        if ((near ?? far) is not { } middle)
            return;
        middle = (middle + (far ?? middle)) / 2;
        if (!marches)
            (middle, overtaking) = (BeforeScenery(middle), Time.Now + Overtaking.Least); // They set off in the order in which they have fought.
        else if (Time.Now >= overtaking && GameManager.ins.gameModeBase is MarchMode { IsArriving: false })
        {
            overtaking = Time.Now + RandomStream.Looks.Range(Overtaking.Least, Overtaking.Most);
            ours.Overtake();
        }
        var meet = ArenaSpawn.Ins && all.Length > 2;
        if (meet && !GameManager.ins.NotInBattle && !HasGiant(all))
        {
            var wanted = Crowd.InWorld(middle);
            meeting = meeting is { } was ? Maths.MoveTowards(was, wanted, Following * Time.Delta) : wanted;
            middle = Crowd.OnGround(meeting.Value);
            if (!App.Television)
                LayStrip(all, middle);
        }
        else if (!HighLightCamera.Leader) // Who has grown for a great skill counts as a giant, and afterwards all come back to the same ground.
            meeting = null;
        ours.Form(all, marches ? near ?? middle : middle, Foes, marches, inRanks: InRanks && !App.Television, meet || App.Television && MarchMode.Court, Crowd.FacesGiant);
        // Who waits stands where he will fight, so that the heroes come up before him and not into the wave's midst.
        if (far is { } spots && MarchMode.NextCourt is var court && court)
        {
            var (next, foes) = (BeforeScenery((Crowd.OnGround(court.Position) + spots) / 2), Crowd.OnGround(court.Forward) * Foes.Length);
            if (App.Television && near is { } own) // Both come up to the line on which they will fight.
                next.Y = Maths.Blend(next.Y, (own.Y + spots.Y) / 2, Maths.Step(coming, met, ((MarchMode)GameManager.ins.gameModeBase).WayLeft));
            theirs.Form(all, next, foes, marches);
            halt = (next + foes - foes.Normalized * Air, foes.Normalized);
        }
        else
            theirs.Form(all, middle, Foes, marches, meets: meet);
        if (meet && App.Television)
            Crowd.LayInColumns(all, middle);
        if (ArenaSpawn.Ins && !marches && near is { } && far is { } && all.Length > 2 && !GameManager.ins.NotInBattle && !HasGiant(all))
            encirclement.Form(all, middle);
    }

    /// <summary>
    /// Moves two teams apart until nobody stands on the ground between them. Those who have made room for one another in their ranks may have gone there. The
    /// last one of a team is surrounded instead.
    /// </summary>
    /// <returns>Where both are seen best there, or nothing if there is none: a little nearer to the viewer, where the ranks are farther apart.</returns>
    internal Vector2? OpenLane(Span<CrowdMember> all)
    {
        var nearer = App.Television ? .9f : 1f;
        if (!TeamsMeet)
            return null;
        var ahead = App.Television ? new Vector2(1, 0) : new(0, 1);
        var (first, last, own) = (float.NegativeInfinity, float.PositiveInfinity, 0);
        foreach (var member in all)
            if (member.Body.IsOurs)
                (first, own) = (Math.Max(first, Vector2.Dot(member.Home, ahead)), own + 1);
            else
                last = Math.Min(last, Vector2.Dot(member.Home, ahead));
        if (Math.Min(own, all.Length - own) < 2)
            return null;
        var missing = Math.Max(0, Lane - (last - first)) / 2;
        foreach (ref var member in all)
            member.Home += ahead * (member.Body.IsOurs ? -missing : missing);
        var middle = Crowd.OnGround(meeting!.Value);
        return middle + ahead * ((first + last) / 2 - Vector2.Dot(middle, ahead)) - new Vector2(0, nearer);
    }

    void LayStrip(Span<CrowdMember> all, Vector2 middle)
    {
        const float whole = 1.85f, narrower = .1f;
        var heroes = 0;
        foreach (var member in all)
            heroes += member.Body.IsOurs ? 1 : 0;
        var missing = Math.Clamp(5 - Math.Max(heroes, all.Length - heroes), 0, 2);
        Strip = (middle, whole * (1 - narrower * missing));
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

    /// <summary>Those round a giant keep their places, from which both are seen.</summary>
    static bool HasGiant(Span<CrowdMember> all)
    {
        foreach (var member in all)
            if (member.Body.IsGiant)
                return true;
        return false;
    }
}
