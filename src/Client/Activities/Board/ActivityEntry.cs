namespace GameUI;

/// <summary>An entry of the city that is there only while its activity has something to offer.</summary>
public abstract class ActivityEntry : FunctionName
{
    /// <summary>The button, a child of this object, which has to stay active to hear of changes.</summary>
    public SceneObject goThis;
    public LayoutSize layout;

    protected abstract bool IsOffered { get; }
    protected virtual EventEnum Changed => EventEnum.System_ActivityInited;
    protected bool IsUnlocked => GetSystemFunc() is { Unlocked: true };

    protected override void OnEnabled()
    {
        Client.EventMgr.Listen(this, OnChanged, Changed, EventEnum.UI_EnterDialog);
        RefreshData();
    }

    void OnChanged(EventEnum type, object[] args) => RefreshData();

    public virtual void RefreshData()
    {
        goThis.Active = IsOffered;
        layout.Ignored = !goThis.Active;
        CheckMark(GetNotifyMark());
    }

    public abstract void Show();
}
