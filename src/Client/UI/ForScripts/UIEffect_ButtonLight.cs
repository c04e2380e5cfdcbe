using Game;

namespace GameUI;

/// <summary>Two lights that run round a rectangle, always opposite each other.</summary>
public class UIEffect_ButtonLight : Component
{
    public MoveByPolygon topLeft, bottomRight;
    public RectPlace target;

    protected override void OnCreated()
    {
        var (x, y) = (target.Width / 2, target.Height / 2);
        ReadOnlySpan<Vector3> corners = [new(-x, y), new(x, y), new(x, -y), new(-x, -y)];
        for (var i = 0; i < 4; i++)
            (topLeft.Polygon[i], bottomRight.Polygon[i]) = (corners[i], corners[(i + 2) % 4]);
    }
}
