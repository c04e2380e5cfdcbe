namespace GameUI;

/// <summary>The ring tasks' entry in the city.</summary>
public sealed class RingTaskName : FunctionName
{
    public override SystemFunc? GetSystemFunc() => Client.RingTask.GetFunc();
    public override NotifyMark GetNotifyMark() => Client.RingTask.NotifyMark;

    public void Show() => RingTaskBoard.Show();
}
