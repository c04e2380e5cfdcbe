namespace GameClient;

/// <summary>Shows the rectangle of the clip area on its object, in the world.</summary>
public sealed class DebugRectMask2D : Component
{
    public Rect MaskRect;

    protected override void OnFrame()
    {
        var mask = Object.Get<ClipArea>();
        if (mask)
            MaskRect = mask.WorldArea;
    }
}
