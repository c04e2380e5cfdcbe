namespace Game;

public class SkillDamageSimpleGrowing : SkillBaseAssist
{
    public SkillAffectIndex AffectIndex;
    public int DamageSeparate = 1;
    public SkillArg DamagePower, GrowthPct, MaxGrowthLevel;
    public bool IsDirect;

    protected override void OnCreated() => throw new NotImplementedException();
}
