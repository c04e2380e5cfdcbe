/*
 * Shows the result of signing a day in up to three rows: the normal reward, a hint about the VIP
 * level, and the VIP reward. Show opens the dialog and passes the values to SetData, which picks
 * the rows and fits the panel's height to them. BtnOK closes it and runs the caller's callback.
 */
namespace GameUI;

/// <summary>What a tap on today's leaf has brought, and what a higher VIP level would add.</summary>
public sealed class SignInGetDialog : DialogUI
{
    /// <summary>
    /// The panel's height without rows; SetData adds the height of each active row. Two active rows
    /// of 60 give 318 + 120 = 438.
    /// </summary>
    const int iniHeight = 318;

    public static BaseUIInfo ThisInfo = new(UIType.Dialog_SignInGet, [UIItemName.DIALOG_BACKGROUND_NOCLICK, "UI/Dialog/SignIn/SignInGetDialog"]);

    public CommonItemIcon itemIcon;
    public CommonItemIcon vipItemIcon;
    public Text txtRewardAmount;
    public Text txtVipRewardAmount;
    public Text labVIPTip;
    public Text txtVipReward;
    public SceneObject widReward;

    /// <summary>The rows of the normal reward, the VIP hint and the VIP reward.</summary>
    public List<SceneObject> widItems = [];
    public AudioName audioName = AudioName.Audio_Get_Reward;

    Action? OnDone;

    public static void Show(SignInData? data, RewardItemInfo? normalReward, RewardItemInfo? vipReward, Action? onDone) =>
        UI.Dialog.ShowUI<SignInGetDialog>(ThisInfo, dialog => dialog.SetData(data, normalReward, vipReward, onDone));

    void SetData(SignInData? data, RewardItemInfo? normalReward, RewardItemInfo? vipReward, Action? onDone)
    {
        if (data is null)
        {
            Log.Info("*****SignInData = null*****");
            UI.Dialog.CloseUI();
            return;
        }
        OnDone = onDone;
        AudioController.Instance.PlayUISfx(audioName);
        // Both conditions must hold. The hint row requires the opposite, so the hint and the VIP
        // reward don't appear together.
        var isDouble = data.IsVipDouble && vipReward != null;
        widItems[0].Active = normalReward != null;
        widItems[1].Active = data.VIP >= 1 && !isDouble;
        widItems[2].Active = isDouble;
        if (normalReward != null)
            itemIcon.SetItemIconData(normalReward.Data, null, "");
        if (isDouble)
            vipItemIcon.SetItemIconData(vipReward!.Data, null, "");
        // Both amounts come from the day's own reward and not from the rewards passed in, so the
        // two rows read the same.
        txtRewardAmount.Value = txtVipRewardAmount.Value = $"x{data.Reward.Amount:#,0}";
        labVIPTip.Value = $"VIP{Colored.DarkGreen(data.VIP)}可领取双倍奖励";
        txtVipReward.Value = $"VIP{data.VIP}奖励";
        ((RectPlace)widReward.Place).Height = iniHeight + widItems.Where(row => row.Active).Sum(row => ((RectPlace)row.Place).Height);
    }

    public void BtnOK()
    {
        // Closing comes first, so that a dialog opened by OnDone is not the one that CloseUI
        // closes.
        UI.Dialog.CloseUI();
        OnDone?.Invoke();
    }
}
