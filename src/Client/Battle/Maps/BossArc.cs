namespace Game;

/// <summary>
/// Where heroes are shown before a boss, each at a place of his own to which he comes back each time that the boss drives him off: who strikes from near in
/// front, and the others behind them. In a high picture they stand below him, and in a wide one at his left, as before a wave.
/// </summary>
/// <param name="heroes">Those who fight him, from the first to the last.</param>
class BossArc(BattleLine heroes)
{
    /// <summary>How far before the boss all stay in a high picture, so that nobody is seen among those at his sides.</summary>
    const float Before = 2.5f;

    /// <summary>
    /// How far aside and before him somebody stands who fights him alone, so that both are seen to face each other. Straight before him one would turn
    /// the back to the viewer.
    /// </summary>
    static Vector2 Alone => App.Television ? new(3.2f, -1.4f) : new(1.6f, -2.1f);

    /// <summary>On which side of the boss he stands now, from -1 to 1, and to which one he runs.</summary>
    float flank = -1, side = -1;

    /// <summary>How often the boss had staggered when he last ran there.</summary>
    int staggers;

    /// <summary>
    /// The places in a wide picture from the first hero to the last, as the ways from the boss's side. Each has a column of the picture for himself, nearer
    /// to the viewer and farther in turn, with air between those who strike from near and the others.
    /// </summary>
    static readonly Vector2[] columns = [new(-1.2f, -1.3f), new(-2.5f, 2.1f), new(-3.8f, -1.3f), new(-5.1f, 2.1f), new(-6.4f, -1.3f)];

    /// <summary>
    /// The places of two heroes and more in a high picture, from the first to the last, as shares of the arc's breadth and depth. There, too, each has a column for
    /// himself.
    /// </summary>
    static readonly Vector2[][] rows =
    [
        [new(-.8f, .1f), new(.8f, .1f)],
        [new(-.95f, 0), new(.95f, 0), new(0, .75f)],
        [new(-.95f, 0), new(.95f, 0), new(-.45f, 1), new(.45f, 1)],
        [new(-1, 0), new(1, 0), new(0, .25f), new(-.5f, 1.1f), new(.5f, 1.1f)],
    ];

    /// <summary>In a high picture, who has the stage stands in the middle, and the others round him, from the first to the last.</summary>
    static readonly Vector2 onStage = new(0, .4f);
    static readonly Vector2[] roundStage = [new(-.95f, 0), new(.95f, 0), new(-.85f, 1.1f), new(.85f, 1.1f)];

    /// <summary>The places of those who fight at his side, as the ways from him, where no hero is.</summary>
    static readonly Vector2[] beside = App.Television
        ? [new(2.3f, -1.3f), new(3.9f, .6f), new(2.5f, 3.2f), new(-1.6f, 3.2f)]
        : [new(-2, .9f), new(2, .9f), new(-2.2f, 3), new(2.2f, 3)];

    readonly CharacterRenderer?[] servants = new CharacterRenderer?[beside.Length];

    /// <summary>The way from the boss's place to where he leaps, from the first sign of it until he goes back.</summary>
    Vector2? charge;

    /// <summary>Moves the heroes' places to the arc, and the boss towards them, so that all have a short way.</summary>
    /// <param name="reach">How far the arc reaches to each side and towards the viewer.</param>
    public void Form(Span<CrowdMember> all, ref CrowdMember boss, Vector2 reach)
    {
        const float share = .7f, nearest = 1.2f;
        var middle = boss.Home;
        var gestures = boss.Body.Object.Get<BossGestures>()!;
        var way = Vector2.Zero;
        var caster = -1;
        for (var i = 0; i < heroes.Count; i++)
            if (HighLightCamera.Shows(heroes.Member(all, i).Body))
                caster = i;
        for (var i = 0; i < heroes.Count; i++)
        {
            ref var hero = ref heroes.Member(all, i);
            var spot = hero.Home - middle;
            var shown = heroes.Count == 1 ? PlaceOfLone(gestures) : App.Television ? InColumn(i, gestures) : Place(i, caster, reach);
            way += (spot - shown) * (share / heroes.Count);
            hero.Home = middle + shown;
        }
        boss.Home += way;
        // Controls at the side of a wide picture may keep him from his place, and he would come among those before him.
        if (App.Television && heroes.Count > 1)
            way.X += Math.Clamp(boss.At.X - boss.Home.X, -nearest, 0);
        for (var place = 0; place < heroes.Count; place++)
            heroes.Member(all, place).Home += way;
        PlaceServants(all, boss);
        if (heroes.Count == 1)
            Charge(all, ref boss, gestures);
    }

