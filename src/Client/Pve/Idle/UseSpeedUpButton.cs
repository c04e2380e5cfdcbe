namespace GameUI;

/// <summary>Offers speed-up scrolls for the idle stage. It appears once the player has come far enough.</summary>
public sealed class UseSpeedUpButton : Component
{
    protected override void OnCreated() => Client.EventMgr.Listen(this, RefreshData, EventEnum.UI_EnterGameSight);
    protected override void OnEnabled() => RefreshData(EventEnum.UI_EnterGameSight, []);

    public void RefreshData(EventEnum type, object[] args) => Object.Active = Client.Campaign.OffersSpeedUp;

    public void SpeedUp()
    {
        if (FightGate.RefusalOf(FightStep.SpeedUp) != null)
            TextTip.Show("挑战大妖途中不能快速战斗");
        else
            Offer(Client.Campaign.GetNowHookCampaign()!);
    }

    /// <summary>Asks for the amount, uses the scrolls on a stage and shows what they have brought.</summary>
    public static void Offer(CampaignInfo stage) => UseSpeedUpDialog.Show(UseSpeedUpType.Campaign, stage, (_, amount) =>
    {
        var count = Client.System.OnlyToday(() => Client.Campaign.TodayUseSpeedTimes += amount);
        stage.SpeedUp(amount, (success, info, equips) =>
        {
            if (!success)
                return;
            count();
            UI.Dialog.CloseDialog(UseSpeedUpDialog.ThisInfo.Type);
            HookRewardDialog.Show(info, equips);
        });
    });
}
