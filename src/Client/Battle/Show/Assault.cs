namespace Game;

/// <summary>
/// Lets some strike beside the beat that all watch, each from where he stands and as his blow comes: whoever does what the player has pressed, and all where a great demon
/// leaves no ground to meet on.
/// </summary>
sealed class Assault(Director director)
{
    /// <summary>The seconds from one blow to the next, so that one sees each, and for which a swing may wait for that at most.</summary>
    const float Between = .3f, Patience = .9f;

    readonly List<(Beat Blow, Movement Act)> all = [];
    double last;

    /// <summary>Whether all strike somebody in this way.</summary>
    public bool IsOn(Actor demon) => demon is GreatDemon && !director.Stage.OurMeeting && !director.Stage.Chosen;

    public void Begin(Actor striker, Actor demon, AnimationClip swing, float seconds)
    {
        var until = Math.Max(seconds + striker.Flight, (float)(last - Time.Now) + Between);
        var blow = new Beat(BeatKind.Exchange, striker, demon, until, 0);
        if (until > Patience || !HasRoom(blow) || all.Exists(one => one.Blow.Striker == striker))
            return;
        last = Time.Now + until;
        Begin(blow, striker.BlowFor(swing));
    }

    /// <summary>Lets one see at once what the player has pressed. The caster leaves a common exchange for that, but nothing greater ends.</summary>
    public void Obey(Actor caster, Actor target, CharacterSkillSlot skill)
    {
        if (director.Now is { } now && director.Allows(BeatKind.Daze) && (now.Has(caster) || now.Kind == BeatKind.Portrait))
            director.End();
        if (skill.StrikesFoes)
        {
            var flies = skill.skillObject is var thing && thing && thing!.flight;
            var other = director.Now?.Striker;
            Begin(new(BeatKind.Exchange, caster, target, skill.TriggerTime + (flies ? caster.Flight : 0))
            {
                Pressed = skill, Side = other?.IsOurs == caster.IsOurs && other != caster ? Math.Sign(caster.Home.X - other.Home.X) : 0,
            }, caster.BlowFor(skill.animation!));
        }
        else
            Begin(new(BeatKind.Exchange, caster, caster, skill.TriggerTime) { Pressed = skill, Skill = skill }, skill.animation!);
        MakeRoom();
    }

    void Begin(Beat blow, AnimationClip swing)
    {
        all.Add((blow, blow.Striker.Strikes(blow, swing)));
        blow.Striker.Play(all[^1].Act);
        if (!blow.Helps)
            blow.Target.Play(blow.Target.Suffers(blow));
    }

    /// <summary>Whether one sees somebody do what the player has pressed.</summary>
    public bool Obeys(CharacterCom? by)
    {
        foreach (var (blow, _) in all)
            if (blow.IsPressed && by && blow.Striker.Body.c == by!.c)
                return true;
        return false;
    }

    /// <summary>Keeps a hit for the blow that one sees coming, if somebody is struck in this way. Without one, only the life bar tells of it.</summary>
    public bool Keep(Actor striker, Actor target, Hit hit)
    {
        const float early = .1f;
        if (all.Find(one => one.Blow.Striker == striker && !one.Blow.Helps && (one.Blow.IsPressed || IsOn(target))).Blow is not { } blow)
            return IsOn(target);
        if (blow.Age < blow.Pressed?.TriggerTime - early)
            return true; // He had thrown that before.
        Director.Hurt(blow, target, hit);
        if (blow.HasLanded && hit.Damage > 0)
            director.Counted?.Invoke(blow, target);
        return true;
    }

    /// <summary>
    /// Whoever is needed in the beat that all watch leaves his blow, and for a great one all do. Only what the player has pressed goes on, until the fight has come to its end.
    /// </summary>
    bool HasRoom(Beat blow) => director.Now is not { } now || (blow.IsPressed
        ? now.Kind is not (BeatKind.March or BeatKind.Cheer or BeatKind.LastBlow or BeatKind.Victory)
            && !(now is { HasLanded: false, Kind: BeatKind.Fall or BeatKind.GreatSkill } && now.Striker == blow.Striker)
        : now.Kind is BeatKind.Exchange or BeatKind.Arrival && !now.Has(blow.Striker));

    public void MakeRoom()
    {
        End(blow => !HasRoom(blow));
        if (director.Now is { } now && all.Exists(static one => one.Blow.IsPressed))
            now.IsShared = true;
    }

    void End(Predicate<Beat> isOver)
    {
        for (var i = all.Count - 1; i >= 0; i--)
            if (all[i] is var (blow, act) && isOver(blow))
            {
                all.RemoveAt(i);
                blow.Striker.Leave(act);
            }
    }

    /// <summary>Nobody is seen with a blow that comes to nothing. The player is told what has become of his.</summary>
    public void OnBroken(CharacterCom by, CharacterSkillSlot skill)
    {
        if (skill.IsLeftToPlayer && !by.characterState.isHoldState && by.characterHealth.hud is var hud && hud)
            hud!.Explain("打断！");
        End(blow => blow.Pressed == skill && !blow.HasLanded);
    }

    public void Advance()
    {
        End(static blow => blow.HasMissed);
        all.RemoveAll(static one => one.Blow.IsGone || one.Blow.IsOver || !one.Blow.Striker.IsAlive);
        foreach (var (blow, act) in all)
        {
            if (blow.IsPressed)
                blow.Striker.GoOn(act);
            if (!blow.IsDue)
                continue;
            blow.Land();
            director.Landed?.Invoke(blow);
        }
    }

    public void Forget() => all.Clear();
}
