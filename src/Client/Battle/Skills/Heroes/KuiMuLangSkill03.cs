namespace Game;

public class KuiMuLangSkill03 : SkillBaseAssist
{
    public SkillAffectIndex AffectIndex;
    public SkillArg HpPct, AttackCount, MaxDamage;
    public SkillBase[] SpecificAttacks = [];

    protected override void OnCreated() => throw new NotImplementedException();
}
