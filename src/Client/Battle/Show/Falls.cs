namespace Game;

/// <summary>
/// Lets those fall whom the rules have slain. Whoever is felled in a beat falls in it, be they many. Another stands until he has a beat of his own, and whoever decides
/// the fight by that falls in the middle. The own heroes fall before all else but the blow of a skill, because the controls wait until one has seen it.
/// </summary>
sealed class Falls(Director director)
{
    /// <summary>How many may wait to be seen falling. More than these fall at once, each at his mark.</summary>
    const int Most = 2;

    /// <summary>For how many seconds one of the own heroes may have to wait for the blow of a skill.</summary>
    const float Patience = 1;

    readonly List<(Actor Striker, Actor Fallen)> waiting = [];

    public void Forget() => waiting.Clear();

    /// <summary>Forgets those whom the rules have taken away.</summary>
    public void Dismiss() => waiting.RemoveAll(static next => !next.Fallen.Body);

    /// <summary>Whether somebody still stands whom one has to see falling, whether he is one of them, and who falls last.</summary>
    public bool AreDue => waiting.Count > 0;
    public bool Await(Actor actor) => waiting.Exists(next => next.Fallen == actor);
    public Actor? Last => waiting is [.., var last] ? last.Fallen : null;

    /// <summary>Whoever waits to be seen falling by somebody's hand.</summary>
    public Actor? SlainBy(Actor actor) => waiting.Find(next => next.Striker == actor).Fallen;

    /// <summary>A great demon who still stands falls after all others, so that his end decides the fight for the viewer.</summary>
    public void Add(Actor striker, Actor fallen)
    {
        var demon = fallen is GreatDemon ? -1 : waiting.FindIndex(static next => next.Fallen is GreatDemon);
        waiting.Insert(demon < 0 ? waiting.Count : demon, (striker, fallen));
    }

    /// <param name="isDecided">Whether the fight is over for the rules, so that the last one who waits decides it for the viewer.</param>
    /// <param name="isUrgent">Whether the heroes want to go on, so that only the last one is seen falling by himself.</param>
    public void Advance(bool isDecided, bool isUrgent)
    {
        while (waiting is [var next, ..])
        {
            var (striker, fallen) = next;
            var decides = isDecided && waiting.Count == 1;
            if (isDecided)
                director.Presses.Decide(striker, fallen);
            var comesLate = !decides && fallen.IsOurs && director.Now is { Skill: { }, UntilBlow: > Patience } skill && !skill.Wounds.ContainsKey(fallen);
            if (!comesLate && director.Now is { } now && (decides ? Ends(now, fallen) : now.Fells(striker.Body, fallen)))
                Fell(fallen, now, decides);
            else if (director.GreatSkills.HaveStruck(fallen))
                return;
            else if (!isDecided && director.Presses.Of(striker.Body) is { })
                FellBeside(striker, fallen);
            else if (WhoStrikes(striker, fallen) is not { } slayer || comesLate || !decides && (isDecided || waiting.Count > (isUrgent ? 1 : Most)))
                FellBeside(striker, fallen);
            else if (director.Allows(decides || fallen.IsOurs && !isUrgent && director.Now is not { Skill: { }, HasLanded: false } ? BeatKind.LastBlow : BeatKind.Fall))
            {
                director.Arrivals.TakeMark(slayer);
                director.Arrivals.TakeMark(fallen);
                Fell(fallen, director.Begin(new(BeatKind.Fall, slayer, fallen, director.Stage.Soonest + slayer.Flight), slayer.ClipOf("attack0")), decides);
            }
            else
                return;
            waiting.RemoveAt(0);
        }
    }

    /// <summary>Whoever has been seen falling doesn't get up for what he has cast before. Another of his side strikes that blow.</summary>
    Actor? WhoStrikes(Actor slayer, Actor fallen) => slayer.Body && (slayer.IsAlive || Await(slayer)) ? slayer : director.Fresh(!fallen.IsOurs);

    /// <summary>
    /// Whether a blow that is on its way ends the fight for the viewer, whoever has fallen last for the rules. Only a great demon has to be struck by it himself.
    /// </summary>
    static bool Ends(Beat now, Actor last) =>
        now is { IsBlow: true, HasLanded: false, Target: { IsAlive: false, IsInMiddle: true } target } && target.IsOurs == last.IsOurs && (last == target || last is not GreatDemon);

    /// <summary>Lets somebody fall in the blow of a beat.</summary>
    public static void Fell(Actor fallen, Beat beat, bool decides)
    {
        beat.Become(decides ? BeatKind.LastBlow : BeatKind.Fall, fallen.Exit(decides));
        fallen.Stop();
        fallen.Play(fallen.Falls(beat));
    }

    /// <summary>Lets somebody fall at his mark, which nobody has to watch.</summary>
    public static void FellBeside(Actor striker, Actor fallen)
    {
        var beat = new Beat(BeatKind.Fall, striker, fallen, 0);
        beat.Land();
        Fell(fallen, beat, decides: false);
    }
}
