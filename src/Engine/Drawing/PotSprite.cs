using System.Runtime.InteropServices;

namespace Engine;

/// <summary>
/// A textured quad in the world or among widgets. It fills its rectangle; without one it has its sprite's size at .1 world units per
/// design pixel.
/// </summary>
public class PotSprite : Renderer
{
    readonly WidgetMesh quad = new();

    public Sprite? Sprite { get; set; }
    public Color Color { get; set; } = Color.White;

    Rect Area
    {
        get
        {
            if (Object.Rect is { } rect)
                return rect.Area;
            var size = Sprite ? Sprite.Size * .1f : Vector2.One;
            return new(-size.X / 2, -size.Y / 2, size.X, size.Y);
        }
    }

    internal override (Vector3 Center, float Radius) Bounds
    {
        get
        {
            var (area, toWorld) = (Area, Place.LocalToWorld);
            return (toWorld.Point(area.Center), toWorld.Direction(area.Size / 2).Length);
        }
    }

    internal override void Draw(Batch batch, Camera camera)
    {
        quad.Clear();
        quad.AddQuad(Area, Sprite ? Sprite.UV : new Rect(0, 0, 1, 1), Color);
        batch.Add(CollectionsMarshal.AsSpan(quad.Vertices), Place.LocalToWorld, 1, Sprite ? Sprite.Texture : null, SharedMaterial, depth: Depth.Tested);
    }
}
