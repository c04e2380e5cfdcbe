namespace ZorvPlugin.UI;

/// <summary>Marks the button of a drop-down list.</summary>
public sealed class DropDownButton : Component;
