namespace GameUI;

/// <summary>A monster has to be beaten once; the server remembers it for later runs through the floor.</summary>
public class MonsterCardItemEvent : CardItemEvent
{
    /// <summary>Only the card picked last hears of a fight's end, or one that the player has fled from would claim the next victory.</summary>
    static MonsterCardItemEvent? listening;

    protected MazeCard Card = null!;
    protected Action<bool> OnDone = null!;

    public override void SelectedFinished(Action<bool> onDone, MazeCard card)
    {
        if (card.IsFightOrRewarded)
        {
            TextTip.Show("小妖已被打跑！");
            onDone(true);
            return;
        }
        Listen(onDone, card);
        Client.Maze.CurMazeInfo.FightMonster(null);
    }

    protected void Listen(Action<bool> onDone, MazeCard card)
    {
        StopListening();
        Card = card;
        OnDone = onDone;
        listening = this;
        Client.EventMgr.AddListener(EventEnum.Game_Maze_Fight, OnEvent);
    }

    internal static void StopListening()
    {
        if (listening != null)
            Client.EventMgr.RemoveListener(EventEnum.Game_Maze_Fight, listening.OnEvent);
        listening = null;
    }

    void OnEvent(EventEnum type, object[] args)
    {
        StopListening();
        if (args is [_, _, true])
            OnWon();
    }

    protected virtual void OnWon() => MazeWinDialog.Show(() =>
    {
        MazePlayBoard.Close();
        Client.Maze.SetMazeMonsterInfo(Card.CurrentWave, success =>
        {
            if (success)
                TextTip.Show("打败拦路小妖！");
            OnDone(success);
        });
    });
}
