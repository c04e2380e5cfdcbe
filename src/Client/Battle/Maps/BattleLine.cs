namespace Game;

/// <summary>
/// The loose ranks in which one side of a fight is shown, opposite the other: two fighters in front, one between and behind them, two behind
/// those, and so on. Each keeps his place while he lives, so that nobody passes through another. A wave of monsters stands in a bow, its leader
/// in the middle.
/// </summary>
class BattleLine(bool isOurs)
{
    /// <summary>From the front to the back.</summary>
    readonly List<CharacterRenderer> bodies = [];

    /// <summary>Which places of a bow lie in its rear rank. It is empty for other lines.</summary>
    readonly List<bool> isInRear = [];

    /// <summary>Who change places on the march, and until when.</summary>
    (CharacterRenderer One, CharacterRenderer Other, double Until)? passing;

    /// <summary>
    /// The places of a team in narrow ranks, in the same way: two, one between them and two. A high picture shows them large, because it is the width that
    /// keeps the view away.
    /// </summary>
    static readonly Vector2[] ranks = [new(0, -.95f), new(0, .95f), new(1.4f, 0), new(2.8f, -.95f), new(2.8f, .95f)];

    /// <summary>
    /// The places of each number of fighters of one of two teams that meet in a high picture: how far aside they are, and which of them lie in the rear. Those in
    /// front stand at the sides, so that both teams form a ring round the two who fight in its middle.
    /// </summary>
    static readonly (float Aside, bool IsInRear)[][] ring =
    [
        [], [(0, false)], [(-1.3f, false), (1.3f, false)], [(-1.6f, false), (1.6f, false), (0, true)],
        [(-1.85f, false), (1.85f, false), (-.9f, true), (.9f, true)],
        [(-1.85f, false), (1.85f, false), (0, true), (-1.75f, true), (1.75f, true)],
    ];

    /// <summary>
    /// Two teams that meet in a wide picture stand in two ranks, one seen over the other: how much farther behind each stands than the one before him, who
    /// is in the other rank, and the ranks' depth from the middle. The far one, of which the picture shows more, has the first, third and fifth. The near one
    /// lies farther back, because two fight before it.
    /// </summary>
    static readonly Vector2 zigzag = new(1, 1.1f);
    const float NearOnesBack = 1.2f;

    /// <summary>How far the rear of one of two teams lies behind. What is far seems smaller.</summary>
    float Rear => isOurs ? 2.55f : 2.65f;

    /// <summary>How much farther behind those stand for whom there is no place.</summary>
    static readonly Vector2 nextRow = new(2.4f, 0);

