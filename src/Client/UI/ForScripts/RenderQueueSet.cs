namespace GameUI;

/// <summary>Sets the render queue of these materials.</summary>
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
