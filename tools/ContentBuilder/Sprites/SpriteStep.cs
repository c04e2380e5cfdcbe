namespace ContentBuilder.Sprites;

/// <summary>Draws the sprites into atlas pages.</summary>
sealed class SpriteStep : IBuildStep
{
    public string Name => "sprites";

    public IEnumerable<string> Inputs => ["sprites"];

    public void Run(string content, string output, Report report)
    {
    }
}
