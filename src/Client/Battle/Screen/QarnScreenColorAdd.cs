/*
 * Keeps a colour that the base class hands to the material through SetValues each time it draws
 * the picture.
 */
namespace Game;

/// <summary>Adds a colour to the picture.</summary>
public class QarnScreenColorAdd() : ImageEffectBase("Screen/Add")
{
    public Color color = Color.White;

    public static QarnScreenColorAdd? instance { get; private set; }

    protected override void OnCreated() => instance = this;
    protected override void SetValues(Material material, Texture source) => material.Color = color;
}
