namespace Game;

/// <summary>Draws its camera's picture through a shader. It stays disabled on machines that are too slow.</summary>
/// <param name="usual">The default shader name, which a template can override.</param>
public abstract class ImageEffectBase(string usual) : ImageEffect
{
    /// <summary>The minimum <see cref="DeviceLevel.Score"/>.</summary>
    public int enableDeviceScore;
    public Shader? shader = Shader.Find(usual);

    Material? m_Material;

    public override bool IsSupported => shader && shader.IsSupported;

    protected override void OnEnabled()
    {
        if (DeviceLevel.Score < enableDeviceScore || !IsSupported)
            Active = false;
    }

    protected override void OnDisabled() => m_Material = null;

    protected override void Apply(RenderTexture source, RenderTexture? target)
    {
        var material = m_Material ? m_Material : m_Material = new(shader!);
        SetValues(material, source);
        Draw(source, target, material);
    }

    protected virtual void Draw(RenderTexture source, RenderTexture? target, Material material) => Blit.Draw(source, target, material);

    protected abstract void SetValues(Material material, Texture source);
}
