namespace Game;

/// <summary>The band that a point leaves behind it.</summary>
public class SuckerTrail : SweptTrail
{
    /// <summary>Measured along the object's local y axis, before scaling.</summary>
    public float Width;

    /// <summary>Scales the width from the newest row to the oldest.</summary>
    public Curve Curve = new(new CurveKey(0, 1));

    protected override int PointsInRow => 2;

    protected override void Measure(Span<Vector3> row)
    {
        var half = Place.Rotation * Vector3.Scale(new(0, Width / 2), Place.WorldScale);
        (row[0], row[1]) = (Place.Position + half, Place.Position - half);
    }

    protected override float PartOf(int row, int rows) => 1 - (float)row / rows;

    protected override Vector3 Shaped(ReadOnlySpan<Vector3> row, int point, float part) =>
        Maths.BlendFree((row[0] + row[1]) / 2, row[point], Curve.At(part));
}
