namespace GameUI;

/// <summary>The recharge screen's entry of the main menu.</summary>
public sealed class RechargeName : FunctionName
{
    public override SystemFunc? GetSystemFunc() => Client.IAP.GetRechargeFunc();
    public override NotifyMark? GetNotifyMark() => null;

    public void Show()
    {
        if (FuncLock.Pass(GetSystemFunc(), isSilent: true))
            DiamondDialog.Show();
    }
}
