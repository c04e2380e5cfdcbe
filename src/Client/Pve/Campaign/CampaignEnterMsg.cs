namespace GameUI;

/// <summary>Tells the player why a stage or a trial can't be entered.</summary>
public static class CampaignEnterMsg
{
    public static void ShowEnterState(CampaignEnterState state)
    {
        switch (state)
        {
            case CampaignEnterState.CanEnter:
                break;
            case CampaignEnterState.NoGem:
                UI.Interface.ShowNoGemTip("元宝不足，是否充值？");
                break;
            case CampaignEnterState.Limited:
                OfferVip("今日次数已达上限，提升VIP等级可以获得更多次数，是否提升？", vip => vip.TrialEnter);
                break;
            default:
                TextTip.Show(TextOf(state));
                break;
        }
    }

    /// <summary>Says nothing about a team that is too weak; the caller asks about that.</summary>
    public static void ShowEnterState(CampaignEnterState state, CampaignInfo info)
    {
        if (state != CampaignEnterState.RequireBattlePoint)
            ShowEnterState(state);
    }

    static string TextOf(CampaignEnterState state) => state switch
    {
        CampaignEnterState.Locked => "请先通关上个关卡",
        CampaignEnterState.RequireLevel => "侠士等级不足",
        CampaignEnterState.NotToday => "章节今日不开启",
        CampaignEnterState.OnOntherHook => "先结束或领取其他试炼",
        CampaignEnterState.NeedGetRewards => "当前挂机关卡有奖励未领取",
        _ => "未知错误",
    };

    /// <summary>A daily limit is reached: offers the next VIP level that raises it, if there is one.</summary>
    internal static void OfferVip(string question, Func<VIPLevelData, int> limit)
    {
        if (Client.VIP.NextWithMore(limit) is { } level)
            NoticeTip.Ask(question, () => DiamondDialog.Show(true, level));
        else
            TextTip.Show("今日次数已达上限");
    }
}
