namespace Game;

/// <summary>Disables components and objects while the fight is off screen.</summary>
public class DisableOutGameSight : Component
{
    /// <summary>Whether to check at the start too, not only when the player enters or leaves the fight view.</summary>
    public bool CheckOnStart = true;
    public Component[] Behaviours = [];
    public SceneObject[] Objects = [];

    protected override void OnCreated() => Client.EventMgr.AddSysListener(EventEnum.UI_EnterGameSight, OnEnterGameSight);
    protected override void OnDestroyed() => Client.EventMgr.RemoveSysListener(EventEnum.UI_EnterGameSight, OnEnterGameSight);

    protected override void OnStarted()
    {
        if (CheckOnStart)
            SetActive(GameUI.GameUIInterface.IsInGameSight);
    }

    void OnEnterGameSight(EventEnum e, object[] args) => SetActive((bool)args[0]);

    public void SetActive(bool active)
    {
        foreach (var behaviour in Behaviours)
            behaviour.Active = active;
        foreach (var shown in Objects)
            shown.Active = active;
    }
}
