namespace Game;

/// <summary>Brings those onto their marks who come into a fight.</summary>
/// <param name="court">The stage of the place. Others may stand on it for some of the fights.</param>
sealed class Arrivals(Director director, Stage court)
{
    /// <summary>For how many seconds one watches somebody, and a great demon, when he has landed.</summary>
    const float Usual = .7f, Entrance = 1.5f;

    readonly List<Actor> newcomers = [];

    /// <summary>
    /// Whoever comes leaps onto a mark of his side that nobody holds. The first ones of all do that together, and others when one has seen somebody fall.
    /// </summary>
    /// <returns>Whether one has to watch somebody.</returns>
    public bool Advance()
    {
        newcomers.Clear();
        if (director.Cast.Exists(static actor => actor.IsAlive && !actor.IsSeen))
            director.TakeStage(court.For(director.Cast));
        foreach (var actor in director.Cast)
            if (actor.IsAlive && TakeMark(actor))
                if (actor.IsGuest)
                    actor.Play(actor.Comes(new(BeatKind.Arrival, actor, actor, 0, 0))); // Nobody has to watch it.
                else
                    newcomers.Add(actor);
        if ((newcomers.Find(static actor => actor is Giant) ?? newcomers.FirstOrDefault()) is not { } first || director.Fresh(!first.IsOurs) is not { } foe)
            return false;
        director.Present(first, foe, first is Giant ? Entrance : Usual, newcomers);
        return true;
    }

    /// <summary>Somebody comes onto a mark, and one watches him.</summary>
    public void Enter(Actor actor, Place mark)
    {
        director.End();
        actor.Appear(mark);
        director.Present(actor, actor, Usual, [actor]);
    }

    /// <returns>Whether he had none yet.</returns>
    public bool TakeMark(Actor actor)
    {
        if (actor.IsSeen)
            return false;
        var stage = director.Stage;
        if (actor is Giant && stage.Demon is var throne && throne && IsFree(throne!))
            actor.Mark = throne;
        foreach (var mark in stage.MarksOf(actor))
            if (!actor.IsSeen && IsFree(mark))
                actor.Mark = mark;
        return actor.IsSeen;
    }

    bool IsFree(Place mark)
    {
        foreach (var actor in director.Cast)
            if (actor.Fights && actor.Mark == mark)
                return false;
        return true;
    }
}
