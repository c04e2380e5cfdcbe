namespace GameUI;

/// <summary>A part of screens that a layer loads by its path and that several screens may share.</summary>
public class BaseItem : Component
{
    public enum StateEnum
    {
        None,
        Hide,
        Show,
        Pause,
    }

    public StateEnum State { get; internal set; }

    /// <summary>Whether the item is destroyed when its screen closes. Otherwise it is only hidden and reused.</summary>
    public bool CanDestroy = true;
    public bool CanHide = true;

    public virtual void ShowItem(Action? onDone = null) => Show(StateEnum.Show, onDone);

    /// <summary>Called when another screen covers the item, which stays visible.</summary>
    public virtual void PauseItem(Action? onDone = null) => Show(StateEnum.Pause, onDone);
    public virtual void ResumItem(Action? onDone = null) => Show(StateEnum.Show, onDone);

    void Show(StateEnum state, Action? onDone)
    {
        State = state;
        Object.Active = true;
        onDone?.Invoke();
    }

    public virtual void HideItem(Action? onDone = null)
    {
        if (CanHide)
        {
            State = StateEnum.Hide;
            Object.Active = false;
        }
        onDone?.Invoke();
    }

    public virtual void RemoveItem() => Object.Destroy();
}
