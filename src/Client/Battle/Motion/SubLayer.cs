namespace Game;

/// <summary>Objects that move together.</summary>
public class SubLayer
{
    public SceneObject[] Obj = [];

    /// <summary>Seconds until they start.</summary>
    public float Interval;
    public Vector3 StartPos, EndPos;

    /// <summary>Seconds that one object needs; several are faster by their number.</summary>
    public float Time;
    public bool IsReverse;
}
