namespace GameUI;

/// <summary>The team for the trial in <see cref="UIInfo.battleLevel"/>. Saving it starts the fight.</summary>
public sealed class TrialFormation(TrialInfo trial) : Formation
{
    public override string Advice => trial.Data.Chapter.Advice;

    public override List<HeroInfo> GetHeroes() => trial.GetAvailableHeros();

    string LastTeamKey => $"{Client.Me.PlayerID}TrialTeam{trial.Data.Chapter.ID}";

    /// <summary>
    /// All chapters share one team, so those whom this chapter does not admit are left out. The end of a trial dismisses it, and then the
    /// chapter's last team stands ready.
    /// </summary>
    public override TeamInfo CopyTeam()
    {
        var admitted = GetHeroes();
        var team = new TeamInfo(trial.Team);
        team.SetHeros(team.Heros.FindAll(hero => hero != null && admitted.Contains(hero)));
        if (team.ActualCount > 0)
            return team;
        var last = Preferences.GetText(LastTeamKey).Split(',');
        team.SetHeros([.. last.Select(id => admitted.Find(hero => $"{hero.Data.ID}" == id)).Where(hero => hero != null)]);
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
            if (!saved)
                return;
            Preferences.Set(LastTeamKey, string.Join(',', team.GetIDList().OfType<int>()));
            Begin(FightStep.Trial, () => trial.StartGame(null));
        }));
    }
}
