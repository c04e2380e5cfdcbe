namespace Game;

/// <summary>
/// The places at which one side of a fight is shown, opposite the other. A team keeps its order in a row or in two ranks, and a wave of monsters stands in a bow,
/// its leader in the middle. Each has as much of the picture for himself that nobody has to make room.
/// </summary>
class BattleLine(bool isOurs)
{
    /// <summary>From the front to the back.</summary>
    readonly List<CharacterRenderer> bodies = [];

    /// <summary>Which places of a bow lie in its rear rank. It is empty for other lines.</summary>
    readonly List<bool> isInRear = [];

    /// <summary>
    /// Where each of two teams stands in a wide picture, from the first to the last, from side to side and behind the foremost place: in two ranks, one seen over the
    /// other, with free ground before both for those who meet there. The far one, of which the picture shows more, has the first, third and fifth.
    /// </summary>
    static readonly Vector2[] teamsRanks = [new(-2.5f, .3f), new(2.5f, 1.2f), new(-2.5f, 1.45f), new(2.5f, 2.75f), new(-2.5f, 2.6f)];

    /// <summary>How far the rear rank of a bow stands behind the other.</summary>
    const float BowsDepth = 2.5f;

    /// <summary>Who has which place of <see cref="Pips"/>, and of how many. Whoever is left of a side stays where he is.</summary>
    readonly List<int> pips = [];
    int formed;

    public bool IsBow => isInRear.Count > 0;

    public int Count => bodies.Count;

    /// <returns>The middle of the fighters' spots, or nothing if the side is empty.</returns>
    public Vector2? Gather(Span<CrowdMember> all)
    {
        for (var i = bodies.Count - 1; i >= 0; i--)
            if (CrowdMember.IndexOf(all, bodies[i]) < 0)
                Leave(i);
        var (sum, count) = (Vector2.Zero, bodies.Count);
        foreach (var member in all)
            if (IsIn(member))
            {
                if (!bodies.Contains(member.Body))
                    Add(member.Body);
                sum += member.Spot;
            }
        if (bodies.Count > count && !isOurs && bodies.Exists(static body => body.Object.Get<Enemy>()))
            FormBow();
        if (bodies.Count > count && App.Television)
            LetSmallStandBefore();
        if (bodies.Count > count)
        {
            pips.Clear();
            pips.AddRange(Enumerable.Range(0, formed = bodies.Count));
        }
        return bodies.Count > 0 ? sum / bodies.Count : null;
    }

    /// <summary>The greatest stands in the middle of the rear rank, the next beside those who stand before him, and so on.</summary>
    void FormBow()
    {
        var middle = (bodies.Count - 1) / 2;
        var places = (App.Television ? Pips.ForTall(bodies.Count)
            : Enumerable.Range(0, bodies.Count).OrderBy(place => place == middle ? 0 : IsBehind(place) ? 1 : 2)).ToArray();
        var ranked = bodies.OrderByDescending(static body => body.Object.Get<Enemy>()?.enemyDef?.BossType ?? BossType.Normal).ThenByDescending(static body => body.Stature).ToArray();
        isInRear.Clear();
        for (var i = 0; i < ranked.Length; i++)
        {
            bodies[places[i]] = ranked[i];
            isInRear.Add(IsBehind(i));
        }

        bool IsBehind(int place) => (place - middle) % 2 == 0;
    }

