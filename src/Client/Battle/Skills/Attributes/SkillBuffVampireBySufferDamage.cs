namespace Game;

/// <summary>Makes every hit taken heal the character by a percentage of the life that it took.</summary>
public class SkillBuffVampireBySufferDamage : SkillBaseAssist
{
    [TemplateName("affects")] public SkillAffectIndex AffectIndex;
    public SkillArg Time, Percent;
    public string BuffEffect = "";
    public int IconId;

    protected override void OnCreated() => skillBase.doSkillAffectDic[AffectIndex] += HandleOnSkillAffect;

    void HandleOnSkillAffect(CharacterCom c) =>
        BuffVampireBySufferDamage.VampireBySufferDamage(c, Time.Value(skillBase), Percent.Value(skillBase), BuffEffect, IconId);
}
