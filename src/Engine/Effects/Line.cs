namespace Engine;

/// <summary>A straight band between two points.</summary>
public sealed class Line : Renderer
{
    public Vector3 From { get; set; }
    public Vector3 To { get; set; }
    public float StartWidth { get; set; } = 1;
    public float EndWidth { get; set; } = 1;
    public Color StartColor { get; set; } = Color.White;
    public Color EndColor { get; set; } = Color.White;
    public bool InWorld { get; set; } = true;
}
