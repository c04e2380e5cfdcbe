namespace Game;

/// <summary>Lets two who fight alone go round each other, and spring together and apart. Each stays on the side where the page shows his life.</summary>
public class DuelRing : Formation
{
    /// <summary>
    /// How far each stands from the middle between both, from side to side: while they exchange blows, and at most when they have sprung apart. In depth the
    /// near one may get so far behind the other. In a wide picture their height decides how near the view comes, and each step in depth costs some of it.
    /// </summary>
    static readonly float near = App.Television ? .95f : .82f, far = App.Television ? 1.5f : 1;
    static readonly (float Least, float Most) deep = App.Television ? (-.35f, .35f) : (-.9f, 1.1f);

    /// <summary>The seconds for which they exchange blows, and those until they come together again.</summary>
    static readonly (float Least, float Most) together = (1.1f, 1.9f), apart = (.4f, .75f);

    /// <summary>
    /// The least depth to which they spring apart, as a share of the most, and the one in which they exchange blows. There they are side by side, so that one
    /// sees the blows meet. A second takes them so far on round each other until the next spring.
    /// </summary>
    const float Least = .7f, Level = .3f, Circling = .35f;

    /// <summary>How far they bow in their swings, as a share of what their clips say. From so near, one would see a helmet and no face.</summary>
    const float Bowing = .5f;

    /// <summary>Half the width of a head with much hair and with little, for a fighter of height 1, and how much farther the middle of a head leans than the neck.</summary>
    const float HalfHead = .75f, BareHead = .5f, OverNeck = 1.4f;

    /// <summary>How far each may give way so that their heads don't touch, and how fast they come together again afterwards, in a second.</summary>
    static readonly float farthest = App.Television ? 1.15f : far + .15f;
    const float Closing = .25f;

    /// <summary>Two have room for their wings and weapons too.</summary>
    internal override float HalfWidth => App.Television ? .8f : .58f;

    /// <summary>Who grows also spreads his arms.</summary>
    internal override float HalfWidthOf(float growth) => HalfWidth + (App.Television ? 0 : Spread * (growth - 1));
    const float Spread = .46f;

    /// <summary>How far each has to stand from the middle for the swings of the last moments.</summary>
    float armsLength;

    /// <summary>To the far one, from side to side and in depth.</summary>
    Vector2 way = new(far, deep.Most);
    bool deepens, isApart;
    double until;

    readonly DuelOrbit orbit = new();

    /// <summary>The court turns instead of the view, so that both keep their sides.</summary>
    internal override float CourtTurn => orbit.Turn;

    /// <inheritdoc cref="DuelOrbit.Lowered"/>
    internal float Lowered => orbit.Lowered;

    internal override void Arrange(Span<CrowdMember> all)
    {
        if (!HighLightCamera.IsTaken && Time.Now >= until)
            Spring();
        orbit.Follow(all);
        way.Y = Math.Clamp(way.Y + (deepens ? -Circling : Circling) * Time.Delta, deep.Least, deep.Most);
        // Between two swings they stay at that distance, or they would slide to and fro with each.
        armsLength = Math.Max(ArmsLength(all), armsLength - Closing * Time.Delta);
        Foes = way with { X = Math.Max(way.X, Math.Min(armsLength, farthest)) };
        // The light behind who has the stage would hide the other one farther away.
        if (HighLightCamera.Leader is var leader && leader)
            Foes.Y = leader.characterRenderer.IsOurs ? Math.Min(way.Y, 0) : Math.Max(way.Y, 0);
        base.Arrange(all);
        KeepSides(all);
        foreach (var member in all)
            if (member.Body.characterHealth.isAlive && member.Body.MainRenderer is Figure figure)
                figure.Bending = Bowing;
    }

    /// <summary>How far from the middle their feet have to be, so that their heads meet at most there, as far as both lean and lunge now.</summary>
    static float ArmsLength(Span<CrowdMember> all)
    {
        if (all.Length != 2)
            return 0;
        var needed = 0f;
        foreach (var member in all)
        {
            var ahead = member.Lunge.X + (member.Head.X - member.At.X) * OverNeck;
            needed += (App.Television ? BareHead + Crowd.Wider(member.Body) : HalfHead) * member.Size + (member.Body.IsOurs ? ahead : -ahead);
        }
        return needed / 2;
    }

    /// <summary>
    /// Takes both so far back to their places that their bodies aren't seen as one, when one dashes to the other or is dragged there. They would
    /// need too long to walk there.
    /// </summary>
    void KeepSides(Span<CrowdMember> all)
    {
        const float feet = .95f, heads = .8f;
        if (all.Length != 2 || all[0].Body.characterState.union == all[1].Body.characterState.union)
            return;
        var first = all[0].Body.IsOurs ? 0 : 1;
        var (ours, theirs) = (all[first], all[1 - first]);
        var room = HalfHead * (ours.Size + theirs.Size);
        var (oursAt, theirsAt) = (ours.At.X - ours.Lunge.X, theirs.At.X - theirs.Lunge.X);
        var missing = Math.Max(room * feet - (theirsAt - oursAt), room * heads - (theirs.Head.X - ours.Head.X));
        var (ourWay, theirWay) = (ours.Home.X - oursAt, theirs.Home.X - theirsAt);
        if (missing <= 0 || theirWay <= ourWay)
            return;
        var share = Math.Min(1, missing / (theirWay - ourWay));
        Carry(ref all[first], ourWay * share);
        Carry(ref all[1 - first], theirWay * share);

        void Carry(ref CrowdMember member, float way)
        {
            member.Body.Aside += Place.Right * way;
            member.At.X += way;
            member.Head.X += way;
        }
    }

    void Spring()
    {
        orbit.GoOn();
        var looks = RandomStream.Looks;
        isApart = !isApart;
        var (shortest, longest) = isApart ? apart : together;
        until = Time.Now + looks.Range(shortest, longest);
        if (isApart)
            deepens = !deepens; // Whoever was nearer to the viewer springs back, and the other one forward.
        way = new(isApart ? looks.Range((near + far) / 2, far) : near, (deepens ? deep.Most : deep.Least) * (isApart ? looks.Range(Least, 1) : Level));
    }
}