    /// <summary>
    /// Where somebody of a wave stands, from side to side and behind its foremost place. Each has as much of the picture's width for himself as his body takes, so
    /// that all are seen whole from far and near, whatever their size.
    /// </summary>
    Vector2 InBow(int place, float rows)
    {
        var leader = App.Television && bodies.Count > 1 ? bodies.FindIndex(static body => body.IsGiant) : -1;
        if (leader >= 0)
            return BeforeLeader(place, leader);
        if (App.Television)
            return Pips.Of(pips[place], formed, rows);
        var (before, whole) = (0f, 0f);
        for (var i = 0; i < bodies.Count; i++)
        {
            var width = 2 * HalfColumn(bodies[i]);
            before += i < place ? width : i == place ? width / 2 : 0;
            whole += width;
        }
        // Two stand side by side, with room between them. More share the width that the team takes, and draw together if it is too little.
        const float teams = 5.4f, widest = 1.15f;
        var isPair = bodies.Count == 2;
        var apart = isPair ? 1.6f : Math.Clamp(teams / whole, bodies.Exists(static body => body.IsGiant) ? .85f : .76f, widest);
        // A giant needs no ground between him and those beside him, over whom he is seen anyway. It would only keep the view away.
        var depth = bodies[place].IsGiant ? 0 : bodies.Count == 1 || isPair ? BowsDepth / 2 : isInRear[place] ? BowsDepth : 0;
        return new((before - whole / 2) * apart, depth);
    }

    /// <summary>
    /// The same in a wide picture for a wave with a giant, who would hide those beside him or press them against the controls. He stands behind all others, who
    /// are seen above and below one another.
    /// </summary>
    Vector2 BeforeLeader(int place, int leader)
    {
        const float apart = 1.7f, deep = 4, nearer = .5f, slant = 1.3f;
        var others = bodies.Count - 1;
        if (place == leader)
            return new(0, bodies.Max(body => body == bodies[leader] ? 0 : HalfColumn(body)) + FightFraming.Antlers * bodies[leader].Stature);
        var row = place < leader ? place : place - 1;
        return new(nearer - (row - (others - 1) / 2f) * Math.Min(apart, deep / others), (row + 1) % 2 * -slant); // The middle stays open for who comes to meet them.
    }

    static float HalfColumn(CharacterRenderer body)
    {
        const float least = .48f, air = .14f;
        return Math.Max(least, body.HalfWidth + air) * body.Stature;
    }

    /// <summary>
    /// Those who draw the foes' blows stand in front, where both sides' first meet face to face, and then who strikes from near. Blows would
    /// otherwise pass through others.
    /// </summary>
    void Add(CharacterRenderer body)
    {
        var place = bodies.Count;
        while (place > 0 && IsBefore(body, bodies[place - 1]))
            place--;
        bodies.Insert(place, body);
    }

    static bool IsBefore(CharacterRenderer one, CharacterRenderer other) =>
        Threat(one) is var threat && Threat(other) is var its && threat != its ? threat > its : Reach(one) < Reach(other);

    static float Reach(CharacterRenderer body) => body.characterAttack.attackRadius;

    static float Threat(CharacterRenderer body) => body.characterState.heroInfo?.Data.Data.BaseHatred ?? 0;

    /// <summary>Those behind him on his side or in his rank close up, and all keep their order.</summary>
    void Leave(int place)
    {
        pips.RemoveAt(place);
        if (IsBow)
            isInRear.RemoveAt(place);
        else
            for (; place + 2 < bodies.Count; place += 2)
                bodies[place] = bodies[place + 2];
        bodies.RemoveAt(place);
    }

    /// <summary>High hats and hair would hide faces if their wearers stood in the near rank.</summary>
    void LetSmallStandBefore()
    {
        for (var i = 1; i < bodies.Count; i += 2)
            if (Height(bodies[i]) > Height(bodies[i - 1]))
                (bodies[i - 1], bodies[i]) = (bodies[i], bodies[i - 1]);

        static float Height(CharacterRenderer body) => body.Crown * body.Stature;
    }

    /// <summary>
    /// Where somebody of a team stands in a high picture, seen from its foremost place: in two ranks across the whole width, the near one between those of the far
    /// one, so that each is seen whole. The first two stand at its ends, nearest to the foes, and the last one in its middle.
    /// </summary>
    Vector2 InRow(int place, float halfWidth)
    {
        if (ArenaSpawn.Ins)
            return AroundMiddle(place);
        const float farthestApart = 1.4f, deep = 1.9f, deepBetween = .2f;
        var column = place % 2 == 0 ? place / 2 : bodies.Count - 1 - place / 2;
        var aside = (column - (bodies.Count - 1) / 2f) * Math.Min(2 * halfWidth / (bodies.Count - 1), farthestApart);
        return new(aside, place < 2 ? 0 : column % 2 == 1 ? deep : deepBetween);
    }

