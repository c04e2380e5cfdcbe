namespace Engine;

/// <summary>
/// Scrolls its content inside a clipping viewport, with inertia. By default the content is the first child without a widget.
/// </summary>
public class ScrollView : Component, IDragStart, IDrag, IDragEnd, IWheel
{
    /// <summary>The fraction of speed left after one second, and the spring-back time.</summary>
    const float Slide = .135f, SpringTime = .1f;

    /// <summary>Pixels per wheel step, and the rate at which the content catches up.</summary>
    const float WheelStep = 120, WheelPace = 18;

    RectPlace? content;
    Vector2 dragFrom, contentFrom, last, told, wheeled;
    float barValue;
    bool isDragged;

    /// <summary>The content is a child of the viewport and grows down or to the right.</summary>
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

    /// <summary>Null uses the scroll view's own rectangle.</summary>
    public RectPlace? Viewport { get; set; }
    public bool Horizontal { get; set; }
    public bool Vertical { get; set; } = true;

    /// <summary>Whether the content keeps moving after it is released.</summary>
    public bool Inertia { get; set; } = true;

    /// <summary>Whether the content can be pulled past its ends and springs back.</summary>
    public bool Elastic { get; set; } = true;
    public ScrollBar? Bar { get; set; }

    /// <summary>Canvas pixels per second.</summary>
    public Vector2 Speed { get; set; }

    /// <summary>The normalised position; vertically 1 is the top and 0 the bottom. Values outside this range may be set.</summary>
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

    /// <summary>Raised at most once a frame when the content has moved, for any reason.</summary>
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

    /// <summary>Drags along the other axis are left to ancestors, such as an outer scroll view.</summary>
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
        // If code has moved the content, the drag continues from there.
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
        // The hit area lets the gaps between cells be dragged too.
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

    /// <summary>Applies inertia and springs back from beyond the ends.</summary>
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

    /// <summary>Anchors the content to the pointer's position.</summary>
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

    /// <summary>Returns how far the content must move to fill the view. Content smaller than the view stays at its start.</summary>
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

    /// <summary>Damps a pull beyond the ends to less than the view's size.</summary>
    static float Yield(float pull, float size) =>
        size > 0 ? MathF.Sign(pull) * size * (1 - 1 / (MathF.Abs(pull) * .55f / size + 1)) : 0;

    RectPlace? FindContent()
    {
        for (var i = 0; i < View.ChildCount; i++)
            if (View.Child(i) is RectPlace child && !child.Object.Get<Widget>() && !child.Object.Get<Control>())
                return child;
        return null;
    }

    /// <summary>Anchors the content to the start of the view. Later calls change nothing.</summary>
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
