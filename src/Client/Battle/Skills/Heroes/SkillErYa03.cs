namespace Game;

/// <summary>Attacks hit harder the more they hit.</summary>
public class SkillErYa03 : SkillUpgradeAttack
{
    public SkillArg ExtraDamage, ExtraDamagePerHit;
    public SkillBase[] SpecificAttacks = [];

    protected override void HandleOnSkillAffect(CharacterCom character) => Upgrade(character, SpecificAttacks, ExtraDamage, skillBase.skillInfo.attackEarning * 100, ExtraDamagePerHit);
}
