/*
 * Counts on Hero_UnlockSkill, with Hero.UpgradeSkill named as the required function.
 */
namespace GameClient;

public sealed class HeroUnlockSkillChecker() : CountingChecker(EventEnum.Hero_UnlockSkill)
{
    protected override string RequiredFunc => "Hero.UpgradeSkill";
}
