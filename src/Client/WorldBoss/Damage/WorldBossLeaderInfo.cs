namespace GameClient;

/// <summary>A row of the damage leaderboard.</summary>
public class WorldBossLeaderInfo : BossLeaderPlayer
{
    public override string RankingText => "总伤害：" + CommonUtil.Grouped(TotalDamage);
}
