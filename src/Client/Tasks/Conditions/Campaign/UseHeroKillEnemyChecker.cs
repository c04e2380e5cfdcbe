namespace GameClient;

/// <summary>Counts the enemies of the stages won with a hero in the team. The parameter is "hero|enemy"; enemy 0 means all.</summary>
public sealed class UseHeroKillEnemyChecker() : CountingChecker(EventEnum.Game_Campaign_Win)
{
    int heroID;
    int enemyID;

    protected override string StatKey => $"{heroID}_KillEnemy_{enemyID}";

    public override void SetTaskParam(string? paramStr)
    {
        var numbers = Numbers(paramStr, 2);
        heroID = numbers[0];
        enemyID = numbers[1];
    }

    protected override int Amount(EventEnum eventType, object[] args)
    {
        if (args is not [int stage, ..] || Client.Campaign[stage]?.LevelData is not { } level)
            return 0;
        var enemies = level.EnemyGroups.Sum(group => group.Enemys.Count(enemy => enemyID == 0 || enemy.ID == enemyID));
        return enemies * Client.Campaign.Team.Heros.Count(hero => hero?.Data.ID == heroID);
    }
}
