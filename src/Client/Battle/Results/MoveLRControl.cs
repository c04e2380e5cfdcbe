namespace GameUI;

/// <summary>A page of <see cref="VictoryNextPrevControl"/>: it slides in from one side and out to the other.</summary>
public sealed class MoveLRControl : Component
{
    const float Near = .001f;

    /// <summary>The distance from the centre at which a hidden page waits.</summary>
    public float offsetX = 2000;
    public float smoothTime = .5f;

    /// <summary>The page's position: 0 is shown, negative is to the left and positive to the right.</summary>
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

    /// <summary>Shifts the page by one position and returns whether it enters or leaves the view.</summary>
    public bool IsSelect(bool goLeft)
    {
        var old = curDirect;
        curDirect += goLeft ? -1 : 1;
        return old == 0 || curDirect == 0;
    }

    /// <summary>Whether the page is entering the view; valid after <see cref="IsSelect"/>.</summary>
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
