namespace Engine;

public class Toggle : Control, IPointerClick
{
    bool on;
    SceneObject? mark, offMark;
    ToggleGroup? group;

    /// <summary>
    /// Handlers run immediately on every change, including changes from code. The last toggle of a group that requires one stays on.
    /// </summary>
    public bool On
    {
        get => on;
        set
        {
            Join();
            if (on == value || !value && group && group.Needs(this))
                return;
            SetQuietly(value);
            if (value && group)
                group.SwitchOthersOff(this);
            Changed.Raise(value);
        }
    }

    /// <summary>Shown while it is on; <see cref="OffMark"/> while it is off.</summary>
    public SceneObject? Mark { get => mark; set { mark = value; ShowMarks(); } }
    public SceneObject? OffMark { get => offMark; set { offMark = value; ShowMarks(); } }

    /// <summary>Joining a group while on switches its other toggles off.</summary>
    public ToggleGroup? Group
    {
        get => group;
        set
        {
            if (group == value)
                return;
            if (group)
                group.Toggles.Remove(this);
            group = value;
            Join();
        }
    }

    public Event<bool> Changed { get; } = new();

    /// <summary>Changes the state without calling handlers or affecting other toggles.</summary>
    public void SetQuietly(bool on)
    {
        this.on = on;
        ShowMarks();
    }

    public virtual void OnPointerClick(PointerEvent e)
    {
        if (CanUse)
            On = !On;
    }

    internal override void OnSwitched(bool on)
    {
        if (on)
            Join();
    }

    /// <summary>A cloned toggle refers to its group before the group knows it.</summary>
    void Join()
    {
        if (!group || group.Toggles.Contains(this))
            return;
        group.Toggles.Add(this);
        if (on)
            group.SwitchOthersOff(this);
    }

    void ShowMarks()
    {
        if (mark)
            mark.Active = on;
        if (offMark)
            offMark.Active = !on;
        if (group && group.OffMark)
            group.OffMark.Active = !group.AnyOn;
    }
}
