namespace Engine;

/// <summary>A sprite, or a plain colour without one.</summary>
public class Image : Widget
{
    public Sprite? Sprite { get; set; }
    public ImageMode Mode { get; set; } = ImageMode.Auto;
    public FillMode FillMode { get; set; } = FillMode.LeftToRight;

    /// <summary>The visible part in <see cref="ImageMode.Filled"/>, 0 to 1.</summary>
    [TemplateName("fill")] public float FillAmount { get; set; } = 1;

    /// <summary>Cuts the picture to a circle, for portraits.</summary>
    public bool Round { get; set; }

    /// <summary>Keeps the sprite's proportions inside the rectangle.</summary>
    public bool KeepAspect { get; set; }

    /// <summary>Takes the sprite's own size.</summary>
    public void UseSpriteSize() => throw new NotImplementedException();

    protected internal override void Fill(WidgetMesh mesh) => throw new NotImplementedException();
}
