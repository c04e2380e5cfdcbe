/*
 * Counts on Hero_UpRatingSkill, with Hero.UpgradeSkill named as the required function.
 */
namespace GameClient;

public sealed class HeroUpRatingSkillChecker() : CountingChecker(EventEnum.Hero_UpRatingSkill)
{
    protected override string RequiredFunc => "Hero.UpgradeSkill";
}
