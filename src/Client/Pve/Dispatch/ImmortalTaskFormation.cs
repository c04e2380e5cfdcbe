namespace GameUI;

/// <summary>The heroes to send on a dispatch task. Saving starts the task.</summary>
public sealed class ImmortalTaskFormation(ImmortalTaskInfo task) : Formation
{
    public override string NoHeroText => task.RequirementStr;

    public override List<HeroInfo> GetHeroes() => task.GetAvailableHeros().FindAll(hero => !hero.isPractic);

    public override TeamInfo CopyTeam() => new(task.Team);

    public override void Save(TeamInfo team) => task.Start(new(team), CloseIfSaved);
}
