namespace Game;

/// <summary>Turns the picture into its negative.</summary>
public class QarnScreenColorNegative() : ImageEffectBase("Screen/Negative")
{
    /// <summary>0 for the picture, 1 for the negative.</summary>
    public float m = 1;

    public static QarnScreenColorNegative? instance { get; private set; }

    protected override void OnCreated()
    {
        instance = this;
        Active = false;
    }

    protected override void SetValues(Material material, Texture source) => material.Set("_M", m);
}
