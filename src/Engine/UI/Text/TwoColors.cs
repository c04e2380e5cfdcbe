namespace Engine;

/// <summary>Blends the widget's colours from top to bottom.</summary>
public sealed class TwoColors : Component, IMeshEffect
{
    public Color Top { get; set; } = Color.White;
    public Color Bottom { get; set; } = Color.White;

    public void Change(WidgetMesh mesh) => throw new NotImplementedException();
}
