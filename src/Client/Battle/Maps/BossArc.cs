namespace Game;

/// <summary>The arc in which heroes are shown before a boss, each at a place of his own.</summary>
class BossArc
{
    /// <summary>From left to right.</summary>
    readonly List<CharacterRenderer> heroes = [];

    /// <summary>Moves the heroes' places to the arc, and the boss towards them, so that all have a short way.</summary>
    /// <param name="reach">How far the arc reaches to each side of him and towards the viewer.</param>
    public void Form(Span<CrowdMember> all, CharacterRenderer boss, Vector2 reach)
    {
        const float share = .7f;
        LineUp(all, boss);
        ref var center = ref all[IndexOf(all, boss)];
        var middle = center.Home;
        var way = Vector2.Zero;
        for (var place = 0; place < heroes.Count; place++)
        {
            ref var hero = ref all[IndexOf(all, heroes[place])];
            var spot = hero.Home - middle;
            var shown = Place(place, reach, spot.Length);
            way += (spot - shown) * (share / heroes.Count);
            hero.Home = middle + shown;
        }
        foreach (var hero in heroes)
            all[IndexOf(all, hero)].Home += way;
        center.Home += way;
    }

    /// <summary>Brings the heroes into the order in which they stand. Neighbours change places only when one has clearly passed the other.</summary>
    void LineUp(Span<CrowdMember> all, CharacterRenderer boss)
    {
        const float passing = .7f;
        for (var i = heroes.Count - 1; i >= 0; i--)
            if (IndexOf(all, heroes[i]) < 0)
                heroes.RemoveAt(i);
        foreach (var member in all)
            if (member.Body.characterState.union != boss.characterState.union && !heroes.Contains(member.Body))
                heroes.Add(member.Body);
        for (var i = 1; i < heroes.Count; i++)
            if (all[IndexOf(all, heroes[i - 1])].Spot.X - all[IndexOf(all, heroes[i])].Spot.X > passing)
                (heroes[i - 1], heroes[i]) = (heroes[i], heroes[i - 1]);
    }

    static int IndexOf(Span<CrowdMember> all, CharacterRenderer body)
    {
        for (var i = 0; i < all.Length; i++)
            if (ReferenceEquals(all[i].Body, body))
                return i;
        return -1;
    }

    /// <summary>The way from the boss to a place in the arc, which circles him slowly.</summary>
    /// <param name="most">The hero's distance from him, beyond which he isn't shown.</param>
    Vector2 Place(int place, Vector2 reach, float most)
    {
        const float circling = 18, time = 22;
        // Equal distances from side to side, because those at the ends of equal angles would stand behind one another.
        var angle = heroes.Count > 1 ? MathF.Asin(2f * place / (heroes.Count - 1) - 1) : 0;
        angle += circling * Maths.ToRadians * MathF.Sin((float)(Time.Now / time % 1) * MathF.Tau);
        return Maths.MoveTowards(Vector2.Zero, new(MathF.Sin(angle) * reach.X, -MathF.Cos(angle) * reach.Y), most);
    }
}
