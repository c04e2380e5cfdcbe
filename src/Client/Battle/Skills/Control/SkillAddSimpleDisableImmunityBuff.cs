namespace Game;

/// <summary>Ends the character's damage immunity and prevents a new one. If <see cref="Arg"/> is 1, the ban lasts only a moment.</summary>
public class SkillAddSimpleDisableImmunityBuff : SkillAddSimpleBuff
{
    const float Moment = .1f;

    public SkillArg Arg;

    protected override void HandleOnSkillAffect(CharacterCom character)
    {
        var seconds = time.Value(skillBase);
        var isMoment = Arg.Value(skillBase) == 1;
        Add<SimpleDisableImmunityBuff>(character, isMoment ? Moment : seconds);
        if (seconds > 0 || isMoment)
            HUDText.SpawnDeBuff(character, "破免");
        var immunity = character.characterBuff.buffImmunity;
        this.Log("[破免]{0} 个数魔免:{1}", seconds, immunity.overlayInfos.Count);
        immunity.OnBuffStop();
    }
}
