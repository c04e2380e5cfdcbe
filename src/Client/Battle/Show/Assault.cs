namespace Game;

/// <summary>
/// Where a great demon leaves no ground to meet on, all strike him at the same time, each from his mark and as his blow comes. One watches what the demon does.
/// </summary>
sealed class Assault(Director director)
{
    /// <summary>The seconds from one blow to the next, so that one sees each, and for which a swing may wait for that at most.</summary>
    const float Between = .3f, Patience = .9f;

    readonly List<Beat> blows = [];
    double last;

    /// <summary>Whether somebody is struck in this way.</summary>
    public bool IsOn(Actor demon) => demon is GreatDemon && !director.Stage.OurMeeting && !director.Stage.Chosen;

    public void Begin(Actor striker, Actor demon, AnimationClip swing, float seconds)
    {
        var until = Math.Max(seconds + striker.Flight, (float)(last - Time.Now) + Between);
        if (until > Patience || !HasRoom(striker) || blows.Exists(blow => blow.Striker == striker))
            return;
        var blow = new Beat(BeatKind.Exchange, striker, demon, until, 0);
        last = Time.Now + until;
        striker.Play(striker.Strikes(blow, striker.BlowFor(swing)));
        demon.Play(demon.Suffers(blow));
        blows.Add(blow);
    }

    /// <summary>Keeps a hit for the blow that one sees coming, if somebody is struck in this way. Without one, only the life bar tells of it.</summary>
    public bool Keep(Actor striker, Actor target, Hit hit)
    {
        if (!IsOn(target))
            return false;
        blows.Find(blow => blow.Striker == striker)?.Take(target, hit);
        return true;
    }

    /// <summary>Whoever is needed in the beat that all watch leaves his blow, and for a great one all do.</summary>
    bool HasRoom(Actor striker) => director.Now is not { } now || now.Kind is BeatKind.Exchange or BeatKind.Arrival && !now.Has(striker);

    public void MakeRoom() => blows.RemoveAll(blow =>
    {
        if (HasRoom(blow.Striker))
            return false;
        blow.Striker.Stop();
        return true;
    });

    public void Advance()
    {
        blows.RemoveAll(static blow =>
        {
            if (blow.HasMissed)
                blow.Striker.Stop();
            return blow.IsGone || blow.IsOver || !blow.Striker.IsAlive;
        });
        foreach (var blow in blows)
            if (blow.IsDue)
            {
                blow.Land();
                director.Landed?.Invoke(blow);
            }
    }

    public void Forget() => blows.Clear();
}
