/*
 * Draws one texture as a single quad over the widget's rectangle. A setter that sees a new value
 * marks the widget, and its next Refresh calls Fill.
 */
namespace Engine;

/// <summary>Shows any texture, including render textures. Coordinates outside 0 to 1 repeat it.</summary>
public class RawImage : Widget
{
    Texture? texture;
    Rect part = new(0, 0, 1, 1);

    public Texture? Texture
    {
        get => texture;
        set
        {
            if (ReferenceEquals(texture, value))
                return;
            texture = value;
            MarkChanged();
        }
    }

    public Rect Part
    {
        get => part;
        set
        {
            if (part == value)
                return;
            part = value;
            MarkChanged();
        }
    }

    protected internal override Texture? PageTexture(int page) => texture ? texture : null;

    protected internal override void Fill(WidgetMesh mesh)
    {
        // Repeating is set on the texture itself, not on this widget. A part of (0, 0, 2, 1) has
        // Right 2 and shows the texture twice side by side.
        if (texture && (part.X < 0 || part.Y < 0 || part.Right > 1 || part.Top > 1))
            texture.Repeats = true;
        mesh.AddQuad(Rect.Area, part, Color);
    }
}
