namespace GameUI;

/// <summary>The team that others meet at the player's slot.</summary>
public sealed class MineDefenceFormation : Formation
{
    public override List<HeroInfo> GetHeroes() => Client.Me.GetMyHeros();

    public override TeamInfo CopyTeam() => new(Client.Mine.Team ?? new());

    public override void Save(TeamInfo team) => Client.Mine.SaveTeam(team, CloseIfSaved);
}
