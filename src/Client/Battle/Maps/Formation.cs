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

    readonly BossArc arc = new();
    readonly BattleLine ours = new(isOurs: true), theirs = new(isOurs: false);

    internal void Arrange(Span<CrowdMember> all)
    {
        if (Arc.X > 0)
            foreach (ref var member in all)
                if (member.Body.Object.Get<BossGestures>())
                {
                    arc.Form(all, ref member, Arc, -Place.Forward.Y);
                    return;
                }
        if (MarchMode.IsMarching)
        {
            March(all);
            return;
        }
        var (near, far) = (ours.Gather(all), theirs.Gather(all));
        if ((near ?? far) is not { } middle)
            return;
        middle = (middle + (far ?? middle)) / 2;
        ours.Form(all, middle);
        theirs.Form(all, middle);
    }

    /// <summary>
    /// Shows the team on the march as a wedge that points away from the viewer, so that nobody hides another. A line would reach beside the
    /// road, behind what stands there.
    /// </summary>
    static void March(Span<CrowdMember> all)
    {
        const float beside = 1, behind = 1.5f;
        var (sum, count) = (Vector2.Zero, 0);
        foreach (var member in all)
            if (PlaceOf(member) >= 0)
                (sum, count) = (sum + member.Spot, count + 1);
        foreach (ref var member in all)
            if (PlaceOf(member) is >= 0 and var place)
            {
                var row = (place + 1) / 2;
                member.Home = sum / count + new Vector2((place % 2 > 0 ? -row : row) * beside, (1 - row) * behind);
            }
    }

    /// <summary>A hero's place behind the leader, or -1 for others.</summary>
    static int PlaceOf(CrowdMember member)
    {
        foreach (var hero in Hero.HeroList)
            if (hero && ReferenceEquals(hero.characterRenderer, member.Body))
                return hero.GetherIndex;
        return -1;
    }
}
