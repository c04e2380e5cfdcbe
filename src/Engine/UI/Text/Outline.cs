namespace Engine;

/// <summary>A line round the characters of the text, or the shape of the image, on the same object.</summary>
public sealed class Outline : Component
{
    public Color Color { get; set; } = Color.Black;
    public float Width { get; set; } = 3;
}
