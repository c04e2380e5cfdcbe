namespace Game;

/// <summary>Lets the winning side close in round the last fighter of the other, so that he is seen between them.</summary>
sealed class Encirclement
{
    /// <summary>
    /// The places round him, from side to side and in depth. In a wide picture all are on the side from which the others come (above 0), because
    /// who ran past him would hide him.
    /// </summary>
    static readonly Vector2[] places = App.Television
        ? [new(2, -1.2f), new(2.1f, 1.2f), new(3.9f, -.5f), new(0, 2.3f), new(4, 1.7f)]
        : [new(-1.8f, -1.5f), new(1.8f, -1.5f), new(-1.8f, 1.4f), new(1.8f, 1.4f), new(0, 3)];

    /// <summary>How fast he is driven to the middle of a wide picture, in a second.</summary>
    const float Pace = .7f;

    /// <summary>Where he stands, and on which side of him the others have been.</summary>
    Vector2 stand;
    float side;
    CharacterRenderer? last;

    readonly CharacterRenderer?[] takers = new CharacterRenderer?[places.Length];

    /// <param name="middle">Between both sides.</param>
    public void Form(Span<CrowdMember> all, Vector2 middle)
    {
        var ours = 0;
        foreach (var member in all)
            ours += member.Body.IsOurs ? 1 : 0;
        var theirs = all.Length - ours;
        if (Math.Min(ours, theirs) != 1 || Math.Max(ours, theirs) is < 2 or > 5)
        {
            Array.Clear(takers);
            last = null;
            return;
        }
        for (var i = 0; i < takers.Length; i++)
            if (!IsFree(i) && CrowdMember.IndexOf(all, takers[i]!) < 0)
                takers[i] = null;
        foreach (ref var member in all)
            if (member.Body.IsOurs == (ours == 1))
            {
                if (!ReferenceEquals(last, member.Body))
                    (last, stand, side) = (member.Body, App.Television ? middle with { X = member.At.X } : middle, ours == 1 ? 1 : -1);
                stand = Maths.MoveTowards(stand, middle, Pace * Time.Delta);
                member.Home = stand;
            }
        foreach (var member in all)
            if (!ReferenceEquals(last, member.Body) && Array.IndexOf(takers, member.Body) < 0)
            {
                Take(member.Body, member.At - stand);
                Untangle(all);
            }
        foreach (ref var member in all)
            if (!ReferenceEquals(last, member.Body))
                member.Home = stand + Place(Array.IndexOf(takers, member.Body));
    }

    /// <summary>Gives him the free place that is nearest to him.</summary>
    void Take(CharacterRenderer body, Vector2 at)
    {
        var best = -1;
        for (var i = 0; i < takers.Length; i++)
            if (IsFree(i) && (best < 0 || (Place(i) - at).LengthSquared < (Place(best) - at).LengthSquared))
                best = i;
        takers[best] = body;
    }

    /// <summary>Lets any two change their places whose ways there would cross, because they would stand in one another on the way.</summary>
    void Untangle(Span<CrowdMember> all)
    {
        for (var i = 0; i < takers.Length; i++)
            for (var j = 0; j < i; j++)
                if (!IsFree(i) && !IsFree(j) && Way(all, i, i) + Way(all, j, j) > Way(all, i, j) + Way(all, j, i))
                    (takers[i], takers[j]) = (takers[j], takers[i]);
    }

    float Way(Span<CrowdMember> all, int taker, int place) => (all[CrowdMember.IndexOf(all, takers[taker]!)].At - stand - Place(place)).LengthSquared;

    Vector2 Place(int index) => places[index] * new Vector2(side, 1);

    bool IsFree(int place) => ReferenceEquals(takers[place], null);
}
