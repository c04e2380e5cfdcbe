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
        Client.EventMgr.AddListener(EventEnum.System_MallPackageInited, CheckShow);
        Client.EventMgr.AddListener(EventEnum.System_NewFuncUnlocked, CheckShow);
        CheckShow(EventEnum.None);
    }

    protected override void OnDisabled()
    {
        Client.EventMgr.RemoveListener(EventEnum.System_MallPackageInited, CheckShow);
        Client.EventMgr.RemoveListener(EventEnum.System_NewFuncUnlocked, CheckShow);
    }

    void CheckShow(EventEnum type, params object[] args)
    {
        goThis.Active = Client.Mall.MallPackageCanShow;
        layout.Ignored = !goThis.Active;
    }
}
