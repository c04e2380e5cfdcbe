namespace Game;

/// <summary>Takes colour out of the picture.</summary>
public class QarnLuminance() : ImageEffectBase("Screen/Saturation")
{
    /// <summary>1 leaves all colours, 0 only greys.</summary>
    public float saturation = 1;

    /// <summary>The weight of each channel in the grey value.</summary>
    public float R = .22f, G = .707f, B = .071f;

    public static QarnLuminance? ins { get; private set; }

    protected override void OnCreated() => ins = this;

    protected override void SetValues(Material material, Texture source)
    {
        material.Set("_Saturation", saturation);
        material.Set("_R", R);
        material.Set("_G", G);
        material.Set("_B", B);
    }
}
