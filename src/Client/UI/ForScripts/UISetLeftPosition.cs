namespace GameUI;

/// <summary>Keeps the left edge of a widget where it is, however wide the widget gets.</summary>
public class UISetLeftPosition : Component
{
    public Place? posParent;
    public RectPlace? target;
    public float posX;

    protected override void OnFrame()
    {
        if (!posParent || !target)
            return;
        var (at, wanted) = (target.LocalPosition, target.Width / 2 + posX);
        if (at.X != wanted)
            target.LocalPosition = new(wanted, at.Y, at.Z);
    }
}
