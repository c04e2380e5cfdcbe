namespace GameUI;

/// <summary>The recharge screen's entry of the main menu.</summary>
public sealed class RechargeName : FunctionName
{
    public override SystemFunc? GetSystemFunc() => Client.IAP.GetRechargeFunc();
    public override NotifyMark? GetNotifyMark() => null;

    public void Show()
    {
        if (GetSystemFunc() is { Unlocked: false } locked)
            TextTip.Show(locked.Description);
        else
            DiamondDialog.Show();
    }
}
