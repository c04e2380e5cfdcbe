namespace GameUI;

/// <summary>The speed of a layer of the city. With 1 it follows the finger; slower layers seem farther away.</summary>
public sealed class ParallaxLayerDef
{
    public ParallaxLayer Layer;
    public float Speed;
}
