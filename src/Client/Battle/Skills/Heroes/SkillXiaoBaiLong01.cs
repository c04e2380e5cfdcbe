namespace Game;

/// <summary>Strengthens the user's first skill at each affect.</summary>
public class SkillXiaoBaiLong01 : SkillBaseAssist
{
    [TemplateName("affects")] public SkillAffectIndex AfecIndex;

    /// <summary>The growth in per cent, and the parameter of the other skill that grows.</summary>
    public SkillArg Percent, Skill01DamageArg;

    protected override void OnCreated() => skillBase.doSkillAffectDic[AfecIndex] += HandleOnSkillAffect;

    void HandleOnSkillAffect(CharacterCom character) =>
        user.characterSkill.skillSlots[0].args[Skill01DamageArg.argIndex] *= 1 + Percent.Value(skillBase) * .01f;
}
