namespace Game;

/// <summary>
/// Hears what happens in a fight and makes it into beats, one after the other. What comes while another beat is watched happens all the same, but only the life
/// bars tell of it, unless the player has pressed it.
/// </summary>
sealed class Director
{
    readonly Stage court;
    readonly Falls falls;

    /// <summary>What the last one was, also when the rules have taken away who was in it.</summary>
    BeatKind ended;

    /// <summary>When the heroes have set off for the rules.</summary>
    double leftAt;

    public Director(Stage court)
    {
        this.court = Stage = court;
        falls = new(this);
        Arrivals = new(this, court, falls);
        GreatSkills = new(this, falls);
        Endings = new(this);
        Assault = new(this);
        Presses = new(this);
        Exchanges = new(this);
    }

    public Arrivals Arrivals { get; }
    public Assault Assault { get; }
    public Presses Presses { get; }
    public Exchanges Exchanges { get; }
    public GreatSkills GreatSkills { get; }
    public Endings Endings { get; }

    /// <summary>Where all stand now.</summary>
    public Stage Stage { get; private set; }

    /// <summary>What is watched now.</summary>
    public Beat? Now
    {
        get;
        set
        {
            field = value;
            Assault.MakeRoom();
            Presses.MakeRoom();
        }
    }

    /// <summary>What was watched before, and for how many seconds nothing is.</summary>
    public Beat? Last { get; private set; }
    public float Paused { get; private set; }

    /// <summary>A great demon who rages more and has to show it.</summary>
    public GreatDemon? Raging { private get; set; }

    /// <summary>Raised when the blow of a beat lands, and at each hit that follows.</summary>
    public Action<Beat>? Landed;
    public Action<Beat, Actor>? Counted;

    /// <summary>All who can be seen.</summary>
    public List<Actor> Cast { get; } = [];

    public Actor? ActorOf(CharacterCom fighter)
    {
        foreach (var actor in Cast)
            if (ReferenceEquals(actor.Body.c, fighter.c))
                return actor;
        return null;
    }

    /// <summary>At whom somebody looks: whoever of the other side is in the beat, or was in the last one.</summary>
    public Actor? Watched(Actor by) => (Now ?? Last)?.Of(!by.IsOurs);

    public void Advance(float seconds)
    {
        Dismiss();
        Arrivals.LetJoin();
        Stage.Match(Cast);
        if (Now is { IsOver: true })
            End();
        if (!Endings.AreDue && !court.Leaves && !Stage.Chosen)
            Arrivals.Advance(onlyGuests: Now is { } and not { Kind: BeatKind.Arrival, Striker: not GreatDemon }); // A wave comes one after another.
        GreatSkills.Advance(Endings.IsDecided);
        falls.Advance(Endings.IsDecided, isUrgent: court.Leaves);
        Assault.Advance();
        Presses.Advance();
        if (Raging is { } demon && Allows(BeatKind.Rage))
        {
            Raging = null;
            if (demon.Fights && !GreatSkills.HasBeenBroken && Fresh(!demon.IsOurs) is { } foe)
                Begin(new(BeatKind.Rage, demon, foe, GreatSkills.Performing), GreatDemon.Roaring);
        }
        if (Now is { Kind: BeatKind.March, HasLanded: false } march)
        {
            if (court.GoOn(Cast, seconds))
                march.Land();
        }
        else if (Now is { IsDue: true } due)
        {
            due.Land();
            Landed?.Invoke(due);
        }
        if (Now is { })
            return;
        Paused += seconds;
        Cast.RemoveAll(static actor => !actor.Body || !actor.Body.Object.Active && !actor.Body.IsWaiting);
        if (Stage.Chosen)
            return;
        Endings.Advance();
        if (Endings.AreDue)
            return;
        if (court.Leaves)
            SetOff();
        else
            Exchanges.Advance();
    }

    /// <summary>Forgets those whom the rules have taken away in the midst of a beat, because another fight begins.</summary>
    void Dismiss()
    {
        if (!Cast.Exists(static actor => !actor.Body))
            return;
        if (Now is { IsGone: true } gone)
        {
            gone.Land(); // Who has lost his slayer still falls.
            End();
        }
        foreach (var actor in Cast)
            if (!actor.Body)
                Now?.Wounds.Remove(actor);
        Cast.RemoveAll(static actor => !actor.Body);
        Last = Last is { IsGone: false } ? Last : null;
        Exchanges.Forget();
        GreatSkills.Dismiss();
        falls.Dismiss();
    }

