namespace GameClient;

/// <summary>A reward that grows with the damage of all players.</summary>
public class BossRewardItem(int itemID, int amount, float extra) : ItemAmount(itemID, amount)
{
    /// <summary>What each damage level above the first adds.</summary>
    public readonly float Extra = extra;

    public int GetAmount(BossInfo info) => Amount + (int)((info.CurrentDamageLevel - 1) * Extra);
}
