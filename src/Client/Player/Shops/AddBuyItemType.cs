namespace GameUI;

/// <summary>The dialog whose amount an <see cref="AddBuyItemAmountButton"/> steps.</summary>
public enum AddBuyItemType
{
    TalentLock,
    LuckyOne,
    PackageItem,
    SendGift,
    Devotion,
}
