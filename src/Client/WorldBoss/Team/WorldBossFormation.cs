namespace GameUI;

/// <summary>The team against the world boss. Saving it starts the fight.</summary>
public sealed class WorldBossFormation : Formation
{
    internal const string HasBusyHero = "队伍中含有仙魔榜任务中英雄，请重新选择";

    public override TeamInfo CopyTeam() => new WorldBossTeamInfo(Client.WorldBoss.Team ?? new()) { AutoArrange = false };

    public override void Save(TeamInfo team) => Client.WorldBoss.SetTeam(team, saved =>
    {
        if (saved)
            StartOrRevive();
    });

    /// <summary>Starts the fight on the lobby's field, or offers to end the wait of a fallen team.</summary>
    public static void StartOrRevive()
    {
        // The page or the formation may have been left open until the boss was sealed.
        if (WorldBossBoard.ShowWorldBossInfo is not { } field || !WorldBossBoard.PassSeal(field))
            return;
        if (field.TeamReviveCD > 0)
            OfferRevive(field);
        else if (Client.WorldBoss.Team is not { ActualCount: > 0 } team)
        {
            TextTip.Show("请先设置出玩家伍哦！");
            NoticeTip.Ask("队伍未设置，请先设置队伍。", () => FightPrepareBoard.Show(FightPrepareClass.WorldBoss));
        }
        else if (team.HasWorkingHero)
            TextTip.Show(HasBusyHero);
        else
            Begin(FightStep.WorldBoss, () => field.StartGame(null));
    }

    static void OfferRevive(WorldBossInfo field)
    {
        if (Client.Me.Gem.Amount < field.GemReviveCost)
            TextTip.Show("您的元宝不足！");
        else
            NoticeTip.Warn($"是否花费{field.GemReviveCost}元宝立即复活？", () => field.GemRevive(success => TextTip.Show(success ? "复活成功" : "复活失败")));
    }
}
