namespace GameClient;

/// <summary>An item and how many of it.</summary>
public class ItemAmount(ItemData data, int amount)
{
    public ItemData Data = data;
    public int Amount = amount;
}
