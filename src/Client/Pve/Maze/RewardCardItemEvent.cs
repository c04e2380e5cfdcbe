/*
 * Asks the server whether the box was opened before, and claims the reward only if not. The card's
 * onDone gets true for an opened box or from the reward dialog's callback, and false when the
 * claim fails.
 */
namespace GameUI;

/// <summary>A box gives its reward once.</summary>
public sealed class RewardCardItemEvent : CardItemEvent
{
    public override void SelectedFinished(Action<bool> onDone, MazeCard card) => Client.Maze.GetMazeBoxInfo(card.BoxId, (success, opened) =>
    {
        if (success && !opened)
        {
            Open(card.BoxId, onDone);
            return;
        }
        if (opened)
            TextTip.Show("宝箱已经领取过啦！");
        onDone(success);
    });

    static void Open(int boxId, Action<bool> onDone) => Client.Maze.GetMazeReward(boxId, (success, rewards) =>
    {
        if (success)
            GetItemDialog.Show($"{ModMaze.PlaceName}奖励", rewards, () => onDone(true), "发现宝藏！", true);
        else
            onDone(false);
    });
}
