namespace GameUI;

/// <summary>Turns the pages of a victory by a swipe, or by its two buttons.</summary>
public sealed class VictoryNextPrevControl : Component
{
    const float Least = .01f;

    public SceneObject LeftBtn, RightBtn;
    public MoveLRControl[] nextPrevControl = [];
    public int maxIndex;

    public SceneObject[] displayObject = [];

    /// <summary>The slowest swipe that turns a page, in screen widths per second, scaled by <see cref="sliderFactor"/>.</summary>
    public float moveSpeed = .3f;
    public float sliderFactor = 4;

    int curIndex;
    bool isDown;
    float mPrevPosX, screenWidth, mMoveCount;
    double mDownTime;

    protected override void OnCreated() => screenWidth = App.Width;

    protected override void OnStarted()
    {
        foreach (var page in nextPrevControl)
            page.SetInit();
        foreach (var shown in displayObject)
            shown.Active = true;
    }

    protected override void OnFrame()
    {
        if (Input.PointerPressed && IsAllStop())
            (isDown, mPrevPosX, mDownTime, mMoveCount) = (true, Input.Pointer.X, Time.Now, 0);
        if (!isDown)
            return;
        var moved = MoveDisByScreen(Input.Pointer.X - mPrevPosX);
        if (MathF.Abs(moved) > Least)
        {
            mMoveCount += moved;
            mPrevPosX = Input.Pointer.X;
        }
        if (!Input.PointerReleased)
            return;
        isDown = false;
        if (MathF.Abs(mMoveCount) > moveSpeed * (Time.Now - mDownTime))
            SetLeftOrRight(mMoveCount <= 0);
    }

    /// <param name="goLeft">True moves the pages left, to the next page.</param>
    public void SetLeftOrRight(bool goLeft)
    {
        if (goLeft ? curIndex >= maxIndex : curIndex <= 0)
            return;
        foreach (var page in GetMoveItems(goLeft))
            page.SetMove(goLeft);
        curIndex += goLeft ? 1 : -1;
        SetActiveBtn(goLeft);
    }

    /// <summary>Shifts all pages and returns those that enter or leave the view.</summary>
    public List<MoveLRControl> GetMoveItems(bool goLeft) => [.. nextPrevControl.Where(page => page.IsSelect(goLeft))];

    public void SetActiveBtn(bool goLeft)
    {
        (goLeft ? LeftBtn : RightBtn).Active = true;
        if (goLeft && curIndex >= maxIndex)
            RightBtn.Active = false;
        else if (!goLeft && curIndex < 1)
            LeftBtn.Active = false;
    }

    public bool IsAllStop() => Array.TrueForAll(nextPrevControl, page => page.IsStop);

    public float MoveDisByScreen(float movePos) => movePos / (screenWidth * sliderFactor);
}
