namespace GameUI;

/// <summary>The package shop's entry of the main menu. It hides while there is nothing to buy.</summary>
public sealed class MallPackageName : FunctionName
{
    public SceneObject goThis;
    public LayoutSize layout;

    public override SystemFunc? GetSystemFunc() => Client.Mall.GetMallPackageFunc();
    public override NotifyMark GetNotifyMark() => Client.Mall.MallPackageNotifyMark;

    public void Show() => MallPackageShopBoard.Show();

    protected override void OnEnabled()
    {
        base.OnEnabled();
        Client.EventMgr.Listen(this, CheckShow, EventEnum.System_MallPackageInited, EventEnum.System_NewFuncUnlocked);
        CheckShow(EventEnum.None);
    }

    void CheckShow(EventEnum type, params object[] args)
    {
        goThis.Active = Client.Mall.MallPackageCanShow;
        layout.Ignored = !goThis.Active;
    }
}
