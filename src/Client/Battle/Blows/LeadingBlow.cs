namespace Game;

/// <summary>
/// Among many fighters, few blows at a time stand out, so that one sees at every moment who strikes whom. It chooses whose <see cref="Exchange"/> is next, and
/// tells everybody else who is in one. All others strike from their places.
/// </summary>
static class LeadingBlow
{
    /// <summary>How many pairs fight at the same time, and how many seconds lie between their blows at least, so that one sees and hears each.</summary>
    const int Pairs = 2;
    const float Apart = Exchange.Stays;

    /// <summary>The same where they meet on open ground. The next ones rush there when the last ones leave it.</summary>
    const float ApartInMiddle = Exchange.Stays + Dash.Rushing + .2f;

    /// <summary>For how long whoever has been in an exchange takes no part in another one. He is back at his place then, and one sees all fight.</summary>
    const float Elsewhere = Dash.Returning;

    /// <summary>All that are seen or for which somebody raises his weapon, and the last ones that were, the newest at the end.</summary>
    static readonly List<Exchange> shown = [];

    /// <summary>They serve in turn. One has long been over before it is needed again.</summary>
    static readonly Exchange[] all = [.. Enumerable.Range(0, 4 * Pairs).Select(static _ => new Exchange())];
    static int begun;

    internal static Exchange New(CharacterRenderer by, CharacterRenderer on, float untilBlow = 0)
    {
        var blow = all[begun++ % all.Length];
        shown.Remove(blow);
        blow.Begin(by, on, untilBlow);
        return blow;
    }

    /// <summary>The heaviest hit of a skill that waits to be seen.</summary>
    static DueHit due;

    /// <summary>Whether this is a fight in which only few blows at a time shine.</summary>
    public static bool Applies => Client.Game.Mode != GameMode.Tutorial;

    /// <summary>Whether one is seen now or somebody raises his weapon for one.</summary>
    public static bool IsSeen => Lasting > 0;

    /// <summary>Whether somebody stands in the one that all watch. The next pair waits in the shade until the last one has ended, but several may strike a giant.</summary>
    public static bool IsWatchedIn(CharacterRenderer body)
    {
        if (Of(body) is not { } own)
            return false;
        foreach (var blow in shown)
            if (!blow.IsOver)
                return blow == own || own.Struck.IsGiant;
        return false;
    }

    static int Lasting
    {
        get
        {
            var count = 0;
            foreach (var blow in shown)
                count += blow.IsOver ? 0 : 1;
            return count;
        }
    }

    /// <summary>The exchange in which somebody is, as who strikes or who is struck. A giant may be in several.</summary>
    public static Exchange? Of(CharacterRenderer body)
    {
        for (var i = shown.Count - 1; i >= 0; i--)
            if (shown[i].Has(body) && !shown[i].IsOver)
                return shown[i];
        return null;
    }

    public static bool Shows(CharacterRenderer body) => Of(body) is { };

    /// <summary>Whether somebody stands still in the blow that has fallen.</summary>
    public static bool Holds(CharacterRenderer body) => Of(body) is { } blow && blow.Holds(body);

    /// <summary>Whether somebody strikes a blow that is seen now, or is about to strike the next one.</summary>
    public static bool IsStruckBy(CharacterRenderer body) => Of(body) is { } blow && blow.Striker == body;
    public static bool IsLedBy(CharacterRenderer body) => Of(body) is { IsRaised: false } blow && blow.Striker == body;

    /// <summary>Whether a hit that falls now is that of a blow that one sees.</summary>
    public static bool Joins(CharacterCom? by, CharacterCom on) => by && Of(by!.characterRenderer) is { } blow && blow.Joins(by.characterRenderer, on.characterRenderer);

    /// <summary>Whom everybody else looks at: who is about to be struck, or is or was struck last.</summary>
    public static CharacterRenderer? Middle
    {
        get
        {
            const float remembered = 1.5f;
            return shown is [.., var last] && last.Struck && last.Struck.characterHealth.isAlive && Time.RealNow < last.EndsAt + remembered ? last.Struck : null;
        }
    }

    /// <summary>Whether another pair may set off now.</summary>
    static bool IsFree => !HighLightCamera.IsTaken && Lasting < Pairs;

    static bool HasJustFought(CharacterRenderer body)
    {
        if (!body.IsGiant)
            foreach (var blow in shown)
                if (blow.Has(body) && Time.RealNow < blow.EndsAt + Elsewhere)
                    return true;
        return false;
    }

