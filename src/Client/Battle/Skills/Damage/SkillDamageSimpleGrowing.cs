namespace Game;

/// <summary>Deals damage that grows with each use.</summary>
public class SkillDamageSimpleGrowing : SkillStrike
{
    [TemplateName("affects")] public SkillAffectIndex AffectIndex;
    [TemplateName("separate")] public int DamageSeparate = 1;

    /// <summary>The flat power of the formula, the growth per use in per cent, and the highest level (0 means no limit).</summary>
    [TemplateName("power")] public SkillArg DamagePower;
    [TemplateName("growthPercent")] public SkillArg GrowthPct;
    public SkillArg MaxGrowthLevel;

    /// <summary>The bonus in per cent that also the first use has.</summary>
    public SkillArg Percent;
    public bool IsDirect;

    Growth growth = new();

    protected override void OnCreated()
    {
        skillBase.doSkillAffectDic[AffectIndex] += HandledoSkillAffect;
        skillBase.doSkillPreSpawned += BeginUse;
    }

    /// <summary>The fighter keeps the growth, because the pooled copy also serves opponents and later fights.</summary>
    void BeginUse(SkillInfo use)
    {
        var name = "Growth of " + skillBase.Object.Name;
        var fighter = use.user!.characterState;
        growth = fighter.GetCustomValue(name, new Growth());
        fighter.SetCustomValue(name, growth);
        growth.BeginUse();
    }

    void HandledoSkillAffect(CharacterCom character) => DamageObjectOnce(character);

    public virtual void DamageObjectOnce(CharacterCom character)
    {
        var damage = BaseDamage(character, DamagePower, DamageSeparate, IsDirect) * (1 + Percent.Value(skillBase) * .01f);
        Deal(character, damage * growth.Next(GrowthPct.Value(skillBase), MaxGrowthLevel.Value(skillBase)), IsDirect);
    }
}
