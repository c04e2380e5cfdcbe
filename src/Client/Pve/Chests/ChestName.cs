namespace GameUI;

/// <summary>The chest fields' entry in the city.</summary>
public sealed class ChestName : FunctionName
{
    public override SystemFunc? GetSystemFunc() => Client.Chest.GetFunc();
    public override NotifyMark GetNotifyMark() => Client.Chest.NotifyMark;

    public void Show() => ChestBoard.Show();
}
