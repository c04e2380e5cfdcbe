namespace GameUI;

/// <summary>The campaign team. Saving it sends the heroes into the chosen stage, or back into the one where they fight.</summary>
public sealed class AdventureFormation : Formation
{
    static CampaignInfo Stage => UIInfo.battleLevel as CampaignInfo ?? Client.Campaign.GetNowHookCampaign()!;

    public override void Save(TeamInfo team)
    {
        var stage = Stage;
        if (!stage.Unlocked)
        {
            CampaignEnterMsg.ShowEnterState(stage.GetEnterState(), stage);
            return;
        }
        if (!FightGate.Pass(FightStep.ChangeTeam))
            return;
        AskIfNotFull(team, Client.Me.MyHerosCount, () => Client.Campaign.SaveTeam(team, saved =>
        {
            if (saved)
                Begin(FightStep.EnterStage, () => stage.StartGame(started =>
                {
                    AdventurePlayBoard.ShowWithNewTeam();
                    if (started)
                        TextTip.Show("新阵容已出战");
                }));
        }));
    }
}
