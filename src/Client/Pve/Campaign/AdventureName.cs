namespace GameUI;

/// <summary>The entry that leads to the idle fight, or to the boss when he is being fought.</summary>
public sealed class AdventureName : FunctionName
{
    public override SystemFunc? GetSystemFunc() => Client.Campaign.GetFunc();
    public override NotifyMark? GetNotifyMark() => Client.Campaign.NotifyMark;

    public void Show() => Open();

    public static void Open() => FightGate.ReturnToIdle(() =>
    {
        if (Client.Campaign.IsFightBoss)
            FightBossBoard.Show(Client.Campaign.GetNowHookCampaign());
        else
            AdventurePlayBoard.Show();
    });
}
