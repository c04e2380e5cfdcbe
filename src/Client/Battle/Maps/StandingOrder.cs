namespace Game;

/// <summary>
/// The heroes round a boss in the order in which they stand, from left to right. In a wide picture he stands at their right, so the later ones strike from nearer.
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
        foreach (var member in all)
            if (member.Body.characterState.union != boss.Body.characterState.union && !bodies.Contains(member.Body))
            {
                var place = 0;
                while (place < Count && IsBefore(Member(all, place), member))
                    place++;
                bodies.Insert(place, member.Body);
            }
        for (var i = 1; i < Count && !App.Television; i++)
            if (Along(Member(all, i - 1).Spot) - Along(Member(all, i).Spot) > passing)
                (bodies[i - 1], bodies[i]) = (bodies[i], bodies[i - 1]);

        bool IsBefore(CrowdMember one, CrowdMember other) => App.Television ? one.Body.characterAttack.attackRadius >= other.Body.characterAttack.attackRadius
            : Along(one.Spot) < Along(other.Spot);

        // On the circle on which most strike a giant. Behind him, a step would lead from one end of it to the other.
        float Along(Vector2 spot)
        {
            const float radius = 2.5f;
            var way = spot - boss.Spot;
            return radius * MathF.Atan2(way.X, Math.Max(-way.Y, 1));
        }
    }

    public ref CrowdMember Member(Span<CrowdMember> all, int place) => ref all[CrowdMember.IndexOf(all, bodies[place])];
}
