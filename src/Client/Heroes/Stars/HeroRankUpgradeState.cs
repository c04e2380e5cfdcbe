/*
 * The answers of HeroRank.GetUpgradeState, which tests the maximum rank, then stones, then gold.
 */
namespace GameClient;

public enum HeroRankUpgradeState
{
    MaxRank,
    SoulStoneNotFull,
    NoGold,
    CanUpgrade,
}
