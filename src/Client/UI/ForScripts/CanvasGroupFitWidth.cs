namespace GameUI;

/// <summary>Records the x position of an object every frame.</summary>
public class CanvasGroupFitWidth : Component
{
    public RectPlace? target;
    public Place pos;
    public float minX, maxX = 350, minWidth = 740, maxWidth = 1440;

    public float current { get; private set; }

    protected override void OnLateFrame() => current = pos.LocalPosition.X;
}
