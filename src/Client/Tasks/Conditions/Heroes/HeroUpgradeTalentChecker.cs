/*
 * Counts on Hero_UpgradeTalent, with a required function of the same name.
 */
namespace GameClient;

public sealed class HeroUpgradeTalentChecker() : CountingChecker(EventEnum.Hero_UpgradeTalent)
{
    protected override string RequiredFunc => "Hero.UpgradeTalent";
}
