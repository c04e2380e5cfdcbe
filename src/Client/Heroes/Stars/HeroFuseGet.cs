namespace GameUI;

/// <summary>The last entry of the material list, which tells where more heroes of this kind can be won.</summary>
public readonly record struct HeroFuseGet(HeroInfo heroInfo, bool isGetWay = true)
{
    /// <summary>The hero as an item, or the common stones that stand in for one whom nothing gives, such as a lead.</summary>
    public ItemData? Wanted => Client.Item[heroInfo.Data.Data.ID] is { } hero && hero.GetWayInfo.GetWayList().Count > 0
        ? hero : Client.Item.FindItemByType(ItemType.CommonStone);
}
