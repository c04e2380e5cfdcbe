namespace GameUI;

/// <summary>The main menu's entry to <see cref="EquipBoard"/>.</summary>
public sealed class EquipOperationName : FunctionName
{
    public override SystemFunc? GetSystemFunc() => Client.Equip.GetFunc();
    public override NotifyMark? GetNotifyMark() => Client.Equip.notifyMark;

    public void Show() => EquipBoard.Show();
}
