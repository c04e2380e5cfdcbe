namespace Game;

/// <summary>Upgrades normal attacks to deal more damage the more enemies they hit.</summary>
public class SkillErYa03 : SkillUpgradeAttack
{
    public SkillArg ExtraDamage, ExtraDamagePerHit;
    public SkillBase[] SpecificAttacks = [];

    protected override void HandleOnSkillAffect(CharacterCom character) => Upgrade(character, SpecificAttacks, ExtraDamage, skillBase.skillInfo.attackEarning * 100, ExtraDamagePerHit);
}
