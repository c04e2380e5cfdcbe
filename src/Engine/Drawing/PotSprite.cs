namespace Engine;

/// <summary>A textured quad, in the world or between widgets; hidden when switched off.</summary>
public class PotSprite : Renderer
{
    public Sprite? Sprite { get; set; }
    public Color Color { get; set; } = Color.White;
}
