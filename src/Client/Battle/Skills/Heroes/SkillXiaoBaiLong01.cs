namespace Game;

/// <summary>Makes the user's first skill stronger each time.</summary>
public class SkillXiaoBaiLong01 : SkillBaseAssist
{
    public SkillAffectIndex AfecIndex;

    /// <summary>More, and which parameter of that skill.</summary>
    public SkillArg Percent, Skill01DamageArg;

    protected override void OnCreated() => skillBase.doSkillAffectDic[AfecIndex] += HandleOnSkillAffect;

    void HandleOnSkillAffect(CharacterCom character) =>
        user.characterSkill.skillSlots[0].args[Skill01DamageArg.argIndex] *= 1 + Percent.Value(skillBase) * .01f;
}
