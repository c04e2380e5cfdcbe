/*
 * Checks how many potions one tap uses, given the level, the missing experience and the potions
 * held.
 */
using GameClient;

namespace Tests;

public sealed class PotionTests : SignedInTest
{
    [Fact]
    public void One_tap_drinks_enough_to_finish_the_level()
    {
        var potion = Client.Item.FindItemByType(ItemType.ExpPotion)!;
        var cap = Client.Me.MaxHeroLevel;
        (int Level, int Missing, int Held, int Expected)[] cases =
        [
            (20, 250, 9, 3),
            (20, 250, 1, 1),
            (20, 50, 9, 1),
            (20, 0, 9, 1), // The bar filled while the cap was lower.
            (cap, 100, 9, 1),
            (cap, 0, 9, 0),
        ];
        foreach (var (level, missing, held, expected) in cases)
        {
            potion.SetAmount(held, null);
            // Experience is set to lie just "missing" points below the level's requirement: 250
            // takes three potions, or the single one held.
            Assert.Equal(expected, new HeroLevel(level, Client.Hero.LevelExp[level] - missing).CountPotionsToLevelUp(potion));
        }
    }
}
