namespace Engine;

/// <summary>How a text is set. Lengths are design units.</summary>
public record struct TextSettings
{
    public Font Font { get; set; }
    public int Size { get; set; }

    /// <summary>The text shrinks down to this size to fit; 0 keeps the size.</summary>
    public int SmallestSize { get; set; }
    public FontStyle Style { get; set; }
    public Color Color { get; set; }
    public Align Align { get; set; }

    /// <summary>Width and height of the area; 0 is without limit.</summary>
    public Vector2 Area { get; set; }

    /// <summary>The point of the area, in fractions, that positions count from.</summary>
    public Vector2 Pivot { get; set; }
    public float LineHeight { get; set; }

    /// <summary>Added between characters.</summary>
    public float Spacing { get; set; }
    public bool Wraps { get; set; }
    public bool Rich { get; set; }

    /// <summary>The colours of tags are darkened or lightened until they can be read where the text's own colour can.</summary>
    public bool AdaptsColors { get; set; }
    public bool CutsOff { get; set; }

    /// <summary>Texture pixels per unit; quads are snapped to these pixels.</summary>
    public float PixelsPerUnit { get; set; }

    /// <summary>The outline width; 0 for no outline.</summary>
    public float Outline { get; set; }
    public Color OutlineColor { get; set; }
}
