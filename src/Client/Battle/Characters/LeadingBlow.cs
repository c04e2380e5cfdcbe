namespace Game;

/// <summary>
/// Among many fighters, one blow at a time stands out, so that one sees at every moment who strikes whom: both stand still in it for a moment, joined by
/// its light. The blows of all others have none.
/// </summary>
static class LeadingBlow
{
    /// <summary>For how many real seconds both stand still.</summary>
    internal static float Stays => IsDuel ? .65f : .9f;

    /// <summary>The same for somebody who strikes a giant, and how long he hangs in the air beside him if he leaps.</summary>
    const float AtGiant = .5f;
    internal const float Hangs = .1f;
    internal static float StaysAt(CharacterRenderer target) => target.IsGiant ? AtGiant : Stays;

    /// <summary>Whether who has leapt at a giant falls again.</summary>
    public static bool Falls => striker && striker!.LeapsTo is { } && Time.RealNow > until - AtGiant + Hangs;

    /// <summary>How long the next one may take for his swing before anybody else's blow can lead, at least and after the moment in which his own should fall.</summary>
    const float Swing = .45f, Late = .15f;

    /// <summary>
    /// How long before the end of a blow the next one may raise his weapon. Duellists eye each other first, who leaps at a giant has landed again, and between two
    /// teams both are on their way back.
    /// </summary>
    static float Raising => IsDuel ? -.5f : struck && struck!.IsGiant ? -.3f : AmongTeams ? -.1f : 0;

    /// <summary>When the next one may fall that nobody has raised his weapon for.</summary>
    static double FreeFrom => until - Math.Min(Raising, 0);

    /// <summary>
    /// For how long after a blow of two teams neither its striker nor its victim takes part in the next one, so that one sees all fight. Nobody strikes two
    /// in a row at a great demon either.
    /// </summary>
    const float Elsewhere = 1.2f;

    static bool IsDuel => GameModeGlory.Ins is { };

    /// <summary>Whether two teams fight. Then the leading blow is all that is bright, except for great skills.</summary>
    public static bool AmongTeams => ArenaSpawn.Ins && !IsDuel && Boss.bossList.Count == 0; // In the maze a great demon may stand in the other team's place.

    static CharacterRenderer? next, threatened, striker, struck, victim;
    static double nextUntil, until;

    /// <summary>Whether what the striker has thrown or shot is still on its way, and when the blow meets the other, or at least may do so.</summary>
    static bool flies;
    static double arrivesAt;

    /// <summary>Whether somebody raises his weapon for the next one, and whether one is seen now. Neither outlasts a fight.</summary>
    static bool IsRaised => next && Time.RealNow < nextUntil && (!AmongTeams || next!.characterState.IsCurrentState(CharacterFSM.State.Attack));
    public static bool Lasts => LastsUntil(until);
    static bool LastsUntil(double end) => striker && Time.RealNow < end;

    /// <summary>Whether this is a fight in which only one blow at a time shines.</summary>
    public static bool Applies => Client.Game.Mode != GameMode.Tutorial;

    /// <summary>Whether a swing that begins now will lead. A great skill is seen without other blows, and nobody goes at his foe with a wound of which one still reads.</summary>
    /// <param name="untilSwing">The seconds for which he waits with his weapon raised before he swings it.</param>
    /// <param name="untilBlow">The same until the blow falls.</param>
    public static bool Raise(CharacterRenderer by, CharacterRenderer on, float untilSwing = 0, float untilBlow = 0)
    {
        if (!Applies || HighLightCamera.IsTaken || IsRaised && (by != next || untilSwing > 0) || LastsUntil(until - Raising) || HasJustLed(by, on) || !IsDuel && by.IsInPain || IsDue)
            return false;
        (next, threatened, nextUntil) = (by, on, Time.RealNow + Math.Max(untilSwing + Swing, untilBlow + Late));
        return true;
    }

