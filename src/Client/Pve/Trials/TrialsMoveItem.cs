namespace GameUI;

/// <summary>A place on the carousel of the trials. When the carousel turns, the items trade their resting places.</summary>
public sealed class TrialsMoveItem : Component
{
    const float SmoothTime = .25f;

    /// <summary>Within this distance of its target an item takes input again, while it glides the rest of the way.</summary>
    const float Near = 40;

    /// <summary>The enabled items in slot order.</summary>
    public static readonly List<TrialsMoveItem> gMoveItems = [];

    public int curIndex;

    /// <summary>How far back its resting place lies.</summary>
    public float depth;
    public float orignScale = 1;

    /// <summary>The scale that is added at the front.</summary>
    public float offsetScale;

    /// <summary>Takes the clicks at the front; <see cref="goTurn"/> takes them elsewhere.</summary>
    public SceneObject ray;
    public SceneObject goTurn;
    public Image? alphaMask;
    public Image? darkMask;

    Vector3 mCurPos;
    Vector3 position;
    Vector3 mTargetItemPos;
    Vector3 moveSpeed;
    float mTargetScale;
    float scaleSpeed;
    float mMoveDis;
    int mOffsetIndex;
    bool mIsMove;

    public bool IsMove => mIsMove;

    static float minPosZ;
    static float maxPosZ;

    protected override void OnEnabled()
    {
        gMoveItems.Insert(Math.Min(curIndex, gMoveItems.Count), this);
        MeasureDepth();
    }

    protected override void OnDisabled()
    {
        gMoveItems.Remove(this);
        MeasureDepth();
    }

    protected override void OnCreated()
    {
        position = mTargetItemPos = mCurPos = new(Object.Rect!.AnchoredPosition.X, Object.Rect.AnchoredPosition.Y, depth);
        mTargetScale = orignScale;
    }

    static void MeasureDepth()
    {
        minPosZ = float.MaxValue;
        maxPosZ = float.MinValue;
        foreach (var item in gMoveItems)
        {
            minPosZ = Math.Min(minPosZ, item.depth);
            maxPosZ = Math.Max(maxPosZ, item.depth);
        }
    }

    static int GetTransIndex(int index) => (index % gMoveItems.Count + gMoveItems.Count) % gMoveItems.Count;

    TrialsMoveItem SlotAt(int offset) => gMoveItems[GetTransIndex(offset + curIndex)];

    /// <summary>Turns the whole carousel, unless it still moves.</summary>
    public static void TurnAll(int slots)
    {
        if (gMoveItems.Exists(item => item.IsMove))
            return;
        foreach (var item in gMoveItems)
            item.MoveItem(true, slots - 1);
    }

    public void TurnToFront() => TurnAll(-mOffsetIndex - curIndex);

    public void MoveItem(bool isRight, int offsetAdd)
    {
        if (!mIsMove)
            MoveTo(mOffsetIndex + offsetAdd + (isRight ? 1 : -1));
    }

    public void MoveItemImmediately(bool isRight, int offsetAdd)
    {
        MoveItem(isRight, offsetAdd);
        position = mTargetItemPos;
        Show(smoothly: false);
    }

    /// <summary>Follows a drag; 1 is a whole slot.</summary>
    public void MoveItemDown(float moveDis)
    {
        mMoveDis = Math.Clamp(mMoveDis + moveDis, -1, 1);
        var from = SlotAt(mOffsetIndex);
        var to = SlotAt(mOffsetIndex + (mMoveDis >= 0 ? 1 : -1));
        mTargetItemPos = Maths.Blend(from.mCurPos, to.mCurPos, MathF.Abs(mMoveDis));
        mTargetScale = Maths.Blend(from.orignScale, to.orignScale, MathF.Abs(mMoveDis));
        mIsMove = true;
    }

    /// <summary>Ends a drag on the next slot, or with <paramref name="isBack"/> on the one where it began.</summary>
    public void MoveItemUp(bool isBack) => MoveTo(mOffsetIndex + (isBack ? 0 : Math.Sign(mMoveDis)));

    void MoveTo(int offset)
    {
        mOffsetIndex = GetTransIndex(offset);
        var slot = SlotAt(mOffsetIndex);
        mTargetItemPos = slot.mCurPos;
        mTargetScale = slot.orignScale;
        mMoveDis = 0;
        mIsMove = true;
    }

    protected override void OnFrame()
    {
        if (!mIsMove && Vector3.Distance(position, mTargetItemPos) < .1f)
            return;
        position = Maths.Smooth(position, mTargetItemPos, ref moveSpeed, SmoothTime);
        Show(smoothly: true);
    }

    void Show(bool smoothly)
    {
        var back = maxPosZ > minPosZ ? (position.Z - minPosZ) / (maxPosZ - minPosZ) : 0;
        var scale = mTargetScale + (1 - back) * offsetScale;
        Object.Rect!.AnchoredPosition = (Vector2)position;
        Place.LocalScale = Vector3.One * (smoothly ? Maths.Smooth(Place.LocalScale.X, scale, ref scaleSpeed, SmoothTime) : scale);
        if (alphaMask)
            alphaMask.Color = alphaMask.Color.WithAlpha(1 - .2f * back);
        if (darkMask)
            darkMask.Color = darkMask.Color.WithAlpha(.3f * back);
        var behind = 0;
        foreach (var item in gMoveItems)
            if (item.position.Z > position.Z)
                behind++;
        Place.Index = behind;

        if (!mIsMove || Vector3.Distance(position, mTargetItemPos) > Near)
            return;
        mIsMove = false;
        ray.Active = mTargetItemPos.Z - minPosZ <= 1;
        goTurn.Active = !ray.Active;
    }
}
