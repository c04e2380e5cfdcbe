namespace Game;

/// <summary>Drifts from one point to another and begins again, in real time.</summary>
public class CloudMove : Component
{
    public Vector3 StartPos, EndPos;

    /// <summary>1 forwards, -1 backwards.</summary>
    public int Direction = 1;

    /// <summary>The current position between the two points.</summary>
    public float Pos;

    /// <summary>Seconds from one point to the other.</summary>
    public float LoopTime;
    public bool canMove;

    public void StartMove() => canMove = true;

    protected override void OnFrame()
    {
        if (!canMove || LoopTime <= 0)
            return;
        Pos += RealTime.deltaTime * Direction / LoopTime;
        if (Direction > 0 && Pos > 1)
            Pos -= (int)Pos;
        else if (Direction < 0 && Pos < 0)
            Pos += 1 - (int)Pos;
        Place.LocalPosition = Maths.Blend(StartPos, EndPos, Pos);
    }
}