    void PlaceServants(Span<CrowdMember> all, in CrowdMember boss)
    {
        for (var i = 0; i < servants.Length; i++)
            if (!ReferenceEquals(servants[i], null) && CrowdMember.IndexOf(all, servants[i]!) < 0)
                servants[i] = null;
        foreach (ref var member in all)
        {
            if (ReferenceEquals(member.Body, boss.Body) || member.Body.characterState.union != boss.Body.characterState.union)
                continue;
            var place = Array.IndexOf(servants, member.Body);
            if (place < 0)
                place = Array.IndexOf(servants, null);
            if (place < 0)
                continue;
            servants[place] = member.Body;
            member.Home = boss.Home + beside[place];
        }
    }

    /// <summary>
    /// Lets the boss leap at a single hero and stay there for a moment. The way is chosen when the ground begins to glow, so that all can see where he
    /// will come down.
    /// </summary>
    void Charge(Span<CrowdMember> all, ref CrowdMember boss, BossGestures gestures)
    {
        // He stays so far from his victim, and no farther from the middle than the picture has room for him. Below him, a wide picture would cut through the
        // glow on the ground.
        const float arm = 2.1f;
        var most = App.Television ? new Vector2(1.5f, 0) : new(1.6f, 1.2f);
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

    static Vector2 InColumn(int hero, BossGestures boss)
    {
        const float narrowest = .6f, widest = 1.6f; // Under broad arms and wings there is room for heroes.
        var place = columns[Math.Min(hero, columns.Length - 1)];
        return place with { X = place.X - Math.Min(Math.Max(boss.characterRenderer.HalfWidth, narrowest) * boss.SteadyStature, widest) };
    }

    /// <summary>The way from the boss to a hero's place in a high picture.</summary>
    /// <param name="caster">Which of them has the stage, or -1.</param>
    Vector2 Place(int hero, int caster, Vector2 reach)
    {
        var row = rows[Math.Min(heroes.Count - 2, rows.Length - 1)];
        var place = caster < 0 ? row[Math.Min(hero, row.Length - 1)] : hero == caster ? onStage : RoundStage(hero, caster);
        return new(place.X * reach.X, -Maths.Blend(Before, reach.Y, place.Y));
    }

    /// <summary>Whoever stood in the middle takes the place of the one who comes there.</summary>
    Vector2 RoundStage(int hero, int caster)
    {
        var middle = heroes.Count % 2 == 1 ? 2 : heroes.Count;
        var place = hero == middle ? caster : hero;
        return roundStage[Math.Min(place > middle ? place - 1 : place, roundStage.Length - 1)];
    }

    /// <summary>
    /// Who fights alone springs in and out. After each great skill that makes the boss stagger, he runs before him to his other side.
    /// </summary>
    Vector2 PlaceOfLone(BossGestures gestures)
    {
        const float turn = 3.2f, closest = .8f, crossing = 4, bow = .5f;
        if (!HighLightCamera.Leader && gestures.Staggers != staggers)
            (side, staggers) = (-side, gestures.Staggers);
        flank = Maths.MoveTowards(flank, side, crossing * Time.Delta);
        var charge = MathF.Pow(.5f + .5f * MathF.Sin((float)(Time.Now / turn % 1) * MathF.Tau), 3);
        return new Vector2(flank * Alone.X, Alone.Y) * Maths.Blend(1, closest, charge) - new Vector2(0, bow * (1 - flank * flank));
    }
}
