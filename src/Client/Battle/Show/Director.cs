namespace Game;

/// <summary>
/// Hears what happens in a fight and makes it into beats, one after the other. What comes while another beat is watched happens all the same, but only the life
/// bars tell of it.
/// </summary>
sealed class Director
{
    /// <summary>
    /// The seconds between two beats, in which all wait, feint and sway, and those in which two who stand before each other wait for a new blow. Then one sees a hit
    /// that has fallen meanwhile, or they cross their weapons.
    /// </summary>
    const float Pause = .12f, Idle = .25f;

    /// <summary>For how many seconds a beat is watched after its blow.</summary>
    public const float Exchanged = .6f;
    const float Crossing = .45f, GreatSkill = .8f, Portrait = 1.6f;

    /// <summary>For how many seconds one first sees whoever has decided the fight.</summary>
    const float Honoured = .5f;

    /// <summary>The seconds until one sees a blow that nobody has seen coming, and those for which a great skill is performed at least.</summary>
    const float Soon = .18f, Performing = 1;

    /// <summary>How much more a blow is worth for each of the two whom one hasn't just watched. A hard one is worth 1.</summary>
    const float Fresher = .5f;

    readonly Stage court;
    readonly List<Actor> cast = [];
    readonly Falls falls;
    readonly GreatSkills greatSkills;
    readonly Assault assault;
    (Wound Wound, Actor Striker, float Worth)? next;
    Beat? last;

    /// <summary>What the last one was, also when the rules have taken away who was in it.</summary>
    BeatKind ended;

    /// <summary>When the heroes have set off for the rules.</summary>
    double leftAt;

    Giant? raging;
    float pause;
    bool? isWon;

    /// <summary>Whether the own team has fallen, while others fight on.</summary>
    bool rests;

    public Director(Stage court)
    {
        this.court = Stage = court;
        falls = new(this);
        Arrivals = new(this, court, falls);
        greatSkills = new(this, falls);
        assault = new(this);
    }

    public Arrivals Arrivals { get; }

    /// <summary>Where all stand now.</summary>
    public Stage Stage { get; private set; }

    /// <summary>What is watched now.</summary>
    public Beat? Now
    {
        get;
        private set
        {
            field = value;
            assault.MakeRoom();
        }
    }

    /// <summary>Raised when the blow of a beat lands, and at each hit that follows.</summary>
    public Action<Beat>? Landed;
    public Action<Wound>? Counted;

    /// <summary>All who can be seen.</summary>
    public List<Actor> Cast => cast;

    public Actor? ActorOf(CharacterCom fighter)
    {
        foreach (var actor in cast)
            if (ReferenceEquals(actor.Body.c, fighter.c))
                return actor;
        return null;
    }

    /// <summary>At whom somebody looks: whoever of the other side is in the beat, or was in the last one.</summary>
    public Actor? Watched(Actor by) => (Now ?? last)?.Of(!by.IsOurs) is var other && other?.IsOurs != by.IsOurs ? other : null;

    public void Advance(float seconds)
    {
        Dismiss();
        Arrivals.LetJoin();
        Stage.Match(cast);
        if (Now is { IsOver: true, Kind: not BeatKind.Victory })
            End();
        if (Now is null or { Kind: BeatKind.Arrival, Striker: not Giant } && isWon is null && !court.Leaves && !Stage.Chosen) // A wave comes one after another.
            Arrivals.Advance();
        var isDecided = isWon is { } || rests;
        greatSkills.Advance(isDecided);
        assault.Advance();
        falls.Advance(isDecided, isUrgent: court.Leaves);
        if (raging is { } demon && Allows(BeatKind.Rage))
            LetRage(demon);
        if (Now is { Kind: BeatKind.March, HasLanded: false } march)
        {
            if (court.GoOn(cast, seconds))
                march.Land();
        }
        else if (Now is { IsDue: true } due)
        {
            due.Land();
            Landed?.Invoke(due);
        }
        if (Now is { })
            return;
        pause += seconds;
        cast.RemoveAll(static actor => !actor.Body || !actor.Body.Object.Active && !actor.Body.IsWaiting);
        if (Stage.Chosen)
            return;
        if (rests)
            LetRest();
        if (isWon is { } won)
            ShowWinners(won);
        else if (court.Leaves)
            SetOff();
        else if (next is { } && pause >= (Stage.Approach > 0 ? Pause : Idle))
            Meet();
        else if (pause > Idle && Stage.Approach == 0 && Fresh(isOurs: true) is { } our && Fresh(isOurs: false) is { } their)
            Cross(new(BeatKind.Clash, our, their, Soon, Crossing));
    }

