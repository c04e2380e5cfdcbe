namespace Engine;

/// <summary>A texture that cameras draw into, with depth and alpha.</summary>
public sealed class RenderTexture(int width, int height) : Texture(width, height, [])
{
}
