namespace GameClient;

public class SpiritSlot(int itemID, int amount, int heroLevel) : ItemAmount(itemID, amount)
{
    /// <summary>The level that the hero needs for it.</summary>
    public readonly int HeroLevel = heroLevel;
}