    /// <summary>How far the rear rank of a bow stands behind the other in a fight, and while the team arrives and the view is still flat and turning.</summary>
    static (float Fight, float March) BowsDepth => App.Television ? (2.2f, 2) : (2.5f, 1.6f);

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
        if (bodies.Count > count && !isOurs && (IsBow || bodies.Exists(static body => body.Object.Get<Enemy>())))
            FormBow();
        else if (bodies.Count > count && App.Television)
            LetSmallStandBefore();
        return bodies.Count > 0 ? sum / bodies.Count : null;
    }

    /// <summary>The greatest stands in the middle of the rear rank, the next beside those who stand before him, and so on.</summary>
    void FormBow()
    {
        var middle = (bodies.Count - 1) / 2;
        var places = Enumerable.Range(0, bodies.Count).OrderBy(place => place == middle ? 0 : IsBehind(place) ? 1 : 2).ToArray();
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
    /// Where somebody of a wave stands, seen from its foremost place. Each has as much of the picture's width for himself as his body takes, so that
    /// all are seen whole from far and near, whatever their size.
    /// </summary>
    Vector2 InBow(int place, float rear)
    {
        const float wide = 1;
        var (before, whole) = (0f, 0f);
        for (var i = 0; i < bodies.Count; i++)
        {
            var width = 2 * HalfColumn(bodies[i]);
            before += i < place ? width : i == place ? width / 2 : 0;
            whole += width;
        }
        // In a high picture two stand side by side, with room between them. More draw together, because their width keeps the view away.
        var isPair = bodies.Count == 2 && !App.Television;
        var apart = isPair ? 1.6f : bodies.Exists(static body => body.IsGiant) ? .85f : .76f;
        // A giant needs no ground between him and those beside him, over whom he is seen anyway. It would only keep the view of a high picture away.
        var depth = bodies[place].IsGiant && !App.Television ? 0 : bodies.Count == 1 || isPair ? rear / 2 : isInRear[place] ? rear : 0;
        return App.Television ? new((before - HalfColumn(bodies[0])) * wide, depth - rear / 2) : new((before - whole / 2) * apart, depth);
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
            return new(bodies.Max(body => body == bodies[leader] ? 0 : HalfColumn(body)) + FightFraming.Antlers * bodies[leader].Stature, 0);
        var row = place < leader ? place : place - 1;
        return new(row % 2 * -slant, (row - (others - 1) / 2f) * Math.Min(apart, deep / others) - nearer);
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

    /// <summary>Whether both strike from near or both from afar. Others don't change places, or archers would stand in front.</summary>
    static bool AreAlike(CharacterRenderer one, CharacterRenderer other)
    {
        const float most = 2;
        return MathF.Abs(Reach(one) - Reach(other)) < most;
    }

    static float Threat(CharacterRenderer body) => body.characterState.heroInfo?.Data.Data.BaseHatred ?? 0;

    /// <summary>The first of those behind steps into an empty place, and so on to the last row.</summary>
    void Leave(int place)
    {
        if (IsBow)
        {
            isInRear.RemoveAt(place);
            bodies.RemoveAt(place);
            return;
        }
        for (var next = place + 1; next < bodies.Count; next++)
            if (Row(next) > Row(place))
            {
                if (Row(next) == Row(bodies.Count - 1))
                    next = bodies.Count - 1; // Who stands beside him stays there.
                bodies[place] = bodies[next];
                place = next;
            }
        bodies.RemoveAt(place);
    }

    /// <summary>Lets one change places with the nearest who strikes from as far. They go round each other.</summary>
    public void Overtake()
    {
        const float seconds = 1;
        if (bodies.Count < 2)
            return;
        var one = RandomStream.Looks.Range(0, bodies.Count);
        var others = Enumerable.Range(0, bodies.Count).Where(place => place != one && AreAlike(bodies[place], bodies[one]));
        if (!others.Any())
            return;
        var other = others.MinBy(place => bodies[place].WayFrom(bodies[one]).Length);
        (bodies[one], bodies[other]) = (bodies[other], bodies[one]);
        passing = (bodies[one], bodies[other], Time.Now + seconds);
    }

    /// <summary>Leads those who change places on the march past each other at the distance that they have.</summary>
    void LeadRound(Span<CrowdMember> all)
    {
        const float aside = 1.5f;
        if (passing is not var (one, other, until) || Time.Now > until)
            return;
        foreach (ref var member in all)
            if (member.Body == one || member.Body == other)
            {
                var way = member.Home - member.At;
                member.Home += new Vector2(way.Y, -way.X) * aside;
            }
    }

    /// <summary>In a wide picture the first of a line stands before the second. High hats and hair would hide him there.</summary>
    void LetSmallStandBefore()
    {
        for (var i = 1; i < bodies.Count; i += 3)
            if (Crown(bodies[i]) < Crown(bodies[i - 1]))
                (bodies[i - 1], bodies[i]) = (bodies[i], bodies[i - 1]);
    }

    /// <summary>In narrow ranks, the lowest hat is in the middle, past which both in front are seen.</summary>
    void LetSmallStandInMiddle()
    {
        const int middle = 2;
        const float lower = .1f;
        for (var i = 0; i < Math.Min(bodies.Count, ranks.Length) && bodies.Count > middle; i++)
            if (Crown(bodies[i]) < Crown(bodies[middle]) - lower && AreAlike(bodies[i], bodies[middle]))
                (bodies[middle], bodies[i]) = (bodies[i], bodies[middle]);
    }

    static float Crown(CharacterRenderer body) => body.Crown * body.Stature;

    /// <param name="middle">Between both sides, or on the march that of this side.</param>
    /// <param name="foes">The way from there to the foremost foes.</param>
    /// <param name="inRanks">Whether they stand in narrow ranks.</param>
    /// <param name="meets">Whether they meet another team: in a high picture on a narrow strip, and in a wide one in two ranks, in which they also march.</param>
    /// <param name="closes">Whether they draw together and nearer to their foes.</param>
    public void Form(Span<CrowdMember> all, Vector2 middle, Vector2 foes, bool marches, bool inRanks = false, bool meets = false, bool closes = false)
    {
        const float nearer = .7f;
        var ahead = foes.Normalized;
        // The first of a line stands at the left of a high picture, where the far side has more room, and at the front of a wide one.
        var (beside, behind) = App.Television ? marches ? (-1.4f, 1.75f) : (-1.3f, 1.4f) : (isOurs ? 2.1f : 2.5f, 1.25f);
        if (closes)
            (foes, behind) = (foes * nearer, behind * nearer);
        // In a high picture, who stands alone between two pairs joins the wider one, between whose fighters there is room, and leaves the other.
        var joining = App.Television ? 0 : isOurs ? -.7f : .9f;
        // The view of a march is so flat that the second of a line would be hidden behind the first.
        var slant = marches && App.Television ? .4f : 0;
        var front = marches && isOurs ? -Row(bodies.Count - 1) * behind / 2 : foes.Length;
        var bowsRight = App.Television ? ahead : new(ahead.Y, -ahead.X);
        if (inRanks)
            LetSmallStandInMiddle();
        foreach (ref var member in all)
            if (IsIn(member))
            {
                var place = bodies.IndexOf(member.Body);
                if (IsBow)
                {
                    var leader = App.Television && !marches && bodies.Count > 1 ? bodies.FindIndex(static body => body.IsGiant) : -1;
                    var spot = leader >= 0 ? BeforeLeader(place, leader) : InBow(place, marches ? BowsDepth.March : BowsDepth.Fight);
                    member.Home += middle - member.Spot + foes + bowsRight * spot.X + new Vector2(-bowsRight.Y, bowsRight.X) * spot.Y;
                    continue;
                }
                if (inRanks && bodies.Count > 1)
                {
                    var spot = ranks[place % ranks.Length] + nextRow * (place / ranks.Length);
                    member.Home += middle - member.Spot - ahead * (spot.X + (marches ? -1 : foes.Length)) + new Vector2(ahead.Y, -ahead.X) * spot.Y;
                    continue;
                }
                if (meets && App.Television)
                {
                    var first = marches ? -zigzag.X * (bodies.Count - 1) / 2 : foes.Length;
                    var behindFront = (first + zigzag.X * place + (place % 2 == 0 || marches ? 0 : NearOnesBack)) * (isOurs ? -1 : 1);
                    member.Home += middle - member.Spot + ahead * behindFront + new Vector2(ahead.Y, -ahead.X) * (place % 2 == 0 ? -zigzag.Y : zigzag.Y);
                    continue;
                }
                if (meets && bodies.Count < ring.Length)
                {
                    var (aside, isInRear) = ring[bodies.Count][place];
                    var depth = foes.Length + (isInRear ? Rear : 0);
                    member.Home += middle - member.Spot + ahead * (isOurs ? -depth : depth) + new Vector2(ahead.Y, -ahead.X) * aside;
                    continue;
                }
                var along = bodies.Count == 1 ? 0 : (place % 3) switch { 0 => -beside, 1 => beside, _ => 0 };
                var away = (front + Row(place) * behind + (place % 3 == 2 ? joining : 0) + along * slant) * (isOurs ? -1 : 1);
                if (!App.Television && Row(place) / 2 % 2 == 1 == isOurs)
                    along /= 2; // The rows nearer to the viewer are narrower, so that everybody is seen between them, also between the foes.
                member.Home += middle - member.Spot + ahead * away + new Vector2(ahead.Y, -ahead.X) * along;
            }
        if (!isOurs)
            LetEqualsStay(all);
        else if (marches)
            LeadRound(all);
    }

    /// <summary>
    /// Two of a kind change places when that spares them much of their ways. A wave is seen from another side when the team has come to it, and
    /// its fighters would run through one another.
    /// </summary>
    void LetEqualsStay(Span<CrowdMember> all)
    {
        const float spared = 1;
        for (var i = 0; i < bodies.Count; i++)
            for (var j = i + 1; j < bodies.Count; j++)
            {
                if (IsGiant(bodies[i]) != IsGiant(bodies[j]) || IsBefore(bodies[i], bodies[j]) || IsBefore(bodies[j], bodies[i]))
                    continue;
                ref var one = ref Member(all, bodies[i]);
                ref var other = ref Member(all, bodies[j]);
                if (Way(one, one.Home) + Way(other, other.Home) < Way(one, other.Home) + Way(other, one.Home) + spared)
                    continue;
                (one.Home, other.Home) = (other.Home, one.Home);
                (bodies[i], bodies[j]) = (bodies[j], bodies[i]);
            }

        static float Way(CrowdMember member, Vector2 home) => (home - member.At + member.Lunge).LengthSquared;
    }

    static int Row(int place) => place * 2 / 3;

    internal static bool IsGiant(CharacterRenderer body) => body.Stature > CharacterRenderer.FightSize * 1.1f && body.Object.Get<Enemy>();

    bool IsIn(CrowdMember member) => member.Body.IsOurs == isOurs;

    public ref CrowdMember Member(Span<CrowdMember> all, int place) => ref Member(all, bodies[place]);

    static ref CrowdMember Member(Span<CrowdMember> all, CharacterRenderer body) => ref all[CrowdMember.IndexOf(all, body)];
}
