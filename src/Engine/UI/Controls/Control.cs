namespace Engine;

/// <summary>What a player can use: buttons, toggles, sliders, fields.</summary>
public abstract class Control : Component
{
    /// <summary>The alpha of what can't be used.</summary>
    internal const float Paler = .5f;

    /// <summary>Off: shown paler, does not answer.</summary>
    public bool Usable { get; set; } = true;

    /// <summary>The widget that shows the control's state; none for all widgets of the control.</summary>
    public Widget? Face { get; set; }

    /// <summary>Usable itself and not switched off by a group above.</summary>
    public bool CanUse => Usable && IsEnabled && Group.LetUse(Object);

    internal bool ShowsPaler(Widget widget) => !Usable && (!Face || Face == widget);

    /// <summary>The control has got the keyboard or lost it.</summary>
    internal virtual void OnSelected(bool selected) { }

    /// <summary>Once a frame while the control has the keyboard.</summary>
    internal virtual void OnKeys() { }
}
