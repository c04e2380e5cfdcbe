namespace Engine;

/// <summary>Marks the interfaces by which a component answers the pointer. The nearest ancestor that has one gets the event.</summary>
public interface IPointerHandler
{
    /// <summary>Returning false passes the event on to the ancestors.</summary>
    bool Takes(PointerEvent e) => true;
}

public interface IPointerEnter : IPointerHandler { void OnPointerEnter(PointerEvent e); }
public interface IPointerLeave : IPointerHandler { void OnPointerLeave(PointerEvent e); }
public interface IPointerDown : IPointerHandler { void OnPointerDown(PointerEvent e); }
public interface IPointerUp : IPointerHandler { void OnPointerUp(PointerEvent e); }
public interface IPointerClick : IPointerHandler { void OnPointerClick(PointerEvent e); }
public interface IDragStart : IPointerHandler { void OnDragStart(PointerEvent e); }
public interface IDrag : IPointerHandler { void OnDrag(PointerEvent e); }
public interface IDragEnd : IPointerHandler { void OnDragEnd(PointerEvent e); }
public interface IDrop : IPointerHandler { void OnDrop(PointerEvent e); }
public interface IWheel : IPointerHandler { void OnWheel(PointerEvent e); }
