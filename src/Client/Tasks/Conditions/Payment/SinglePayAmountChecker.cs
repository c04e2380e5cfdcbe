namespace GameClient;

/// <summary>The price of the dearest order: a dearer one raises the count by the difference.</summary>
public sealed class SinglePayAmountChecker : OrderChecker
{
    protected override int Amount(PayOrderData order) => order.Price - TaskProgress;
}
