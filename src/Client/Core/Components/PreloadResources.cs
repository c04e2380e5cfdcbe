namespace GameClient;

/// <summary>The resources that are loaded before the first screen.</summary>
public sealed class PreloadResources : Record
{
    public List<string> Paths = [];

    public void Preload()
    {
        foreach (var path in Paths)
            UResources.Load(path);
    }
}
