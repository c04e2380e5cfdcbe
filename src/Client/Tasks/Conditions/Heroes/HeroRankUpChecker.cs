/*
 * Counts on Hero_UpgradeRank without reading the ranks, unlike the checkers that add the
 * difference.
 */
namespace GameClient;

public sealed class HeroRankUpChecker() : CountingChecker(EventEnum.Hero_UpgradeRank)
{
    protected override string RequiredFunc => "Hero.UpRank";
}
