namespace Engine;

/// <summary>A post-processing effect for the camera on its object. Several effects are applied in turn.</summary>
public abstract class ImageEffect : Component
{
    public virtual bool IsSupported => true;

    /// <param name="target">Null for the screen.</param>
    protected internal abstract void Apply(RenderTexture source, RenderTexture? target);
}
