namespace Game;

public class TexInfo
{
    public Texture? Tex;
    public Color Color = Color.White;

    /// <summary>The weight of this entry in the random choice.</summary>
    public int RandRate;
}
