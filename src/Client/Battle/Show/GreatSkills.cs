namespace Game;

/// <summary>
/// Lets one see great skills performed, one after another and with a rest between them. What a skill has done to others before lands when one sees it.
/// </summary>
sealed class GreatSkills(Director director, Falls falls)
{
    /// <summary>How many seconds one waits until one has seen somebody come or fall.</summary>
    const float Patience = 4;

    (Actor Caster, Actor Target, CharacterSkillSlot Skill, double Since)? next;
    readonly List<Wound> struck = [];
    double last = double.NegativeInfinity;

    public void Forget() => next = null;

    /// <summary>Forgets those whom the rules have taken away.</summary>
    public void Dismiss()
    {
        struck.RemoveAll(static wound => !wound.Of.Body);
        if (next is { } awaited && !awaited.Caster.Body)
            next = null;
    }

    public void Drop(CharacterSkillSlot skill)
    {
        if (next?.Skill == skill)
            next = null;
    }

    /// <summary>Whether the skill that one is to see next has struck somebody.</summary>
    public bool HaveStruck(Actor actor) => next is { } && struck.Exists(wound => wound.Of == actor);

    public void Offer(Actor caster, Actor target, CharacterSkillSlot skill)
    {
        if (next is { } || Time.Now < last + director.Stage.SkillRest || IsPlayerBusy)
            return;
        next = (caster, target, skill, Time.Now);
        struck.Clear();
        Advance(isDecided: false);
    }

    /// <summary>Whether the player reads a page that lies over the fight, or aims a skill. Then the view stays with all.</summary>
    static bool IsPlayerBusy => FightRoom.Shown is var page && page && page!.IsCovered || SkillRune.Ins is var aims && aims && aims!.IsAiming;

    /// <param name="isDecided">Whether the fight is over for the rules. Then only a skill is still seen that has struck somebody who has to fall.</param>
    public void Advance(bool isDecided)
    {
        if (next is not var (caster, target, skill, since))
            return;
        var isFree = director.Allows(isDecided ? BeatKind.LastBlow : BeatKind.GreatSkill);
        if (caster.Fights && Time.Now < since + Patience && !isFree)
            return;
        next = null;
        var fallen = struck.Find(wound => Stands(wound.Of))?.Of;
        var aim = isDecided ? fallen is { } ? falls.Last : null : Stands(target) ? target : fallen ?? director.Fresh(!caster.IsOurs);
        if (!caster.Fights || aim is null || !isFree)
            return;
        last = Time.Now;
        director.Arrivals.TakeMark(aim);
        var beat = director.Perform(BeatKind.GreatSkill, caster, aim, skill);
        foreach (var wound in struck)
            if (Stands(wound.Of) && !beat.Helps)
            {
                director.Arrivals.TakeMark(wound.Of);
                Director.Hurt(beat, wound.Of, wound.Damage, wound.Weight, wound.IsCritical);
            }

        bool Stands(Actor actor) => actor.Body && (actor.Fights || falls.Await(actor));
    }

    /// <summary>Keeps a hit for the skill that one is to see next, if it is by its caster.</summary>
    public bool Keep(Actor striker, Actor target, float damage, float weight, bool isCritical)
    {
        if (next is not { } awaited || awaited.Caster != striker)
            return false;
        var wound = struck.Find(wound => wound.Of == target);
        if (wound is null)
            struck.Add(wound = new(target));
        wound.Add(damage, weight, isCritical);
        return true;
    }
}
