namespace Game;

public class SkillWenShuPuSa02 : SkillBaseAssist
{
    public SkillAffectIndex AffectIndex;
    public SkillArg HpPct, AttackSpeedPct, AttackPowerPct, Damage;
    public SkillBase[] SpecificAttack1 = [];
    public SkillCureWhenDamageTarget[] SpecificAttack2 = [];

    protected override void OnCreated() => throw new NotImplementedException();
}
