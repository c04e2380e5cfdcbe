namespace Game;

/// <summary>
/// Lets one see great skills performed, one after another and with a rest between them. What a skill has done to others before lands when one sees it.
/// </summary>
sealed class GreatSkills(Director director, Falls falls)
{
    /// <summary>For how many seconds one is performed at least, and may wait until one has seen somebody come or fall.</summary>
    public const float Performing = 1;
    const float Patience = 4;

    (Actor Caster, Actor Target, CharacterSkillSlot Skill, double Since)? next;
    readonly Dictionary<Actor, Hit> struck = [];

    /// <summary>Who draws breath for what a stun would break off. One always sees that, be it only when one has seen whom he has just felled.</summary>
    (BeatKind Kind, Actor Caster, Actor Target, CharacterSkillSlot Skill)? breath;

    double last = double.NegativeInfinity, broken = double.NegativeInfinity;

    /// <summary>Whether one has just seen an enemy's skill broken off. If he then hurled all off in his rage, he would seem to carry it out all the same.</summary>
    public bool HasBeenBroken => Time.Now < broken + Patience;

    public void Forget() => (next, breath) = (null, null);

    /// <summary>Forgets those whom the rules have taken away.</summary>
    public void Dismiss()
    {
        foreach (var actor in struck.Keys)
            if (!actor.Body)
                struck.Remove(actor);
        if (next is { } awaited && !awaited.Caster.Body)
            next = null;
    }

    /// <summary>Whether the skill that one is to see next has struck somebody.</summary>
    public bool HaveStruck(Actor actor) => next is { } && struck.ContainsKey(actor);

    /// <param name="kind">What the skill is worth. What a great demon does is seen at once or not at all.</param>
    /// <param name="isPressed">Whether the player has pressed it. Then it comes at once, before any other, or not at all.</param>
    /// <returns>Whether one sees it now or soon.</returns>
    public bool Show(BeatKind kind, Actor caster, Actor target, CharacterSkillSlot skill, bool isPressed)
    {
        if (kind == BeatKind.GreatSkill)
        {
            if (IsPlayerBusy || (isPressed ? !IsFree : next is { } || Time.Now < last + director.Stage.SkillRest))
                return false;
            next = (caster, skill.StrikesFoes ? target : caster, skill, Time.Now);
            struck.Clear();
            Advance(isDecided: false);
        }
        else if (caster.Body.characterSkill.Breath is { })
        {
            breath = (kind, caster, target, skill);
            ShowBreath();
        }
        else if (director.Allows(kind))
            Begin(kind, caster, target, skill);
        else
            return false;
        return true;
    }

    void ShowBreath()
    {
        if (breath is not var (kind, caster, target, skill))
            return;
        if (!caster.Body || caster.Body.characterSkill.Breath is null)
            breath = null;
        else if (director.Allows(BeatKind.LastBlow) && (target.Body && target.Fights ? target : director.Fresh(!caster.IsOurs)) is { } foe)
        {
            breath = null;
            Begin(kind, caster, foe, skill);
        }
    }

    void Begin(BeatKind kind, Actor caster, Actor target, CharacterSkillSlot skill)
    {
        if (kind == BeatKind.Boast)
            Boast(caster, target, skill);
        else
            Perform(kind, caster, target, skill);
    }

    /// <summary>Whether the player is on another screen, uses or reads what lies over the fight, or aims a skill. Then the view stays with all.</summary>
    static bool IsPlayerBusy => QarnCamera.Instance is var view && view && !view.Cam.Active || FightRoom.Shown is var page && page && page.IsCovered
        || SkillRune.Ins is var aims && aims && aims.IsAiming;

    /// <summary>Whether the middle is free for one. Whoever does there what the player has pressed keeps it until he is done, or one would hide the other.</summary>
    bool IsFree => director.Allows(BeatKind.GreatSkill) && !director.Presses.AreOn;

    /// <param name="isDecided">Whether the fight is over for the rules. Then only a skill is still seen that has struck somebody who has to fall.</param>
    public void Advance(bool isDecided)
    {
        ShowBreath();
        if (next is not var (caster, target, skill, since))
            return;
        var isFree = isDecided ? director.Allows(BeatKind.LastBlow) : IsFree;
        if (caster.Fights && Time.Now < since + Patience && !isFree)
            return;
        next = null;
        var fallen = struck.Keys.FirstOrDefault(Stands);
        var aim = isDecided ? fallen is { } ? falls.Last : null : Stands(target) ? target : fallen ?? director.Fresh(!caster.IsOurs);
        if (!caster.Fights || aim is null || !isFree)
            return;
        last = Time.Now;
        director.Arrivals.TakeMark(aim);
        var beat = Perform(BeatKind.GreatSkill, caster, aim, skill);
        foreach (var (actor, hit) in struck)
            if (Stands(actor) && !beat.Helps)
            {
                director.Arrivals.TakeMark(actor);
                director.Hurt(beat, actor, hit);
            }

        bool Stands(Actor actor) => actor.Body && (actor.Fights || falls.Await(actor));
    }

    /// <summary>He shows himself as he did when he came, while his strength grows.</summary>
    void Boast(Actor caster, Actor watching, CharacterSkillSlot skill)
    {
        director.End();
        director.Now = new(BeatKind.Boast, caster, watching, Until(caster, skill)) { Skill = skill };
        caster.Play(caster.Comes(director.Now));
    }

    static float Until(Actor caster, CharacterSkillSlot skill) => caster.Body.characterSkill.Breath?.Left ?? skill.TriggerTime;

    public Beat Perform(BeatKind kind, Actor caster, Actor target, CharacterSkillSlot skill)
    {
        var beat = director.Begin(new(kind, caster, target, Math.Max(Until(caster, skill), kind == BeatKind.Wrath ? director.Stage.Gathering : Performing)) { Skill = skill }, skill.animation!);
        if (caster.Feat is var feat && feat)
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
        if (next?.Skill == skill)
            next = null;
        if (director.Now is not { HasLanded: false } beat || beat.Skill != skill || !director.Allows(BeatKind.LastBlow))
            return;
        var caster = beat.Striker;
        if (director.Fresh(!caster.IsOurs) is null)
            return; // He only ends it because the last of his foes is slain, who falls in it.
        if (!caster.IsAlive)
        {
            director.End();
            return;
        }
        next = null; // It may be the skill that has made him dizzy, and would be seen after what it has done.
        caster.Stop();
        caster.Play(new Enact(caster.ClipOf("faint"), 1));
        if (by.characterBuff.buffFaint.effectObject is var stars && stars)
            ShownEffect.BringForward(stars);
        if (!caster.IsOurs)
        {
            broken = Time.Now;
            if (by.characterHealth.hud is var hud && hud)
                hud.SayNow(GameObjectManager.Ins.brokenHUDPrefab);
        }
        director.Now = new(BeatKind.Daze, caster, beat.Target, 0);
    }

    /// <summary>Keeps a hit for the skill that one is to see next, if it is by its caster.</summary>
    public bool Keep(Actor striker, Actor target, Hit hit)
    {
        if (next is not { } awaited || awaited.Caster != striker)
            return false;
        struck[target] = struck.GetValueOrDefault(target) + hit;
        return true;
    }
}
