/*
 * Opens the altar screen from the city if the altar function passes its lock check, and supplies
 * that function and its red dot.
 */
namespace GameUI;

/// <summary>The altar's entry in the city.</summary>
public sealed class AltarName : FunctionName
{
    public override SystemFunc? GetSystemFunc() => Client.Altar.GetFunc();
    public override NotifyMark GetNotifyMark() => Client.Altar.NotifyMark;

    public void Show()
    {
        if (FuncLock.Pass(GetSystemFunc(), isSilent: true))
            AltarBoard.Show();
    }
}
