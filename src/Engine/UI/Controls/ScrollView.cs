namespace Engine;

/// <summary>
/// Moves its content under a viewport that clips it, with a swing after the finger has left. Unless told otherwise, the
/// content is the first object below without a widget of its own.
/// </summary>
public class ScrollView : Component, IDragStart, IDrag, IDragEnd, IWheel
{
    /// <summary>The part of the speed that is left after a second, and the time in which the content springs back.</summary>
    const float Slide = .135f, SpringTime = .1f;

    /// <summary>Pixels of a wheel step, and the part of the way that is made up in a second.</summary>
    const float WheelStep = 120, WheelPace = 18;

    RectPlace? content;
    Vector2 dragFrom, contentFrom, last, told, wheeled;
    float barValue;
    bool isDragged;

    /// <summary>Lies in the viewport, which is its parent. It grows away from its start: the top, the left.</summary>
    public RectPlace? Content
    {
        get => content;
        set
        {
            content = value;
            if (IsEnabled)
                AlignContent();
        }
    }

    /// <summary>None: the scroll view's own rectangle.</summary>
    public RectPlace? Viewport { get; set; }
    public bool Horizontal { get; set; }
    public bool Vertical { get; set; } = true;

    /// <summary>Goes on for a while when the finger has left.</summary>
    public bool Inertia { get; set; } = true;

    /// <summary>Gives way beyond the ends and springs back; else it stops there.</summary>
    public bool Elastic { get; set; } = true;
    public ScrollBar? Bar { get; set; }

    /// <summary>Canvas pixels a second.</summary>
    public Vector2 Speed { get; set; }

    /// <summary>In fractions: vertical 1 is the top, 0 the bottom; code may write beyond.</summary>
    public Vector2 Position
    {
        get
        {
            if (!Content)
                return Vector2.Up;
            Rect content = ContentArea, view = View.Area;
            return new Vector2(
                content.Width > view.Width ? (view.X - content.X) / (content.Width - view.Width) : 0,
                content.Height > view.Height ? (view.Y - content.Y) / (content.Height - view.Height) : 1);
        }
        set
        {
            if (!Content)
                return;
            Rect content = ContentArea, view = View.Area;
            var to = new Vector2(
                content.Width > view.Width ? view.X - value.X * (content.Width - view.Width) : content.X,
                content.Height > view.Height ? view.Y - value.Y * (content.Height - view.Height) : content.Y);
            Stop();
            MoveContent(to - new Vector2(content.X, content.Y));
        }
    }

    /// <summary>Raised once a frame when the content has moved, whoever moved it.</summary>
    public Event<Vector2> Scrolled { get; } = new();

    RectPlace View => Viewport ? Viewport : (RectPlace)Place;

    Vector2 ContentPosition => content!.LocalPosition;
    bool HasViewAbove => Place.Parent is { } parent && parent && parent.Object.GetAbove<ScrollView>();

    /// <summary>The content in the view's own space.</summary>
    Rect ContentArea
    {
        get
        {
            var area = Content!.Area;
            Vector3 at = Content.LocalPosition, scale = Content.LocalScale;
            return new Rect(at.X + area.X * scale.X, at.Y + area.Y * scale.Y, area.Width * scale.X, area.Height * scale.Y);
        }
    }

    public void Stop() => Speed = wheeled = Vector2.Zero;

    /// <summary>Movement along the other axis belongs to the objects above, scroll views for instance.</summary>
    bool IPointerHandler.Takes(PointerEvent e)
    {
        if (isDragged)
            return true;
        if (e.Wheel != 0)
            return Vertical || !HasViewAbove;
        var way = e.Position - e.PressPosition;
        return MathF.Abs(way.X) > MathF.Abs(way.Y) ? Horizontal : Vertical;
    }

    public virtual void OnDragStart(PointerEvent e)
    {
        if (!Content)
            return;
        Stop();
        isDragged = true;
        var way = e.Position - e.PressPosition;
        Hold(e, e.PressPosition + way.Normalized * Math.Min(way.Length, Pointers.DragDistance));
    }

    public virtual void OnDrag(PointerEvent e)
    {
        if (!Content || !isDragged || !Pointers.TryFind(View, e.Position, e.PressCamera, out var point))
            return;
        // Code has placed the content anew: the drag goes on from there.
        if (ContentPosition != last)
            Hold(e, e.Position - e.Moved);

        var to = contentFrom + point - dragFrom;
        if (!Horizontal)
            to.X = last.X;
        if (!Vertical)
            to.Y = last.Y;
        MoveContent(to - last);
        var beyond = Missing();
        if (beyond != Vector2.Zero)
        {
            var size = View.Size;
            MoveContent(Elastic ? new Vector2(beyond.X - Yield(beyond.X, size.X), beyond.Y - Yield(beyond.Y, size.Y)) : beyond);
        }
        last = ContentPosition;
    }

    public virtual void OnDragEnd(PointerEvent e) => isDragged = false;

    public virtual void OnWheel(PointerEvent e)
    {
        Speed = Vector2.Zero;
        wheeled += Vertical ? new Vector2(0, -e.Wheel * WheelStep) : new Vector2(e.Wheel * WheelStep, 0);
    }