    /// <summary>Whether all wait for who has raised his weapon. At a great demon, whose blow falls first leads, unless somebody leaps at him.</summary>
    static bool IsAwaitedAt(CharacterRenderer target) => IsRaised && (next!.LeapsTo is { } || !target.Object.Get<BossGestures>());

    static bool HasJustLed(CharacterRenderer by, CharacterRenderer on) =>
        Time.RealNow < until + Elsewhere && (AmongTeams ? by == striker || by == struck || on == striker || on == struck : by == striker && on.Object.Get<BossGestures>());

    /// <summary>Lets somebody else raise his weapon for the next one.</summary>
    public static void Pass() => nextUntil = 0;

    /// <summary>Leaves the picture to a great skill. What still flies then lands unseen.</summary>
    public static void GiveWay()
    {
        Pass();
        if (flies)
            until = 0;
    }

    /// <summary>
    /// Whether a blow that falls now may lead. If it doesn't, that of anybody else may. Between two teams it has to be raised, so that both are seen whole, but a shot
    /// may strike another than the one at whom it was aimed first.
    /// </summary>
    /// <param name="isHeavy">Whether it is worth more than that of somebody who has only raised his weapon.</param>
    public static bool TakeTurn(CharacterRenderer by, CharacterRenderer on, bool isHeavy)
    {
        var isNext = IsRaised && by == next && (!AmongTeams || on == threatened || by.Shoots);
        var takes = Applies && !HighLightCamera.IsTaken && (isNext || (isHeavy || !AmongTeams && !IsAwaitedAt(on) && !HasJustLed(by, on)) && !LastsUntil(FreeFrom));
        if (isNext || takes)
            nextUntil = 0;
        return takes;
    }

    /// <summary>A heavy hit of a skill that isn't seen yet, and until when one would still see why.</summary>
    static (CharacterRenderer By, CharacterRenderer On, float Damage, bool IsCritical, double Until)? due;
    static bool IsDue => due is { } hit && Time.RealNow < hit.Until;

    /// <summary>Lets a heavy hit wait until one can see it fly there, after the blow that is seen now. Of several the heaviest is then seen.</summary>
    /// <returns>False if it belongs to that blow.</returns>
    public static bool Defer(CharacterRenderer by, CharacterRenderer on, float damage, bool isCritical)
    {
        const float late = .3f;
        if (!Applies || Lasts && by == striker || HighLightCamera.IsTaken)
            return false;
        if (!IsDue || damage > due!.Value.Damage)
            due = (by, on, damage, isCritical, Math.Max(Time.RealNow, IsRaised ? nextUntil + Stays : FreeFrom) + late);
        return true;
    }

    /// <summary>Whether a hit on somebody waits for that.</summary>
    public static bool IsDueAt(CharacterRenderer body) => IsDue && due!.Value.On == body;

    /// <summary>Whom his hit has struck that can be seen now.</summary>
    public static (CharacterRenderer On, float Damage, bool IsCritical)? TakeDue(CharacterRenderer by)
    {
        if (!IsDue || due is not { } hit || hit.By != by || LastsUntil(FreeFrom) || IsRaised)
            return null;
        due = null;
        return hit.On && hit.On.characterHealth.isAlive && !HighLightCamera.IsTaken && !GameManager.ins.IsEnding ? (hit.On, hit.Damage, hit.IsCritical) : null;
    }

    /// <summary>Lets go of those who stand in the blow before this one.</summary>
    /// <param name="fromAfar">Whether something flies there first. The other stands free until it <see cref="Lands"/>.</param>
    /// <param name="arrives">After how many real seconds it arrives, if its hit doesn't tell.</param>
    public static void Begin(CharacterRenderer by, CharacterRenderer on, bool fromAfar = false, float arrives = 0)
    {
        if (striker)
        {
            striker.LetGo();
            striker.RecallBlow(); // Two bursts would stand on whom this one kills.
        }
        if (victim)
            victim.LetGo();
        Particles.EndLead();
        (striker, struck, victim, until) = (by, on, on.IsGiant || fromAfar ? null : on, Time.RealNow + arrives + StaysAt(on)); // A giant does not stand still.
        (flies, arrivesAt, isDeadly) = (fromAfar, Time.RealNow + arrives, false);
    }

