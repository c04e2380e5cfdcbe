/*
 * Shows the player's adventure value with its price, purchase count and recovery countdowns, and
 * buys more on request. Init fetches the value object and fills in the fixed texts, and a
 * repeating call then keeps the amount and the countdowns current until the value is full.
 * Resuming the dialog runs Init again. A successful purchase closes the dialog.
 */
namespace GameUI;

/// <summary>Shows how the adventure value comes back, and sells more of it.</summary>
public sealed class BuyAdvValueDialog : DialogUI
{
    public static BaseUIInfo ThisInfo = new(UIType.Dialog_BuyAdvValue, [UIItemName.DIALOG_BACKGROUND, "UI/Dialog/Adventure/BuyAdvValueDialog"]);

    public Text txtCurrentValue;
    public Text txtBoughtTimes;
    public Text txtCost;
    public Text txtReward;
    public Text txtNextStoreTime;
    public Text txtAllStoreTime;
    public Text txtStoreUpdateTime;

    AdventureValue info = null!;
    DelayedCall? ticking;

    public static void Show() => UI.Dialog.ShowUI<BuyAdvValueDialog>(ThisInfo, dialog => dialog.Init());

    public void Init()
    {
        info = Client.Me.AdventureValue;
        UpdateInfo();
    }

    public override void ResumeUI()
    {
        base.ResumeUI();
        Init();
    }

    public void UpdateInfo()
    {
        txtBoughtTimes.Value = $"{info.TodayBuyTimes} / {info.BuyLimit}";
        txtCost.Value = $"{info.BuyGemCost}";
        txtStoreUpdateTime.Value = $"{info.RestoreTime / 60}分钟/次";
        txtReward.Value = $"{info.BuyGetAmount} <Color=#31637AFF>探索次数</Color>";
        // UpdateInfo runs again on every resume, so the previous repeating call is cancelled
        // first; otherwise several would run side by side.
        ticking?.Cancel();
        ticking = CallLater(UpdateValue, 1, 1);
        // Comes after the new call is stored, so that a value already full cancels it at once.
        UpdateValue();
    }

    public void UpdateValue()
    {
        txtCurrentValue.Value = $"{info.NowValue} 次";
        // Either condition ends the countdown; both time texts then say that the value is full.
        if (info.IsReachLimit || info.IsReachMax)
        {
            txtNextStoreTime.Value = txtAllStoreTime.Value = "探索次数已满";
            ticking?.Cancel();
            return;
        }
        txtNextStoreTime.Value = Countdown(info.RestoreNextTime);
        txtAllStoreTime.Value = Countdown(info.RestoreAllTime);
    }

    static string Countdown(int seconds) => Colored.Red(CommonUtil.GetSimpleFormatTime(seconds));

    public void Buy()
    {
        switch (info.GetBuyState())
        {
            case AdventureValueBuyState.ReachLimit:
                TextTip.Show("您的探索次数已到达上限了哦，先消耗掉一些吧！");
                break;
            case AdventureValueBuyState.NoRemainTimes:
                TextTip.Show("购买次数已达上限，不可续购");
                break;
            case AdventureValueBuyState.NoGem:
                UI.Interface.ShowNoGemTip("元宝不足，是否充值？");
                break;
            // Any state not refused above sends the purchase, and OnBought handles the answer.
            default:
                info.BuyAdvValue(OnBought);
                break;
        }
    }

    /// <summary>
    /// A failed purchase leaves the dialog open and shows no message from here.
    /// </summary>
    static void OnBought(bool success)
    {
        if (!success)
            return;
        TextTip.Show("购买成功！");
        UI.Dialog.CloseDialog(ThisInfo.Type);
    }
}
