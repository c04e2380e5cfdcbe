/*
 * Show opens the dialog and hands the result to SetListData, which fills the reward row and the
 * texts from it and from the player's current gold, level and stamina.
 */
namespace GameUI;

/// <summary>Shows what the heroes have earned while the player was away, or through speed-up scrolls.</summary>
public sealed class HookRewardDialog : DialogUI<HookRewardDialog>
{
    public static BaseUIInfo ThisInfo = new(UIType.Dialog_HookReward, [UIItemName.DIALOG_BACKGROUND, "UI/Dialog/Hook/HookRewardDialog"]) { IsNews = true };

    public RewardRow rewardRow;
    public SceneObject goRate;
    public Text txtTime;
    public Text txtPlace;
    public Text txtGetGold;
    public Text txtGetExp;
    public Text txtGetStamina;
    public Text txtEmptyTip;

    public static void Show(HookRewardInfo? info, List<EquipInfo>? equips)
    {
        AudioController.Instance.PlayUISfx(AudioName.Audio_Get_Reward);
        UI.Dialog.ShowUI<HookRewardDialog>(ThisInfo, dialog => dialog.SetListData(info, equips));
    }

    public void SetListData(HookRewardInfo? info, List<EquipInfo>? equips)
    {
        // ModCampaign.GetHookReward passes null when no reply was handled; the fields then keep
        // what they held.
        if (info == null)
        {
            Log.Info("************* HookRewardInfo is null ! ************");
            return;
        }
        rewardRow.Show(info.RewardList, equips);
        txtEmptyTip.Object.Active = rewardRow.IsEmpty;
        // The full-purse notice needs both a gain of 0 and full gold; a gain of 50 that fills the
        // purse still shows as an amount.
        txtGetGold.Value = info.GetGold == 0 && Client.Me.Gold.IsReachMax ? "钱袋已满" : CommonUtil.AmountText(info.GetGold);
        txtGetExp.Value = Client.Me.Level.GainText(info.GetExp);
        var stamina = Client.Me.Stamina;
        // Unlike gold, full stamina hides the gain: 5 points that reach the maximum show only the
        // notice.
        txtGetStamina.Value = stamina.NowValue >= stamina.MaxValue ? "活力充盈" : $"{info.GetStamina}";
        txtTime.Value = info.TimeDesc;
        txtPlace.Value = info.CampaignDesc;
        SetRateIcon(info.IsRate);
    }

    public void SetRateIcon(bool isShow) => goRate.Active = isShow;
    public void ButtonOK() => UI.Dialog.CloseUI();
}
