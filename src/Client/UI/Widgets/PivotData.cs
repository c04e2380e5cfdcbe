namespace GameUI;

/// <summary>A rectangle and the pivot to give it.</summary>
public class PivotData
{
    public RectPlace rectTrans;
    public Vector2 pivot;

    public void SetData() => rectTrans.Pivot = pivot;
}
