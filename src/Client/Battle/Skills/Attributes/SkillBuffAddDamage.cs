namespace Game;

/// <summary>Increases the damage that the character takes, by a percentage and a flat amount.</summary>
public class SkillBuffAddDamage : SkillBuffAssist
{
    [TemplateName("affects")] public SkillAffectIndex affectIndex;
    public SkillArg time, percent;
    [TemplateName("value")] public SkillArg addDamage;
    public bool OnlyAffectMonstor;
    public string buffEffect = "";
    public int IconId;

    protected override void OnCreated() => skillBase.doSkillAffectDic[affectIndex] += OnSkillAffect;

    void OnSkillAffect(CharacterCom c)
    {
        if (!OnlyAffectMonstor || IsMonster(c))
            BuffAddDamage.AddDamage(c, Lasting(c, false, time), percent.Value(skillBase), addDamage.Value(skillBase), buffEffect, IconId);
    }
}
