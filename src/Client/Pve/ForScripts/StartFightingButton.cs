/*
 * A tap reads the shared UIInfo.battleLevel, then opens a formation board or shows why the stage
 * or trial can't be entered.
 */
namespace GameUI;

/// <summary>Opens the formation board for the stage or trial that the player has chosen.</summary>
public sealed class StartFightingButton : Component, IPointerClick
{
    public void OnPointerClick(PointerEvent e)
    {
        if (UIInfo.battleLevel == null)
            TextTip.Show("当前无副本信息");
        else
            EnterFighting();
    }

    public void EnterFighting()
    {
        // Order matters: the second test relies on the first having taken the trials that can be
        // entered. A null level, possible when this is called directly, ends at the unknown-stage
        // tip.
        if (UIInfo.battleLevel is TrialInfo { CanEnter: true })
            FightPrepareBoard.Show(FightPrepareClass.Trials);
        else if (UIInfo.battleLevel is TrialInfo trial)
            CampaignEnterMsg.ShowEnterState(trial.GetEnterState());
        else if (UIInfo.battleLevel is not CampaignInfo stage)
            TextTip.Show("未知副本信息");
        else if (stage.CanEnter)
            AdventurePlayBoard.ShowFormation();
        else
            CampaignEnterMsg.ShowEnterState(stage.GetEnterState(), stage);
    }
}
