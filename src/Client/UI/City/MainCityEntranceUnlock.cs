using ZorvPlugin.Focus;

namespace GameUI;

/// <summary>A building of the city. It appears in grey a few levels before its function unlocks, and in colour from then on.</summary>
public sealed class MainCityEntranceUnlock : Component
{
    const int ForetoldLevels = 5;

    public FunctionName? functionName;
    public List<Widget> renderer = [];

    Material?[] originMat = [];
    Collider? boxCollider;

    protected override void OnCreated()
    {
        boxCollider = Object.Get<Collider>();
        originMat = [.. renderer.Select(widget => widget.Material)];
        Client.EventMgr.AddSysListener(EventEnum.Player_LevelUp, OnPlayerLevelUp);
        Client.EventMgr.AddSysListener(EventEnum.System_ClientInited, OnPlayerLevelUp);
    }

    protected override void OnDestroyed()
    {
        Client.EventMgr.RemoveSysListener(EventEnum.Player_LevelUp, OnPlayerLevelUp);
        Client.EventMgr.RemoveSysListener(EventEnum.System_ClientInited, OnPlayerLevelUp);
    }

    protected override void OnEnabled() => RefreshShow();

    public void OnPlayerLevelUp(EventEnum eventEnum, params object[] args) => RefreshShow();

    public void RefreshShow()
    {
        if (!functionName || !Client.IsInited)
            return;
        var gap = (functionName.GetSystemFunc()?.TargetPlayerLevel ?? 0) - Client.Me.Level;
        var isVisible = gap <= ForetoldLevels;
        for (var i = 0; i < renderer.Count; i++)
        {
            renderer[i].Object.Active = isVisible;
            renderer[i].Material = gap < 1 ? originMat[i] : PlaxoGrey.UI_Default_Grey_Mat;
        }
        if (boxCollider)
            boxCollider.Active = isVisible;
        if (Object.Get<Focus3DItem>() is { } focus)
            focus.Active = isVisible;
    }
}
