namespace Game;

/// <summary>One hit or cure by the artifact's attack.</summary>
public abstract class SkillArtifactStrike : SkillArtifact
{
    public SkillAffectIndex affectIndex;
    public int damageSeparate = 1;

    /// <summary>An amount, and how much of the artifact's attack comes to it.</summary>
    public SkillArg damageBasic, damageGrowth;

    protected float Power => ArtifactAttr is { } attr ? damageBasic.Value(skillBase) + damageGrowth.Value(skillBase) * attr.Attack : 0;

    protected override void OnCreated() => skillBase.doSkillAffectDic[affectIndex] += HandledoSkillAffect;

    void HandledoSkillAffect(CharacterCom character) => DamageObjectOnce(character);

    public abstract void DamageObjectOnce(CharacterCom character);
}
