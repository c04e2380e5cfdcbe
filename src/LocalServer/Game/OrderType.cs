namespace Server.Game;

/// <summary>The column <c>OrderType</c> of the table IAP.</summary>
enum OrderType
{
    Gem = 1, MonthCard, FakeMonthCard, LuckyOne, GiftPackage, MallPackage, ActivityShop, GrowthFund,
}
