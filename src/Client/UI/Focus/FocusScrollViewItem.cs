using GameUI;

namespace ZorvPlugin.Focus;

/// <summary>A cell that its scroll view brings into view, however deeply it is nested in the content.</summary>
public class FocusScrollViewItem : Component
{
    /// <summary>The speed of the scrolling, as a multiple of the remaining distance per second.</summary>
    const float Pace = 8;

    /// <summary>The remaining distance at which the scrolling ends.</summary>
    const float Near = .5f;

    /// <summary>Seconds in which a list that has just opened may still put its rows in their places.</summary>
    const float Opening = .5f;

    public RectPlace? mRect;
    public ScrollView? mView;
    public RectPlace? mViewRect;

    /// <summary>Where the content was, shall be, and has been put.</summary>
    Vector3 startPos, targetPos, shownPos;

    bool hasArrived;
    double focusedAt;

    /// <summary>Whether the content is scrolling to the cell.</summary>
    public bool IsCanMove { get; set; }

    protected override void OnCreated()
    {
        if (!mRect)
            mRect = Object.Rect;
    }

    protected override void OnStarted() => FindView();

    void FindView()
    {
        if (mView)
            return;
        mView = Object.GetAbove<ScrollView>(hidden: true);
        mViewRect = mView ? mView.Object.Rect : null;
    }

    /// <summary>The scroll view in one of whose rows another one lies.</summary>
    internal static ScrollView? ViewAround(ScrollView view) => view.Place.Parent ? view.Place.Parent.Object.GetAbove<ScrollView>(hidden: true) : null;

    /// <summary>The row of an outer list that holds the cell's own list.</summary>
    FocusScrollViewItem? FindRow() =>
        mView && ViewAround(mView) && mView.Object.GetAbove<BaseLoopListItem>(hidden: true) is { } row ? row.Object.GetOrAdd<FocusScrollViewItem>() : null;

    /// <summary>Ends the scrolling that <see cref="UpdatePos"/> has begun.</summary>
    public void Stop()
    {
        IsCanMove = false;
        if (FindRow() is var row && row)
            row.Stop();
    }

    /// <summary>Scrolls just far enough to show the cell. Of a cell larger than the view, the upper left part is shown.</summary>
    public void UpdatePos()
    {
        FindView();
        if (FindRow() is var row && row)
            row.UpdatePos();
        if (!mView || !mRect || !mView.Content || !mViewRect)
            return;
        focusedAt = Time.RealNow;
        startPos = shownPos = mView.Content.LocalPosition;
        IsCanMove = true;
        Aim();
    }

    void Aim()
    {
        Rect cell = mRect!.Area, seen = mViewRect!.Area;
        var moved = mView!.Content!.LocalPosition - startPos;
        Vector3 low = mViewRect.ToLocal(mRect.ToWorld(new(cell.X, cell.Y))) - moved, high = mViewRect.ToLocal(mRect.ToWorld(new(cell.Right, cell.Top))) - moved;
        float x = 0, y = 0;
        if (mView.Horizontal)
            x = low.X < seen.X ? seen.X - low.X : Math.Min(seen.Right - high.X, 0);
        if (mView.Vertical)
            y = high.Y > seen.Top ? seen.Top - high.Y : Math.Max(seen.Y - low.Y, 0);
        mView.Stop();
        targetPos = startPos + new Vector3(x, y);
        hasArrived = false;
    }

    protected override void OnFrame()
    {
        if (!IsCanMove || !mView || !mView.Content)
            return;
        if (Time.RealNow < focusedAt + Opening && Input.Wheel == 0 && !Input.PointerHeld)
        {
            if (mView.Content.LocalPosition != shownPos)
                startPos = shownPos = mView.Content.LocalPosition;
            Aim();
        }
        if (hasArrived)
            return;
        // Whoever scrolls meanwhile, by the wheel for example, keeps the list.
        hasArrived = mView.Content.LocalPosition != shownPos || (targetPos - shownPos).Length < Near;
        if (!hasArrived)
            mView.Content.LocalPosition = shownPos = Maths.Blend(shownPos, targetPos, Time.RealDelta * Pace);
    }
}
