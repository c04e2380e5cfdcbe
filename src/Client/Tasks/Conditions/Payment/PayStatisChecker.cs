namespace GameClient;

/// <summary>The money paid in total, counted apart from <see cref="PayAmountChecker"/>.</summary>
public sealed class PayStatisChecker : OrderChecker
{
    protected override int Amount(PayOrderData order) => order.Price;
}
