namespace GameUI;

/// <summary>What happens when the player picks a card. This base is the open way.</summary>
public class CardItemEvent
{
    /// <param name="onDone">Gets true when the player passes, and false when he has to pick again.</param>
    public virtual void SelectedFinished(Action<bool> onDone, MazeCard card)
    {
        TextTip.Show("前进！");
        onDone(true);
    }
}