    /// <summary>Whether a blow would fall at the same time as another one.</summary>
    static bool Collides(CharacterRenderer on, float untilBlow)
    {
        var apart = on.IsGiant ? Apart : ApartInMiddle;
        foreach (var blow in shown)
            if (!blow.IsOver && Math.Abs(blow.LandsAt - Time.RealNow - untilBlow) < apart)
                return true;
        return false;
    }

    /// <summary>Whether two may set off now for a blow that falls after so many real seconds.</summary>
    static bool MayMeet(CharacterRenderer by, CharacterRenderer on, float untilBlow) =>
        IsFree && !Collides(on, untilBlow) && (on.IsGiant || !Shows(on));

    /// <summary>Lets somebody raise his weapon for the next blow, if it is his turn. A great skill is seen without other blows.</summary>
    /// <param name="untilBlow">The real seconds until it falls.</param>
    public static Exchange? Raise(CharacterRenderer by, CharacterRenderer on, float untilBlow)
    {
        if (!Applies || due.IsDue || HasJustFought(by) || !MayMeet(by, on, untilBlow))
            return null;
        var blow = New(by, on, untilBlow);
        Show(blow);
        return blow;
    }

    /// <summary>Shows the blow for which somebody has raised his weapon, because it falls now.</summary>
    public static Exchange? Strike(CharacterRenderer by, CharacterRenderer on)
    {
        if (Of(by) is not { IsRaised: true, Light: null } coming || coming.Striker != by || HighLightCamera.IsTaken)
            return null;
        if (coming.Struck != on)
        {
            coming.End();
            return null;
        }
        Begin(coming);
        return coming;
    }

    /// <summary>Shows a blow instead of those in which one of both has been.</summary>
    public static void Begin(Exchange blow)
    {
        var isAlone = !GameManager.ins.IsEnding; // The light in which the last one falls is there already.
        foreach (var last in shown)
        {
            if (last == blow || last.IsOver)
                continue;
            if (!last.Has(blow.Striker) && (blow.Struck.IsGiant || !last.Has(blow.Struck)))
            {
                isAlone = false;
                continue;
            }
            last.Striker.RecallBlow(); // Two bursts would stand on whom this one kills.
            last.End();
            last.Striker.LetGo();
            last.Struck.LetGo();
        }
        if (isAlone)
            Particles.EndLead();
        Show(blow);
    }

    static void Show(Exchange blow)
    {
        shown.Remove(blow);
        shown.Add(blow);
    }

    /// <summary>Leaves the picture to a great skill. What still flies then lands unseen.</summary>
    public static void GiveWay()
    {
        foreach (var blow in shown)
            if (!blow.IsOver)
            {
                if (!blow.IsRaised)
                    blow.Striker.RecallBlow();
                if (!blow.HasLanded)
                    blow.End();
            }
    }

    /// <summary>Lets a heavy hit wait until one can see it fly there. Of several the heaviest is then seen.</summary>
    /// <returns>False if it belongs to a blow that is seen now.</returns>
    public static bool Defer(CharacterRenderer by, CharacterRenderer on, float damage, bool isCritical)
    {
        const float late = .3f;
        if (!Applies || IsLedBy(by) || HighLightCamera.IsTaken)
            return false;
        if (!due.IsDue || damage > due.Damage)
            due = new(by, on, damage, isCritical, Time.RealNow + Exchange.Stays + late);
        return true;
    }

    /// <summary>Whether a hit on somebody waits for that.</summary>
    public static bool IsDueAt(CharacterRenderer body) => due.IsDue && due.On == body;

    /// <summary>Lets somebody show his heavy hit, as soon as both are free for it.</summary>
    /// <param name="drawing">The real seconds for which he draws back his weapon.</param>
    public static Exchange? TakeDue(CharacterRenderer by, float drawing)
    {
        var untilBlow = drawing + BlowWave.Flight;
        if (!due.IsDue || due.By != by || Shows(by) || !MayMeet(by, due.On, untilBlow) || GameManager.ins.IsEnding)
            return null;
        var blow = New(by, due.On, untilBlow);
        blow.Light = new(Time.RealNow + drawing, due.Damage, due.IsCritical);
        Show(blow);
        due = default;
        return blow;
    }

    /// <summary>Leaves the turn to the next one when somebody who stands in the blow has to do something else. One still sees who has felled whom it has killed.</summary>
    public static void End(CharacterRenderer body)
    {
        if (Of(body) is { } blow && blow.Holds(body))
            blow.End();
    }
}
