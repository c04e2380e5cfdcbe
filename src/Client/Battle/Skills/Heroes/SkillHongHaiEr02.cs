/*
 * On each affect, gives the user's attack slots their new templates and appends Damage, then
 * attackEarning times 100, to the slots' arguments.
 */
namespace Game;

/// <summary>Upgrades normal attacks to deal burning damage.</summary>
public class SkillHongHaiEr02 : SkillUpgradeAttack
{
    public SkillArg Damage;
    [TemplateName("specificAttacks")] public SkillBase[] SpecificAttack = [];

    protected override void HandleOnSkillAffect(CharacterCom character) => Upgrade(user, SpecificAttack, Damage, skillBase.skillInfo.attackEarning * 100);
}
