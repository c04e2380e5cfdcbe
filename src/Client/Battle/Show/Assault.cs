namespace Game;

/// <summary>
/// Where a great demon leaves no ground to meet on, all strike him at the same time, each from his mark and as his blow comes. One watches what the demon does.
/// </summary>
sealed class Assault(Director director) : Asides(director)
{
    /// <summary>The seconds from one blow to the next, so that one sees each, and for which a swing may wait for that at most.</summary>
    const float Between = .3f, Patience = .9f;

    double last;

    /// <summary>Whether somebody is struck in this way.</summary>
    public bool IsOn(Actor demon) => demon is GreatDemon && !Director.Stage.OurMeeting && !Director.Stage.Chosen;

    public void Begin(Actor striker, Actor demon, AnimationClip swing, float seconds)
    {
        var until = Math.Max(seconds + striker.Flight, (float)(last - Time.Now) + Between);
        var blow = new Beat(BeatKind.Exchange, striker, demon, until, 0);
        if (until > Patience || !HasRoom(blow) || Of(striker.Body) is { })
            return;
        last = Time.Now + until;
        Begin(blow, striker.BlowFor(swing));
    }

    /// <summary>Keeps a hit for the blow that one sees coming, if somebody is struck in this way. Without one, only the life bar tells of it.</summary>
    public bool Keep(Actor striker, Actor target, Hit hit)
    {
        if (!IsOn(target))
            return false;
        if (Of(striker.Body) is { } blow)
            Director.Hurt(blow, target, hit);
        return true;
    }

    /// <summary>Whoever is needed in the beat that all watch leaves his blow, and for a great one all do.</summary>
    protected override bool HasRoom(Beat blow) => Director.Now is not { } now || now.Kind is BeatKind.Exchange or BeatKind.Arrival && !now.Has(blow.Striker);
}
