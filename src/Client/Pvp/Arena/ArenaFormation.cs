namespace GameUI;

/// <summary>The arena's attack team. Saving it starts the fight against the chosen opponent.</summary>
public sealed class ArenaFormation : Formation
{
    public override TeamInfo CopyTeam()
    {
        if (StoredArenaTeam.Load() is { } stored)
            Client.Arena.BattleTeam.LoadHero(stored.GetIDList());
        return new(Client.Arena.BattleTeam);
    }

    public override void Save(TeamInfo team)
    {
        Client.Arena.SetBattleTeam(team);
        StoredArenaTeam.Save(Client.Arena.BattleTeam);
        if (Client.Arena.CanEnter)
            Begin(FightStep.Arena, () => Client.Arena.StartGame(ArenaBoard.EnemyInfo, null));
    }
}
