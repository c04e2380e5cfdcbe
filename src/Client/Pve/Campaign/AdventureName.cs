namespace GameUI;

/// <summary>The entry that leads to the idle fight, or to the boss when he is being fought.</summary>
public sealed class AdventureName : FunctionName
{
    public override SystemFunc? GetSystemFunc() => Client.Campaign.GetFunc();
    public override NotifyMark? GetNotifyMark() => Client.Campaign.NotifyMark;

    public void Show() => Open();

    public static void Open()
    {
        var campaign = Client.Campaign;
        if (Client.Game.Mode != GameMode.Campaign)
            campaign.EnterDefaultHook(success =>
            {
                if (success)
                    AdventurePlayBoard.Show();
            });
        else if (campaign.IsFightBoss)
            FightBossBoard.Show(campaign.GetNowHookCampaign());
        else
            AdventurePlayBoard.Show();
    }
}
