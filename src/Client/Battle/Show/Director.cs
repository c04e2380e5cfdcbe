namespace Game;

/// <summary>
/// Hears what happens in a fight and makes it into beats, one after the other. What comes while another beat is watched happens all the same, but only the life
/// bars tell of it.
/// </summary>
sealed class Director
{
    /// <summary>
    /// The seconds between two beats, in which all wait, feint and sway, and after which two who stand before each other cross their weapons if no blow comes.
    /// </summary>
    const float Pause = .12f, Idle = .4f;

    /// <summary>For how many seconds a beat is watched after its blow.</summary>
    const float Exchanged = .6f, Crossing = .45f, GreatSkill = .8f, Arrival = .7f, Portrait = 1.6f;

    /// <summary>For how many seconds one first sees whoever has decided the fight.</summary>
    const float Honoured = .5f;

    /// <summary>The seconds until one sees a blow that nobody has seen coming, and those for which a great skill is performed at least.</summary>
    const float Soon = .18f, Performing = 1;

    readonly Stage stage;
    readonly List<Actor> cast = [], newcomers = [];
    readonly Falls falls;
    (Wound Wound, Actor Striker, float Worth)? next;
    Beat? last;
    double greatAt = double.NegativeInfinity;
    float pause;
    bool? isWon;

    public Director(Stage stage) => (this.stage, falls) = (stage, new(this));

    /// <summary>What is watched now.</summary>
    public Beat? Now { get; private set; }

    /// <summary>Raised when the blow of a beat lands, and at each hit that follows.</summary>
    public Action<Beat>? Landed;
    public Action<Wound>? Counted;

    /// <summary>All who can be seen.</summary>
    public List<Actor> Cast => cast;

    Actor? ActorOf(CharacterCom fighter)
    {
        foreach (var actor in cast)
            if (ReferenceEquals(actor.Body.c, fighter.c))
                return actor;
        return null;
    }

    /// <summary>At whom somebody looks: whoever of the other side is in the beat, or was in the last one.</summary>
    public Actor? Watched(Actor by) => (Now ?? last) is { Kind: not (BeatKind.March or BeatKind.Cheer) } beat ? beat.Of(!by.IsOurs) : null;

    public void Join(CharacterRenderer body) => cast.Add(new(body, stage));

    public void Advance(float seconds)
    {
        Dismiss();
        stage.Match(cast);
        falls.Advance(isWon is { }, isUrgent: stage.Leaves);
        if (Now is { Kind: BeatKind.March, HasLanded: false } march)
        {
            if (stage.GoOn(cast, seconds))
                march.Land();
        }
        else if (Now is { IsDue: true } due)
        {
            due.Land();
            Landed?.Invoke(due);
        }
        if (Now is { IsOver: false } or { Kind: BeatKind.Victory })
            return;
        pause = Now is null ? pause + seconds : 0;
        End();
        cast.RemoveAll(static actor => !actor.Body || !actor.Body.Object.Active);
        if (isWon is { } won)
            ShowWinners(won);
        else if (stage.Leaves)
            SetOff();
        else if (LetArrive())
            return;
        else if (pause >= Pause && next is { })
            Meet();
        else if (pause > Idle && stage.Approach == 0 && Fresh(isOurs: true) is { } our && Fresh(isOurs: false) is { } their)
            Begin(new(BeatKind.Clash, our, their, Soon, Crossing), static beat => new Clash(beat), static beat => new Clash(beat));
    }

    /// <summary>Forgets those whom the rules have taken away in the midst of a beat, because another fight begins.</summary>
    void Dismiss()
    {
        if (!cast.Exists(static actor => !actor.Body))
            return;
        cast.RemoveAll(static actor => !actor.Body);
        (Now, last, next) = (Now is { IsGone: false } ? Now : null, last is { IsGone: false } ? last : null, null);
    }

    /// <summary>The heroes cheer over a wave whose last one has been seen falling, and then run on.</summary>
    void SetOff()
    {
        const float cheering = .8f, arriving = .2f;
        foreach (var actor in cast)
            if (actor.IsOurs && actor.IsAlive)
                TakeMark(actor);
        if (Fresh(isOurs: true) is not { } first)
            return;
        var cheers = last is { Kind: BeatKind.Fall };
        Now = cheers ? new(BeatKind.Cheer, first, first, 0, cheering) : new(BeatKind.March, first, first, float.PositiveInfinity, arriving);
        foreach (var actor in cast)
            if (actor.IsOurs && actor.Fights)
                actor.Play(cheers ? new Rejoice(actor.ClipOf("show"), cheering) : new Run(Now, stage, actor.ClipOf("run")));
    }

