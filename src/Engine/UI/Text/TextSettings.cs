namespace Engine;

public record struct TextSettings
{
    public Font Font { get; set; }
    public int Size { get; set; }
    public FontStyle Style { get; set; }
    public Color Color { get; set; }
    public Align Align { get; set; }
    public Vector2 Area { get; set; }
    public Vector2 Pivot { get; set; }
    public float LineHeight { get; set; }
    public bool Wraps { get; set; }
    public bool Rich { get; set; }
    public bool CutsOff { get; set; }

    /// <summary>Texture pixels a unit; quads are snapped to them.</summary>
    public float PixelsPerUnit { get; set; }
}
