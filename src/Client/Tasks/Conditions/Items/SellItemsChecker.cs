namespace GameClient;

/// <summary>Counts the sales of several kinds of items at once.</summary>
public sealed class SellItemsChecker() : CountingChecker(EventEnum.Item_Sell)
{
    protected override int Amount(EventEnum eventType, object[] args) => args is [IReadOnlyCollection<ItemAmount> { Count: >= 2 }, ..] ? 1 : 0;
}
