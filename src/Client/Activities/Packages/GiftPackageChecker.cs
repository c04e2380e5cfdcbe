namespace GameClient;

/// <summary>Sells the task's reward list as a gift package.</summary>
public sealed class GiftPackageChecker() : PurchaseChecker(OrderType.GiftPackage, "RequestGiftPackageOrder")
{
    public GiftPackageState GetGiftPackageState() => State;

    /// <param name="onDone">The rewards are null when the server has not seen the payment yet.</param>
    public void BuyGiftPackage(Action<bool, List<RewardItemInfo>?>? onDone) =>
        Purchase(() => Client.Activity.GetGiftPackageReward(onDone), () => onDone?.Invoke(false, null));
}
