/*
 * Makes a weighted draw among the looks whenever the object is enabled, then writes the winner's
 * texture and colour into the renderer's material. An empty list leaves the material as it was.
 */
namespace Game;

/// <summary>Gives its object one of several looks each time it is shown.</summary>
public class RandomTexOnEnable : Component
{
    public TexInfo[] Texs = [];
    public Renderer? renderer;
    public string TexNameID = "_MainTex", ColorNameID = "_Color";

    protected override void OnEnabled()
    {
        if (!renderer)
            renderer = Object.Get<Renderer>()!;
        var sum = 0;
        foreach (var look in Texs)
            sum += look.RandRate;
        var drawn = RandomStream.Looks.Range(0, sum);
        // With rates 1 and 3, a draw of 0 takes the first look and 1 to 3 take the second.
        foreach (var look in Texs)
        {
            drawn -= look.RandRate;
            if (drawn >= 0)
                continue;
            renderer.Material.Set(TexNameID, look.Tex);
            renderer.Material.Set(ColorNameID, look.Color);
            return;
        }
    }
}
