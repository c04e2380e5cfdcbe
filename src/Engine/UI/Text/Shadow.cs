/*
 * Holds a colour, half-transparent black by default, and an offset of (0, -2).
 */
namespace Engine;

public sealed class Shadow : Component, IMeshEffect
{
    public Color Color { get; set; } = new(0, 0, 0, .5f);
    public Vector2 Offset { get; set; } = new(0, -2);

    public void Change(WidgetMesh mesh) => throw new NotImplementedException();
}
