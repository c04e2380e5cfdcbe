namespace Engine;

/// <summary>Changes the picture of the camera on its object after it was drawn; several work in a row.</summary>
public abstract class ImageEffect : Component
{
    public virtual bool IsSupported => true;

    /// <summary>Draws the picture from source to target.</summary>
    protected internal abstract void Apply(RenderTexture source, RenderTexture target);
}
