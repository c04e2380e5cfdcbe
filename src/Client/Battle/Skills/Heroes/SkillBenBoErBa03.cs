namespace Game;

/// <summary>Upgrades normal attacks to deal a share of the target's life.</summary>
public class SkillBenBoErBa03 : SkillUpgradeAttack
{
    [TemplateName("hpPercent")] public SkillArg HpPct;
    [TemplateName("damagePercent")] public SkillArg DamagePct;
    public SkillArg MaxDamage;
    [TemplateName("specificAttacks")] public SkillBase[] SpecificAttack = [];

    protected override void HandleOnSkillAffect(CharacterCom character) => Upgrade(character, SpecificAttack, HpPct, skillBase.skillInfo.attackEarning, DamagePct, MaxDamage);
}
