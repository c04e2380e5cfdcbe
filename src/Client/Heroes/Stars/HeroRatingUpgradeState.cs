/*
 * The answers of HeroRating.GetUpgradeState, in the order in which it tests them.
 */
namespace GameClient;

public enum HeroRatingUpgradeState
{
    MaxRating,
    NoRuneStone,
    NoGold,
    NoStone,
    CanUpgrade,
}