    /// <summary>Forgets those whom the rules have taken away in the midst of a beat, because another fight begins.</summary>
    void Dismiss()
    {
        if (!cast.Exists(static actor => !actor.Body))
            return;
        if (Now is { IsGone: true }) // The other one still has to go back to his mark.
            End();
        Now?.Wounds.RemoveAll(static wound => !wound.Of.Body);
        cast.RemoveAll(static actor => !actor.Body);
        (last, next) = (last is { IsGone: false } ? last : null, null);
        greatSkills.Dismiss();
        falls.Dismiss();
    }

    /// <summary>The heroes cheer over a wave whose last one has been seen falling, if the next one leaves them the time, and then run on.</summary>
    void SetOff()
    {
        const float cheering = .6f, arriving = .1f, late = 1.7f;
        TakeStage(court);
        var cheers = ended == BeatKind.Fall && Time.Now < leftAt + late;
        Arrivals.SetOff(isMarch: !cheers);
        if (Fresh(isOurs: true) is not { } first)
            return;
        Now = cheers ? new(BeatKind.Cheer, first, first, 0, cheering) : new(BeatKind.March, first, Fresh(isOurs: false) ?? first, float.PositiveInfinity, arriving);
        foreach (var actor in cast)
            if (actor.Fights)
                actor.Play(cheers ? new Rejoice(actor.ClipOf("show"), cheering) : new Run(Now, court, actor.ClipOf("run")));
    }

    /// <summary>The heroes set off to another court. If they have won a fight before, one sees them there at once.</summary>
    public void OnMarch(Place from, Place to)
    {
        court.Leave(from, to);
        leftAt = Time.Now;
        next = null;
        if (isWon is null)
            return;
        (isWon, Now, last, ended) = (null, null, null, BeatKind.None);
        foreach (var actor in cast)
            actor.Appear(null);
    }

    /// <summary>Somebody of a side who fights, if possible no guest and one whom one hasn't just watched.</summary>
    public Actor? Fresh(bool isOurs)
    {
        var (best, worth) = ((Actor?)null, -1);
        foreach (var actor in cast)
            if (actor.Fights && actor.IsOurs == isOurs && (actor.IsGuest ? 0 : 2) + (last?.Has(actor) == true ? 0 : 1) is var next && next > worth)
                (best, worth) = (actor, next);
        return best;
    }

    public void End()
    {
        if (Now is not { } over)
            return;
        (last, Now, ended, pause) = (over, null, over.Kind, 0);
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
        foreach (var actor in cast)
            if (actor.IsAlive)
                actor.Appear(null);
    }

    /// <param name="swing">The clip with which the striker strikes.</param>
    public Beat Begin(Beat beat, AnimationClip swing)
    {
        Gather(beat);
        beat.Striker.Play(beat.Kind == BeatKind.GreatSkill ? new Cast(beat, swing) : beat.Striker.Strikes(beat, swing));
        if (!beat.Helps)
            beat.Target.Play(beat.Target.Suffers(beat));
        return beat;
    }

    void Cross(Beat beat)
    {
        Gather(beat);
        beat.Striker.Play(new Clash(beat));
        beat.Target.Play(new Clash(beat));
    }

    /// <summary>Brings all to where the beat needs them.</summary>
    void Gather(Beat beat)
    {
        End();
        Now = beat;
        var isCut = beat.Kind == BeatKind.GreatSkill; // Its caster is seen alone first.
        beat.Target.Go(beat.HurlsAll ? null : Stage.MeetingOf(beat.Target.IsOurs), isCut);
        beat.Striker.Go(beat.HurlsAll ? null : isCut && Stage.Casting ? Stage.Casting : Stage.MeetingOf(beat.Striker.IsOurs), isCut);
        if (!beat.HurlsAll)
            return;
        foreach (var actor in cast)
            if (actor is { Fights: true, IsGuest: false } && actor.IsOurs != beat.Striker.IsOurs && actor != beat.Target)
                actor.Play(actor.Suffers(beat));
    }

    /// <summary>
    /// Where two fight at their marks, one sees a swing from its beginning, and so one does when a great demon strikes whom all strike at once. Blows at his servants
    /// wait for a hit, like those of teams.
    /// </summary>
    public void OnSwing(CharacterCom by, CharacterCom on, AnimationClip swing, float seconds)
    {
        if (ActorOf(by) is not { IsSeen: true } striker || ActorOf(on) is not { IsSeen: true, IsAlive: true } target)
            return;
        if (assault.IsOn(target))
            assault.Begin(striker, target, swing, seconds);
        else if ((Stage.Approach == 0 || assault.IsOn(striker)) && (Now is null ? pause >= Pause : Now.Kind == BeatKind.Clash))
        {
            next = null;
            Exchange(striker, target, swing, seconds);
        }
    }

