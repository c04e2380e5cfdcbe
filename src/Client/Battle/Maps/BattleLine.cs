namespace Game;

/// <summary>
/// The loose ranks in which one side of a fight is shown, opposite the other: two fighters in front, one between and behind them, two behind
/// those, and so on. Each keeps his place while he lives, so that nobody passes through another. Opponents who come with a giant stand before
/// and beside him.
/// </summary>
class BattleLine(bool isOurs)
{
    /// <summary>From the front to the back.</summary>
    readonly List<CharacterRenderer> bodies = [];

    /// <summary>
    /// The places round a giant in the order in which they fill, in a wide and in a high picture: how far behind the foremost, and how far aside.
    /// </summary>
    static readonly Vector2[] wideCompany = [new(0, 1.2f), new(3.6f, 1.2f), new(1.8f, 1.6f), new(3.5f, -1.5f), new(5, 0)];
    static readonly Vector2[] highCompany = [new(0, -1.8f), new(0, 1.8f), new(1.7f, 3), new(1.7f, -3), new(3.4f, 2.5f), new(3.4f, -2.5f)];

    /// <summary>
    /// The places of a team in two ranks, in the same way. Those in front are seen between those behind them, who are nearer to the viewer.
    /// </summary>
    static readonly Vector2[] ranks = [new(0, -1), new(0, 1), new(2, 0), new(2, -1.95f), new(2, 1.95f)];

    /// <summary>How much farther behind those stand for whom there is no place.</summary>
    static readonly Vector2 nextRow = new(2.4f, 0);

    /// <summary>The giant's own place.</summary>
    static Vector2 GiantsPlace => App.Television ? new(1.5f, -1.4f) : new(2.2f, 0);

    /// <summary>The way to that of a second one, who would be hidden behind the first in a high picture.</summary>
    static Vector2 NextGiant => App.Television ? nextRow : new(.4f, -2.5f);

    /// <summary>Whether they have come with a giant. They don't step elsewhere when he falls.</summary>
    bool isCompany;

