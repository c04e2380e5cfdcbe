namespace Game;

/// <summary>A part of a model that fades, and the value of its material that says how much of it is seen.</summary>
public class FadeInfo
{
    public Renderer renderer;
    public string property = "_AlphaValue";
}
