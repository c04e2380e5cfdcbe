namespace Engine;

/// <summary>The base class of buttons, toggles, sliders and text fields.</summary>
public abstract class Control : Component
{
    /// <summary>The alpha of a control that is not usable.</summary>
    internal const float Paler = .5f;

    /// <summary>A control that is not usable ignores input. It is shown paler unless it is grey.</summary>
    public bool Usable { get; set; } = true;

    /// <summary>The widget that shows the control's state; null means all its widgets.</summary>
    public Widget? Face { get; set; }

    /// <summary>Whether the control is usable, enabled and not blocked by a parent group.</summary>
    public bool CanUse => Usable && IsEnabled && Group.LetUse(Object);

    internal bool ShowsPaler(Widget widget) => !Usable && widget.Material != Material.Grey && (!Face || Face == widget);

    /// <summary>Called when the control gains or loses keyboard focus.</summary>
    internal virtual void OnSelected(bool selected) { }

    /// <summary>Called once a frame while the control has keyboard focus.</summary>
    internal virtual void OnKeys() { }
}
