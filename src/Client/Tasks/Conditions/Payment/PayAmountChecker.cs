namespace GameClient;

/// <summary>The money paid in total.</summary>
public sealed class PayAmountChecker : OrderChecker
{
    protected override int Amount(PayOrderData order) => order.Price;
}
