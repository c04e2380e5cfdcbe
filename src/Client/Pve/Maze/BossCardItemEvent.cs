/*
 * Starts the boss fight and reports the win to the game. If that is agreed, the win dialog leads
 * to the card's bursting and then out of the board; if refused, the fight closes and the player
 * has to pick again.
 */
namespace GameUI;

/// <summary>Beating the boss ends the floor.</summary>
public sealed class BossCardItemEvent : MonsterCardItemEvent
{
    public override void SelectedFinished(Action<bool> onDone, MazeCard card)
    {
        Listen(onDone, card);
        Client.Maze.CurMazeInfo.FightMazeBoss(null);
    }

    protected override void OnWon() => Client.Game.GameWin(0, false, agreed =>
    {
        if (agreed)
        {
            AdventureWinDialog.Show(BreakCard);
            return;
        }
        GameUIInterface.TellIfRefused(agreed);
        MazePlayBoard.Close();
        OnDone(false);
    });

    void BreakCard()
    {
        MazePlayBoard.Close();
        var board = MazeChallengeBoard.instance!;
        board.CloseQuit();
        Card.FightBossEffect(board.Leave);
    }
}
