namespace Game;

/// <summary>
/// Lets two exchange blows while nothing greater is watched. Where they stand before each other, one sees a swing from its beginning. Others come together for a hit
/// that has already fallen: of all since the last beat, the one most worth seeing.
/// </summary>
sealed class Exchanges(Director director)
{
    /// <summary>
    /// The seconds between two beats, in which all wait, feint and sway, and those in which two who stand before each other wait for a new blow. Then one sees a hit
    /// that has fallen meanwhile, or they cross their weapons.
    /// </summary>
    const float Pause = .12f, Idle = .25f;

    /// <summary>How much more a blow is worth for each of the two whom one hasn't just watched. A hard one is worth 1.</summary>
    const float Fresher = .5f;

    (Actor Striker, Actor Target, Hit Hit, float Worth)? next;

    public void Forget() => next = null;

    /// <summary>One also sees a swing when a great demon strikes whom all strike at once. Blows at his servants wait for a hit, like those of teams.</summary>
    public void OnSwing(CharacterCom by, CharacterCom on, AnimationClip swing, float seconds)
    {
        if (director.ActorOf(by) is not { IsSeen: true } striker || director.ActorOf(on) is not { Fights: true } target)
            return;
        if (director.Assault.IsOn(target))
            director.Assault.Begin(striker, target, swing, seconds);
        else if ((director.Stage.Approach == 0 || director.Assault.IsOn(striker)) && (director.Now is { } now ? now.Kind == BeatKind.Clash : director.Paused >= Pause))
            Begin(striker, target, swing, seconds);
    }

    Beat Begin(Actor striker, Actor target, AnimationClip swing, float seconds)
    {
        next = null;
        return director.Begin(new(BeatKind.Exchange, striker, target, seconds + striker.Flight), striker.BlowFor(swing));
    }

    /// <summary>Keeps a hit that nobody sees for the next beat, if it is worth more than the one kept before.</summary>
    public void Keep(Actor striker, Actor target, Hit hit)
    {
        var worth = hit.Weight + Freshness(striker) + Freshness(target);
        if ((striker.IsGuest || target.IsGuest) && director.Fresh(isOurs: true) is { IsGuest: false })
            return;
        if (!striker.IsSeen || !target.IsSeen || striker.IsOurs == target.IsOurs || next is { } other && other.Worth >= worth)
            return;
        next = (striker, target, hit, worth);

        float Freshness(Actor actor) => (director.Now ?? director.Last)?.Has(actor) == true ? 0 : Fresher;
    }

    /// <summary>Begins the next one, if it is time.</summary>
    public void Advance()
    {
        var stage = director.Stage;
        if (next is var (striker, target, hit, _) && director.Paused >= (stage.Approach > 0 ? Pause : Idle))
        {
            next = null;
            if (striker.IsAlive && target.IsAlive && director.Presses.Of(striker.Body) is null)
                Begin(striker, target, striker.ClipOf("attack0"), stage.Soonest).Take(target, hit);
        }
        else if (director.Paused > Idle && stage.Approach == 0 && director.Fresh(isOurs: true) is { } our && director.Fresh(isOurs: false) is { } their)
        {
            var clash = new Beat(BeatKind.Clash, our, their, stage.Soonest);
            director.Gather(clash);
            our.Play(new Clash(clash));
            their.Play(new Clash(clash));
        }
    }
}
