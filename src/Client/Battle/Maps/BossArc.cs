namespace Game;

/// <summary>The arc in which heroes are shown before a boss, each at a place of his own.</summary>
class BossArc
{
    readonly StandingOrder heroes = new(isOurs: true);

    /// <summary>Moves the heroes' places to the arc, and the boss towards them, so that all have a short way.</summary>
    /// <param name="reach">How far the arc reaches to each side of him and towards the viewer.</param>
    public void Form(Span<CrowdMember> all, ref CrowdMember boss, Vector2 reach)
    {
        const float share = .7f;
        heroes.Update(all);
        var middle = boss.Home;
        var way = Vector2.Zero;
        for (var place = 0; place < heroes.Count; place++)
        {
            ref var hero = ref heroes.Member(all, place);
            var spot = hero.Home - middle;
            var shown = Place(place, reach, spot.Length);
            way += (spot - shown) * (share / heroes.Count);
            hero.Home = middle + shown;
        }
        for (var place = 0; place < heroes.Count; place++)
            heroes.Member(all, place).Home += way;
        boss.Home += way;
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
