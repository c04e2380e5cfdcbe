namespace Game;

/// <summary>The fighters of one side in the order in which they stand, from left to right.</summary>
class StandingOrder(bool isOurs)
{
    readonly List<CharacterRenderer> bodies = [];

    public int Count => bodies.Count;

    /// <summary>
    /// Takes in newcomers where they are seen. Neighbours change places only when one has left the other far behind, because they would be seen
    /// passing through one another.
    /// </summary>
    public void Update(Span<CrowdMember> all)
    {
        const float passing = 2;
        for (var i = Count - 1; i >= 0; i--)
            if (IndexOf(all, bodies[i]) < 0)
                bodies.RemoveAt(i);
        foreach (var member in all)
            if (member.Body.characterState.union == CharacterUnion.Union_2 == isOurs && !bodies.Contains(member.Body))
            {
                var place = 0;
                while (place < Count && Member(all, place).At.X < member.At.X)
                    place++;
                bodies.Insert(place, member.Body);
            }
        for (var i = 1; i < Count; i++)
            if (Member(all, i - 1).Spot.X - Member(all, i).Spot.X > passing)
                (bodies[i - 1], bodies[i]) = (bodies[i], bodies[i - 1]);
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
