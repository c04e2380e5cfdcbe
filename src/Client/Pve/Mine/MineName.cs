namespace GameUI;

/// <summary>The mine's entry in the city.</summary>
public sealed class MineName : FunctionName
{
    public override SystemFunc GetSystemFunc() => Client.Mine.GetFunc();
    public override NotifyMark? GetNotifyMark() => null;

    public void Show() => MineBoard.Show();
}
