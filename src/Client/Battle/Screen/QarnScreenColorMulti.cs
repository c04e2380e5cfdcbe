namespace Game;

/// <summary>Multiplies the picture by a colour, and around a point by a light as well.</summary>
public class QarnScreenColorMulti() : ImageEffectBase("Screen/Multiply")
{
    public Color color = Color.White;

    /// <summary>How much of the colour there is, from 0 to 1.</summary>
    internal float Strength { get; set; } = 1;

    /// <summary>The light's point in shares of the picture.</summary>
    internal Vector2 Center { get; set; }
    internal Color Light { get; set; } = Color.White;

    public static QarnScreenColorMulti? instance { get; private set; }

    protected override void OnCreated() => instance = this;

    protected override void SetValues(Material material, Texture source)
    {
        material.Color = Maths.Blend(Color.White, color, Strength);
        material.Set("_Light", Light);
        material.Set("_Center", new Vector4(Center.X, Center.Y, (float)source.Width / source.Height, 0));
    }
}
