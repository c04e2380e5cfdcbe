namespace GameUI;

/// <summary>Draws all that wears these materials at one place among what is transparent.</summary>
public class RenderQueueSet : Component
{
    public List<Material> materials = [];
    public int renderQueue = Material.FirstTransparent;

    protected override void OnStarted()
    {
        foreach (var material in materials)
            material.Queue = renderQueue;
    }
}