    Beat Exchange(Actor striker, Actor target, AnimationClip swing, float seconds) =>
        Begin(new(BeatKind.Exchange, striker, target, seconds + striker.Flight, Exchanged), striker.BlowFor(swing));

    /// <summary>Two come together for a hit that has already fallen: the heaviest one since the last beat, if possible of others.</summary>
    void Meet()
    {
        if (next is not var (wound, striker, _))
            return;
        next = null;
        if (!striker.IsAlive || !wound.Of.IsAlive)
            return;
        Exchange(striker, wound.Of, striker.ClipOf("attack0"), Math.Max(Soon, Stage.Approach)).Take(wound.Of, wound.Damage, wound.Weight, wound.IsCritical);
    }

    /// <summary>Keeps a hit that nobody sees for the next beat, if it is worth more than the one kept before.</summary>
    void Note(Actor striker, Actor target, float damage, float weight, bool isCritical)
    {
        var seen = Now ?? last;
        var worth = weight + (seen?.Has(striker) == true ? 0 : Fresher) + (seen?.Has(target) == true ? 0 : Fresher);
        if ((striker.IsGuest || target.IsGuest) && Fresh(isOurs: true) is { IsGuest: false })
            return;
        if (!striker.IsSeen || !target.IsSeen || striker.IsOurs == target.IsOurs || next is { } other && other.Worth >= worth)
            return;
        var wound = new Wound(target);
        wound.Add(damage, weight, isCritical);
        next = (wound, striker, worth);
    }

    public void OnSkill(CharacterCom by, CharacterSkillSlot skill)
    {
        if (!skill.animation || ActorOf(by) is not { IsSeen: true, IsGuest: false } caster)
            return;
        var aimed = by.characterAttack.attackTarget;
        if ((aimed && ActorOf(aimed!) is { IsAlive: true } foe && foe.IsOurs != caster.IsOurs ? foe : Fresh(!caster.IsOurs)) is not { } target)
            return;
        if (caster.GreatMoment(skill) is not { } kind)
        {
            if (skill.StrikesFoes)
                OnSwing(by, target.Body, skill.animation, skill.TriggerTime);
        }
        else if (kind != BeatKind.GreatSkill)
        {
            if (Allows(kind) && kind == BeatKind.Boast)
                Boast(caster, target, skill);
            else if (Allows(kind))
                Perform(kind, caster, target, skill);
        }
        else
            greatSkills.Offer(caster, skill.StrikesFoes ? target : caster, skill);
    }

    /// <summary>Adds a hit to the blow of a beat, and lets whoever wasn't in it yet suffer it.</summary>
    public static Wound Hurt(Beat beat, Actor target, float damage, float weight, bool isCritical)
    {
        if (!beat.Has(target))
            target.Play(target.Suffers(beat));
        return beat.Take(target, damage, weight, isCritical);
    }

    /// <summary>He shows himself as he did when he came, while his strength grows.</summary>
    void Boast(Actor caster, Actor watching, CharacterSkillSlot skill)
    {
        End();
        Now = new(BeatKind.Boast, caster, watching, skill.TriggerTime, GreatSkill) { Skill = skill };
        caster.Play(caster.Comes(Now));
    }

    public Beat Perform(BeatKind kind, Actor caster, Actor target, CharacterSkillSlot skill)
    {
        var beat = Begin(new(kind, caster, target, Math.Max(skill.TriggerTime, kind == BeatKind.Wrath ? Stage.Gathering : Performing), GreatSkill) { Skill = skill }, skill.animation!);
        if (kind is BeatKind.GreatSkill or BeatKind.Wrath && caster.Feat is var feat && feat)
            caster.Play(new Perform(beat, feat!));
        return beat;
    }

    /// <summary>
    /// Nobody is seen with a skill that comes to nothing. If he already performs it, one sees what has befallen him instead. Whoever is only held because the fight is
    /// over still strikes the last blow with his.
    /// </summary>
    public void OnBroken(CharacterCom by, CharacterSkillSlot skill)
    {
        if (by.characterState.isHoldState)
            return;
        greatSkills.Drop(skill);
        if (Now is not { HasLanded: false } beat || beat.Skill != skill || !Allows(BeatKind.LastBlow))
            return;
        if (!beat.Striker.IsAlive)
        {
            End();
            return;
        }
        beat.Striker.Stop();
        beat.Striker.Play(new Enact(beat.Striker.ClipOf("faint"), 1));
        if (by.characterBuff.buffFaint.effectObject is var stars && stars)
            ShownEffect.BringForward(stars!);
        Now = new(BeatKind.Daze, beat.Striker, beat.Target, 0, GreatSkill);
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
        var weight = on.characterHealth.HitWeight;
        if (Now is { } beat && beat.Strikes(by, target))
        {
            var wound = Hurt(beat, target, damage, weight, isCritical);
            if (beat.HasLanded)
                Counted?.Invoke(wound);
        }
        else if (!greatSkills.Keep(striker, target, damage, weight, isCritical) && !assault.Keep(striker, target, damage, weight, isCritical))
            Note(striker, target, damage, weight, isCritical);
    }

