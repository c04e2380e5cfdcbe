namespace GameUI;

/// <summary>Greys a button or a tab while the function behind it is locked. A tap still tells what opens it.</summary>
public sealed class GreyWhileLocked : Component, IUpToDate
{
    public string Func = "";

    protected override void OnEnabled() => Show();
    void IUpToDate.ShowChanges() => Show();

    void Show() => PlaxoGrey.SetGrey(this, Client.FuncMgr.GetFunc(Func) is { Unlocked: false });
}
