namespace Engine;

/// <summary>Invisible, but takes the pointer's events; with corners only inside their polygon.</summary>
public sealed class HitArea : Widget
{
    public Vector2[] Corners { get; set; } = [];

    protected internal override void Fill(WidgetMesh mesh) { }
}
