namespace Game;

/// <summary>The arc in which heroes are shown before a boss, each at a place of his own.</summary>
class BossArc
{
    /// <summary>How far before the boss all stay, even those at his sides, so that nothing that he wears hides them.</summary>
    const float Before = .8f;

    readonly StandingOrder heroes = new();

    /// <summary>Moves the heroes' places to the arc, and the boss towards them, so that all have a short way.</summary>
    /// <param name="reach">How far the arc reaches to each side of him and towards the viewer.</param>
    /// <param name="depth">How long a step away from the viewer looks to him, as a share of one to the side.</param>
    public void Form(Span<CrowdMember> all, ref CrowdMember boss, Vector2 reach, float depth)
    {
        const float share = .7f;
        heroes.Update(all, boss);
        var middle = boss.Home;
        var landings = boss.Body.Object.Get<BossGestures>()!.Landings;
        var way = Vector2.Zero;
        for (var place = 0; place < heroes.Count; place++)
        {
            ref var hero = ref heroes.Member(all, place);
            var spot = hero.Home - middle;
            var shown = Vary(Place(place, reach, depth), place, landings);
            way += (spot - shown) * (share / heroes.Count);
            hero.Home = middle + shown;
        }
        for (var place = 0; place < heroes.Count; place++)
            heroes.Member(all, place).Home += way;
        boss.Home += way;
    }

    /// <summary>The way from the boss to a place in the arc. They charge at him in turn and fall back again.</summary>
    Vector2 Place(int place, Vector2 reach, float depth)
    {
        const float turn = 3.6f, closest = .6f, narrowest = .88f, gap = .6f;
        var last = heroes.Count - 1;
        var aside = place - last / 2f;
        var charge = MathF.Pow(.5f + .5f * MathF.Sin((float)(Time.Now / turn % 1) * MathF.Tau + place * MathF.PI * .8f), 3);
        if (App.Television && last > 0)
        {
            // A wide picture has room for each beside all others, also while he charges.
            var side = 2 * aside / last;
            return new(side * reach.X * Maths.Blend(1, narrowest, charge), (-Before - (1 - side * side) * (reach.Y - Before)) * Maths.Blend(1, closest, charge));
        }
        // Those at the left of the middle and those at its right lunge towards each other when they strike him, so they stand farther apart.
        var angle = last > 0 ? AngleAt(.5f + (aside + MathF.Sign(aside) * gap / 2) / (last + gap), new(reach.X, (reach.Y - Before) * depth)) : AngleOfLone;
        var (sin, cos) = MathF.SinCos(angle);
        return new Vector2(sin * reach.X, -Before - cos * (reach.Y - Before)) * Maths.Blend(1, closest, charge);
    }

    /// <summary>After each of his great blows they come back to slightly other places, some nearer to him and some farther off.</summary>
    static Vector2 Vary(Vector2 way, int place, int landings)
    {
        // In a high picture they stand so close that one would hide another.
        var (aside, deep) = App.Television ? (.35f, .16f) : (.12f, .07f);
        var (sin, cos) = MathF.SinCos(landings * 2.4f + place * 1.9f);
        return landings == 0 ? way : new(way.X + aside * sin, Math.Min(way.Y * (1 + deep * cos), -Before * .6f));
    }

    /// <summary>
    /// Who fights alone stands aside, where both are seen to face each other. Straight before the boss he would turn his back to the viewer. Now
    /// and then he runs to the other side.
    /// </summary>
    static float AngleOfLone
    {
        get
        {
            const float seconds = 22, pace = 6;
            var aside = App.Television ? 1 : .7f;
            return aside * Math.Clamp(pace * MathF.Cos((float)(Time.Now / seconds % 1) * MathF.Tau), -1, 1);
        }
    }

    /// <summary>The angle up to which a share of the arc's length lies.</summary>
    static float AngleAt(float share, Vector2 reach)
    {
        const int parts = 32;
        Span<float> lengths = stackalloc float[parts + 1];
        for (var i = 1; i <= parts; i++)
        {
            var (sin, cos) = MathF.SinCos(((i - .5f) / parts - .5f) * MathF.PI);
            lengths[i] = lengths[i - 1] + new Vector2(cos * reach.X, sin * reach.Y).Length;
        }
        var wanted = share * lengths[parts];
        var end = 1;
        while (end < parts && lengths[end] < wanted)
            end++;
        var part = end - (lengths[end] - wanted) / (lengths[end] - lengths[end - 1]);
        return (part / parts - .5f) * MathF.PI;
    }
}
