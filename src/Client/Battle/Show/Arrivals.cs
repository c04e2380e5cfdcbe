namespace Game;

/// <summary>Brings those onto their marks who come into a fight.</summary>
/// <param name="court">The stage of the place. Others may stand on it for some of the fights.</param>
sealed class Arrivals(Director director, Stage court, Falls falls)
{
    readonly List<CharacterRenderer> joining = [];
    readonly List<Actor> newcomers = [];

    /// <summary>Nobody is seen before an actor shows him.</summary>
    public void Join(CharacterRenderer body)
    {
        if (body.Shown)
            body.Shown.Object.Active = false;
        joining.Add(body);
    }

    /// <summary>Only when somebody comes onto the court it is known what he is.</summary>
    /// <param name="isMarch">Whether one already sees those who still wait for the heroes.</param>
    public void LetJoin(bool isMarch = false)
    {
        for (var i = 0; i < joining.Count; i++)
            if (joining[i] is var body && !body)
                joining.RemoveAt(i--);
            else if (body.Object.ActiveInTree || isMarch)
            {
                if (!body.Object.ActiveInTree)
                    body.ShowWaiting();
                director.Cast.Add(body.IsGreatDemon ? new GreatDemon(body, director) : new Actor(body, director));
                body.characterHealth.doCure += (_, curer) => director.ActorOf(curer)?.OnHealing();
                joining.RemoveAt(i--);
            }
    }

    /// <summary>
    /// Whoever comes leaps onto a mark of his side that nobody holds, also none who has still to be seen falling. The first ones of all do that together. Of those who
    /// come while others fall one watches only a great demon, and whoever has already slain somebody.
    /// </summary>
    public void Advance(bool onlyGuests)
    {
        newcomers.Clear();
        if (!onlyGuests && director.Cast.Exists(static actor => actor.IsAlive && !actor.IsSeen))
            director.TakeStage(court.For(director.Cast));
        foreach (var actor in director.Cast)
            if (actor.IsAlive && (actor.IsGuest || !onlyGuests) && TakeMark(actor))
                if (actor.IsGuest || falls.AreDue && actor is not GreatDemon && falls.SlainBy(actor) is null)
                    actor.Play(actor.Comes(new(BeatKind.Arrival, actor, actor, 0)));
                else
                    newcomers.Add(actor);
        var first = newcomers.Find(static actor => actor is GreatDemon) ?? newcomers.FirstOrDefault();
        if (first is { } && (director.Fresh(!first.IsOurs) ?? falls.SlainBy(first)) is { } foe)
            director.Present(first, foe, newcomers);
    }

    /// <summary>
    /// The heroes leave a court. The next wave leaps up before them and goes with them on their march. Only a great demon waits on his court, and nobody is seen before
    /// him.
    /// </summary>
    public void SetOff(bool isMarch)
    {
        var meets = isMarch && !joining.Exists(static body => body.IsGreatDemon) && !director.Cast.Exists(static actor => actor is GreatDemon { IsAlive: true });
        if (meets)
            LetJoin(isMarch);
        foreach (var actor in director.Cast.OrderByDescending(static actor => actor.IsOurs ? 0 : actor.Body.Stature)) // The largest of a wave leads it.
            if (actor.IsAlive && (actor.IsOurs || meets) && TakeMark(actor) && !actor.IsOurs)
                actor.Play(new LeapIn());
    }

    /// <summary>Somebody comes onto a mark, and one watches him.</summary>
    public void Enter(Actor actor, Place mark)
    {
        director.End();
        actor.Appear(mark);
        director.Present(actor, actor, [actor]);
    }

    /// <summary>Gives somebody a free mark. Rules let him fight and fall before one has seen him come.</summary>
    /// <returns>Whether he had none yet.</returns>
    public bool TakeMark(Actor actor)
    {
        if (actor.IsSeen)
            return false;
        actor.Mark = actor.Marks.FirstOrDefault(IsFree);
        return actor.IsSeen;
    }

    bool IsFree(Place mark)
    {
        foreach (var actor in director.Cast)
            if (actor.Mark == mark && (actor.IsAlive || falls.Await(actor)))
                return false;
        return true;
    }
}
