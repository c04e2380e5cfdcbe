namespace Engine;

public enum ImageMode
{
    /// <summary>Sliced when the sprite has margins, else plain.</summary>
    Auto,
    Plain,
    Sliced,
    Tiled,
    Filled,
}