    /// <summary>The heroes set off to another court. If they have won a fight before, one sees them there at once.</summary>
    public void OnMarch(Place from, Place to)
    {
        stage.Leave(from, to);
        next = null;
        if (isWon is null)
            return;
        (isWon, Now, last) = (null, null, null);
        foreach (var actor in cast)
            actor.Appear(null);
    }

    /// <summary>Somebody of a side who fights, if possible one whom one hasn't just watched.</summary>
    Actor? Fresh(bool isOurs)
    {
        Actor? watched = null;
        foreach (var actor in cast)
            if (actor.Fights && actor.IsOurs == isOurs)
                if (last?.Has(actor) != true)
                    return actor;
                else
                    watched ??= actor;
        return watched;
    }

    void End()
    {
        if (Now is not { } over)
            return;
        (last, Now) = (over, null);
        foreach (var actor in (Actor[])[over.Striker, over.Target])
            if (actor.IsAlive)
                actor.Go(null);
    }

    /// <summary>
    /// Whoever comes leaps onto a mark of his side that nobody holds. The first ones of all do that together, and others when one has seen somebody fall.
    /// </summary>
    bool LetArrive()
    {
        newcomers.Clear();
        foreach (var actor in cast)
            if (actor.IsAlive && TakeMark(actor))
                newcomers.Add(actor);
        if (newcomers is not [var first, ..] || Fresh(!first.IsOurs) is not { } foe)
            return false;
        Now = new(BeatKind.Arrival, first, foe, 0, Arrival);
        foreach (var actor in newcomers)
            actor.Play(new LeapIn(Now));
        return true;
    }

    /// <returns>Whether he had none yet.</returns>
    bool TakeMark(Actor actor)
    {
        if (actor.IsSeen)
            return false;
        foreach (var mark in actor.IsOurs ? stage.Ours : stage.Theirs)
            if (IsFree(mark))
            {
                actor.Mark = mark;
                return true;
            }
        return false;
    }

    bool IsFree(Place mark)
    {
        foreach (var actor in cast)
            if (actor.Fights && actor.Mark == mark)
                return false;
        return true;
    }

    Beat Begin(Beat beat, Func<Beat, Movement> ofStriker, Func<Beat, Movement> ofTarget)
    {
        End();
        Now = beat;
        beat.Striker.Go(beat.Skill is null ? stage.MeetingOf(beat.Striker.IsOurs) : stage.Casting);
        beat.Target.Go(beat.Skill is null ? stage.MeetingOf(beat.Target.IsOurs) : null);
        beat.Striker.Play(ofStriker(beat));
        beat.Target.Play(ofTarget(beat));
        return beat;
    }

    /// <summary>Where two fight at their marks, one sees a swing from its beginning.</summary>
    public void OnSwing(CharacterCom by, CharacterCom on, AnimationClip swing, float seconds)
    {
        if (stage.Approach == 0 && Now is null && pause >= Pause && ActorOf(by) is { IsSeen: true } striker && ActorOf(on) is { IsSeen: true, IsAlive: true } target)
            Exchange(striker, target, swing, seconds);
    }

    void Exchange(Actor striker, Actor target, AnimationClip swing, float seconds) =>
        Begin(new(BeatKind.Exchange, striker, target, seconds, Exchanged), beat => new Strike(beat, striker.BlowFor(swing)), static beat => new Struck(beat));

    /// <summary>
    /// Where two have to come together first, they do so for a hit that has already fallen: the heaviest one since the last beat, if possible of others.
    /// </summary>
    void Meet()
    {
        if (next is not var (wound, striker, _))
            return;
        next = null;
        if (!striker.IsAlive || !wound.Of.IsAlive)
            return;
        Exchange(striker, wound.Of, striker.ClipOf("attack0"), stage.Approach);
        Now!.Take(wound.Of, wound.Damage, wound.Weight, wound.IsCritical);
    }

    /// <summary>Keeps a hit that nobody sees for the next beat, if it is worth more than the one kept before.</summary>
    void Note(Actor striker, Actor target, float damage, float weight, bool isCritical)
    {
        var worth = weight + ((Now ?? last) is { } seen && (seen.Has(striker) || seen.Has(target)) ? 0 : 1);
        if (stage.Approach == 0 || !striker.IsSeen || !target.IsSeen || striker.IsOurs == target.IsOurs || next is { } other && other.Worth >= worth)
            return;
        var wound = new Wound(target);
        wound.Add(damage, weight, isCritical);
        next = (wound, striker, worth);
    }

