namespace GameClient;

public enum OrderType
{
    Gem = 1,
    MonthCard,

    /// <summary>Takes a card's place in the recharge list while cards are locked.</summary>
    FakeMonthCard,
    LuckyOne,
    GiftPackage,
    MallPackage,
    ActivityShop,
    GrowthFund,
}
