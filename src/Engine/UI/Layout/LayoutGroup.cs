namespace Engine;

/// <summary>Places the rectangles below it. Hidden and ignored ones leave no gap.</summary>
public abstract class LayoutGroup : Component, ILayoutSize
{
    public float Left { get; set; }
    public float Top { get; set; }
    public float Right { get; set; }
    public float Bottom { get; set; }
    public Align Align { get; set; } = Align.TopLeft;

    public float MinWidth => throw new NotImplementedException();
    public float MinHeight => throw new NotImplementedException();
    public float PreferredWidth => throw new NotImplementedException();
    public float PreferredHeight => throw new NotImplementedException();
    public float FlexibleWidth => throw new NotImplementedException();
    public float FlexibleHeight => throw new NotImplementedException();
}
