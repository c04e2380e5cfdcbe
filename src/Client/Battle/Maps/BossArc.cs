namespace Game;

/// <summary>The arc in which heroes are shown before a boss, each at a place of his own.</summary>
class BossArc
{
    /// <summary>How far before the boss all stay, even those at his sides, so that nothing that he wears hides them.</summary>
    const float Before = .8f;

    /// <summary>
    /// How far aside and before him somebody stands who fights him alone, so that both are seen to face each other. Straight before him one would turn
    /// the back to the viewer.
    /// </summary>
    static readonly Vector2 alone = App.Television ? new(3.2f, -1.4f) : new(1.6f, -2.1f);

    /// <summary>On which side of the boss he stands now, from -1 to 1, and to which one he runs.</summary>
    float flank = -1, side = -1;

    /// <summary>How often the boss had staggered and missed him when he last ran there.</summary>
    int staggers, evaded;

    readonly StandingOrder heroes = new();

    /// <summary>
    /// The end of the heroes towards which the boss has his place after each of his turns, or 0 for their midst. Each is far from the one before, and a
    /// high picture shows him only at first straight above them.
    /// </summary>
    static readonly int[] ends = App.Television ? [0, 1, -1, 0, -1, 1] : [0, 1, -1, 1, -1, 1];

    /// <summary>How often he had turned when all took these places.</summary>
    int turns;
    int End => ends[turns % ends.Length];

    /// <summary>The way from the boss's place to where he leaps, from the first sign of it until he goes back.</summary>
    Vector2? charge;

    /// <summary>How far beside him those stand who are next to him, so that he is seen whole between them.</summary>
    static float Gap => App.Television ? 2.1f : 1.8f;

    /// <summary>Moves the heroes' places to the arc, and the boss towards them, so that all have a short way.</summary>
    /// <param name="reach">How far the arc reaches to each side and towards the viewer.</param>
    public void Form(Span<CrowdMember> all, ref CrowdMember boss, Vector2 reach)
    {
        const float share = .7f;
        const float inLight = .78f; // The picture's edge would cut off the light round him.
        heroes.Update(all, boss);
        var middle = boss.Home;
        var gestures = boss.Body.Object.Get<BossGestures>()!;
        if (gestures.Turns != turns)
            (turns, charge) = (gestures.Turns, Vector2.Zero); // He doesn't go back to the place that he had before.
        gestures.End = End;
        var way = Vector2.Zero;
        for (var i = 0; i < heroes.Count; i++)
        {
            ref var hero = ref heroes.Member(all, i);
            var spot = hero.Home - middle;
            var shown = heroes.Count == 1 ? PlaceOfLone(gestures)
                : Vary(Place(i, reach, gestures.IsOpen), i, gestures.Landings);
            if (!App.Television && HighLightCamera.Shows(hero.Body))
                shown.X *= inLight;
            way += (spot - shown) * (share / heroes.Count);
            hero.Home = middle + shown;
        }
        for (var place = 0; place < heroes.Count; place++)
            heroes.Member(all, place).Home += way;
        boss.Home += way;
        Charge(all, ref boss, gestures);
    }

    /// <summary>
    /// Lets the boss leap at whom he means and stay there for a moment. The way is chosen when the ground begins to glow, so that all can see where he
    /// will come down.
    /// </summary>
    void Charge(Span<CrowdMember> all, ref CrowdMember boss, BossGestures gestures)
    {
        // He stays so far from his victim, and no farther from the middle than the picture has room for him.
        var arm = heroes.Count == 1 ? 2.1f : 1.5f;
        var most = App.Television ? new Vector2(1.5f, 0) : new(1.6f, 1.2f); // Below him, a wide picture would cut through the glow on the ground.
        if (gestures.Roars || HighLightCamera.Leader || !gestures.Threatens && !gestures.IsAway)
            charge = null;
        else if (charge is null && boss.Body.characterAttack.attackTarget is var victim && victim)
            foreach (var member in all)
                if (member.Body == victim.characterRenderer)
                {
                    var way = member.Home - boss.Home;
                    way *= Math.Max(0, 1 - arm / Math.Max(way.Length, arm));
                    charge = new(Math.Clamp(way.X, -most.X, most.X), Math.Clamp(way.Y, -most.Y, 0));
                }
        var landing = boss.Home + (charge ?? default);
        gestures.WayToLanding = charge is null ? default : landing - boss.At;
        if (gestures.IsAway)
            boss.Home = landing;
    }

