namespace Game;

/// <summary>Attacks take a part of the life.</summary>
public class SkillBenBoErBa03 : SkillUpgradeAttack
{
    public SkillArg HpPct, DamagePct, MaxDamage;
    public SkillBase[] SpecificAttack = [];

    protected override void HandleOnSkillAffect(CharacterCom character) => Upgrade(character, SpecificAttack, HpPct, skillBase.skillInfo.attackEarning, DamagePct, MaxDamage);
}