    /// <summary>Whether a hit is that of what the striker has sent on its way.</summary>
    public static bool Lands(CharacterRenderer by, CharacterRenderer on)
    {
        if (!flies || !Lasts || Time.RealNow < arrivesAt || by != striker || on != struck)
            return false;
        (flies, arrivesAt, victim, until) = (false, Time.RealNow, on.IsGiant ? null : on, Time.RealNow + StaysAt(on));
        return true;
    }

    /// <summary>Whether this one has killed.</summary>
    static bool isDeadly;

    /// <summary>
    /// Gives the lead to a blow that has just killed, also over one that hasn't. Of those who fall at the same time, one sees the first.
    /// </summary>
    /// <returns>Whether it hasn't led already.</returns>
    public static bool Fell(CharacterRenderer by, CharacterRenderer on)
    {
        var isSeen = Lasts && (isDeadly || by == striker && on == struck);
        if (!Applies || HighLightCamera.IsTaken)
            return false;
        if (!isSeen)
            Begin(by, on);
        isDeadly = true;
        return !isSeen;
    }

    /// <summary>Whether somebody stands in the leading blow, as who strikes or who is struck.</summary>
    public static bool Holds(CharacterRenderer body) => Lasts && (body == striker || body == victim);

    /// <summary>Whether somebody stands in the leading blow, or in the next one that is about to fall.</summary>
    public static bool Shows(CharacterRenderer body) => Holds(body) || IsStruckBy(body) || (Lasts ? flies && body == struck : IsRaised && body == threatened);

    /// <summary>Whom somebody strikes with the leading blow, or is about to strike with the next one.</summary>
    public static CharacterRenderer? TargetOf(CharacterRenderer body) => IsLedBy(body) ? struck : Awaits(body) ? threatened : null;

    /// <summary>Whether there is one to look at.</summary>
    public static bool IsSeen => Lasts || IsRaised;

    /// <summary>Whom everybody else looks at: who is struck now or was last, or is about to be.</summary>
    public static CharacterRenderer? Middle
    {
        get
        {
            const float remembered = 1.5f;
            return IsRaised ? threatened : LastsUntil(until + remembered) && struck && struck!.characterHealth.isAlive ? struck : null;
        }
    }

    /// <summary>Whether somebody strikes the leading blow, or is about to strike the next one.</summary>
    public static bool IsStruckBy(CharacterRenderer body) => IsLedBy(body) || Awaits(body);

    /// <summary>Whether somebody strikes the one that is seen now.</summary>
    public static bool IsLedBy(CharacterRenderer body) => Lasts && body == striker;

    /// <summary>Whether somebody raises his weapon for the next one.</summary>
    public static bool Awaits(CharacterRenderer body) => IsRaised && body == next;

    /// <summary>
    /// Leaves the turn to the next one when somebody who stands in the blow has to do something else. Whom it has killed falls at once, but one still sees who
    /// has felled him.
    /// </summary>
    public static void End(CharacterRenderer body)
    {
        if (body == victim && !body.characterHealth.isAlive)
            victim = null;
        else if (Holds(body))
            until = 0;
    }

    /// <summary>Whether this is the leading blow's own hit, and not that of the striker's next swing, which one doesn't see.</summary>
    public static bool Joins(CharacterCom? by, CharacterCom on)
    {
        const float together = .3f;
        return by && Lasts && Time.RealNow >= arrivesAt && (flies || Time.RealNow < arrivesAt + together) && by!.characterRenderer == striker && on.characterRenderer == struck;
    }
}
