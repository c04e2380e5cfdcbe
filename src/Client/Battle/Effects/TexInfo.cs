namespace Game;

/// <summary>A look that a material can get.</summary>
public class TexInfo
{
    public Texture? Tex;
    public Color Color = Color.White;

    /// <summary>How often it is chosen, compared with the others.</summary>
    public int RandRate;
}
