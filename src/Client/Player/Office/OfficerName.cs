namespace GameUI;

/// <summary>The official rank's entry in the main menu.</summary>
public sealed class OfficerName : FunctionName
{
    public override SystemFunc? GetSystemFunc() => Client.Officer.GetFunc();
    public override NotifyMark GetNotifyMark() => Client.Officer.Notify;

    public void Show() => OfficerBoard.Show();
}
