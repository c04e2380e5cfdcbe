namespace GameUI;

/// <summary>The team for the trial in <see cref="UIInfo.battleLevel"/>. Saving it starts the fight.</summary>
public sealed class TrialFormation(TrialInfo trial) : Formation
{
    public override string Advice => trial.Data.Chapter.Advice;

    public override List<HeroInfo> GetHeroes() => trial.GetAvailableHeros();

    /// <summary>All chapters share one team, so those whom this chapter does not admit are left out.</summary>
    public override TeamInfo CopyTeam()
    {
        var admitted = GetHeroes();
        var team = new TeamInfo(trial.Team);
        team.SetHeros(team.Heros.FindAll(hero => hero != null && admitted.Contains(hero)));
        return team;
    }

    public override void Save(TeamInfo team)
    {
        if (trial.StateToday is not CampaignEnterState.CanEnter and var state)
        {
            CampaignEnterMsg.ShowEnterState(state);
            return;
        }
        AskIfNotFull(team, GetHeroes().Count, () => trial.SaveTeam(team, saved =>
        {
            if (saved)
                Begin(FightStep.Trial, () => trial.StartGame(null));
        }));
    }
}
