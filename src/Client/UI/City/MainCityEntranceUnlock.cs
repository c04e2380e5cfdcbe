using ZorvPlugin.Focus;

namespace GameUI;

/// <summary>
/// A building of the city. Clouds hide it until a few levels before its function unlocks. Then it appears in grey and says what opens it,
/// and from then on it is seen in colour.
/// </summary>
public sealed class MainCityEntranceUnlock : Component
{
    const int ForetoldLevels = 5;

    public FunctionName? functionName;
    public List<Widget> renderer = [];

    /// <summary>They have only the building's shade in them.</summary>
    public SceneObject clouds;
    public Image shade;

    /// <summary>It softens the grey of a locked building.</summary>
    public Image mist;
    public Text hint;

    static readonly EventEnum[] watched = [EventEnum.Player_LevelUp, EventEnum.System_NewFuncUnlocked, EventEnum.System_ClientInited];

    Material?[] originMat = [];
    Collider? boxCollider;

    protected override void OnCreated()
    {
        boxCollider = Object.Get<Collider>();
        originMat = [.. renderer.Select(widget => widget.Material)];
        shade.Sprite = renderer.OfType<Image>().First().Sprite;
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
        var isLocked = func is { Unlocked: false };
        var isVisible = (func?.TargetPlayerLevel ?? 0) - Client.Me.Level <= ForetoldLevels;
        for (var i = 0; i < renderer.Count; i++)
        {
            renderer[i].Object.Active = isVisible;
            renderer[i].Material = isLocked ? PlaxoGrey.UI_Default_Grey_Mat : originMat[i];
        }
        clouds.Active = !isVisible;
        mist.Object.Active = hint.Object.Active = isLocked;
        if (isLocked)
            hint.Value = func!.Description.Replace(func.DisplayName, "");
        if (boxCollider)
            boxCollider.Active = isVisible;
        if (Object.Get<Focus3DItem>() is { } focus)
            focus.Active = isVisible;
    }
}
