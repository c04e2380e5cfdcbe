namespace Game;

/// <summary>
/// The loose ranks in which one side of a fight is shown, opposite the other: two fighters in front, one between and behind them, two behind
/// those, and so on. Each keeps his place while he lives, so that nobody passes through another.
/// </summary>
class BattleLine(bool isOurs)
{
    /// <summary>From the front to the back.</summary>
    readonly List<CharacterRenderer> bodies = [];

    /// <returns>The middle of the fighters' spots, or nothing if the side is empty.</returns>
    public Vector2? Gather(Span<CrowdMember> all)
    {
        for (var i = bodies.Count - 1; i >= 0; i--)
            if (!Contains(all, bodies[i]))
            {
                bodies[i] = bodies[^1]; // The last steps into his place.
                bodies.RemoveAt(bodies.Count - 1);
            }
        var (sum, count) = (Vector2.Zero, bodies.Count);
        foreach (var member in all)
            if (IsIn(member))
            {
                if (!bodies.Contains(member.Body))
                    Add(member.Body);
                sum += member.Spot;
            }
        if (bodies.Count > count && App.Television)
            LetSmallStandBefore();
        return bodies.Count > 0 ? sum / bodies.Count : null;
    }

    /// <summary>Those who strike from near stand in front.</summary>
    void Add(CharacterRenderer body)
    {
        var place = bodies.Count;
        while (place > 0 && bodies[place - 1].characterAttack.attackRadius > body.characterAttack.attackRadius)
            place--;
        bodies.Insert(place, body);
    }

    /// <summary>In a wide picture the first of a line stands before the second. High hats and hair would hide him there.</summary>
    void LetSmallStandBefore()
    {
        for (var i = 1; i < bodies.Count; i += 3)
            if (Crown(bodies[i]) < Crown(bodies[i - 1]))
                (bodies[i - 1], bodies[i]) = (bodies[i], bodies[i - 1]);

        static float Crown(CharacterRenderer body) => body.characterHealth.hud ? body.characterHealth.hud.target.Position.Y : 0;
    }

    /// <param name="middle">Between both sides, or on the march that of this side.</param>
    /// <param name="foes">The way from there to the foremost foes.</param>
    public void Form(Span<CrowdMember> all, Vector2 middle, Vector2 foes, bool marches)
    {
        var ahead = foes.Normalized;
        // The first of a line stands at the left of a high picture, and at the front of a wide one.
        var (beside, behind) = App.Television ? (-1.4f, 1.4f) : (2.1f, 1.1f);
        var front = marches ? -Row(bodies.Count - 1) * behind / 2 : foes.Length;
        foreach (ref var member in all)
            if (IsIn(member))
            {
                var place = bodies.IndexOf(member.Body);
                var along = bodies.Count == 1 ? 0 : (place % 3) switch { 0 => -beside, 1 => beside, _ => 0 };
                var away = (front + Row(place) * behind) * (isOurs ? -1 : 1);
                if (!App.Television && Row(place) / 2 % 2 == 1 == isOurs)
                    along /= 2; // The rows nearer to the viewer are narrower, so that everybody is seen between them, also between the foes.
                member.Home += middle - member.Spot + ahead * away + new Vector2(ahead.Y, -ahead.X) * along;
            }
    }

    static int Row(int place) => place * 2 / 3;

    bool IsIn(CrowdMember member) => member.Body.characterState.union == CharacterUnion.Union_2 == isOurs;

    static bool Contains(Span<CrowdMember> all, CharacterRenderer body)
    {
        foreach (var member in all)
            if (ReferenceEquals(member.Body, body))
                return true;
        return false;
    }
}
