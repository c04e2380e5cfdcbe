namespace Game;

/// <summary>
/// Among many fighters, one blow at a time stands out, so that one sees at every moment who strikes whom. It chooses whose <see cref="Exchange"/> is next, and
/// tells everybody else who is in one. The blows of all others are only gestures.
/// </summary>
static class LeadingBlow
{
    /// <summary>
    /// For how many real seconds after an exchange nobody sets off for the next one: duellists eye each other, and who leaps at a giant lands first. Between two
    /// sides the next two come while the first two go home.
    /// </summary>
    const float InDuel = .5f, AtGiant = .3f;

    /// <summary>For how long whoever has been in an exchange takes no part in another one, so that one sees all fight.</summary>
    const float Elsewhere = 1.2f;

    /// <summary>The one that is seen now or was last, and the one for which somebody raises his weapon.</summary>
    static Exchange? now, next;

    /// <summary>They serve in turn. One has long been over before it is needed again.</summary>
    static readonly Exchange[] all = [new(), new(), new(), new()];
    static int begun;

    internal static Exchange New(CharacterRenderer by, CharacterRenderer on, float untilBlow = 0)
    {
        var blow = all[begun++ % all.Length];
        blow.Begin(by, on, untilBlow);
        return blow;
    }

    /// <summary>The heaviest hit of a skill that waits to be seen.</summary>
    static DueHit due;

    static Exchange? Now => now is { IsOver: false } ? now : null;
    static Exchange? Next => next is { IsOver: false } ? next : null;

    static bool IsDuel => GameModeGlory.Ins is { };

    /// <summary>Whether two teams fight. Then the leading blow is all that is bright, except for great skills.</summary>
    public static bool AmongTeams => ArenaSpawn.Ins && !IsDuel && Boss.bossList.Count == 0; // In the maze a great demon may stand in the other team's place.

    /// <summary>Whether this is a fight in which only one blow at a time shines.</summary>
    public static bool Applies => Client.Game.Mode != GameMode.Tutorial;

    /// <summary>Whether one is seen now, and whether that is so or somebody raises his weapon for one.</summary>
    public static bool Lasts => Now is { };
    public static bool IsSeen => Lasts || Next is { };

    /// <summary>The exchange in which somebody is, as who strikes or who is struck.</summary>
    public static Exchange? Of(CharacterRenderer body) => Next is { } coming && coming.Has(body) ? coming : Now is { } seen && seen.Has(body) ? seen : null;

    public static bool Shows(CharacterRenderer body) => Of(body) is { };

    /// <summary>Whether somebody stands still in the blow that has fallen.</summary>
    public static bool Holds(CharacterRenderer body) => Now is { } seen && seen.Holds(body);

    /// <summary>Whether somebody strikes the blow that is seen now, or is about to strike the next one.</summary>
    public static bool IsStruckBy(CharacterRenderer body) => Of(body) is { } blow && blow.Striker == body;
    public static bool IsLedBy(CharacterRenderer body) => Now is { } seen && seen.Striker == body;

    /// <summary>Whether a hit that falls now is that of the blow that one sees.</summary>
    public static bool Joins(CharacterCom? by, CharacterCom on) => by && Now is { } seen && seen.Joins(by!.characterRenderer, on.characterRenderer);

    /// <summary>Whom everybody else looks at: who is about to be struck, or is or was struck last.</summary>
    public static CharacterRenderer? Middle
    {
        get
        {
            const float remembered = 1.5f;
            return Next is { } coming ? coming.Struck
                : now is { } last && last.Struck && last.Struck.characterHealth.isAlive && Time.RealNow < last.EndsAt + remembered ? last.Struck : null;
        }
    }

    /// <summary>When somebody may set off for the next one.</summary>
    static double FreeFrom => now is { } last && last.Struck ? last.EndsAt + (IsDuel ? InDuel : last.Struck.IsGiant ? AtGiant : 0) : 0;

    static bool HasJustFought(CharacterRenderer body) => !IsDuel && !body.IsGiant && now is { } last && last.Has(body) && Time.RealNow < last.EndsAt + Elsewhere;

