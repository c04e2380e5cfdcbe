namespace Game;

/// <summary>
/// The heroes round a boss in the order in which they stand, from left to right. In a wide picture he stands in their middle, next to those who strike from near,
/// and whom the player leads is the foremost.
/// </summary>
class StandingOrder
{
    readonly List<CharacterRenderer> bodies = [];

    public int Count => bodies.Count;

    /// <summary>
    /// Takes in newcomers. Neighbours change places only when one has left the other far behind, because they would be seen passing through one
    /// another.
    /// </summary>
    public void Update(Span<CrowdMember> all, CrowdMember boss)
    {
        const float passing = 4;
        for (var i = Count - 1; i >= 0; i--)
            if (CrowdMember.IndexOf(all, bodies[i]) < 0)
                bodies.RemoveAt(i);
        while (Newcomer(all, boss) is var next and >= 0)
            bodies.Insert(App.Television ? PlaceByReach(all[next].Body) : PlaceBySpot(all, all[next], boss), all[next].Body);
        if (App.Television)
            BringForward(bodies.FindIndex(static body => body.IsLed));
        for (var i = 1; i < Count && !App.Television; i++)
            if (Along(Member(all, i - 1), boss) - Along(Member(all, i), boss) > passing)
                (bodies[i - 1], bodies[i]) = (bodies[i], bodies[i - 1]);
    }

    /// <summary>Who comes next, or -1. Those who strike from afar are the first, so that they take the outer places on both sides.</summary>
    int Newcomer(Span<CrowdMember> all, in CrowdMember boss)
    {
        var next = -1;
        for (var i = 0; i < all.Length; i++)
            if (all[i].Body.characterState.union != boss.Body.characterState.union && !bodies.Contains(all[i].Body) && (next < 0 || Reach(all[i].Body) > Reach(all[next].Body)))
                next = i;
        return next;
    }

    /// <summary>Lets somebody change places with who stands in the middle of all, before the boss.</summary>
    void BringForward(int place)
    {
        if (place < 0)
            return;
        var foremost = Math.Clamp(place, (Count - 1) / 2, Count / 2);
        (bodies[place], bodies[foremost]) = (bodies[foremost], bodies[place]);
    }

    static float Reach(CharacterRenderer one) => one.characterAttack.attackRadius;

    /// <summary>Where somebody stands on the circle on which most strike a giant. Behind him, a step would lead from one end of it to the other.</summary>
    static float Along(in CrowdMember hero, in CrowdMember boss)
    {
        const float radius = 2.5f;
        var way = hero.Spot - boss.Spot;
        return radius * MathF.Atan2(way.X, Math.Max(-way.Y, 1));
    }

    int PlaceBySpot(Span<CrowdMember> all, in CrowdMember newcomer, in CrowdMember boss)
    {
        var place = 0;
        while (place < Count && Along(Member(all, place), boss) < Along(newcomer, boss))
            place++;
        return place;
    }

    /// <summary>The place of a newcomer on the side that has fewer heroes, so that those who strike from afar stand outside.</summary>
    int PlaceByReach(CharacterRenderer body)
    {
        var (half, reach) = ((Count + 1) / 2, Reach(body));
        if (Count % 2 == 0)
            return bodies.FindIndex(0, half, other => Reach(other) < reach) is var place and >= 0 ? place : half;
        return bodies.FindLastIndex(Count - 1, Count - half, other => Reach(other) < reach) + 1 is var last and > 0 ? last : half;
    }

    public ref CrowdMember Member(Span<CrowdMember> all, int place) => ref all[CrowdMember.IndexOf(all, bodies[place])];
}
