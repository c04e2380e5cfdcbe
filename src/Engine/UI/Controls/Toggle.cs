namespace Engine;

public class Toggle : Control, IPointerClick
{
    bool on;
    SceneObject? mark, offMark;
    ToggleGroup? group;

    /// <summary>
    /// Handlers run at once, also when code sets it, but only on a real change. The last one of a group that must have one
    /// stays on.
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

    /// <summary>Joining while it is on switches the others off.</summary>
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

    /// <summary>Only the look; no handlers, no other toggles.</summary>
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

    /// <summary>A copy has its group before the group has it.</summary>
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
    }
}
