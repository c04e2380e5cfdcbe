namespace GameUI;

/// <summary>The trials' entry in the city.</summary>
public sealed class TrialName : FunctionName
{
    public override SystemFunc? GetSystemFunc() => Client.Trial.GetFunc();
    public override NotifyMark GetNotifyMark() => Client.Trial.NotifyMark;

    public void Show() => TrialsBoard.Show();
}
