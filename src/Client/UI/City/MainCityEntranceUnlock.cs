using ZorvPlugin.Focus;

namespace GameUI;

/// <summary>A building of the city. It appears in grey a few levels before its function unlocks, and in colour from then on.</summary>
public sealed class MainCityEntranceUnlock : Component
{
    const int ForetoldLevels = 5;

    public FunctionName? functionName;
    public List<Widget> renderer = [];

    static readonly EventEnum[] watched = [EventEnum.Player_LevelUp, EventEnum.System_NewFuncUnlocked, EventEnum.System_ClientInited];

    Material?[] originMat = [];
    Collider? boxCollider;

    protected override void OnCreated()
    {
        boxCollider = Object.Get<Collider>();
        originMat = [.. renderer.Select(widget => widget.Material)];
        foreach (var moment in watched)
            Client.EventMgr.AddSysListener(moment, OnPlayerLevelUp);
    }

    protected override void OnDestroyed()
    {
        foreach (var moment in watched)
            Client.EventMgr.RemoveSysListener(moment, OnPlayerLevelUp);
    }

    protected override void OnEnabled() => RefreshShow();

    public void OnPlayerLevelUp(EventEnum eventEnum, params object[] args) => RefreshShow();

    public void RefreshShow()
    {
        if (!functionName || !Client.IsInited)
            return;
        var func = functionName.GetSystemFunc();
        var isVisible = (func?.TargetPlayerLevel ?? 0) - Client.Me.Level <= ForetoldLevels;
        for (var i = 0; i < renderer.Count; i++)
        {
            renderer[i].Object.Active = isVisible;
            renderer[i].Material = func is not { Unlocked: false } ? originMat[i] : PlaxoGrey.UI_Default_Grey_Mat;
        }
        if (boxCollider)
            boxCollider.Active = isVisible;
        if (Object.Get<Focus3DItem>() is { } focus)
            focus.Active = isVisible;
    }
}
