/*
 * Counts on Hero_UpgradeSkill; the base class decides how much an event adds.
 */
namespace GameClient;

public sealed class HeroUpgradeSkillChecker() : CountingChecker(EventEnum.Hero_UpgradeSkill)
{
    protected override string RequiredFunc => "Hero.UpgradeSkill";
}
