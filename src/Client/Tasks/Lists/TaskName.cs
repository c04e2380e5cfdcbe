namespace GameUI;

/// <summary>The main menu's entry to <see cref="TaskDialog"/>.</summary>
public sealed class TaskName : FunctionName
{
    public override SystemFunc? GetSystemFunc() => Client.Task.GetFunc();
    public override NotifyMark GetNotifyMark() => Client.Task.TaskNotifyMark;

    public void Show() => TaskDialog.Show(TaskDialog.DailyTab, isEnterFromAdv: false);
}