    /// <summary>Lets somebody raise his weapon for the next blow, if it is his turn. A great skill is seen without other blows.</summary>
    /// <param name="untilBlow">The real seconds until it falls.</param>
    public static Exchange? Raise(CharacterRenderer by, CharacterRenderer on, float untilBlow)
    {
        if (!Applies || HighLightCamera.IsTaken || due.IsDue || Next is { } || Time.RealNow < FreeFrom || HasJustFought(by) || HasJustFought(on))
            return null;
        return next = New(by, on, untilBlow);
    }

    /// <summary>Shows the blow for which somebody has raised his weapon, because it falls now.</summary>
    public static Exchange? Strike(CharacterRenderer by, CharacterRenderer on)
    {
        if (Next is not { Light: null } coming || coming.Striker != by || HighLightCamera.IsTaken)
            return null;
        next = null;
        if (coming.Struck != on)
            return null;
        Begin(coming);
        return coming;
    }

    /// <summary>Shows a blow instead of the one before.</summary>
    public static void Begin(Exchange blow)
    {
        if (Now is { } last)
        {
            last.Striker.LetGo();
            last.Striker.RecallBlow(); // Two bursts would stand on whom this one kills.
            last.Struck.LetGo();
        }
        Particles.EndLead();
        (now, next) = (blow, null);
    }

    /// <summary>Leaves the picture to a great skill. What still flies then lands unseen.</summary>
    public static void GiveWay()
    {
        next = null;
        if (Now is { HasLanded: false } flying)
        {
            flying.End();
            flying.Striker.RecallBlow();
        }
    }

    /// <summary>Lets a heavy hit wait until one can see it fly there, after the blow that is seen now. Of several the heaviest is then seen.</summary>
    /// <returns>False if it belongs to that blow.</returns>
    public static bool Defer(CharacterRenderer by, CharacterRenderer on, float damage, bool isCritical)
    {
        const float late = .3f;
        if (!Applies || IsLedBy(by) || HighLightCamera.IsTaken)
            return false;
        if (!due.IsDue || damage > due.Damage)
            due = new(by, on, damage, isCritical, Math.Max(Time.RealNow, Next is { } coming ? coming.EndsAt + Exchange.Stays : FreeFrom) + late);
        return true;
    }

    /// <summary>Whether a hit on somebody waits for that.</summary>
    public static bool IsDueAt(CharacterRenderer body) => due.IsDue && due.On == body;

    /// <summary>Lets somebody show his heavy hit, if nothing else is seen.</summary>
    /// <param name="drawing">The real seconds for which he draws back his weapon.</param>
    public static Exchange? TakeDue(CharacterRenderer by, float drawing)
    {
        if (!due.IsDue || due.By != by || IsSeen || Time.RealNow < FreeFrom || HighLightCamera.IsTaken || GameManager.ins.IsEnding)
            return null;
        next = New(by, due.On, drawing + BlowWave.Flight);
        next.Light = new(Time.RealNow + drawing, due.Damage, due.IsCritical);
        due = default;
        return next;
    }

    /// <summary>Shows a blow that has just killed, also over one that hasn't. Of those who fall at the same time, one sees the first.</summary>
    /// <returns>Whether it wasn't seen already.</returns>
    public static bool Fell(CharacterRenderer by, CharacterRenderer on)
    {
        if (!Applies || HighLightCamera.IsTaken)
            return false;
        var isSeen = Now is { } seen && (seen.IsDeadly || seen.Striker == by && seen.Struck == on);
        if (!isSeen)
        {
            var blow = New(by, on);
            blow.Land();
            Begin(blow);
        }
        now!.IsDeadly = true;
        return !isSeen;
    }

    /// <summary>Leaves the turn to the next one when somebody who stands in the blow has to do something else. One still sees who has felled whom it has killed.</summary>
    public static void End(CharacterRenderer body)
    {
        if (Holds(body))
            now!.End();
    }
}
