namespace Game;

/// <summary>Blows that one sees whatever beat all watch, each from where its striker stands.</summary>
abstract class Asides(Director director)
{
    readonly List<(Beat Blow, Movement Act)> all = [];

    protected Director Director => director;

    /// <summary>Whether what all watch now leaves room for a blow.</summary>
    protected abstract bool HasRoom(Beat blow);

    protected void Begin(Beat blow, AnimationClip swing)
    {
        all.Add((blow, blow.Striker.Strikes(blow, swing)));
        blow.Striker.Play(all[^1].Act);
        if (!blow.Helps)
            blow.Target.Play(blow.Target.Suffers(blow));
    }

    /// <summary>Whether one sees any of them.</summary>
    public bool AreOn => all.Count > 0;

    protected bool HasOther(Beat than) => all.Exists(one => one.Blow != than);

    /// <summary>What one sees somebody do in this way.</summary>
    public Beat? Of(CharacterCom? striker)
    {
        foreach (var (blow, _) in all)
            if (striker && blow.Striker.Body.c == striker.c)
                return blow;
        return null;
    }

    protected void End(Predicate<Beat> isOver)
    {
        for (var i = all.Count - 1; i >= 0; i--)
            if (all[i] is var (blow, act) && isOver(blow))
            {
                all.RemoveAt(i);
                blow.Striker.Leave(act);
            }
    }

    public virtual void MakeRoom() => End(blow => !HasRoom(blow));

    public void Advance()
    {
        End(static blow => blow.HasMissed);
        all.RemoveAll(static one => one.Blow.IsGone || one.Blow.IsOver || !one.Blow.Striker.IsAlive);
        foreach (var (blow, act) in all)
        {
            blow.Striker.GoOn(act);
            if (!blow.IsDue)
                continue;
            blow.Land();
            director.Landed?.Invoke(blow);
        }
    }

    public void Forget() => all.Clear();
}
