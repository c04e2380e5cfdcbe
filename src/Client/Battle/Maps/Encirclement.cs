namespace Game;

/// <summary>Lets the winning side close in round the last fighter of the other, so that he is seen between them.</summary>
sealed class Encirclement
{
    /// <summary>The places round him, from side to side and in depth.</summary>
    static readonly Vector2[] places = App.Television
        ? [new(-2, -1.1f), new(2, -1.1f), new(-3.2f, .7f), new(3.2f, .7f), new(0, 2.1f)]
        : [new(-1.8f, -1.5f), new(1.8f, -1.5f), new(-1.8f, 1.4f), new(1.8f, 1.4f), new(0, 3)];

    readonly CharacterRenderer?[] takers = new CharacterRenderer?[places.Length];

    /// <param name="middle">Between both sides.</param>
    /// <returns>The last one, if both sides are so uneven.</returns>
    public CharacterRenderer? Form(Span<CrowdMember> all, Vector2 middle)
    {
        var ours = 0;
        foreach (var member in all)
            ours += IsOurs(member) ? 1 : 0;
        var theirs = all.Length - ours;
        if (Math.Min(ours, theirs) != 1 || Math.Max(ours, theirs) is < 2 or > 5)
        {
            Array.Clear(takers);
            return null;
        }
        for (var i = 0; i < takers.Length; i++)
            if (!IsFree(i) && !Contains(all, takers[i]!))
                takers[i] = null;
        CharacterRenderer? last = null;
        foreach (ref var member in all)
            if (IsOurs(member) == (ours == 1))
                (last, member.Home) = (member.Body, middle);
            else
                member.Home = middle + PlaceOf(member, member.At - middle);
        return last;
    }

    /// <summary>The free place that is nearest to him when they close in.</summary>
    Vector2 PlaceOf(CrowdMember member, Vector2 at)
    {
        var best = Array.IndexOf(takers, member.Body);
        if (best < 0)
            for (var i = 0; i < takers.Length; i++)
                if (IsFree(i) && (best < 0 || (places[i] - at).LengthSquared < (places[best] - at).LengthSquared))
                    best = i;
        takers[best] = member.Body;
        return places[best];
    }

    bool IsFree(int place) => ReferenceEquals(takers[place], null);

    static bool IsOurs(CrowdMember member) => member.Body.characterState.union == CharacterUnion.Union_2;

    static bool Contains(Span<CrowdMember> all, CharacterRenderer body)
    {
        foreach (var member in all)
            if (ReferenceEquals(member.Body, body))
                return true;
        return false;
    }
}