    /// <summary>Whether one of them stands below the boss. A high picture has no room for five and him beside one another.</summary>
    bool HasMiddle => !App.Television && heroes.Count >= 5;

    /// <summary>
    /// The way from the boss to a place in the arc. They charge at him in turn and fall back again, or all together. Each has a column of the picture for
    /// himself, also while he charges.
    /// </summary>
    Vector2 Place(int place, Vector2 reach, bool together)
    {
        const float turn = 3.6f;
        // In a high picture the boss stands above them, and they would hide him.
        var closest = App.Television ? .55f : .85f;
        var charge = together ? 1 : MathF.Pow(.5f + .5f * MathF.Sin((float)(Time.Now / turn % 1) * MathF.Tau + place * MathF.PI * .8f), 3);
        var aside = Column(place, reach.X);
        var outermost = Column(aside < 0 ? 0 : heroes.Count - 1, reach.X);
        var side = MathF.Abs(aside) / Math.Max(MathF.Abs(outermost), reach.X);
        return new(aside, (-Before - (1 - side * side) * (reach.Y - Before)) * Maths.Blend(1, closest, charge));
    }

    /// <summary>How far from the boss a place lies to the right.</summary>
    float Column(int place, float reach)
    {
        const float widest = 2;
        var last = heroes.Count - 1;
        if (HasMiddle)
        {
            // The others leave him free. Towards an end, more of them stand equally near to the viewer, and so equally far from one another.
            var spread = End == 0 ? .68f : 1;
            const float moved = .4f;
            var side = 2f * place / last - 1;
            return (MathF.CopySign(MathF.Pow(MathF.Abs(side), spread), side) - End * moved) * reach;
        }
        // Of an odd number, more stand at his right first and then at his left. At an end, a high picture would have too many beside one another.
        var left = End == 0 || !App.Television ? (heroes.Count + turns % 2) / 2 : End < 0 ? 1 : last;
        var step = last > 1 ? Math.Min(2 * (reach - Gap) / (last - 1), widest) : 0;
        return place < left ? (place + 1 - left) * step - Gap : (place - left) * step + Gap;
    }

    /// <summary>After each of his great blows they come back to slightly other places, some nearer to him and some farther off.</summary>
    static Vector2 Vary(Vector2 way, int place, int landings)
    {
        // To the sides there is less room, or one would hide another.
        const float aside = .12f, deep = .16f;
        var (sin, cos) = MathF.SinCos(landings * 2.4f + place * 1.9f);
        return landings == 0 ? way : new(way.X + aside * sin, Math.Min(way.Y * (1 + deep * cos), -Before * .6f));
    }

    /// <summary>
    /// Who fights alone springs in and out. After each great skill that makes the boss stagger, and each second time that he leaps at nobody, he runs before
    /// him to his other side.
    /// </summary>
    Vector2 PlaceOfLone(BossGestures gestures)
    {
        const float turn = 3.2f, closest = .8f, crossing = 4, bow = 1.3f;
        const int rest = 1;
        if (!HighLightCamera.Leader && (gestures.Staggers != staggers || gestures.Evaded >= evaded + rest))
            (side, staggers, evaded) = (-side, gestures.Staggers, gestures.Evaded);
        flank = Maths.MoveTowards(flank, side, crossing * Time.Delta);
        var charge = gestures.IsOpen ? 1 : MathF.Pow(.5f + .5f * MathF.Sin((float)(Time.Now / turn % 1) * MathF.Tau), 3);
        return new Vector2(flank * alone.X, alone.Y) * Maths.Blend(1, closest, charge) - new Vector2(0, bow * (1 - flank * flank));
    }
}
