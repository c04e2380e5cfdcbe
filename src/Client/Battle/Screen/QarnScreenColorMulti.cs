namespace Game;

/// <summary>Multiplies the picture by a colour, and around a point by a light as well.</summary>
public class QarnScreenColorMulti : ImageEffect
{
    readonly Material veil = new(Shader.Find("Screen/Multiply")!);

    public Color color = Color.White;

    /// <summary>How much of the colour there is, from 0 to 1.</summary>
    internal float Strength { get; set; } = 1;

    /// <summary>The light's point in shares of the picture.</summary>
    internal Vector2 Center { get; set; }
    internal Color Light { get; set; } = Color.White;

    public static QarnScreenColorMulti? instance { get; private set; }

    protected override void OnCreated() => instance = this;

    protected override Material Veil(float aspect)
    {
        veil.Color = Maths.Blend(Color.White, color, Strength);
        veil.Set("_Light", Light);
        veil.Set("_Center", new Vector4(Center.X, Center.Y, aspect, 0));
        return veil;
    }
}
