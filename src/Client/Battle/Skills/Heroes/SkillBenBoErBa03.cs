namespace Game;

/// <summary>Upgrades normal attacks to deal a share of the target's life.</summary>
public class SkillBenBoErBa03 : SkillUpgradeAttack
{
    public SkillArg HpPct, DamagePct, MaxDamage;
    public SkillBase[] SpecificAttack = [];

    protected override void HandleOnSkillAffect(CharacterCom character) => Upgrade(character, SpecificAttack, HpPct, skillBase.skillInfo.attackEarning, DamagePct, MaxDamage);
}
