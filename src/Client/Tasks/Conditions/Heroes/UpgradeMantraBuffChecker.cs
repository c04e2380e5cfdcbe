/*
 * Counts on Hero_UpgradeMantraBuff, with Hero.Mantra named as the required function.
 */
namespace GameClient;

public sealed class UpgradeMantraBuffChecker() : CountingChecker(EventEnum.Hero_UpgradeMantraBuff)
{
    protected override string RequiredFunc => "Hero.Mantra";
}
