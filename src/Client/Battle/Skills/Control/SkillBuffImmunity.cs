namespace Game;

/// <summary>Reduces the damage that the character takes, by a percentage and a flat amount. 100 per cent blocks a hit entirely.</summary>
public class SkillBuffImmunity : SkillBaseAssist
{
    [TemplateName("affects")] public SkillAffectIndex affectIndex;
    public SkillArg time;
    [TemplateName("percent")] public SkillArg immunityLevel;
    [TemplateName("value")] public SkillArg ReduceDamage;
    public string buffEffect = "";
    public int IconId;

    protected override void OnCreated() => skillBase.doSkillAffectDic[affectIndex] += OnSkillAffect;

    protected virtual void OnSkillAffect(CharacterCom character)
    {
        var level = immunityLevel.Value(skillBase);
        BuffImmunity.Immunity(character, time.Value(skillBase), level, ReduceDamage.Value(skillBase), buffEffect, IconId);
        if (level >= 100)
            HUDText.SpawnBuff(character, "完全免疫");
    }
}
