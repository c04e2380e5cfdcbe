namespace Game;

/// <summary>Multiplies the picture by a colour.</summary>
public class QarnScreenColorMulti() : ImageEffectBase("Screen/Multiply")
{
    public Color color = Color.White;

    public static QarnScreenColorMulti? instance { get; private set; }

    protected override void OnCreated() => instance = this;
    protected override void SetValues(Material material, Texture source) => material.Color = color;
}
