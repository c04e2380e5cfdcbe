namespace Engine;

/// <summary>Sizes for a layout, set by hand; they win over those of the widget.</summary>
public sealed class LayoutSize : Component, ILayoutSize
{
    public bool Ignored { get; set; }
    public float MinWidth { get; set; } = -1;
    public float MinHeight { get; set; } = -1;
    public float PreferredWidth { get; set; } = -1;
    public float PreferredHeight { get; set; } = -1;
    public float FlexibleWidth { get; set; } = -1;
    public float FlexibleHeight { get; set; } = -1;
}
