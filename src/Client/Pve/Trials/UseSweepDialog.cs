/*
 * Lets the player pick how many sweeps to buy with gems and then runs them in one request. Show
 * opens the dialog and SetData takes the trial, reading its remaining plays as the upper bound.
 * The buttons pass through ChangeUseAmount to SetAmount, which keeps the amount in range and
 * redraws both labels. UseButton checks gems, plays and today's state before it sweeps. SetData
 * must run first, since Cost and the buttons read info.
 */
namespace GameUI;

/// <summary>Sweeps a won trial several times at once, for gems.</summary>
public sealed class UseSweepDialog : DialogUI<UseSweepDialog>
{
    public static BaseUIInfo ThisInfo = new(UIType.Dialog_UseSweep, [UIItemName.DIALOG_BACKGROUND, "UI/Dialog/Trial/UseSweepDialog"]);

    public Text txtTime;
    public Text txtCost;

    TrialInfo? info;
    ItemData sweepTicket = null!;
    int useAmount = 1;
    int maxUseAmount;

    int Cost => useAmount * info!.SweepGemCost;

    public static void Show(TrialInfo info) => UI.Dialog.ShowUI<UseSweepDialog>(ThisInfo, dialog => dialog.SetData(info));

    public void SetData(TrialInfo info)
    {
        this.info = info;
        sweepTicket = Client.Item.FindItemByType(ItemType.SweepTicket)!;
        maxUseAmount = info.RemainPlayTimes;
        // Passes the current amount through the clamp again, so a choice of 5 drops to 3 when
        // three plays remain.
        SetAmount(useAmount);
    }

    void SetAmount(int amount)
    {
        // The lower bound wins: with no plays left the amount is still 1 and the label reads 1/0.
        // That is how UseButton can find useAmount above maxUseAmount.
        useAmount = Math.Max(1, Math.Min(amount, maxUseAmount));
        txtTime.Value = $"{useAmount}/{maxUseAmount}";
        txtCost.Value = $"{Cost}";
    }

    public void BtnAdd() => ChangeUseAmount(1, false);
    public void BtnReduce() => ChangeUseAmount(-1, false);
    public void BtnMax() => ChangeUseAmount(useAmount, true);

    public void ChangeUseAmount(int amount, bool isMax)
    {
        var wanted = isMax ? maxUseAmount : useAmount + amount;
        if (!isMax && wanted < 1 && maxUseAmount < 1)
            CampaignEnterMsg.OfferVip("提升VIP等级可以增加扫荡次数，是否前往提升？", vip => vip.TrialEnter);
        SetAmount(wanted);
    }

    public void UseButton()
    {
        if (Client.Me.Gem.Amount < Cost)
            UI.Interface.ShowNoGemTip("元宝不足，是否充值？");
        else if (useAmount > maxUseAmount)
            CampaignEnterMsg.OfferVip($"{sweepTicket.Name}今日使用次数已达上限，提升VIP等级可以增加次数，是否前往提升？", vip => vip.TrialEnter);
        else if (info!.StateToday is not CampaignEnterState.CanEnter and var state)
            CampaignEnterMsg.ShowEnterState(state);
        else
        {
            // Closes before the request, so the reward dialog opens from the reply without this
            // one beneath it.
            UI.Dialog.CloseUI();
            info!.Sweep(useAmount, (success, rewards) =>
            {
                if (success)
                    GetItemDialog.Show("试炼扫荡获得", rewards);
            });
        }
    }

    public override void ResumeUI()
    {
        base.ResumeUI();
        // A dialog that was made anew behind a closing menu has lost its stage.
        if (info == null || sweepTicket.NowAmount < 1)
            UI.Dialog.CloseUI();
        else
            SetData(info);
    }

    /// <summary>It stays open for a player without scrolls, who only looks.</summary>
    public override void Renew() => SetData(info!);
}
