namespace Engine;

/// <summary>A post-processing effect for the camera on its object. Several effects are applied in turn.</summary>
public abstract class ImageEffect : Component
{
    public virtual bool IsSupported => true;

    /// <summary>
    /// What the picture is only multiplied by, which needs no copy of it: half of a colour leaves it as it is, and a whole one makes it twice as
    /// bright. Null for an effect that draws the picture anew.
    /// </summary>
    /// <param name="aspect">The picture's width for each height.</param>
    protected internal virtual Material? Veil(float aspect) => null;

    /// <param name="target">Null for the screen.</param>
    protected internal virtual void Apply(RenderTexture source, RenderTexture? target) { }
}
