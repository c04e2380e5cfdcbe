namespace Game;

/// <summary>Damage that grows from use to use.</summary>
public class SkillDamageSimpleGrowing : SkillStrike
{
    public SkillAffectIndex AffectIndex;
    public int DamageSeparate = 1;

    /// <summary>Per cent for each level, and the last level; 0 for none.</summary>
    public SkillArg DamagePower, GrowthPct, MaxGrowthLevel;
    public bool IsDirect;

    readonly Growth growth = new();

    protected override void OnCreated() => skillBase.doSkillAffectDic[AffectIndex] += HandledoSkillAffect;

    protected override void OnEnabled() => growth.BeginUse();

    void HandledoSkillAffect(CharacterCom character) => DamageObjectOnce(character);

    public virtual void DamageObjectOnce(CharacterCom character) => Deal(character,
        BaseDamage(character, DamagePower, DamageSeparate, IsDirect) * growth.Next(GrowthPct.Value(skillBase), MaxGrowthLevel.Value(skillBase)), IsDirect);
}