    internal override void OnSwitched(bool on)
    {
        isDragged = false;
        Stop();
        if (!on)
            return;
        if (!Content)
            content = FindContent();
        AlignContent();
        View.Object.GetOrAdd<ClipArea>();
        // Also the gaps between the cells can be dragged.
        if (!Object.Get<Widget>())
            Object.Add<HitArea>();
    }

    internal override void OnMotion()
    {
        if (!Content)
            return;
        if (Bar && Bar.Value != barValue)
            Position = Bar.Vertical ? new Vector2(Position.X, Bar.Value) : new Vector2(Bar.Value, Position.Y);

        var seconds = Time.RealDelta;
        if (seconds > 0)
        {
            if (isDragged)
                Speed = Maths.Blend(Speed, (ContentPosition - told) / seconds, seconds * 10);
            else if (wheeled.Equals(Vector2.Zero))
                MoveOn(seconds);
            else
                FollowWheel(seconds);
        }

        ShowBar();
        if (ContentPosition.Equals(told))
            return;
        told = ContentPosition;
        Scrolled.Raise(Position);
    }

    void FollowWheel(float seconds)
    {
        var step = wheeled * Math.Min(seconds * WheelPace, 1);
        if ((wheeled - step).LengthSquared < 1)
            step = wheeled;
        wheeled -= step;
        MoveContent(step);
        var beyond = Missing();
        if (beyond.Equals(Vector2.Zero))
            return;
        MoveContent(beyond);
        wheeled = Vector2.Zero;
    }

    /// <summary>Slides on, springs back from beyond the ends.</summary>
    void MoveOn(float seconds)
    {
        var missing = Missing();
        if (missing.Equals(Vector2.Zero) && Speed.Equals(Vector2.Zero))
            return;
        var speed = Speed;
        MoveContent(new Vector2(Step(missing.X, ref speed.X, seconds), Step(missing.Y, ref speed.Y, seconds)));
        Speed = speed;
        if (!Elastic)
            MoveContent(Missing());
    }

    float Step(float missing, ref float speed, float seconds)
    {
        if (missing != 0 && Elastic)
        {
            var step = Maths.Smooth(0, missing, ref speed, SpringTime, step: seconds);
            if (MathF.Abs(missing - step) > .5f || MathF.Abs(speed) > 50)
                return step;
            speed = 0;
            return missing;
        }
        speed = Inertia ? speed * MathF.Pow(Slide, seconds) : 0;
        if (MathF.Abs(speed) < 5)
            speed = 0;
        return speed * seconds;
    }

    /// <summary>From now on the content keeps its place under the pointer.</summary>
    void Hold(PointerEvent e, Vector2 at)
    {
        Pointers.TryFind(View, at, e.PressCamera, out dragFrom);
        contentFrom = last = ContentPosition;
    }

    void MoveContent(Vector2 by)
    {
        if (!by.Equals(Vector2.Zero))
            content!.LocalPosition += (Vector3)by;
    }

    /// <summary>How far the content must move to fill the view; one that is too small stays at its start.</summary>
    Vector2 Missing()
    {
        Rect area = ContentArea, view = View.Area;
        float x = 0, y = 0;
        if (Horizontal)
            x = area.Width <= view.Width || area.X > view.X ? view.X - area.X : Math.Max(view.Right - area.Right, 0);
        if (Vertical)
            y = area.Height <= view.Height || area.Top < view.Top ? view.Top - area.Top : Math.Min(view.Y - area.Y, 0);
        return new Vector2(MathF.Abs(x) < .01f ? 0 : x, MathF.Abs(y) < .01f ? 0 : y);
    }

    /// <summary>How much of a pull beyond the ends shows, always less than the view's size.</summary>
    static float Yield(float pull, float size) =>
        size > 0 ? MathF.Sign(pull) * size * (1 - 1 / (MathF.Abs(pull) * .55f / size + 1)) : 0;

    RectPlace? FindContent()
    {
        for (var i = 0; i < View.ChildCount; i++)
            if (View.Child(i) is RectPlace child && !child.Object.Get<Widget>() && !child.Object.Get<Control>())
                return child;
        return null;
    }

    /// <summary>Fixes the content's start to the view's, once: later the anchors are there already.</summary>
    void AlignContent()
    {
        if (!Content)
            return;
        Vector2 pivot = Content.Pivot, min = Content.AnchorMin, max = Content.AnchorMax, size = Content.Size;
        if (Vertical)
            pivot.Y = min.Y = max.Y = 1;
        if (Horizontal)
            pivot.X = min.X = max.X = 0;
        if (min.Equals(Content.AnchorMin) && max.Equals(Content.AnchorMax) && pivot.Equals(Content.Pivot))
            return;
        (Content.Pivot, Content.AnchorMin, Content.AnchorMax, Content.Size) = (pivot, min, max, size);
        Content.AnchoredPosition = new Vector2(Horizontal ? 0 : Content.AnchoredPosition.X, Vertical ? 0 : Content.AnchoredPosition.Y);
    }

    void ShowBar()
    {
        if (!Bar)
            return;
        Rect area = ContentArea, view = View.Area;
        Bar.Length = Bar.Vertical ? view.Height / Math.Max(area.Height, 1) : view.Width / Math.Max(area.Width, 1);
        Bar.SetQuietly(Bar.Vertical ? Position.Y : Position.X);
        barValue = Bar.Value;
    }
}
