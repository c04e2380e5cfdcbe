namespace GameClient;

/// <summary>The gems bought, without the extra ones.</summary>
public sealed class PayGemStatisChecker : OrderChecker
{
    protected override int Amount(PayOrderData order) => order.Item.ItemType == ItemType.Gem ? order.Amount : 0;
}