    /// <summary>A great skill also strikes whom it only curses, or wounds later.</summary>
    public void OnReach(CharacterCom by, CharacterCom on)
    {
        if (ActorOf(by) is not { } striker || ActorOf(on) is not { } target || striker.IsOurs == target.IsOurs)
            return;
        if (Now is { Skill: { }, HasLanded: false } beat && beat.Strikes(by, target))
            Hurt(beat, target, 0, 0, isCritical: false);
        else
            greatSkills.Keep(striker, target, 0, 0, isCritical: false);
    }

    /// <summary>Whether one sees a hit, and not only the life bar that tells of it.</summary>
    public bool Shows(CharacterCom by, CharacterCom on) => Now is { } beat && ActorOf(on) is { } target && beat.Strikes(by, target);

    /// <summary>What kills may outlive who has cast it.</summary>
    public void OnFall(CharacterCom by, CharacterCom fallen)
    {
        if (ActorOf(fallen) is { } target && (ActorOf(by) is { } slayer && slayer.IsOurs != target.IsOurs ? slayer : Fresh(!target.IsOurs)) is { } striker)
            if (target.IsGuest)
                Falls.FellBeside(striker, target);
            else
                falls.Add(striker, target);
    }

    /// <summary>Whether a beat of this kind may begin, whatever is watched now.</summary>
    public bool Allows(BeatKind kind) => !Stage.Chosen && (Now is not { IsOver: false } now || now.Priority < Beat.PriorityOf(kind));

    /// <summary>Whether somebody stands until one has seen the great skill that has struck him.</summary>
    public bool AwaitsGreatSkill(Actor actor) => greatSkills.HaveStruck(actor);

    /// <summary>Begins the beat in which somebody is slain.</summary>
    public Beat Slay(Actor striker, Actor fallen)
    {
        Arrivals.TakeMark(striker);
        Arrivals.TakeMark(fallen);
        return Begin(new(BeatKind.Fall, striker, fallen, Math.Max(Soon, Stage.Approach) + striker.Flight, 0), striker.ClipOf("attack0"));
    }

    /// <summary>A great demon who rages more has to show it.</summary>
    public void OnRage(Giant demon) => raging = demon;

    void LetRage(Giant demon)
    {
        raging = null;
        if (demon.Fights && Fresh(!demon.IsOurs) is { } foe)
            Begin(new(BeatKind.Rage, demon, foe, Performing, GreatSkill), Giant.Roaring);
    }

    /// <summary>Forgets the last fight on this court. All come anew.</summary>
    public void OnBegin()
    {
        (Now, last, next, raging, isWon, rests, ended) = (null, null, null, null, null, false, BeatKind.None);
        cast.Clear();
        falls.Forget();
        greatSkills.Forget();
        assault.Forget();
    }

    public void OnRest() => rests = true;

    /// <summary>Those who have fallen sit at the edge of the court until they come back.</summary>
    void LetRest()
    {
        (rests, var seat) = (false, 0);
        foreach (var actor in cast)
            if (!actor.IsAlive && actor is { IsOurs: true, IsGuest: false } && seat < Stage.Seats.Count)
            {
                actor.Mark = Stage.Seats[seat++];
                actor.Go(null); // One sees him leap there from where he has fallen.
                actor.Play(new Rest(AnimationClip.For(actor.Look, "slump")!));
            }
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
        if (victor is { })
            Now = new(BeatKind.Victory, victor, victor, Honoured, 0);
        foreach (var actor in cast.OrderBy(actor => actor == victor ? 0 : 1))
        {
            actor.Appear(actor.IsOurs == isWon && actor.IsAlive && place < Stage.Winners.Count ? Stage.Winners[place++] : null);
            actor.Play(new Rejoice(actor.ClipOf("show")));
            foreach (var effect in actor.Body.Object.GetAllBelow<BuffEffect>()) // From near, it would hide him.
                effect.Object.Active = false;
        }
    }
}
