namespace GameUI;

/// <summary>The team that others meet in the arena.</summary>
public sealed class ArenaDefenceFormation : Formation
{
    public override TeamInfo CopyTeam() => new(Client.Arena.DefenceTeam ?? new());

    public override void Save(TeamInfo team) => Client.Arena.SaveDefenceTeam(team, CloseIfSaved);
}
