namespace GameUI;

/// <summary>The conquest's entry in the city.</summary>
public sealed class ConquestName : FunctionName
{
    public override SystemFunc GetSystemFunc() => Client.Conquest.GetFunc();

    public override NotifyMark GetNotifyMark() => Client.Conquest.NotifyMark;

    public void Show() => ConquestBoard.Show();
}
