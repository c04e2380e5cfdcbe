namespace GameUI;

/// <summary>The altar's entry in the city.</summary>
public sealed class AltarName : FunctionName
{
    public override SystemFunc? GetSystemFunc() => Client.Altar.GetFunc();
    public override NotifyMark GetNotifyMark() => Client.Altar.NotifyMark;

    public void Show()
    {
        if (GetSystemFunc() is { Unlocked: false } locked)
            TextTip.Show(locked.Description);
        else
            AltarBoard.Show();
    }
}
