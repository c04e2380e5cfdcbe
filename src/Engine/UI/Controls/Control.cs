namespace Engine;

/// <summary>What a player can use: buttons, toggles, sliders, fields.</summary>
public abstract class Control : Component
{
    /// <summary>Off: shown paler, does not answer.</summary>
    public bool Usable { get; set; } = true;

    /// <summary>The widget that shows the control's state.</summary>
    public Widget? Face { get; set; }

    /// <summary>Usable itself and not switched off by a group above.</summary>
    public bool CanUse => throw new NotImplementedException();
}
