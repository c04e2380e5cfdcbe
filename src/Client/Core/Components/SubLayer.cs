namespace GameClient;

/// <summary>Objects that move into a battle's opening picture together.</summary>
public sealed class SubLayer
{
    public SceneObject[] Obj = [];

    /// <summary>Seconds until it starts.</summary>
    public float Interval;
    public Vector3 StartPos, EndPos;

    /// <summary>The duration of the move, in seconds.</summary>
    public float Time;

    /// <summary>The distance moved per second.</summary>
    public Vector3 speed;
    public bool IsReverse;
}