    /// <returns>The middle of the fighters' spots, or nothing if the side is empty.</returns>
    public Vector2? Gather(Span<CrowdMember> all)
    {
        for (var i = bodies.Count - 1; i >= 0; i--)
            if (!Contains(all, bodies[i]))
                Leave(i);
        isCompany &= bodies.Count > 0;
        var (sum, count) = (Vector2.Zero, bodies.Count);
        foreach (var member in all)
            if (IsIn(member))
            {
                if (!bodies.Contains(member.Body))
                    Add(member.Body);
                sum += member.Spot;
            }
        isCompany |= !isOurs && bodies.Count > 1 && bodies.Exists(IsGiant);
        if (bodies.Count > count && App.Television)
            LetSmallStandBefore();
        return bodies.Count > 0 ? sum / bodies.Count : null;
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
        Threat(one) is var threat && Threat(other) is var its && threat != its ? threat > its : one.characterAttack.attackRadius < other.characterAttack.attackRadius;

    static float Threat(CharacterRenderer body) => body.characterState.heroInfo?.Data.Data.BaseHatred ?? 0;

    /// <summary>The first of those behind steps into an empty place, and so on to the last row.</summary>
    void Leave(int place)
    {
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

    /// <summary>Lets a fighter change places with one of the two nearest before or behind him in the order who are free to go.</summary>
    public void Exchange(CharacterRenderer body, RandomStream looks, Predicate<CharacterRenderer> isFree)
    {
        const int farthest = 2;
        var place = bodies.IndexOf(body);
        var other = place + looks.Range(1, farthest + 1) * (looks.Value < .5f ? -1 : 1);
        if (other >= 0 && other < bodies.Count && isFree(bodies[other]))
            (bodies[place], bodies[other]) = (bodies[other], bodies[place]);
    }

    /// <summary>In a wide picture the first of a line stands before the second. High hats and hair would hide him there.</summary>
    void LetSmallStandBefore()
    {
        for (var i = 1; i < bodies.Count; i += 3)
            if (Crown(bodies[i]) < Crown(bodies[i - 1]))
                (bodies[i - 1], bodies[i]) = (bodies[i], bodies[i - 1]);
    }

    /// <summary>Of two ranks, the nearer one has the lowest hat in its middle, past which both in front are seen.</summary>
    void LetSmallStandInMiddle()
    {
        const int middle = 2;
        const float lower = .1f;
        for (var i = middle + 1; i < Math.Min(bodies.Count, ranks.Length); i++)
            if (Crown(bodies[i]) < Crown(bodies[middle]) - lower)
                (bodies[middle], bodies[i]) = (bodies[i], bodies[middle]);
    }

    static float Crown(CharacterRenderer body) => body.Crown * body.Stature;

    /// <param name="middle">Between both sides, or on the march that of this side.</param>
    /// <param name="foes">The way from there to the foremost foes.</param>
    /// <param name="isFlat">Whether they stand in two ranks, which take less room in depth.</param>
    /// <param name="breadth">How broad a line is in a high picture, as a share of the usual breadth.</param>
    public void Form(Span<CrowdMember> all, Vector2 middle, Vector2 foes, bool marches, bool isFlat = false, float breadth = 1)
    {
        var ahead = foes.Normalized;
        // The first of a line stands at the left of a high picture, where the far side has more room, and at the front of a wide one.
        var (beside, behind) = App.Television ? (-1.4f, 1.75f) : ((isOurs ? 2.1f : 2.5f) * breadth, 1.25f);
        // In a high picture, who stands alone between two pairs joins the wider one, between whose fighters there is room, and leaves the other.
        var joining = App.Television ? 0 : isOurs ? -.7f : .9f;
        // The view of a march is so flat that the second of a line would be hidden behind the first.
        var slant = marches && App.Television ? .4f : 0;
        var front = marches && isOurs ? -Row(bodies.Count - 1) * behind / 2 : foes.Length;
        if (isFlat)
            LetSmallStandInMiddle();
        foreach (ref var member in all)
            if (IsIn(member))
            {
                var place = bodies.IndexOf(member.Body);
                if (isCompany)
                {
                    var spot = InCompany(place);
                    member.Home += middle - member.Spot + ahead * (spot.X + foes.Length) + new Vector2(ahead.Y, -ahead.X) * spot.Y;
                    continue;
                }
                if (isFlat && bodies.Count > 1)
                {
                    var spot = ranks[place % ranks.Length] + nextRow * (place / ranks.Length);
                    member.Home += middle - member.Spot - ahead * (spot.X + (marches ? -1 : foes.Length)) + new Vector2(ahead.Y, -ahead.X) * spot.Y;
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

    /// <summary>Where somebody stands whose side has a giant.</summary>
    Vector2 InCompany(int place)
    {
        var isGiant = IsGiant(bodies[place]);
        var before = 0;
        for (var i = 0; i < place; i++)
            if (IsGiant(bodies[i]) == isGiant)
                before++;
        var company = App.Television ? wideCompany : highCompany;
        return isGiant ? GiantsPlace + NextGiant * before : company[before % company.Length] + nextRow * (before / company.Length);
    }

    static bool IsGiant(CharacterRenderer body) => body.Stature > CharacterRenderer.FightSize * 1.1f && body.Object.Get<Enemy>();

    bool IsIn(CrowdMember member) => member.Body.characterState.union == CharacterUnion.Union_2 == isOurs;

    static bool Contains(Span<CrowdMember> all, CharacterRenderer body) => IndexOf(all, body) >= 0;

    static ref CrowdMember Member(Span<CrowdMember> all, CharacterRenderer body) => ref all[IndexOf(all, body)];

    static int IndexOf(Span<CrowdMember> all, CharacterRenderer body)
    {
        for (var i = 0; i < all.Length; i++)
            if (ReferenceEquals(all[i].Body, body))
                return i;
        return -1;
    }
}
