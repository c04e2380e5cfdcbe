namespace Game;

/// <summary>Shows the picture as through coloured glass.</summary>
public class QarnScreenColorMulti() : ImageEffectBase("Screen/Multiply")
{
    public Color color = Color.White;

    public static QarnScreenColorMulti? instance { get; private set; }

    protected override void OnCreated() => instance = this;
    protected override void SetValues(Material material, Texture source) => material.Color = color;
}
