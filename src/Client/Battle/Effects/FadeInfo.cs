namespace Game;

/// <summary>A part of a model that fades, and the material property that controls its visibility.</summary>
public class FadeInfo
{
    public Renderer renderer;
    public string property = "_AlphaValue";
}
