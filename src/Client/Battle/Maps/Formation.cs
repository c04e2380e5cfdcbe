namespace Game;

/// <summary>
/// Chooses where the fighters of a <see cref="Crowd"/> are shown if nobody is in another's way: the player's side nearer to the viewer, or at
/// the left of a wide picture, and the other side opposite. Without it they are shown on their spots.
/// </summary>
public class Formation : Component
{
    /// <summary>
    /// The arc in which heroes are shown before a boss: how far it reaches to each side of him and towards the viewer. Without one they are
    /// shown as in other fights.
    /// </summary>
    public Vector2 Arc;

    /// <summary>
    /// The way from the middle between both sides to the foremost foes, from side to side and in depth, so long that blows are seen. In a high
    /// picture the sides stand one behind the other, and in a wide one beside each other.
    /// </summary>
    public Vector2 Foes = App.Television ? new(1.4f, 0) : new(0, 1.4f);

    /// <summary>Whether the heroes stand in two ranks in a high picture, where the controls leave little room in depth.</summary>
    public bool InTwoRanks;

    readonly BossArc arc = new();
    BossActs? acts;
    Crowd crowd = null!;
    readonly BattleLine ours = new(isOurs: true), theirs = new(isOurs: false);
    readonly Encirclement encirclement = new();
    readonly Footwork footwork;

    public Formation() => footwork = new(ours, theirs);

    protected override void OnStarted() => (acts, crowd) = (Object.Get<BossActs>(), Object.Get<Crowd>()!);

    internal virtual void Arrange(Span<CrowdMember> all)
    {
        var marches = MarchMode.IsMarching;
        if (Arc.X > 0 && !marches)
            foreach (ref var member in all)
                if (member.Body.Object.Get<BossGestures>())
                {
                    arc.Form(all, ref member, Arc * (acts ? acts.Reach : Vector2.One), -Place.Forward.Y);
                    return;
                }
        var (near, far) = (ours.Gather(all), theirs.Gather(all));
        if ((near ?? far) is not { } middle)
            return;
        middle = (middle + (far ?? middle)) / 2;
        ours.Form(all, marches ? near ?? middle : middle, Foes, marches, isFlat: InTwoRanks && !App.Television);
        // Who waits stands where he will fight, so that the heroes come up before him and not into the wave's midst.
        if (far is { } spots && MarchMode.NextCourt is var court && court)
            theirs.Form(all, (OnGround(court.Position) + spots) / 2, OnGround(court.Forward) * Foes.Length, marches);
        else
            theirs.Form(all, middle, Foes, marches);
        if (marches || near is null || far is null || all.Length == 2 || GameManager.ins.NotInBattle || HasGiant(all))
            return;
        if (ArenaSpawn.Ins)
            encirclement.Form(all, middle);
        footwork.Lead(all, crowd);
    }

    /// <summary>Those round a giant keep their places, from which both are seen.</summary>
    static bool HasGiant(Span<CrowdMember> all)
    {
        foreach (var member in all)
            if (member.Body.IsGiant)
                return true;
        return false;
    }

    Vector2 OnGround(Vector3 at) => new(Vector3.Dot(at, Place.Right), Vector3.Dot(at, Vector3.Cross(Place.Right, Vector3.Up)));
}
