namespace GameUI;

/// <summary>A raw image that knows its own size.</summary>
public class RowImage : RawImage
{
    public Vector2 OriginSize = new(100, 100);

    /// <summary>Takes its own size, whatever it was stretched to.</summary>
    public void SetOriginSize()
    {
        Rect.AnchorMax = Rect.AnchorMin;
        Rect.SizeOffset = OriginSize;
    }
}
