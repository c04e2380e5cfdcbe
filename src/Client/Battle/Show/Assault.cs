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
    public bool IsOn(Actor demon) => demon is Giant && !director.Stage.OurMeeting && !director.Stage.Chosen;

    public void Begin(Actor striker, Actor demon, AnimationClip swing, float seconds)
    {
        var until = Math.Max(seconds + striker.Flight, (float)(last - Time.Now) + Between);
        if (until > Patience || director.Now is { Kind: not (BeatKind.Exchange or BeatKind.Arrival) } || director.Now?.Has(striker) == true || blows.Exists(blow => blow.Striker == striker))
            return;
        var blow = new Beat(BeatKind.Exchange, striker, demon, until, 0);
        last = Time.Now + until;
        striker.Play(striker.Strikes(blow, striker.BlowFor(swing)));
        demon.Play(demon.Suffers(blow));
        blows.Add(blow);
    }

    public void OnHit(Actor striker, Actor demon, float damage, float weight, bool isCritical) =>
        blows.Find(blow => blow.Striker == striker)?.Take(demon, damage, weight, isCritical);

    /// <summary>Whoever is needed in a beat that all watch leaves his blow, and for a greater one all do.</summary>
    public void MakeRoom(Beat beat)
    {
        foreach (var blow in blows)
            if (blow.Striker.Body && (beat.Kind != BeatKind.Exchange || beat.Has(blow.Striker)))
                blow.Striker.Stop();
        blows.RemoveAll(blow => beat.Kind != BeatKind.Exchange || beat.Has(blow.Striker));
    }

    public void Advance()
    {
        blows.RemoveAll(static blow => blow.IsGone || blow.IsOver || !blow.Striker.IsAlive);
        foreach (var blow in blows)
            if (blow.IsDue)
            {
                blow.Land();
                director.Landed?.Invoke(blow);
            }
    }

    public void Forget() => blows.Clear();
}
