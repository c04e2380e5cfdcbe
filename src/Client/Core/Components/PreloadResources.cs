namespace GameClient;

/// <summary>What is loaded before the first screen, so that nothing has to be waited for later.</summary>
public sealed class PreloadResources : Record
{
    public List<string> Paths = [];

    public void Preload()
    {
        foreach (var path in Paths)
            UResources.Load(path);
    }
}
