/*
 * Asks the player, with the fight paused, whether to concede. Agreeing ends it through GameFail,
 * while declining only resumes it.
 */
using Game;

namespace GameUI;

/// <summary>Gives up a fight between players, after asking.</summary>
public sealed class SurrenderButton : Component, IPointerClick
{
    public void OnPointerClick(PointerEvent e)
    {
        var fight = GameManager.ins;
        if (!fight || fight.gameIsOver || fight.NotInBattle)
            return;
        fight.PauseGame();
        NoticeTip.Show(new("甘拜下风，确定认输？", 2, "认输", "取消", () => Surrender(fight), fight.ResumeGame) { IsFocusNo = true });
    }

    static void Surrender(GameManager fight)
    {
        // The question paused the fight, so its own time scale is put back before the loss is
        // handled.
        Time.Scale = fight.TimeScale;
        fight.GameFail();
        if (fight.GameMode == GameMode.Arena)
            Client.EventMgr.SendEvent(EventEnum.Game_Arena_Surrender);
    }
}
