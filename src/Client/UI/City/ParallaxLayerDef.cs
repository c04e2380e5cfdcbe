namespace GameUI;

/// <summary>How fast a layer of the city follows the finger: 1 goes with it, less seems farther away.</summary>
public sealed class ParallaxLayerDef
{
    public ParallaxLayer Layer;
    public float Speed;
}