    /// <summary>
    /// The same for each of two teams: the first two stand at its sides and the others behind them. The middle is open for who casts a great skill, and for
    /// all who go to meet a foe.
    /// </summary>
    Vector2 AroundMiddle(int place)
    {
        const float apart = 1.55f, outside = .8f, behind = 2.1f;
        var front = isOurs ? .35f : 0; // Heads rise over the ground behind them, and would come before those who meet there.
        var others = bodies.Count - 2;
        var half = Math.Max(others - 1, 0) * apart / 2;
        return place < 2 ? new((2 * place - 1) * (Math.Max(half, apart / 2) + outside), front) : new(place == 2 ? -half : place == 3 ? half : 0, front + behind);
    }

    /// <summary>The same in a wide picture, in two ranks.</summary>
    static Vector2 InRanks(int place)
    {
        const float apart = 1, depth = 1.5f;
        return ArenaSpawn.Ins ? teamsRanks[Math.Min(place, teamsRanks.Length - 1)] : new(place % 2 == 0 ? -depth : depth, apart * place);
    }

    /// <param name="middle">Between both sides.</param>
    /// <param name="foes">The way from there to the foremost foes.</param>
    /// <param name="rows"><see cref="Formation.Rows"/></param>
    public void Form(Span<CrowdMember> all, Vector2 middle, Vector2 foes, float rows)
    {
        var ahead = foes.Normalized;
        var (across, back) = (new Vector2(ahead.Y, -ahead.X), isOurs ? -ahead : ahead);
        foreach (ref var member in all)
            if (IsIn(member))
            {
                var place = bodies.IndexOf(member.Body);
                var spot = IsBow ? InBow(place, rows) : bodies.Count == 1 ? default : App.Television ? InRanks(place) : InRow(place, rows);
                member.Home += middle - member.Spot + across * spot.X + back * (foes.Length + spot.Y);
            }
        if (IsBow)
            LetEqualsStay(all);
    }

    /// <summary>
    /// Two of a kind change places when that spares them much of their ways. A wave is seen from another side when the team has come to it, and
    /// its fighters would run through one another.
    /// </summary>
    void LetEqualsStay(Span<CrowdMember> all)
    {
        const float spared = 1, alike = .1f; // Whoever is taller would hide others at their places.
        for (var i = 0; i < bodies.Count; i++)
            for (var j = i + 1; j < bodies.Count; j++)
            {
                if (MathF.Abs(bodies[i].Stature - bodies[j].Stature) > alike || IsBefore(bodies[i], bodies[j]) || IsBefore(bodies[j], bodies[i]))
                    continue;
                ref var one = ref Member(all, bodies[i]);
                ref var other = ref Member(all, bodies[j]);
                if (Way(one, one.Home) + Way(other, other.Home) < Way(one, other.Home) + Way(other, one.Home) + spared)
                    continue;
                (one.Home, other.Home) = (other.Home, one.Home);
                (bodies[i], bodies[j]) = (bodies[j], bodies[i]);
            }

        static float Way(CrowdMember member, Vector2 home) => (home - member.At).LengthSquared;
    }

    internal static bool IsGiant(CharacterRenderer body) => body.Stature > CharacterRenderer.FightSize * 1.1f && body.Object.Get<Enemy>();

    bool IsIn(CrowdMember member) => member.Body.IsOurs == isOurs;

    public ref CrowdMember Member(Span<CrowdMember> all, int place) => ref Member(all, bodies[place]);

    static ref CrowdMember Member(Span<CrowdMember> all, CharacterRenderer body) => ref all[CrowdMember.IndexOf(all, body)];
}
