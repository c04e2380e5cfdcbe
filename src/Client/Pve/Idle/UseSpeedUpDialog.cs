namespace GameUI;

/// <summary>Lets the player choose how many speed-up scrolls to use. The caller uses them and closes the dialog.</summary>
public sealed class UseSpeedUpDialog : DialogUI<UseSpeedUpDialog>
{
    public static BaseUIInfo ThisInfo = new(UIType.Dialog_UseSpeedUp, [UIItemName.DIALOG_BACKGROUND, "UI/Dialog/Adventure/UseSpeedUpDialog"]);

    public CommonItemIcon itemIcon;
    public Text txtUseAmount;
    public Text txtUseTimes;
    public Text txtTip;

    /// <summary>What the scrolls will bring at the stage. Its parent is the row, which hides without a stage.</summary>
    public Text txtGain;

    ItemData sweepTicket = null!;
    Action<int, int>? Use;
    CampaignInfo? stage;
    int useAmount;
    bool isTrial;

    /// <summary>The uses that are left today.</summary>
    int maxUseAmount;

    /// <param name="onDone">Gets the scroll's item id and the chosen amount.</param>
    public static void Show(UseSpeedUpType type, Action<int, int> onDone) =>
        Show(type, null, onDone);

    public static void Show(UseSpeedUpType type, CampaignInfo? stage, Action<int, int> onDone) =>
        UI.Dialog.ShowUI<UseSpeedUpDialog>(ThisInfo, dialog =>
        {
            dialog.stage = stage;
            dialog.SetData(type, onDone);
        });

    public void SetData(UseSpeedUpType useSpeedUpType, Action<int, int> Use)
    {
        this.Use = Use;
        sweepTicket = Client.Item.FindItemByType(ItemType.SweepTicket)!;
        itemIcon.SetItemIconData(sweepTicket, 0, "");
        useAmount = 1;
        isTrial = useSpeedUpType == UseSpeedUpType.Trials;
        txtTip.Value = useSpeedUpType == UseSpeedUpType.Campaign ? "小贴示：使用加速卷轴可以快速获取冒险奖励" : "小贴示：使用加速卷轴可以增加试炼完成进度";
        Refresh();
    }

    public void Refresh()
    {
        maxUseAmount = isTrial ? Client.Trial.RemainSpeedUpTimes : Client.Campaign.RemainSpeedUpTimes;
        txtUseTimes.Value = isTrial
            ? $"{Client.Trial.TodayUseSpeedTimes}/{Client.Trial.UseSpeedUpLimit}"
            : $"{Client.Campaign.TodayUseSpeedTimes}/{Client.Campaign.UseSpeedUpLimit}";
        txtUseAmount.Value = $"{useAmount}/{sweepTicket.NowAmount}";
        txtGain.Place.Parent!.Object.Active = stage != null;
        if (stage is not { Data: var data })
            return;
        var minutes = (long)sweepTicket.ItemParam / 60 * useAmount;
        txtGain.Value = $"金币 {CommonUtil.AmountText(data.GoldPerMinute * minutes)}　经验 {Client.Me.Level.GainText(data.PlayerExpPerMinute * minutes)}";
    }

    /// <returns>False when the daily limit has stopped the change.</returns>
    public bool ChangeUseAmount(int amount, bool isMax)
    {
        var owned = sweepTicket.NowAmount;
        var wanted = isMax ? owned : Math.Min(useAmount + amount, owned);
        var isLimited = owned >= 1 && Math.Max(1, wanted) > maxUseAmount;
        useAmount = Math.Max(1, Math.Min(wanted, maxUseAmount));
        Refresh();
        if (isLimited)
            CampaignEnterMsg.OfferVip($"提升VIP等级可以增加{sweepTicket.Name}使用次数，是否前往提升？", vip => vip.CampaignSpeedUpTimes);
        return !isLimited;
    }

    public void UseButton()
    {
        if (sweepTicket.NowAmount < useAmount)
            TextTip.Show($"{sweepTicket.Name}不足");
        else if (useAmount <= maxUseAmount)
            Use?.Invoke(sweepTicket.ID, useAmount);
        else
            CampaignEnterMsg.OfferVip($"{sweepTicket.Name}今日使用次数已达上限，提升VIP等级可以增加次数，是否前往提升？", vip => vip.CampaignSpeedUpTimes);
    }

    public override void ResumeUI()
    {
        base.ResumeUI();
        // A dialog that was made anew behind a closing menu has lost its caller.
        if (Use == null || sweepTicket.NowAmount < 1)
            UI.Dialog.CloseUI();
        else
            Refresh();
    }

    /// <summary>It stays open for a player without scrolls, who only looks.</summary>
    public override void Renew() => Refresh();
}
