namespace GameUI;

/// <summary>The maze tower's entry in the city.</summary>
public sealed class MazeName : FunctionName
{
    public override SystemFunc? GetSystemFunc() => Client.Maze.GetFunc();
    public override NotifyMark GetNotifyMark() => Client.Maze.NotifyMark;

    public void Show() => MazeTowerBoard.Show();
}
