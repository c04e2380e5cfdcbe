namespace GameUI;

/// <summary>Turns all places of the trials' map together.</summary>
public sealed class TrialsCarousel : Component, IDrag, IDragEnd
{
    /// <summary>The share of the picture's width that a drag takes to turn by one place.</summary>
    const float DragPerSlot = .3f;

    public void Step(bool isRight) => TrialsMoveItem.TurnAll(isRight ? 1 : -1);

    public void OnDrag(PointerEvent e)
    {
        foreach (var item in TrialsMoveItem.gMoveItems)
            item.MoveItemDown(e.Moved.X / (App.Width * DragPerSlot));
    }

    public void OnDragEnd(PointerEvent e)
    {
        foreach (var item in TrialsMoveItem.gMoveItems)
            item.MoveItemUp(false);
    }
}
