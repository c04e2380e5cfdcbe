namespace Game;

/// <summary>The arc in which heroes are shown before a boss, each at a place of his own.</summary>
class BossArc
{
    /// <summary>From left to right.</summary>
    readonly List<CharacterRenderer> heroes = [];
    CharacterRenderer? center;

    /// <summary>Moves the heroes' places to the arc, and the boss towards them, so that all have a short way.</summary>
    /// <param name="reach">How far the arc reaches to each side of him and towards the viewer.</param>
    public void Form(Span<CrowdMember> all, CharacterRenderer boss, Vector2 reach)
    {
        const float share = .7f;
        if (!ReferenceEquals(boss, center))
            heroes.Clear();
        center = boss;
        LineUp(all, boss);
        ref var giant = ref all[IndexOf(all, boss)];
        var middle = giant.Home;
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
        giant.Home += way;
    }

    /// <summary>
    /// Lines the heroes up in the order in which they are seen. Neighbours change places only when one has left the other far behind, because
    /// they would be seen passing through one another.
    /// </summary>
    void LineUp(Span<CrowdMember> all, CharacterRenderer boss)
    {
        const float passing = 2;
        for (var i = heroes.Count - 1; i >= 0; i--)
            if (IndexOf(all, heroes[i]) < 0)
                heroes.RemoveAt(i);
        foreach (var member in all)
            if (member.Body.characterState.union != boss.characterState.union && !heroes.Contains(member.Body))
            {
                var place = 0;
                while (place < heroes.Count && all[IndexOf(all, heroes[place])].At.X < member.At.X)
                    place++;
                heroes.Insert(place, member.Body);
            }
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

    /// <summary>The way from the boss to a place in the arc, which circles him slowly. Neighbours press in and fall back in turn.</summary>
    /// <param name="most">The hero's distance from him, beyond which he isn't shown.</param>
    Vector2 Place(int place, Vector2 reach, float most)
    {
        const float circling = 18, time = 22, pressing = 7, closest = .7f;
        // Equal distances from side to side, because those at the ends of equal angles would stand behind one another.
        var angle = heroes.Count > 1 ? MathF.Asin(2f * place / (heroes.Count - 1) - 1) : 0;
        angle += circling * Maths.ToRadians * MathF.Sin((float)(Time.Now / time % 1) * MathF.Tau);
        var pressed = .5f + .5f * MathF.Sin((float)(Time.Now / pressing % 1) * MathF.Tau + place * MathF.PI * .8f);
        reach.Y *= Maths.Blend(1, closest, pressed); // From side to side they would come to stand behind one another.
        return Maths.MoveTowards(Vector2.Zero, new(MathF.Sin(angle) * reach.X, -MathF.Cos(angle) * reach.Y), most);
    }
}
