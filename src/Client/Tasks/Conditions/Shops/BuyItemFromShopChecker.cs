namespace GameClient;

/// <summary>Counts the purchases in the shop in the parameter.</summary>
public sealed class BuyItemFromShopChecker() : CountingChecker(EventEnum.Shop_BuyItem)
{
    int shopID;

    protected override string StatKey => $"BuyItemFromShop_{shopID}";

    public override void SetTaskParam(string? paramStr) => shopID = Numbers(paramStr, 1)[0];

    protected override int Amount(EventEnum eventType, object[] args) => args is [int shop, ..] && shop == shopID ? 1 : 0;
}
