namespace GameUI;

/// <summary>
/// Turns a ring of <see cref="RotateItem"/>s as the player drags or swipes, until one of them stands in front.
/// </summary>
public class RotateController : Component, IPointerDown, IPointerUp, IDrag
{
    const float SwipeWidth = 10, Arrived = .1f;

    /// <summary>The object that turns the ring.</summary>
    public Place center;

    /// <summary>Degrees for each pixel of a drag.</summary>
    public float adjust = 1;

    /// <summary>A touch that lasts longer is not a swipe.</summary>
    public float maxTime = .5f;

    /// <summary>About how many seconds the ring takes to come to rest.</summary>
    public float duration = .1f;

    double lastTime;
    float lastX, checkSpeed;
    RotateItem? front;

    /// <summary>Whether the ring is settling, and whether a button started the move, which blocks touches.</summary>
    bool doCheck, doNext;

    public RotateItem? Front
    {
        get => front ? front : front = GetFrontItem(0);
        set
        {
            if (!value)
                return;
            if (front && front != value)
                front.SetFront(false);
            value.SetFront(true);
            front = value;
            doCheck = true;
        }
    }

    public static RotateItem? GetFrontItem(int index) => GetSortList() is var list && index < list.Count ? list[index] : null;

    /// <summary>Returns the items in ring order, starting with the one nearest to the viewer.</summary>
    public static List<RotateItem> GetSortList()
    {
        RotateItem? next = null;
        foreach (var item in RotateItem.rList)
            if (!next || item.posZ > next.posZ)
                next = item;
        var sorted = new List<RotateItem>();
        for (; next && !sorted.Contains(next); next = next.nextItem)
            sorted.Add(next);
        return sorted;
    }

    void IPointerDown.OnPointerDown(PointerEvent e) => OnButton(true);
    void IPointerUp.OnPointerUp(PointerEvent e) => OnButton(false);
    void IDrag.OnDrag(PointerEvent e) => OnMove(new(e.Moved.X, e.Moved.Y));

    public void OnMove(Vector3 delta) => Turn(center.LocalAngles.Y - delta.X * adjust);

    public void OnButton(bool pressed)
    {
        if (doNext)
            return;
        if (pressed)
        {
            lastTime = Time.Now;
            lastX = Input.Pointer.X;
            doCheck = false;
            return;
        }
        var moved = Input.Pointer.X - lastX;
        if (MathF.Abs(moved) > SwipeWidth && Time.Now - lastTime < maxTime)
            ShowNextOne(moved < 0);
        else
            Front = GetFrontItem(0);
    }

    public void ShowNext(bool right)
    {
        doNext = true;
        ShowNextOne(right);
    }

    public void ShowNextOne(bool right)
    {
        var ring = GetSortList();
        if (ring.Count > 2)
            Front = ring[ring[1].Place.Position.X > 0 == right ? 1 : 2];
        else if (ring.Count == 2)
            Front = ring[1];
        else
            doNext = false;
        if (ring.Count == 0)
            return;
        if (right)
        {
            var last = ring[^1].OffsetPos;
            for (var i = ring.Count - 1; i > 0; i--)
                ring[i].OffsetPos = ring[i - 1].OffsetPos;
            ring[0].OffsetPos = last;
        }
        else
        {
            var first = ring[0].OffsetPos;
            for (var i = 0; i < ring.Count - 1; i++)
                ring[i].OffsetPos = ring[i + 1].OffsetPos;
            ring[^1].OffsetPos = first;
        }
    }

    /// <summary>Turns the ring until the item stands in front.</summary>
    public void ShowItem(RotateItem? item) => Front = item;

    /// <summary>Brings an item to the front at once, or as soon as it is initialised.</summary>
    public void ShowItemImmediately(RotateItem? item)
    {
        if (!item)
            return;
        Front = item;
        center.LocalAngles = item.frontRot;
        if (!item.IsInit)
            item.onInit.Add(() => ShowItemImmediately(item));
    }

    protected override void OnLateFrame() => CheckFrontPos();

    public void CheckFrontPos()
    {
        if (!doCheck && !doNext || !Front)
            return;
        var (now, wanted) = (center.LocalAngles.Y, Front.frontRot.Y);
        if (MathF.Abs(Maths.AngleBetween(now, wanted)) < Arrived)
        {
            center.LocalAngles = Front.frontRot;
            doCheck = doNext = false;
            checkSpeed = 0;
        }
        else
            Turn(Maths.SmoothAngle(now, wanted, ref checkSpeed, duration));
    }

    void Turn(float angle) => center.LocalAngles = new(center.LocalAngles.X, angle, center.LocalAngles.Z);
}
