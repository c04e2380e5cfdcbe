namespace Game;

/// <summary>Draws its camera's picture through a shader. It stays off on machines that are too weak for it.</summary>
/// <param name="usual">The shader's name, unless a template gives another.</param>
public abstract class ImageEffectBase(string usual) : ImageEffect
{
    /// <summary>The least <see cref="DeviceLevel.Score"/> that it asks for.</summary>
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

    protected override void Apply(RenderTexture source, RenderTexture target)
    {
        var material = m_Material ? m_Material : m_Material = new(shader!);
        SetValues(material, source);
        Blit.Draw(source, target, material);
    }

    protected abstract void SetValues(Material material, Texture source);
}