    /// <summary>The heroes cheer over a wave whose last one has been seen falling, if the next one leaves them the time, and then run on.</summary>
    void SetOff()
    {
        const float late = 1.7f;
        TakeStage(court);
        var cheers = ended == BeatKind.Fall && Time.Now < leftAt + late;
        Arrivals.SetOff(isMarch: !cheers);
        if (Fresh(isOurs: true) is not { } first)
            return;
        Now = cheers ? new(BeatKind.Cheer, first, first, 0) : new(BeatKind.March, first, Fresh(isOurs: false) ?? first, float.PositiveInfinity);
        foreach (var actor in Cast)
            if (actor.Fights)
                actor.Play(cheers ? new Rejoice(actor.ClipOf("show"), Now.Lasts) : new Run(Now, court, actor.ClipOf("run")));
    }

    /// <summary>The heroes set off to another court. If they have won a fight before, one sees them there at once.</summary>
    public void OnMarch(Place from, Place to)
    {
        court.Leave(from, to);
        leftAt = Time.Now;
        Exchanges.Forget();
        if (!Endings.AreDue)
            return;
        Endings.Forget();
        (Now, Last, ended) = (null, null, BeatKind.None);
        foreach (var actor in Cast)
            actor.Appear(null);
    }

    /// <summary>Somebody of a side who fights, if possible no guest and one whom one hasn't just watched.</summary>
    public Actor? Fresh(bool isOurs)
    {
        var (best, worth) = ((Actor?)null, -1);
        foreach (var actor in Cast)
            if (actor.Fights && actor.IsOurs == isOurs && (actor.IsGuest ? 0 : 2) + (Last?.Has(actor) == true ? 0 : 1) is var next && next > worth)
                (best, worth) = (actor, next);
        return best;
    }

    public void End()
    {
        if (Now is not { } over)
            return;
        (Last, Now, ended, Paused) = (over, null, over.Kind, 0);
        foreach (var actor in (Actor[])[over.Striker, over.Target])
            if (actor.Body && (actor.IsAlive || falls.Await(actor))) // The fallen lie where they are.
                actor.Go(null);
    }

    /// <summary>Lets all watch those who come now.</summary>
    public void Present(Actor first, Actor foe, List<Actor> newcomers)
    {
        Now = new(BeatKind.Arrival, first, foe, 0, first.Entrance);
        foreach (var actor in newcomers)
            actor.Play(actor.Comes(Now));
    }

    /// <summary>Where all come together anew if others fight than before.</summary>
    public void TakeStage(Stage stage)
    {
        if (stage == Stage)
            return;
        Stage = stage;
        foreach (var actor in Cast)
            if (actor.IsAlive)
                actor.Appear(null);
    }

    /// <param name="swing">The clip with which the striker strikes.</param>
    public Beat Begin(Beat beat, AnimationClip swing)
    {
        Gather(beat);
        beat.Striker.Play(beat.Striker.Strikes(beat, swing));
        if (!beat.Helps)
            beat.Target.Play(beat.Target.Suffers(beat));
        return beat;
    }

    /// <summary>Brings all to where the beat needs them.</summary>
    public void Gather(Beat beat)
    {
        End();
        Now = beat;
        var isCut = beat.Kind == BeatKind.GreatSkill || beat.Wounds.Count > 0; // Its caster is seen alone first, or his blow lands already.
        beat.Target.Go(beat.HurlsAll ? null : Stage.MeetingOf(beat.Target.IsOurs), isCut);
        beat.Striker.Go(beat.HurlsAll ? null : isCut && Stage.Casting ? Stage.Casting : Stage.MeetingOf(beat.Striker.IsOurs), isCut);
        if (!beat.HurlsAll)
            return;
        foreach (var actor in Cast)
            if (actor is { Fights: true, IsGuest: false } && actor.IsOurs != beat.Striker.IsOurs && actor != beat.Target)
                actor.Play(actor.Suffers(beat));
    }

