namespace GameUI;

/// <summary>A page of <see cref="VictoryNextPrevControl"/>: it slides in from one side and out to the other.</summary>
public sealed class MoveLRControl : Component
{
    const float Near = .001f;

    /// <summary>How far from the middle it waits.</summary>
    public float offsetX = 2000;
    public float smoothTime = .5f;

    /// <summary>Its place: 0 is shown, below waits on the left, above on the right.</summary>
    public int curDirect;

    Vector3 curPos;
    float speed, curToX;
    bool isUpdate;

    public bool IsStop => !isUpdate;

    public void SetInit()
    {
        if (curDirect == 0)
            return;
        Place.LocalPosition = new(curDirect < 0 ? -offsetX : offsetX, 0, 0);
        Object.Active = true;
    }

    /// <summary>Takes the next place; true when it comes into sight or leaves it.</summary>
    public bool IsSelect(bool goLeft)
    {
        var old = curDirect;
        curDirect += goLeft ? -1 : 1;
        return old == 0 || curDirect == 0;
    }

    /// <summary>After <see cref="IsSelect"/>: it comes into sight.</summary>
    public bool IsEnter(bool goLeft) => curDirect == 0;

    public void SetMove(bool goLeft)
    {
        var side = goLeft ? offsetX : -offsetX;
        (curPos, curToX) = IsEnter(goLeft) ? (new(side, 0, 0), 0) : (Vector3.Zero, -side);
        speed = 0;
        isUpdate = true;
    }

    protected override void OnFrame()
    {
        if (!isUpdate)
            return;
        curPos.X = Maths.Smooth(curPos.X, curToX, ref speed, smoothTime);
        Place.LocalPosition = curPos;
        isUpdate = MathF.Abs(curPos.X - curToX) >= Near;
    }
}
