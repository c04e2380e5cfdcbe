namespace Engine;

/// <summary>Moves its content under a viewport, with a swing after the finger has left.</summary>
public class ScrollView : Component, IDragStart, IDrag, IDragEnd, IPointerDown, IWheel
{
    public RectPlace? Content { get; set; }

    /// <summary>None: the scroll view's own rectangle.</summary>
    public RectPlace? Viewport { get; set; }
    public bool Horizontal { get; set; }
    public bool Vertical { get; set; } = true;
    public bool Inertia { get; set; } = true;
    public bool Elastic { get; set; } = true;
    public ScrollBar? Bar { get; set; }
    public Vector2 Speed { get; set; }

    /// <summary>In fractions: vertical 1 is the top, 0 the bottom; code may write beyond.</summary>
    public Vector2 Position { get => throw new NotImplementedException(); set => throw new NotImplementedException(); }
    public Event<Vector2> Scrolled { get; } = new();

    public void Stop() => throw new NotImplementedException();
    public virtual void OnPointerDown(PointerEvent e) => throw new NotImplementedException();
    public virtual void OnDragStart(PointerEvent e) => throw new NotImplementedException();
    public virtual void OnDrag(PointerEvent e) => throw new NotImplementedException();
    public virtual void OnDragEnd(PointerEvent e) => throw new NotImplementedException();
    public virtual void OnWheel(PointerEvent e) => throw new NotImplementedException();
}
