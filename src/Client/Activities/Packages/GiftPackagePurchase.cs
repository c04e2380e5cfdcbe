namespace GameUI;

/// <summary>What the player sees while buying a gift package, from its cell or from its dialog.</summary>
static class GiftPackagePurchase
{
    public delegate void PayCallback(bool ret, List<RewardItemInfo>? lines);

    public static void Buy(GiftPackageChecker? checker, PayCallback onDone)
    {
        if (checker is null)
            TextTip.Show("活动礼包信息错误");
        else if (checker.GetGiftPackageState() is not GiftPackageState.CanBuy and var state)
            GiftPackagePayStateMsg.ShowState(state);
        else
            checker.BuyGiftPackage(onDone.Invoke);
    }

    /// <param name="onRetried">Gets the answer when the player asks for the goods again.</param>
    public static void ShowResult(bool ret, List<RewardItemInfo>? lines, PayCallback onRetried)
    {
        if (!ret)
            TextTip.Show("购买活动礼包失败");
        else if (lines is null)
            PayStateMsg.OfferRetry("购买", () => Client.Activity.GetGiftPackageReward(onRetried.Invoke));
        else
            GetItemDialog.Show("成功购买", lines);
    }
}