    public void OnSkill(CharacterCom by, CharacterSkillSlot skill)
    {
        if (!skill.animation || ActorOf(by) is not { IsSeen: true } caster)
            return;
        var aimed = by.characterAttack.attackTarget;
        if ((aimed && ActorOf(aimed!) is { IsSeen: true, IsAlive: true } foe && foe.IsOurs != caster.IsOurs ? foe : Fresh(!caster.IsOurs)) is not { } target)
            return;
        if (!skill.IsStrongest && skill.skillObject!.affectUnionType == AffectUnionType.Enemy)
            OnSwing(by, target.Body, skill.animation, skill.TriggerTime);
        else if (skill.IsStrongest && Allows(BeatKind.GreatSkill) && Time.Now >= greatAt + stage.SkillRest)
        {
            greatAt = Time.Now;
            Begin(new(BeatKind.GreatSkill, caster, target, Math.Max(skill.TriggerTime, Performing), GreatSkill) { Skill = skill },
                beat => new Cast(beat, skill.animation), static beat => new Struck(beat));
            if (caster.Feat is var feat && feat)
                caster.Play(new Perform(Now!, feat!));
        }
    }

    public void OnMiss(CharacterCom by, CharacterCom on)
    {
        if (Now is not { HasLanded: false, Wounds: [] } beat || beat.Striker != ActorOf(by) || beat.Target != ActorOf(on))
            return;
        beat.Target.Stop();
        beat.Target.Play(new Evade());
    }

    public void OnHit(CharacterCom by, CharacterCom on, float damage, bool isCritical)
    {
        if (ActorOf(by) is not { } striker || ActorOf(on) is not { } target)
            return;
        if (Now is not { } beat || !beat.Strikes(by, target))
        {
            Note(striker, target, damage, on.characterHealth.HitWeight, isCritical);
            return;
        }
        if (!beat.Has(target))
            target.Play(new Struck(beat));
        var wound = beat.Take(target, damage, on.characterHealth.HitWeight, isCritical);
        if (beat.HasLanded)
            Counted?.Invoke(wound);
    }

    /// <summary>Whether one sees a hit, and not only the life bar that tells of it.</summary>
    public bool Shows(CharacterCom by, CharacterCom on) => Now is { } beat && ActorOf(on) is { } target && beat.Strikes(by, target);

    /// <summary>What kills may outlive who has cast it.</summary>
    public void OnFall(CharacterCom by, CharacterCom fallen)
    {
        if (ActorOf(fallen) is { } target && (ActorOf(by) is { } slayer && slayer.IsOurs != target.IsOurs ? slayer : Fresh(!target.IsOurs)) is { } striker)
            falls.Add(striker, target);
    }

    /// <summary>Whether a beat of this kind may begin, whatever is watched now.</summary>
    public bool Allows(BeatKind kind) => Now is not { IsOver: false } now || now.Priority < Beat.PriorityOf(kind);

    /// <summary>Begins the beat in which somebody is slain.</summary>
    public Beat Slay(Actor striker, Actor fallen)
    {
        TakeMark(striker); // Rules let him fight before one has seen him come.
        TakeMark(fallen);
        return Begin(new(BeatKind.Fall, striker, fallen, Math.Max(Soon, stage.Approach), 0), beat => new Strike(beat, striker.ClipOf("attack0")), static beat => new Struck(beat));
    }

    public void OnEnd(bool isWon) => this.isWon = isWon;

    /// <summary>Shows somebody from near because the player wants to see him, if nothing greater is watched.</summary>
    public void Look(CharacterCom fighter)
    {
        if (ActorOf(fighter) is not { IsSeen: true } actor || Fresh(!actor.IsOurs) is not { } foe || Now is { Kind: not BeatKind.Portrait } && !Allows(BeatKind.Portrait))
            return;
        End();
        Now = new(BeatKind.Portrait, actor, foe, 0, Portrait);
    }

    void ShowWinners(bool isWon)
    {
        var place = 0;
        var victor = last?.Of(isWon) is { IsAlive: true } striker ? striker : Fresh(isWon);
        foreach (var actor in cast.OrderBy(actor => actor == victor ? 0 : 1))
        {
            actor.Appear(actor.IsOurs == isWon && actor.IsAlive && place < stage.Winners.Count ? stage.Winners[place++] : null);
            actor.Play(new Rejoice(actor.ClipOf("show")));
        }
        if (victor is { })
            Now = new(BeatKind.Victory, victor, victor, Honoured, 0);
    }
}
