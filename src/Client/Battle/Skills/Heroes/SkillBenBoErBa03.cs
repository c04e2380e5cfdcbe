namespace Game;

public class SkillBenBoErBa03 : SkillBaseAssist
{
    public SkillAffectIndex AffectIndex;
    public SkillArg HpPct, DamagePct, MaxDamage;
    public SkillBase[] SpecificAttack = [];

    protected override void OnCreated() => throw new NotImplementedException();
}
