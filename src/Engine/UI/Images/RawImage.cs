namespace Engine;

/// <summary>Any texture, also one that cameras draw into. Its part may reach outside 0 to 1 and repeats there.</summary>
public class RawImage : Widget
{
    public Texture? Texture { get; set; }
    public Rect Part { get; set; } = new(0, 0, 1, 1);

    protected internal override void Fill(WidgetMesh mesh) => throw new NotImplementedException();
}
