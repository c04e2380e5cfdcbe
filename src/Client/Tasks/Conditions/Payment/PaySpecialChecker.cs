namespace GameClient;

/// <summary>Counts the orders of the price in the parameter.</summary>
public sealed class PaySpecialChecker : OrderChecker
{
    int amount;

    protected override string StatKey => $"PaySpecial_{amount}";

    public override void SetTaskParam(string? paramStr) => amount = Numbers(paramStr, 1)[0];

    protected override int Amount(PayOrderData order) => order.Price == amount ? 1 : 0;
}
