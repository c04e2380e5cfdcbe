namespace GameUI;

/// <summary>The arena's entry in the city.</summary>
public sealed class ArenaName : FunctionName
{
    public override SystemFunc GetSystemFunc() => Client.Arena.GetFunc();

    public override NotifyMark GetNotifyMark() => Client.Arena.NotifyMark;

    public void Show() => ArenaBoard.Show();
}