    public void OnSkill(CharacterCom by, CharacterSkillSlot skill)
    {
        if (!skill.animation || ActorOf(by) is not { IsSeen: true, IsGuest: false } caster)
            return;
        if ((skill.skillInfo.target is var aimed && aimed && ActorOf(aimed) is { IsAlive: true } foe && foe.IsOurs != caster.IsOurs ? foe : Fresh(!caster.IsOurs)) is not { } target)
            return;
        var isPressed = by.characterSkill.IsCastByPlayer && !Stage.Chosen;
        if (caster.GreatMoment(skill) is { } kind && (GreatSkills.Show(kind, caster, target, skill, isPressed) || !isPressed))
            return;
        if (isPressed)
            Presses.Obey(caster, target, skill);
        else if (skill.StrikesFoes)
            Exchanges.OnSwing(by, target.Body, skill.animation, skill.TriggerTime);
    }

    /// <summary>Adds a hit to the blow of a beat, and lets whoever wasn't in it yet suffer it.</summary>
    public void Hurt(Beat beat, Actor target, Hit hit)
    {
        if (!beat.Has(target))
            target.Play(target.Suffers(beat));
        beat.Take(target, hit);
        if (beat.HasLanded && hit.Damage > 0)
            Counted?.Invoke(beat, target);
    }

    public void OnMiss(CharacterCom by, CharacterCom on)
    {
        if (Now is not { HasLanded: false } beat || ActorOf(on) is not { IsAlive: true } target || !beat.Strikes(by, target) || beat.Wounds.ContainsKey(target))
            return;
        beat.IsEvaded = true;
        target.Stop();
        target.Play(new Evade());
    }

    public void OnHit(CharacterCom by, CharacterCom on, Hit hit)
    {
        if (ActorOf(by) is not { } striker || ActorOf(on) is not { } target)
            return;
        if (Presses.Keep(striker, target, hit))
            return;
        if (Now is { } beat && beat.Strikes(by, target))
            Hurt(beat, target, hit);
        else if (!GreatSkills.Keep(striker, target, hit) && !Assault.Keep(striker, target, hit))
            Exchanges.Keep(striker, target, hit);
    }

    /// <summary>A great skill, and what the player has pressed, also strikes whom it only curses, or wounds later.</summary>
    public void OnReach(CharacterCom by, CharacterCom on)
    {
        if (ActorOf(by) is not { } striker || ActorOf(on) is not { } target || striker.IsOurs == target.IsOurs)
            return;
        if (Now is { Skill: { }, HasLanded: false } beat && beat.Strikes(by, target))
            Hurt(beat, target, default);
        else if (!GreatSkills.Keep(striker, target, default))
            Presses.Keep(striker, target, default);
    }

    /// <summary>Whether one sees a hit, and not only the life bar that tells of it.</summary>
    public bool Shows(CharacterCom by, CharacterCom on) => Now is { } beat && ActorOf(on) is { } target && beat.Strikes(by, target) || Presses.Of(by) is { };

    /// <summary>What kills may outlive who has cast it.</summary>
    public void OnFall(CharacterCom by, CharacterCom fallen)
    {
        if (ActorOf(fallen) is not { } target)
            return;
        var striker = ActorOf(by) is { } slayer && slayer.IsOurs != target.IsOurs ? slayer : Fresh(!target.IsOurs);
        if (target.IsGuest && Now is { } now && now.Fells(by, target))
            Falls.Fell(target, now, decides: false);
        else if (striker is null || target.IsGuest)
            Falls.FellBeside(striker ?? target, target);
        else
            falls.Add(striker, target);
    }

    /// <summary>Whether a beat of this kind may begin, whatever is watched now.</summary>
    public bool Allows(BeatKind kind) => !Stage.Chosen && (Now is not { IsOver: false } now || now.Priority < BeatTraits.Of(kind).Priority);

    /// <summary>Forgets the last fight on this court. All come anew.</summary>
    public void OnBegin()
    {
        (Now, Last, Raging, ended) = (null, null, null, BeatKind.None);
        Cast.Clear();
        falls.Forget();
        GreatSkills.Forget();
        Endings.Forget();
        Assault.Forget();
        Presses.Forget();
        Exchanges.Forget();
    }

    /// <summary>Shows somebody from near because the player wants to see him, if nothing greater is watched.</summary>
    public void Look(CharacterCom fighter)
    {
        if (ActorOf(fighter) is not { IsSeen: true } actor || Fresh(!actor.IsOurs) is not { } foe || Now is { Kind: not BeatKind.Portrait } && !Allows(BeatKind.Portrait))
            return;
        End();
        Now = new(BeatKind.Portrait, actor, foe, 0);
    }
}
