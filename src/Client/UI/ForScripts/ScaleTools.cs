namespace ZorvPlugin.UI;

/// <summary>Makes its object as high as the parent, in its own proportions.</summary>
public sealed class ScaleTools : Component
{
    /// <summary>Defaults to the object's own rectangle, which is then fitted to its parent.</summary>
    public RectPlace? rect;
    public RectPlace? parentRect;

    /// <summary>Whether the scale is changed instead of the size.</summary>
    public bool ScaleObject;

    float scale;

    protected override void OnStarted()
    {
        if (!rect)
            (rect, parentRect) = (Object.Rect!, Object.Rect!.Parent as RectPlace);
        scale = parentRect!.Height / rect.SizeOffset.Y;
        if (ScaleObject)
            rect.LocalScale *= scale;
        else
            rect.SizeOffset *= scale;
    }
}
