/*
 * Lets the player choose a number of shares and carries the purchase through. UseButton refreshes
 * the stock, checks that the sale is open and that the number still fits, then gives PayCallback
 * to BuyLuckyOne. PayCallback ends in a failure message, in an offer to collect again, or in a
 * redrawn board and a closed dialog.
 */
namespace GameUI;

/// <summary>Asks how many shares of the lucky one to buy, and pays for them.</summary>
public sealed class MallOneRechargeDialog : DialogUI
{
    public static BaseUIInfo ThisInfo = new(UIType.Dialog_MallOneRecharge, [UIItemName.DIALOG_BACKGROUND, "UI/Dialog/Activity/MallOneRechargeDialog"]);

    public Text Number;

    /// <summary>The shares that would be left after the purchase.</summary>
    public Text LeftNumber;

    int chipAmount = 1;

    static LuckyOneActivity Activity => Client.Mall.MallLuckyOne!;

    public static void Show() => UI.Dialog.ShowUI<MallOneRechargeDialog>(ThisInfo);

    public override void SetData()
    {
        chipAmount = 1;
        ChangeBuyAmount(0, false);
    }

    public override void ResumeUI()
    {
        base.ResumeUI();
        // A change of zero fits the chosen number to the present stock: 8 chosen with 5 left
        // becomes 5.
        ChangeBuyAmount(0, false);
    }

    public void ChangeBuyAmount(int _amount, bool _isMax)
    {
        var limit = SDKManager.OneMaxCount();
        // A limit below 1 sets no cap. With a limit of 10 and 8 chosen, adding 5 shows the message
        // and leaves 8.
        if (limit >= 1 && chipAmount + _amount > limit)
        {
            TextTip.Show($"本次最多可购买份额为{limit}份");
            return;
        }
        var left = Activity.LeftCount;
        // The stock is applied last and wins over the minimum of 1, so with nothing left the
        // number is 0.
        chipAmount = _isMax ? left : Math.Min(Math.Max(chipAmount + _amount, 1), left);
        Number.Value = $"{chipAmount}";
        LeftNumber.Value = $"{left - chipAmount}";
    }

    /// <summary>Asks first how many shares are left, because others buy them too.</summary>
    public void UseButton() => Activity.InitLuckyOneShop(success =>
    {
        if (!success || !LuckyOneBoard.IsOnSale(Activity))
            return;
        if (chipAmount <= Activity.LeftCount)
            Activity.BuyLuckyOne(chipAmount, PayCallback);
        else
            TextTip.Show("购买数量超出剩余数量");
    });

    public static void PayCallback(bool payRet, bool getReward)
    {
        if (!payRet)
        {
            TextTip.Show("支付失败");
            return;
        }
        if (!getReward)
        {
            // The payment is already made, so a retry only collects and returns here with payRet
            // true.
            PayStateMsg.OfferRetry("充值", () => Activity.GetLuckyOneReward((_, credited) => PayCallback(true, credited)));
            return;
        }
        TextTip.Show("购买成功");
        AudioController.Instance.PlayUISfx(AudioName.Audio_Store_Buy);
        LuckyOneBoard.instance?.SetData();
        UI.Dialog.CloseDialog(UIType.Dialog_MallOneRecharge);
    }
}
