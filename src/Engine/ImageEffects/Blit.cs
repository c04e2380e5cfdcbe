namespace Engine;

/// <summary>Draws whole pictures through a material.</summary>
public static class Blit
{
    public static void Draw(Texture source, RenderTexture? target, Material? material = null) => throw new NotImplementedException();
}
