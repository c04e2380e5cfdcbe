namespace Game;

/// <summary>Brings those onto their marks who come into a fight.</summary>
/// <param name="court">The stage of the place. Others may stand on it for some of the fights.</param>
sealed class Arrivals(Director director, Stage court, Falls falls)
{
    /// <summary>For how many seconds one watches somebody, and a great demon, when he has landed.</summary>
    const float Usual = .7f, Entrance = 1.5f;

    readonly List<Actor> newcomers = [];

    /// <summary>
    /// Whoever comes leaps onto a mark of his side that nobody holds, also none who has still to be seen falling. The first ones of all do that together. Of those who
    /// come while others fall one watches only a great demon, and whoever has already slain somebody.
    /// </summary>
    public void Advance()
    {
        newcomers.Clear();
        if (director.Cast.Exists(static actor => actor.IsAlive && !actor.IsSeen))
            director.TakeStage(court.For(director.Cast));
        foreach (var actor in director.Cast)
            if (actor.IsAlive && TakeMark(actor))
                if (actor.IsGuest || falls.AreDue && actor is not Giant && falls.SlainBy(actor) is null)
                    actor.Play(actor.Comes(new(BeatKind.Arrival, actor, actor, 0, 0)));
                else
                    newcomers.Add(actor);
        var first = newcomers.Find(static actor => actor is Giant) ?? newcomers.FirstOrDefault();
        if (first is { } && (director.Fresh(!first.IsOurs) ?? falls.SlainBy(first)) is { } foe)
            director.Present(first, foe, first is Giant ? Entrance : Usual, newcomers);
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
            if (actor.Mark == mark && (actor.IsAlive || falls.Await(actor)))
                return false;
        return true;
    }
}
