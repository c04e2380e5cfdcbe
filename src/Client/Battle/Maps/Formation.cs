namespace Game;

/// <summary>
/// Chooses where the fighters of a <see cref="Crowd"/> are shown if nobody is in another's way. Without it they are shown on their spots.
/// </summary>
public class Formation : Component
{
    /// <summary>
    /// How much farther apart all are shown from side to side, and how much closer in depth, as shares. A wide picture has room at its
    /// sides, and a deep crowd would push the view far back.
    /// </summary>
    public float Wider, Flatter;

    /// <summary>How far a heap at one side is shown spread over the whole width, as a share. Fighters who are few stay with whom they strike.</summary>
    public float Evened;

    /// <summary>How deep a row is shown that fights side by side, in units, so that its picture isn't empty before and behind it.</summary>
    public float Deepened;

    /// <summary>
    /// How far the foremost are shown nearer to the middle than their spots are, as a share, so that those behind them look out at
    /// their side.
    /// </summary>
    public float Tapered;

    /// <summary>How far the foremost are shown bent into an arc around the others, in units of depth for each squared unit from the middle.</summary>
    public float Bowed;

    /// <summary>
    /// The arc in which heroes are shown before a boss: how far it reaches to each side of him and towards the viewer. Without one they are
    /// shown as in other fights.
    /// </summary>
    public Vector2 Arc;

    readonly BossArc arc = new();

    /// <summary>Whether the fighters stand around a boss, who would hide them far and wide.</summary>
    internal bool HasBoss { get; private set; }

    internal void Arrange(Span<CrowdMember> all)
    {
        HasBoss = false;
        if (Arc.X > 0)
            foreach (var member in all)
                if (member.Body.Object.Get<Boss>())
                {
                    HasBoss = true;
                    arc.Form(all, member.Body, Arc);
                    return;
                }
        Stretch(all);
        SpreadHeap(all);
        DeepenRow(all);
        DrawForemostIn(all);
        BowForemost(all);
    }

    void Stretch(Span<CrowdMember> all)
    {
        var middle = MiddleOf(all);
        foreach (ref var member in all)
            member.Home = middle + (member.Home - middle) * new Vector2(1 + Wider, 1 - Flatter);
    }

    /// <summary>
    /// Moves the fighters' places towards equal distances from side to side. The order stays, and so do the outermost, but a march is never
    /// narrower than all need to be seen, one beside another.
    /// </summary>
    void SpreadHeap(Span<CrowdMember> all)
    {
        var marches = MarchMode.IsMarching;
        var share = marches ? 1 : Evened * Heaped(all);
        if (share <= 0)
            return;
        var (low, high) = Ends(all);
        var (first, last) = (float.PositiveInfinity, float.NegativeInfinity);
        foreach (var member in all)
            (first, last) = (Math.Min(first, Rank(all, member)), Math.Max(last, Rank(all, member)));
        if (first >= last)
            return;
        var room = App.Television ? 1.6f : 1.1f;
        var more = marches ? Math.Max(0, room * (all.Length - 1) - (high.X - low.X)) / 2 : 0;
        foreach (ref var member in all)
        {
            var place = Maths.Blend(low.X - more, high.X + more, (Rank(all, member) - first) / (last - first));
            member.Home.X = Maths.Blend(member.Home.X, place, share);
        }
    }

    /// <summary>How many are on the left of one, less those on his right. Who passes another changes ranks with him little by little.</summary>
    static float Rank(Span<CrowdMember> all, CrowdMember one)
    {
        const float passing = .5f;
        var rank = 0f;
        foreach (var other in all)
            rank += Math.Clamp((one.Spot.X - other.Spot.X) / passing, -1, 1);
        return rank;
    }

    void DeepenRow(Span<CrowdMember> all)
    {
        const float most = 1.6f;
        var (low, high) = Ends(all);
        if (low.Y >= high.Y)
            return;
        var deeper = Maths.Blend(1, Math.Clamp(Deepened / (high.Y - low.Y), 1, most), Heaped(all));
        foreach (ref var member in all)
            member.Home.Y = Maths.BlendFree((low.Y + high.Y) / 2, member.Home.Y, deeper);
    }

    void DrawForemostIn(Span<CrowdMember> all)
    {
        // How far in front of the middle it begins, and where it is full.
        const float near = 1, far = 3.5f;
        var middle = MiddleOf(all);
        foreach (ref var member in all)
            member.Home.X += (middle.X - member.Home.X) * Tapered * Maths.Step(near, far, middle.Y - member.Home.Y);
    }

    void BowForemost(Span<CrowdMember> all)
    {
        // How far in front of the middle it is full.
        const float far = 1.5f;
        var middle = MiddleOf(all).Y;
        var center = Vector3.Dot(Place.Position, Place.Right);
        foreach (ref var member in all)
        {
            var across = member.Home.X - center;
            member.Home.Y += across * across * Bowed * Maths.Step(0, far, middle - member.Home.Y);
        }
    }

    /// <summary>How far so many fighters are a heap, as a share.</summary>
    static float Heaped(Span<CrowdMember> all) => Maths.Step(3, 8, all.Length);

    static Vector2 MiddleOf(Span<CrowdMember> all)
    {
        var middle = Vector2.Zero;
        foreach (var member in all)
            middle += member.Home / all.Length;
        return middle;
    }

    static (Vector2 Low, Vector2 High) Ends(Span<CrowdMember> all)
    {
        var (low, high) = (Vector2.One * float.PositiveInfinity, Vector2.One * float.NegativeInfinity);
        foreach (var member in all)
        {
            low = new(Math.Min(low.X, member.Home.X), Math.Min(low.Y, member.Home.Y));
            high = new(Math.Max(high.X, member.Home.X), Math.Max(high.Y, member.Home.Y));
        }
        return (low, high);
    }
}
