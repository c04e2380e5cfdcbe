namespace GameUI;

/// <summary>A marker that moves along a bar.</summary>
public class ScrollBottomPos : Component
{
    public RectPlace? Go;
    public RectPlace BK;

    float screenWidth;

    /// <summary>How far along the bar it is, from 0 to 1.</summary>
    public float Amount { set => Go!.AnchoredPosition = new(screenWidth * value, Go.AnchoredPosition.Y); }

    protected override void OnStarted()
    {
        screenWidth = BK.Width;
        if (!Go)
            Go = Object.Rect;
    }
}
