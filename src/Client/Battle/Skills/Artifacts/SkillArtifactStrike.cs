namespace Game;

/// <summary>The base of one hit or heal that grows with the artifact's attack.</summary>
public abstract class SkillArtifactStrike : SkillArtifact
{
    [TemplateName("affects")] public SkillAffectIndex affectIndex;
    [TemplateName("separate")] public int damageSeparate = 1;

    /// <summary>A flat amount, and a factor on the artifact's attack.</summary>
    public SkillArg damageBasic, damageGrowth;

    protected float Power => ArtifactAttr is { } attr ? damageBasic.Value(skillBase) + damageGrowth.Value(skillBase) * attr.Attack : 0;

    protected override void OnCreated() => skillBase.doSkillAffectDic[affectIndex] += HandledoSkillAffect;

    void HandledoSkillAffect(CharacterCom character) => DamageObjectOnce(character);

    public abstract void DamageObjectOnce(CharacterCom character);
}
