namespace Game;

/// <summary>A curve with its factor for each axis.</summary>
public class XYZCurveScale
{
    public Curve CurveX = new(), CurveY = new(), CurveZ = new();
    public float ScaleX, ScaleY, ScaleZ;

    public Vector3 Evaluate(float progress) => new(CurveX.At(progress) * ScaleX, CurveY.At(progress) * ScaleY, CurveZ.At(progress) * ScaleZ);
}
