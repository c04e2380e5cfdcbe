namespace GameUI;

/// <summary>A line from one sibling to another, or to the pointer while it has no end.</summary>
public class UILineItem : BaseItem
{
    /// <summary>Called when the pointer is lifted before the line has an end.</summary>
    public Action<UILineItem>? PointUp;
    public int lineWid = 10;

    public Place? StartPos { get; set; }
    public Place? EndPos { get; set; }

    RectPlace rectTran => (RectPlace)Place;

    public void SetData(Place? start, Place? end)
    {
        rectTran.Pivot = new(0, .5f);
        if (!start)
            return;
        SetStart(start);
        if (end)
            SetEnd(end);
    }

    public void SetStart(Place start)
    {
        StartPos = start;
        Lay(start.LocalPosition);
    }

    public void SetEnd(Place end)
    {
        if (!StartPos)
            return;
        EndPos = end;
        Lay(end.LocalPosition);
    }

    void Lay(Vector2 end)
    {
        var way = end - (Vector2)StartPos!.LocalPosition;
        rectTran.Size = new(way.Length, lineWid);
        Place.LocalPosition = StartPos.LocalPosition;
        Place.LocalAngles = new(0, 0, MathF.Atan2(way.Y, way.X) / Maths.ToRadians);
    }

    protected override void OnFrame()
    {
        if (!StartPos || EndPos)
            return;
        if (Input.PointerHeld)
            Lay(Place.Parent!.ToLocal(UI.Ins.Camera.ScreenToWorld(Input.Pointer)));
        else
            PointUp?.Invoke(this);
    }
}
