namespace Game;

/// <summary>Attacks burn.</summary>
public class SkillHongHaiEr02 : SkillUpgradeAttack
{
    public SkillArg Damage;
    public SkillBase[] SpecificAttack = [];

    protected override void HandleOnSkillAffect(CharacterCom character) => Upgrade(user, SpecificAttack, Damage, skillBase.skillInfo.attackEarning * 100);
}
