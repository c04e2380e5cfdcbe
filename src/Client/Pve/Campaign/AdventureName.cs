namespace GameUI;

/// <summary>The entry that leads to the idle fight, or to the boss when he is being fought.</summary>
public sealed class AdventureName : FunctionName
{
    /// <summary>Holds the red dot, which doesn't show where it leads.</summary>
    public SceneObject call;

    public override SystemFunc? GetSystemFunc() => Client.Campaign.GetFunc();
    public override NotifyMark? GetNotifyMark() => Client.Campaign.NotifyMark;

    protected override void OnFrame() => call.Active = UI.Dialog.CurrentMenu != AdventurePlayBoard.ThisInfo.Type;

    public void Show() => Open();

    public static void Open() => FightGate.ReturnToIdle(() =>
    {
        if (Client.Campaign.IsFightBoss)
            FightBossBoard.Show(Client.Campaign.GetNowHookCampaign());
        else
            AdventurePlayBoard.Show();
    });
}
