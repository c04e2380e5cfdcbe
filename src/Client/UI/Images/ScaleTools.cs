namespace ZorvPlugin.UI;

/// <summary>Makes its object as high as the parent, in its own proportions.</summary>
public sealed class ScaleTools : Component
{
    /// <summary>Its own by default, then with the parent's.</summary>
    public RectPlace? rect;
    public RectPlace? parentRect;

    /// <summary>By its scale, not by its size.</summary>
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
