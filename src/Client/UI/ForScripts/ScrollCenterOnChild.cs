using System.Collections;

namespace GameUI;

/// <summary>Lies on a scroll view. When the player lets go, the child nearest to the middle moves there.</summary>
public class ScrollCenterOnChild : Component, IDragStart, IDragEnd
{
    const float Reach = 1000;

    public Action? OnCenterChildEndAction;
    public ScrollView rect;

    /// <summary>The scroll content whose children are centred.</summary>
    public Place targetMove;

    /// <summary>Seconds that the movement takes.</summary>
    public float dragTime = 1;

    Routine? moving;

    public virtual void OnDragStart(PointerEvent e) => StopRoutine(moving);

    public virtual void OnDragEnd(PointerEvent e)
    {
        if (Active)
            ReCenterChild();
    }

    public void ReCenterChild()
    {
        StopRoutine(moving);
        var (middle, way, nearest) = (rect.Place.Position, Vector3.Zero, Reach);
        for (var i = 0; i < targetMove.ChildCount; i++)
        {
            var toMiddle = middle - targetMove.Child(i).Position;
            if (toMiddle.Length < nearest)
                (way, nearest) = (toMiddle, toMiddle.Length);
        }
        if (nearest == Reach)
            return;
        rect.Stop();
        moving = StartRoutine(MoveToCenter(way));
    }

    public IEnumerator MoveToCenter(Vector3 way)
    {
        var from = targetMove.Position;
        for (var timer = 0f; timer < dragTime;)
        {
            yield return Wait.Frame;
            timer += Time.Delta;
            targetMove.Position = Maths.Blend(from, from + way, timer / dragTime);
        }
        OnCenterChildEndAction?.Invoke();
    }
}
