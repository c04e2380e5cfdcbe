namespace Game;

/// <summary>The fighters of one side in the order in which they stand, from left to right.</summary>
class StandingOrder
{
    readonly List<CharacterRenderer> bodies = [];

    public int Count => bodies.Count;

    /// <summary>
    /// Takes in newcomers. Neighbours change places only when one has left the other far behind, because they would be seen passing through one
    /// another.
    /// </summary>
    /// <param name="isIn">Whether the fighters are those of the union, or all others.</param>
    /// <param name="middle">Where the one stands whom they surround, if they don't stand in a line.</param>
    public void Update(Span<CrowdMember> all, CharacterUnion union, bool isIn, Vector2? middle = null)
    {
        const float passing = 2;
        for (var i = Count - 1; i >= 0; i--)
            if (IndexOf(all, bodies[i]) < 0)
                bodies.RemoveAt(i);
        foreach (var member in all)
            if (member.Body.characterState.union == union == isIn && !bodies.Contains(member.Body))
            {
                var place = 0;
                while (place < Count && Along(Member(all, place).Spot) < Along(member.Spot))
                    place++;
                bodies.Insert(place, member.Body);
            }
        for (var i = 1; i < Count; i++)
            if (Along(Member(all, i - 1).Spot) - Along(Member(all, i).Spot) > passing)
                (bodies[i - 1], bodies[i]) = (bodies[i], bodies[i - 1]);

        float Along(Vector2 spot) => middle is { } center ? AlongCircle(spot - center) : spot.X;
    }

    /// <summary>How far one is round a circle on which most strike a giant. Behind him, a step would lead from one end of it to the other.</summary>
    static float AlongCircle(Vector2 way)
    {
        const float radius = 2.5f;
        return radius * MathF.Atan2(way.X, Math.Max(-way.Y, 1));
    }

    public ref CrowdMember Member(Span<CrowdMember> all, int place) => ref all[IndexOf(all, bodies[place])];

    static int IndexOf(Span<CrowdMember> all, CharacterRenderer body)
    {
        for (var i = 0; i < all.Length; i++)
            if (ReferenceEquals(all[i].Body, body))
                return i;
        return -1;
    }
}
