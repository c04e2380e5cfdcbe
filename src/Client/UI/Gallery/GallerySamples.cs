namespace GameUI;

/// <summary>Fills its object with a copy of the template for each sample.</summary>
public sealed class GallerySamples : Component
{
    public SceneObject Template;
    public List<string> Samples = [];

    protected override void OnCreated()
    {
        foreach (var sample in Samples)
            Template.Clone(Place).Get<IGallerySample>()!.Show(sample);
    }
}
