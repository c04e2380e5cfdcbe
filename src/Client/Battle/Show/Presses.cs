namespace Game;

/// <summary>
/// Lets one see at once what the player has pressed. All watch it, unless they watch something greater, or until that begins. Then it goes on beside that.
/// </summary>
sealed class Presses(Director director) : Asides(director)
{
    /// <summary>A great skill that begins now, and isn't what all watch.</summary>
    public Beat? Unnamed { get; set; }

    public void Obey(Actor caster, Actor target, CharacterSkillSlot skill)
    {
        var isFree = Director.Allows(BeatKind.Daze);
        var other = isFree ? null : Director.Now!.Striker;
        var flies = skill.skillObject is var thing && thing && thing!.flight;
        var blow = skill.StrikesFoes
            ? new Beat(BeatKind.Exchange, caster, target, skill.TriggerTime + (flies ? caster.Flight : 0))
            {
                Pressed = skill, Side = other?.IsOurs == caster.IsOurs ? Math.Sign(caster.Home.X - other.Home.X) : 0,
            }
            : new(BeatKind.Exchange, caster, caster, skill.TriggerTime) { Pressed = skill, Skill = skill };
        if (isFree)
            Director.Gather(blow);
        Begin(blow, blow.Helps ? skill.animation! : caster.BlowFor(skill.animation!));
        MakeRoom();
        Unnamed = caster.GreatMoment(skill) is { } ? blow : null;
    }

    /// <summary>Keeps a hit for what one sees its striker do. What he had thrown before isn't part of it.</summary>
    public bool Keep(Actor striker, Actor target, Hit hit)
    {
        const float early = .1f;
        if (Of(striker.Body) is not { Helps: false } blow)
            return false;
        if (blow.Age >= blow.Pressed!.TriggerTime - early)
            Director.Hurt(blow, target, hit);
        return true;
    }

    /// <summary>Lets all watch a blow that decides the fight. The view cuts there, because it lands at once.</summary>
    public void Decide(Actor striker, Actor fallen)
    {
        if (Of(striker.Body) is { HasLanded: false } blow && blow != Director.Now && blow.Target == fallen && blow.Wounds.ContainsKey(fallen))
            Director.Gather(blow);
    }

    /// <summary>It goes on until the heroes set off to another fight, or this one has come to its end.</summary>
    protected override bool HasRoom(Beat blow) => Director.Now is not { } now
        || (now.Kind is not (BeatKind.March or BeatKind.Cheer or BeatKind.LastBlow or BeatKind.Victory) || now.Age > blow.Age)
        && !(now is { HasLanded: false, Kind: BeatKind.Fall or BeatKind.GreatSkill } && now.Striker == blow.Striker);

    public override void MakeRoom()
    {
        base.MakeRoom();
        if (Director.Now is { } now)
            now.IsShared |= HasOther(now);
    }

    /// <summary>Nobody is seen with a blow that comes to nothing, and the player is told why. When only the fight is over, the last foe falls in it.</summary>
    public void OnBroken(CharacterCom by, CharacterSkillSlot skill)
    {
        if (!by.characterSkill.skillUseInfo.isPressed || by.characterState.isHoldState || Director.Fresh(isOurs: false) is null)
            return;
        if (by.characterHealth.isAlive)
            by.characterHealth.hud!.Explain("打断！");
        if (Director.Now is { HasLanded: false } now && now.Pressed == skill)
            Director.End();
        End(blow => blow.Pressed == skill && !blow.HasLanded);
    }
}
